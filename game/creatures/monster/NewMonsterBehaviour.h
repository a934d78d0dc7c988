#pragma once
#include "engine/animation/BehaviourTree.h"
#include "engine/core/Global.h"
#include "engine/scene/Component.h"
#include "game/creatures/monster/MonsterSettings.h"

#include <deque>
#include <memory>
#include <optional>

namespace actions {
struct NoiseHappened;
}
namespace engine {
class Character;
class Grounder;
class LookAt;
class Random;
}  // namespace engine
namespace world {
class FlyManager;
}

namespace creatures {

struct AnxietyMax;
class FightPause;
class GeyserGenerator;
struct IAttacker;
struct IEnemyTarget;
struct IEnemyTargetsManager;
struct IMortal;
class MonsterAnimatorManager;
class MonsterManager;
struct MonsterUnderground;
struct MonsterUnSummon;
class NoiseManager;
class PlaceForMonster;

struct MonsterBehaviourNeeds {
    using FromContainer = void;
    const MonsterSettings& _settings;
    PlaceForMonster& _placeForMonster;
    MonsterManager& _monsterManager;
    IEnemyTargetsManager& _targetsManager;
    AnxietyMax& _anxietyMax;
    actions::NoiseHappened& _noiseHappened;
    NoiseManager& _noiseManager;
    MonsterUnSummon& _monsterUnSummon;
    MonsterUnderground& _monsterUnderground;
    GeyserGenerator& _geyserGenerator;
    world::FlyManager& _flyManager;
    const FightPause& _pause;
    engine::Random& _random;
};

// What the burrower does while it is there. It strikes a target that is near. While anxiety is at its top it runs at
// the player, else it searches where it has heard him. It digs in when it can't go on, and bursts out behind him. It
// goes when he has been quiet for a while, or flies away.
class NewMonsterBehaviour final : public engine::Component {
public:
    void Inject(MonsterBehaviourNeeds needs) { _needs = std::make_shared<MonsterBehaviourNeeds>(needs); }
    void Init(MonsterAnimatorManager& animator, IMortal& mortal);

private:
    using Result = engine::NodeResult;
    using Point = std::optional<engine::Vector3>;

    void Update() override;
    void OnDisable() override;
    void OnDestroy() override;
    engine::behaviour::NodePtr GrowTree();

    // Whom it hunts.
    bool CheckTarget();
    bool IsTargetInView() const;  // it sees him
    bool IsInTargetsView() const;
    bool IsFirstAppear();
    void SetTimeToLeave(bool reset);

    // Striking.
    bool CheckAttack();
    Result Attack();
    Result JumpAfterAttack();
    bool IsJumping() const;
    bool IsJumpInProgress();
    bool RollJump();
    void Jump(float angle);

    // Walking.
    Result GetTargetPointAnxietyMax();
    Result GetTargetPointNoiseUp();
    Result Search();
    bool CheckMove();
    bool IsRestrictedWay();
    bool IsStuck();
    Result Move();
    float MoveAngle() const;
    Result Turn();
    Result WaitPlayer();

    // Below the sand.
    Result Digging();
    Result Burrow();
    Result GetDigOutPosition();
    Result MoveToPlayer();
    Result DigOut();
    void Hide();
    void Watch();
    void SetUnderGround(bool under);

    Result Remove();
    void Stop();
    void StopSearching(bool forced);
    void StopDigging();
    void StopAll();
    void ForceStop();
    void PressDown();
    void Face(engine::Vector3 point);
    void SpawnGeyser(engine::Vector3 place) const;

    double Now() const;
    engine::Vector3 Position() const;
    engine::Vector3 Facing() const;                  // its front is at its object's back
    float AngleTo(engine::Vector3 direction) const;  // flat, from its front

    std::shared_ptr<MonsterBehaviourNeeds> _needs;
    const MonsterSettings* _settings = nullptr;
    engine::Ref<MonsterAnimatorManager> _animator;
    IMortal* _mortal = nullptr;
    IAttacker* _attacker = nullptr;
    engine::Ref<engine::Character> _body;
    engine::Ref<engine::LookAt> _eyes;
    engine::Ref<engine::Grounder> _feet;
    engine::BehaviourTree _tree;

    engine::Ref<IEnemyTarget> _currentTarget;
    engine::Vector3 _targetPoint, _directionToTarget;
    float _distanceToTarget = 0;

    Point _pointWalk;
    engine::Vector3 _directionWalk;
    bool _isRun = false, _needToTurn = false;
    std::deque<engine::Vector3> _lastPositions;
    double _nextTimeSetPosition = 0;

    bool _isUnderGround = false, _unsummonMonster = false, _isFly = false, _isAnxietyMax = false, _isNoiseUp = false;
    bool _isBurrow = false, _chanceJumpChecked = false, _firstAppear = true, _isRemoved = false;
    // As FightPause counts them; 0: doesn't run.
    double _timeToLeave = 0, _waitTime = 0, _searchTime = 0, _diggingTime = 0, _geyserTime = 0, _jumpTime = -1000;
    engine::Vector3 _unDigPoint;
};

}  // namespace creatures
