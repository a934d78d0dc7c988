#pragma once
// A flying shark: it bites into the deck, and gnaws there until it is shot.

#include "engine/core/Signal.h"
#include "engine/scene/Component.h"
#include "engine/time/Value.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/encounters/AirshipEncounterMover.h"

namespace actions {
struct PlayerDoesDamage;
}
namespace app {
struct StatisticsAdd;
}
namespace creatures {
class FightPause;
struct IDamage;
struct IEnemyHealth;
struct IEnemyModel;
}  // namespace creatures
namespace engine {
class Animator;
class AudioClip;
class AudioSource;
class Body;
class Collider;
class Later;
}  // namespace engine

namespace enemies {

class SharkBiteTarget;
struct IndependentEnemyDyed;

// The shark's teeth. They tell when they meet something to bite into.
class AirshipEncounterSharkBiteTrigger final : public engine::Component {
public:
    FIELDS(_collider, _eventOnContact)
    const engine::Stream<std::string>& OnEvent() const { return _onEvent; }  // a key for the statistics
    const engine::Stream<SharkBiteTarget&>& OnBite() const { return _onBite; }
    engine::Transform& Collider() const;

private:
    void Awake() override;
    void OnDestroy() override;
    engine::Ref<engine::Collider> _collider;
    std::string _eventOnContact;
    engine::Stream<std::string> _onEvent;
    engine::Stream<SharkBiteTarget&> _onBite;
};

// Beside the animator: its motions tell here when the teeth meet.
class AirshipEncounterSharkAnimatorListener final : public engine::Component {
public:
    OPERATIONS(Bite)
    void Bite() { _onBite.Fire(); }
    const engine::Stream<>& OnBite() const { return _onBite; }

private:
    engine::Stream<> _onBite;
};

class AirshipEncounterSharkSound final : public engine::Component {
public:
    FIELDS(_bite, _launch, _getHit, _die, _source)
    void PlayBite() { Play(_bite); }
    void PlayLaunch() { Play(_launch); }
    void PlayGetHit() { Play(_getHit); }
    void PlayDie() { Play(_die); }

private:
    void Play(const std::shared_ptr<engine::AudioClip>& clip);
    std::shared_ptr<engine::AudioClip> _bite, _launch, _getHit, _die;
    engine::Ref<engine::AudioSource> _source;
};

class AirshipEncounterSharkAnimator final : public engine::Component {
public:
    FIELDS(_animator, _animatorListener, _flyKey, _attackKey, _hitKey)
    engine::Animator* Fbx() const { return _animator.Get(); }
    AirshipEncounterSharkAnimatorListener* Observer() const { return _animatorListener.Get(); }
    void Fly();
    void Attack();
    void GetHit();
    void Pause(bool isPause);

private:
    void Awake() override;
    engine::Ref<engine::Animator> _animator;
    engine::Ref<AirshipEncounterSharkAnimatorListener> _animatorListener;
    std::string _flyKey = "Fly", _attackKey = "Attack", _hitKey = "GetHit";
};

// Moves the shark. Only its body turns to where it flies.
class AirshipEncounterSharkMover final : public AirshipEncounterMover {
public:
    FIELDS_AFTER(AirshipEncounterMover, _body)

private:
    void Awake() override;
    void Start() override;
    void LookAt() override;
    void Bite(SharkBiteTarget& place);
    engine::Ref<engine::Transform> _body;
};

// Makes the dead shark, which falls.
class AirshipEncounterSharkRagDoll final : public engine::Component {
public:
    FIELDS(_ragDollPrefab, _place, _dieForce, _dieTorque)
    void Create();

private:
    engine::Ref<engine::Body> _ragDollPrefab;
    engine::Ref<engine::Transform> _place;
    engine::Vector3 _dieForce, _dieTorque;
};

struct AirshipEncounterSharkNeeds {
    using FromContainer = void;
    actions::PlayerDoesDamage& _playerDoes;
    IndependentEnemyDyed& _enemyDyed;
    app::StatisticsAdd& _statisticsAdd;
    creatures::FightPause& _fightPause;
};

// Runs the shark: it is hit, and dies.
class AirshipEncounterSharkEnemyManager final : public engine::Component, public IIndependentEnemyManager {
public:
    void Inject(AirshipEncounterSharkNeeds needs) { _needs = std::make_shared<AirshipEncounterSharkNeeds>(needs); }
    std::string GetUid() const override;
    void Init() override;
    bool IsDead() const override { return _isDead; }
    engine::Vector3 GetPosition() const override;
    bool IsAggressive() const override { return true; }
    engine::SceneObject* SceneObject() const override { return &Object(); }
    void SetPause(bool) override {}  // it hears of the fight's pause by itself
    world::LocationInteractionObject* LocationInteractionObject() const override { return nullptr; }
    void SetModel(std::shared_ptr<creatures::EnemyModel> model) override;
    void SetHealth(float health) override;
    const engine::Stream<>& OnDie() const { return _onDie; }

private:
    void OnPlayerDamage(engine::SceneObject* hit, float damage);
    void OnFightPause(bool isPause);
    void Die();

    std::shared_ptr<AirshipEncounterSharkNeeds> _needs;
    engine::Ref<creatures::IEnemyModel> _model;
    engine::Ref<creatures::IEnemyHealth> _health;
    engine::Ref<creatures::IDamage> _damage;
    engine::Stream<> _onDie;
    bool _isDead = false;
};

}  // namespace enemies
