#pragma once
// What an enemy does at the moment. Each state serves all enemies of a level.

#include "engine/container/Container.h"
#include "game/gunfight/enemy/GunFightEnemyController.h"

namespace actions {
class FxSpawner;
}
namespace app {
struct DamageWithPosition;
}
namespace engine {
class Later;
class Physics;
class Random;
}  // namespace engine

namespace gunfight {

struct IGunFightEnemyControllerState {
    virtual ~IGunFightEnemyControllerState() = default;
    virtual EGunFightEnemyStateType Type() const = 0;
    virtual void Enter(GunFightEnemyController& enemy) = 0;
    virtual void Tick(GunFightEnemyController& /*enemy*/, float /*seconds*/) {}
    virtual void Exit(GunFightEnemyController& /*enemy*/) {}
};

class AGunFightEnemyControllerState : public engine::Implements<IGunFightEnemyControllerState> {
public:
    virtual ~AGunFightEnemyControllerState() = default;

protected:
    void ExitToNextState(GunFightEnemyController& enemy);
    // An enemy gives up once the player has passed him. True: then there is nothing more to do.
    static bool GivesUp(GunFightEnemyController& enemy);
};

// The enemy waits, mostly hidden, until a trigger starts him.
class IdleGunFightEnemyControllerState final : public AGunFightEnemyControllerState {
public:
    EGunFightEnemyStateType Type() const override { return EGunFightEnemyStateType::Idle; }
    void Enter(GunFightEnemyController& enemy) override;
};

// The enemy lies there for a while.
class DeathGunFightEnemyControllerState final : public AGunFightEnemyControllerState {
public:
    DeathGunFightEnemyControllerState(engine::Later& later, engine::Random& random) : _later(later), _random(random) {}
    EGunFightEnemyStateType Type() const override { return EGunFightEnemyStateType::Death; }
    void Enter(GunFightEnemyController& enemy) override;

private:
    engine::Later& _later;
    engine::Random& _random;
};

class DisabledGunFightEnemyControllerState final : public AGunFightEnemyControllerState {
public:
    EGunFightEnemyStateType Type() const override { return EGunFightEnemyStateType::Disabled; }
    void Enter(GunFightEnemyController& enemy) override;
};

class UnderCoverGunFightEnemyControllerState final : public AGunFightEnemyControllerState {
public:
    EGunFightEnemyStateType Type() const override { return EGunFightEnemyStateType::UnderCover; }
    void Enter(GunFightEnemyController& enemy) override;
    void Tick(GunFightEnemyController& enemy, float seconds) override;
};

// The enemy aims, and shoots as this state ends, whatever ends it.
class AttackGunFightEnemyControllerState final : public AGunFightEnemyControllerState {
public:
    AttackGunFightEnemyControllerState(app::DamageWithPosition& damage, actions::FxSpawner& fx,
                                       engine::Physics& physics, engine::Random& random)
        : _damage(damage), _fx(fx), _physics(physics), _random(random) {}
    EGunFightEnemyStateType Type() const override { return EGunFightEnemyStateType::Attack; }
    void Enter(GunFightEnemyController& enemy) override;
    void Tick(GunFightEnemyController& enemy, float seconds) override;
    void Exit(GunFightEnemyController& enemy) override;

private:
    bool Sees(engine::Vector3 from, engine::Vector3 to) const;
    app::DamageWithPosition& _damage;
    actions::FxSpawner& _fx;
    engine::Physics& _physics;
    engine::Random& _random;
};

// The enemy runs to a point of his cover.
class AMoveToTargetEnemyControllerState : public AGunFightEnemyControllerState {
public:
    explicit AMoveToTargetEnemyControllerState(engine::Random& random) : _random(random) {}
    void Enter(GunFightEnemyController& enemy) override;
    void Tick(GunFightEnemyController& enemy, float seconds) override;
    void Exit(GunFightEnemyController& enemy) override;

protected:
    virtual GunFightCoverPoint& ChoosePoint(GunFightEnemyController& enemy) = 0;
    virtual float HeightAt(const GunFightCoverPoint& point) const = 0;
    virtual void Turn(GunFightEnemyController& enemy, float seconds) = 0;
    engine::Random& _random;
};

class HideGunFightEnemyControllerState final : public AMoveToTargetEnemyControllerState {
public:
    using AMoveToTargetEnemyControllerState::AMoveToTargetEnemyControllerState;
    EGunFightEnemyStateType Type() const override { return EGunFightEnemyStateType::Hide; }

private:
    GunFightCoverPoint& ChoosePoint(GunFightEnemyController& enemy) override;
    float HeightAt(const GunFightCoverPoint& point) const override;
    void Turn(GunFightEnemyController& enemy, float seconds) override;
};

class PeekGunFightEnemyControllerState final : public AMoveToTargetEnemyControllerState {
public:
    using AMoveToTargetEnemyControllerState::AMoveToTargetEnemyControllerState;
    EGunFightEnemyStateType Type() const override { return EGunFightEnemyStateType::Peek; }

private:
    GunFightCoverPoint& ChoosePoint(GunFightEnemyController& enemy) override;
    float HeightAt(const GunFightCoverPoint&) const override { return 0; }  // he stands up to shoot
    void Turn(GunFightEnemyController& enemy, float seconds) override;
};

}  // namespace gunfight
