#pragma once
// What a creature's body tells of itself, whoever runs it.

#include <memory>

namespace creatures {

struct EnemyModel;

struct IEnemyModel {
    virtual ~IEnemyModel() = default;
    virtual const std::shared_ptr<EnemyModel>& Model() const = 0;  // may be none
    virtual void SetModel(std::shared_ptr<EnemyModel> model) = 0;
};
struct IEnemyHealth {
    virtual ~IEnemyHealth() = default;
    virtual float Health() const = 0;
    virtual void SetHealth(float health) = 0;
};
struct IDamage {
    virtual ~IDamage() = default;
    virtual bool Damage(float damage) = 0;  // true for the hit that kills
};

}  // namespace creatures
