#pragma once
#include "engine/scene/Component.h"
#include "game/loot/effects/IResHit.h"

namespace loot {

// For a node that gives way under a blow, away from the player, and comes back.
class ShakeHitAnimator final : public engine::Component, public IResHit {
public:
    FIELDS(_part, _angle)
    void Hit() override;

private:
    void Awake() override;
    engine::Ref<engine::SceneObject> _part;
    float _angle = 3;  // degrees
    engine::Quaternion _rest;
};

}  // namespace loot
