#pragma once
#include "engine/core/Signal.h"

namespace actions {

struct FallInvulnerableSignal : engine::Signal<float /*seconds*/> {};
struct InWaterNow : engine::Signal<bool> {};
struct StealthEnable : engine::Signal<bool> {};       // crouches, or stands up
struct ToggleSprintSignal : engine::Signal<bool> {};  // how the stick looks

}  // namespace actions
