#pragma once
#include "engine/scene/Component.h"

namespace ui {
class UISimpleButton;
}

namespace items {

class UIDragContainerDisplay;
struct IStorage;

// Cells that are opened one by one: the button stands on the next one.
class ExtendView final : public engine::Component {
public:
    FIELDS(ExtendButton, ExtendContainer, _blockedLine)
    UIDragContainerDisplay& Container() const { return *ExtendContainer; }
    void Listen(engine::Callback<> onExtend);
    void Unlisten();
    void Show(const IStorage* backpack);  // what a larger one would add
    void ShowExtendButton(bool show, int position);

private:
    engine::Ref<ui::UISimpleButton> ExtendButton;
    engine::Ref<UIDragContainerDisplay> ExtendContainer;
    engine::Ref<engine::SceneObject> _blockedLine;
};

}  // namespace items
