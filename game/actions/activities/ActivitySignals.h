#pragma once
#include "engine/core/Signal.h"

namespace actions {

struct SkipActiveZone : engine::Signal<> {};
struct SpecialRefreshInteractionActivities : engine::Signal<> {};  // choose anew what can be done here
struct ActivityChangedSignal : engine::Signal<> {};                // in the first action slot

}  // namespace actions
