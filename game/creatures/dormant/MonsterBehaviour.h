#pragma once
#include "engine/animation/BehaviourTree.h"
#include "engine/scene/Component.h"

#include <optional>

namespace app {
struct CharacteristicChanged;
}
namespace engine {
class Physics;
}

namespace creatures {

struct IAttacker;
struct IEnemyTarget;
struct IEnemyTargetsManager;
struct IMortal;
class MonsterAnimatorManager;
class MonsterManager;
class PlaceForMonster;

struct OlderMonsterNeeds {
    using FromContainer = void;
    PlaceForMonster& _placeForMonster;
    app::CharacteristicChanged& _characteristicChanged;
    MonsterManager& _monsterManager;
    IEnemyTargetsManager& _targetsManager;
    engine::Physics& _physics;
};

// A simpler burrower: it walks over sand to whom it sees there, waits for who has left it, and digs after him.
class MonsterBehaviour final : public engine::Component {
public:
    void Inject(OlderMonsterNeeds needs) { _needs = std::make_shared<OlderMonsterNeeds>(needs); }
    FIELDS(_attackDistance, _minDistance, _speed)
    void Init(MonsterAnimatorManager& animator, IMortal& mortal);

private:
    using Result = engine::NodeResult;
    void Update() override;
    bool IsOnSand(engine::Vector3 point) const;
    bool CheckPlayerOnSand();
    Result CheckAttack();
    bool CheckMove();
    Result Move();
    Result WaitPlayer();
    void Dig(bool isIn);
    Result MoveToPlayer();
    Result RemoveMonster();

    std::shared_ptr<OlderMonsterNeeds> _needs;
    float _attackDistance = 1.9f, _minDistance = 1.8f, _speed = 1;
    engine::Ref<MonsterAnimatorManager> _animator;
    IMortal* _mortal = nullptr;
    IAttacker* _attacker = nullptr;
    engine::BehaviourTree _tree;
    engine::Ref<IEnemyTarget> _currentTarget;
    bool _playerOnSand = false, _isUnderGround = false;
    engine::Vector3 _playerPoint, _motion;
    double _waitTime = 0;
};

}  // namespace creatures
