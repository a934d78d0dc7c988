/*
 * Declares the pieces of a scene for trying out one enemy. A marker component gives the init
 * system its root, a bare transform serves as the enemies' target, and a component with operations
 * turns button clicks into orders. That component gets its services through Inject, and finds the
 * enemy through them at each order.
 */
#pragma once
// ./play --scene GunFightDemo: an enemy of the tales, led by hand, to look at him and better him.

#include "game/gunfight/enemy/GunFightEnemyData.h"
#include "game/gunfight/enemy/GunFightEnemySystems.h"
#include "game/gunfight/player/IGunFightEnemyTarget.h"

#include <tuple>

namespace gunfight {

class GunFightEnemyController;

class GunFightEnemyDemoRoot final : public engine::Component {};  // the enemies stand below it

// Has nothing but its own transform to offer, so moving its object moves the target.
class GunFightDemoTarget final : public engine::Component, public virtual IGunFightEnemyTarget {
public:
    using Interfaces = std::tuple<IGunFightEnemyTarget*>;
    engine::Transform& Transform() const override { return GetTransform(); }
};

// Differs from its base in the root alone: GetRoot answers with the object that carries
// GunFightEnemyDemoRoot.
class GunFightEnemyDemoInitSystem final : public AGunFightEnemyInitSystem {
public:
    explicit GunFightEnemyDemoInitSystem(GunFightEnemyInitNeeds needs) : AGunFightEnemyInitSystem(std::move(needs)) {}

private:
    engine::SceneObject& GetRoot() const override;
};

// Each button below "_buttons" is called like what it does.
class GunFightEnemyDemoComponent final : public engine::Component {
public:
    void Inject(GunFightEnemyControllerService& enemies, GunFightEventSignal& events,
                GunFightTargetHitSignal& targetHit);
    FIELDS(_trigger, _target, _modelUid, _enemyName, _color, _buttons)
    OPERATIONS(Peek, Hide, Attack, Die, Activate, ReceiveDamage, EnableOutline, DisableOutline, SetColor,
               SwitchAutoControl)

    void Peek() { Set(EGunFightEnemyStateType::Peek); }
    void Hide() { Set(EGunFightEnemyStateType::Hide); }
    void Attack() { Set(EGunFightEnemyStateType::Attack); }
    void Die() { Set(EGunFightEnemyStateType::Death); }
    void Activate();
    void ReceiveDamage();
    void EnableOutline();
    void DisableOutline();
    void SetColor();
    void SwitchAutoControl();

private:
    void Start() override;
    void Set(EGunFightEnemyStateType state);
    GunFightEnemyController* Enemy() const;

    // These three are null until Inject has run, and the operations use them without a check, so
    // Inject must come before the first click.
    GunFightEnemyControllerService* _enemies = nullptr;
    GunFightEventSignal* _events = nullptr;
    GunFightTargetHitSignal* _targetHit = nullptr;
    engine::Ref<GunFightTrigger> _trigger;
    engine::Ref<GunFightTarget> _target;
    // The direct orders find the enemy by _modelUid, while ReceiveDamage writes _enemyName into
    // the target. Nothing here ties the two together: to lead and hurt the same enemy, both must
    // be set for him.
    std::string _modelUid, _enemyName;
    engine::Color _color;
    engine::Ref<engine::SceneObject> _buttons;
};

}  // namespace gunfight
