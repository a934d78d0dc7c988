#pragma once
#include "engine/scene/Component.h"
#include "game/creatures/components/IEnemyModel.h"

namespace enemies {

// On an enemy's root: how much it can still take.
class IndependentEnemyMortal final : public engine::Component,
                                     public creatures::IDamage,
                                     public creatures::IEnemyHealth {
public:
    float Health() const override { return _health; }
    void SetHealth(float health) override { _health = health; }
    bool Damage(float damage) override;

private:
    float _health = 0;
};

}  // namespace enemies
