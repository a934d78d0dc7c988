#pragma once
#include "engine/core/Life.h"

#include <string>

namespace ui {

// A window or panel whose elements guides can point at. It tells their tree when one comes or goes.
struct IInteractableWindow {
    virtual ~IInteractableWindow() = default;
    virtual std::string WindowUid() const = 0;
    virtual bool IsActive() const = 0;
    virtual void Listen(engine::Callback<> update) = 0;
    virtual void Unlisten() = 0;
};

}  // namespace ui
