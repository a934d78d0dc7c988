#pragma once
#include "engine/core/Maths.h"
#include "engine/core/Signal.h"

namespace app {

struct PlayerLookAt : engine::Signal<engine::Vector3, float /*seconds*/> {};
struct PlayerLookAtWithEndCallback : engine::Signal<engine::Vector3, float, engine::Callback<>> {};
struct PlayerStopLookAt : engine::Signal<> {};

}  // namespace app
