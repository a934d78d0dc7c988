#pragma once
#include "engine/core/Life.h"

#include <string>

namespace ui {

// What groups elements that guides can point at. The tree of them is told when one comes or goes.
struct IInteractableWindow {
    virtual ~IInteractableWindow() = default;
    virtual std::string WindowUid() const = 0;
    virtual bool IsActive() const = 0;
    virtual void Listen(engine::Callback<> update) = 0;
    virtual void Unlisten() = 0;
};

}  // namespace ui
