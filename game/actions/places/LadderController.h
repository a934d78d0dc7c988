#pragma once
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"

namespace actions {

class Movement;

// Beside the trigger before a ladder: tells the player's body when it touches the ladder. Disabled, it lets go of him.
class LadderController final : public engine::Component, public engine::ITouch {
public:
    bool IsEnter() const { return _isEnter; }
    void Disable() { SetEnabled(false); }  // on previews of buildings

private:
    void OnEnter(engine::Collider& other) override;
    void OnLeave(engine::Collider& other) override;
    void OnDisable() override;
    engine::Ref<Movement> _player;
    bool _isEnter = false;
};

}  // namespace actions
