#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Routine.h"
#include "game/enemies/turrets/ITurret.h"

#include <map>
#include <set>
#include <vector>

namespace actions {
class DamageManager;
}
namespace app {
struct EnemyDestroy;
}
namespace creatures {
class FightPause;
}
namespace engine {
class Animator;
class Collider;
class Particles;
class Physics;
class Resources;
}  // namespace engine

namespace enemies {

class TurretAreaOfEffect;
class TurretRotation;
class TurretSoundDotSingle;
struct IndependentEnemyDyed;

struct GatlingNeeds {
    using FromContainer = void;
    actions::DamageManager& _damageManager;
    IndependentEnemyDyed& _independentEnemyDyed;
    app::EnemyDestroy& _enemyDestroy;
    creatures::FightPause& _fightPause;
    engine::Clock& _clock;
    engine::Physics& _physics;
    engine::Resources& _resources;
    engine::Routines& _routines;
};

// Fires a burst at all enemies ahead of it as soon as it sees one, rests, and fires again. When its load is spent it
// hangs its head and shows a sign until the player has loaded it.
class Gatling final : public engine::Component, public ITurret {
public:
    void Inject(GatlingNeeds needs) { _needs = std::make_shared<GatlingNeeds>(needs); }
    FIELDS(_rotation, _turretSound, _areaOfEffect, _firePoint, _stationCollider, _animationController, _burstParticles)

    const std::shared_ptr<TurretInstance>& InstanceData() const override { return _instance; }
    void Initialize(const TurretSettings& settings, const Turret& turret) override;
    void SetInstance(std::shared_ptr<TurretInstance> instance) override { _instance = std::move(instance); }
    void SetCurrentAmmo(int ammo) override;  // ready, or it waits for a load
    void Reload() override;

private:
    struct Target {
        engine::Ref<engine::Collider> Seen;
        engine::Ref<engine::SceneObject> Root;
    };
    void OnEnable() override;
    void OnDisable() override;
    void Update() override;

    void OnEnter(engine::Collider& other);
    void OnLeave(engine::Collider& other);
    void Bury(const engine::SceneObject* enemy);
    bool IsInSight(const Target& target) const;
    bool CanFire();
    void HitTargets();
    void WaitForLoad(bool waits);

    engine::Routine Fire();
    engine::Routine GetReady();
    engine::Routine Rest(float seconds);  // without the time in which fights rest

    engine::Ref<TurretRotation> _rotation;
    engine::Ref<TurretSoundDotSingle> _turretSound;
    engine::Ref<TurretAreaOfEffect> _areaOfEffect;
    engine::Ref<engine::Transform> _firePoint;
    std::vector<engine::Ref<engine::Collider>> _stationCollider;  // the player taps them to load it
    engine::Ref<engine::Animator> _animationController;
    engine::Ref<engine::Particles> _burstParticles;

    std::shared_ptr<GatlingNeeds> _needs;
    std::shared_ptr<TurretInstance> _instance;
    float _cooldown = 0, _fireInterval = 0, _burstDuration = 0, _damagePerRound = 0;
    std::map<std::string, float> _animationLengths;
    engine::Ref<engine::SceneObject> _markerRoot;
    std::map<int, Target> _targetsInAoe;  // by object id
    std::set<int> _deadTargets;
    bool _isFiring = false, _onCooldown = false, _needsReload = false;
};

}  // namespace enemies
