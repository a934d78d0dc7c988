#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace engine {
class Transform;
}

namespace markers {

struct InteractivePointButtonClick : engine::Signal<engine::Transform& /*button*/> {};  // a tap in the world
struct InteractiveLongUnlockCompleted : engine::Signal<engine::Transform& /*target*/> {};
struct InteractiveTeleportUsed : engine::Signal<std::string /*location*/> {};

}  // namespace markers
