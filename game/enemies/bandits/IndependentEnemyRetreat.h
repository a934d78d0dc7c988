#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/core/IChangeIndependentEnemyState.h"

namespace enemies {

struct IIndependentEnemyDefinedTarget;

// Lets an enemy who shoots keep his distance: he asks to step away from a target that is too near.
class IndependentEnemyRetreat final : public engine::Component, public IChangeIndependentEnemyState {
public:
    FIELDS(_retreatDistance)
    void Init(creatures::IEnemyModel& model) override;
    void Listen(engine::Callback<RequestToChangeBanditState> onRequest) override { _onChange = std::move(onRequest); }
    void OnChangeState(IndependentEnemyState state) override { _currentState = state; }

private:
    void LateUpdate() override;
    float _retreatDistance = 9;
    engine::Callback<RequestToChangeBanditState> _onChange;
    IndependentEnemyState _currentState = IndependentEnemyState::Idle;
    const IIndependentEnemyDefinedTarget* _definedTarget = nullptr;
    bool _isLongRange = false, _wantRetreat = false;
    float _attackTime = 0;
    double _timeRetreat = 0;  // when he asks; 0: nobody is near
};

}  // namespace enemies
