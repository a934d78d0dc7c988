#pragma once
// An element of the screen that guides can point at: a button, a cell, a line of a list.

#include "engine/core/Fields.h"

#include <string>

namespace ui {

ENUM(InteractableViewType, Square, Circle, RoundSquare, Empty)  // the frame around it
ENUM(InteractableHandForcedDirection, None, Left, Right, Up, Down, FromParentCenter, WithoutHand)

struct IInteractableComponent {
    using Press = engine::Callback<std::string /*path*/, std::string /*uid*/>;

    virtual ~IInteractableComponent() = default;
    virtual const std::string& ComponentUid() const = 0;
    virtual const std::string& Path() const = 0;  // of its window
    virtual void SetPath(const std::string& path) = 0;
    virtual bool IsCustomizedSelect() const = 0;  // it draws its own highlight
    virtual InteractableViewType Type() const = 0;
    virtual InteractableHandForcedDirection ForcedDirection() const = 0;
    virtual bool IsSelected() const = 0;  // the highlight is on it
    virtual void SetIsSelected(bool selected) = 0;
    virtual bool IsTextUp() const = 0;  // else the text lies below it
    virtual void Listen(Press press) = 0;
    virtual void Unlisten() = 0;
    virtual void Select() = 0;
    virtual void Deselect() = 0;
    virtual void SetComponentUid(const std::string& uid) = 0;
    virtual void Click() = 0;
};

}  // namespace ui
