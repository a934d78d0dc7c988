#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace engine {
class Transform;
}

namespace markers {

class InteractivePointComponent;
class InteractivePointLookTarget;

struct InteractivePointCreated : engine::Signal<InteractivePointComponent&> {};
struct InteractivePointButtonClick : engine::Signal<engine::Transform& /*button*/> {};  // a tap in the world
struct InteractiveLongUnlockCompleted : engine::Signal<engine::Transform& /*target*/> {};
struct InteractivePointLookTargetCreated : engine::Signal<InteractivePointLookTarget&> {};
struct InteractiveTeleportUsed : engine::Signal<std::string /*location*/> {};

}  // namespace markers
