#pragma once
#include "engine/core/Signal.h"

namespace engine {
class SceneObject;
}

namespace markers {

struct RoundPointerShow : engine::Signal<engine::SceneObject&> {};
struct RoundPointerHide : engine::Signal<> {};

// Shows the pointer while the thing is out of sight, and else marks the thing.
struct RoundPointerFollow : engine::Signal<engine::SceneObject&, bool /*with a marker on it*/> {};
struct RoundPointerFollowWithClick : engine::Signal<engine::SceneObject&, engine::Callback<>> {};
struct RoundPointerStopFollow : engine::Signal<> {};

}  // namespace markers
