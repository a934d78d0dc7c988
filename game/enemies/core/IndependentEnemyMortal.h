#pragma once
#include "engine/scene/Component.h"
#include "game/creatures/components/IEnemyModel.h"

namespace enemies {

// Holds an enemy's health. It is on the enemy's root.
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
