#pragma once
#include "engine/core/Life.h"

namespace actions {

// On a tool that moves by itself while it is used.
struct IToolAnimator {
    virtual ~IToolAnimator() = default;
    virtual void Animate(engine::Callback<> onOpen) = 0;
};

}  // namespace actions
