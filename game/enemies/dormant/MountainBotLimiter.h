#pragma once
// Nothing in the game makes it.

#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"

namespace enemies {

class BotLimit final : public engine::Component {};

// On a trigger, it tells when something that carries a BotLimit comes in.
class MountainBotLimiter final : public engine::Component, public engine::ITouch {
public:
    void Listen(engine::Callback<> onLimit) { _onLimitAction = std::move(onLimit); }

private:
    void OnEnter(engine::Collider& other) override;
    engine::Callback<> _onLimitAction;
};

}  // namespace enemies
