#pragma once
// A shark around the raft: it patrols on a ring, chases who swims, and bites him and the deck.

#include "engine/scene/Component.h"
#include "engine/time/Tween.h"
#include "game/creatures/dormant/BaseEnemyManager.h"

namespace actions {
class Movement;
}
namespace app {
struct Damage;
struct DamageWithPosition;
class GameSettings;
}  // namespace app
namespace engine {
class AudioClip;
class Physics;
}  // namespace engine

namespace creatures {

class Waypoints;

class SharkMove final : public engine::Component, public IEnemyMove {
public:
    void Inject(app::EnemyActionDone& actionDone, actions::Movement& player, engine::Physics& physics);
    FIELDS(_normalDeep)
    void Idle(const Parameters& parameters) override;  // [speed]: to the ring
    void MoveTo(float acceleration) override;          // after the player
    void TurnOver();                                   // dead, belly up
    void SetUid(const std::string& uid) override { _uid = uid; }
    void Stop() override;
    void SetPause(bool isPause) override { _isPause = isPause; }

private:
    void Update() override;
    void NextPoint();
    void Chase();
    void AvoidRaft();
    void End(TypeEndAction end) { _actionDone->Fire(_uid, end); }
    void TurnTo(engine::Vector3 point, float seconds);

    app::EnemyActionDone* _actionDone = nullptr;
    actions::Movement* _player = nullptr;
    engine::Physics* _physics = nullptr;
    engine::Ref<Waypoints> _patrolWayPoints;
    std::string _uid;
    float _normalDeep = 1, _deep = 1, _speed = 1, _acceleration = 1;
    bool _patrol = false, _moveToPlayer = false, _isSinking = false, _isPause = false;
    int _missFrames = 0;
};

class SharkAttack final : public engine::Component, public IEnemyAttack {
public:
    void Inject(app::GameSettings& settings, app::EnemyActionDone& actionDone, app::Damage& damage,
                app::DamageWithPosition& damageWithPosition);
    FIELDS(_timeForAttack, _hrumHrumRaft, _destroyRaft, _attackPlayer)
    void MeleeAttack(const Parameters& parameters) override;  // ["normal"], or ["player", damage, bites a second]
    void SetUid(const std::string& uid) override { _uid = uid; }
    void Stop() override;
    void SetPause(bool isPause) override;

private:
    void Update() override;
    void Gnaw(double now);
    void Shake(bool on);
    void Play(const std::shared_ptr<engine::AudioClip>& clip);

    app::GameSettings* _settings = nullptr;
    app::EnemyActionDone* _actionDone = nullptr;
    app::Damage* _damage = nullptr;
    app::DamageWithPosition* _damageWithPosition = nullptr;
    std::string _uid;
    float _timeForAttack = 10;  // seconds of a bite into the raft
    std::shared_ptr<engine::AudioClip> _hrumHrumRaft, _destroyRaft, _attackPlayer;
    double _endOfRaft = 0, _vibrateTime = 0, _endOfBite = 0, _pauseTime = 0;  // game time; 0: doesn't run
    int _damageToPlayer = 0;                                                  // still to be done
    bool _isPause = false;
};

}  // namespace creatures
