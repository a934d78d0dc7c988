/*
 * Sets what an enemy may ask of a target and do to it, whether that is a player, a bait or a mere
 * point on the ground.
 */
#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Maths.h"

#include <string>

namespace creatures {

ENUM(EnemyTargetType, Player, BotsAnimals, Baits, WayPoints, BotsGroup1, BotsGroup2)

// What enemies go for.
struct IEnemyTarget {
    virtual ~IEnemyTarget() = default;
    virtual EnemyTargetType MyType() const = 0;
    virtual int Priority() const = 0;  // the highest is preferred
    virtual bool IsDamageable() const = 0;
    virtual bool IsDestroyed() const = 0;
    // Ask IsDamageable first: the player's target passes the damage on without checking it.
    virtual void DoDamage(int damage, const std::string& enemy, engine::Vector3 from, bool activeDamage) = 0;
    virtual void DoEffectDamage(const std::string& effect, const std::string& enemy) = 0;
    // May still be asked after the end, as long as the object itself exists.
    virtual engine::Vector3 GetPosition() const = 0;
    virtual engine::Quaternion GetRotation() const = 0;
    virtual float GetAngleView() const = 0;  // degrees
    virtual void ListenOnDestroy(engine::Callback<IEnemyTarget&> onDestroy) = 0;
    virtual float GetSpeed() const = 0;  // over the last second
};

}  // namespace creatures
