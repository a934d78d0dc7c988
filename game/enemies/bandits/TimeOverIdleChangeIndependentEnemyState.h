#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/core/IChangeIndependentEnemyState.h"

namespace enemies {

// The patience of an enemy: after half a minute on its way it gives up.
class TimeOverIdleChangeIndependentEnemyState final : public engine::Component, public IChangeIndependentEnemyState {
public:
    void Init(creatures::IEnemyModel&) override {}
    void Listen(engine::Callback<RequestToChangeBanditState> onRequest) override { _onChange = std::move(onRequest); }
    void OnChangeState(IndependentEnemyState state) override;

private:
    void Update() override;
    engine::Callback<RequestToChangeBanditState> _onChange;
    double _timeStart = 0;  // 0: it isn't on the way
};

}  // namespace enemies
