#pragma once
#include "engine/core/Global.h"

namespace app {

// What others need to know of the graphics test.
struct GraphicsTestState {
    // What the last test chose: the next loading screen tells it.
    static inline engine::Global<int> NewGraphicsLevel{0};
    static inline engine::Global<bool> Checking{false};  // one is running, at a frame rate of its own
};

}  // namespace app
