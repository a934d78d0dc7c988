#pragma once
#include "engine/scene/Component.h"
#include "game/creatures/targets/IEnemyTarget.h"
#include "game/enemies/core/IChangeIndependentEnemyState.h"
#include "game/enemies/core/IIndependentEnemyDefinedTarget.h"

#include <optional>
#include <string>
#include <vector>

namespace creatures {
struct IEnemyTargetsManager;
}

namespace enemies {

struct EnemyDetectTarget;
struct EnemyLoseTarget;

// The eyes of an enemy: they choose whom it goes for. A hit makes it aggressive for a while: then it finds its target
// wherever that is.
class TargetChangeIndependentEnemyState : public engine::Component,
                                          public IChangeIndependentEnemyState,
                                          public IIndependentEnemyDefinedTarget {
public:
    void Inject(creatures::IEnemyTargetsManager& targets, EnemyDetectTarget& detectTarget, EnemyLoseTarget& loseTarget);
    FIELDS(_canBeAggressive, _aggressiveTime, _myEnemies)

    void Init(creatures::IEnemyModel& model) override;
    void Listen(engine::Callback<RequestToChangeBanditState> onRequest) override {
        _onChangeState = std::move(onRequest);
    }
    void OnChangeState(IndependentEnemyState state) override;
    creatures::IEnemyTarget* CurrentTarget() const override;
    void SetPlayerAsPriorityTarget(bool isPlayer) override { _isPlayerPriority = isPlayer; }

protected:
    void SetAggressive();

private:
    void Update() override;
    void OnDisable() override;
    void TestTarget();
    creatures::IEnemyTarget* FindTarget(float zone);
    bool IsCalm() const;
    bool Sees(const creatures::IEnemyTarget& target) const;
    void TellLost(const std::string& reason);

    bool _canBeAggressive = true;
    float _aggressiveTime = 10;  // seconds
    std::vector<creatures::EnemyTargetType> _myEnemies;

    creatures::IEnemyTargetsManager* _targets = nullptr;
    EnemyDetectTarget* _detectTarget = nullptr;
    EnemyLoseTarget* _loseTarget = nullptr;
    engine::Callback<RequestToChangeBanditState> _onChangeState;
    engine::Ref<creatures::IEnemyModel> _model;
    engine::Ref<creatures::IEnemyTarget> _currentTarget;
    IndependentEnemyState _currentState = IndependentEnemyState::Idle;
    bool _isAggressive = false, _isPlayerPriority = false;
    std::optional<creatures::EnemyTargetType> _hunted;  // EnemyDetectTarget has told of it, EnemyLoseTarget not yet
    double _checkPause = 0, _waitAggressiveEnd = 0;
};

}  // namespace enemies
