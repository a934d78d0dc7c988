#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/core/IChangeIndependentEnemyState.h"
#include "game/enemies/core/IIndependentEnemyWayPoints.h"

namespace enemies {

class EnemyAdditionalParameters;
struct IEnemyCustomWaypoints;

// Leads an enemy on its patrol: after a rest at each point it asks to go on.
class WayPointChangeIndependentEnemyState final : public engine::Component,
                                                  public IChangeIndependentEnemyState,
                                                  public IIndependentEnemyWayPoints {
public:
    void Inject(EnemyAdditionalParameters& parameters) { _additionalParameters = &parameters; }
    void Init(creatures::IEnemyModel& model) override;
    void Listen(engine::Callback<RequestToChangeBanditState> onRequest) override {
        _needChangeState = std::move(onRequest);
    }
    void OnChangeState(IndependentEnemyState state) override;
    creatures::CustomWayPointEnemyTarget* CurrentWayPoint() const override { return _currentWayPoint.Get(); }

private:
    void Update() override;
    EnemyAdditionalParameters* _additionalParameters = nullptr;
    engine::Callback<RequestToChangeBanditState> _needChangeState;
    IEnemyCustomWaypoints* _customWay = nullptr;
    engine::Ref<creatures::CustomWayPointEnemyTarget> _currentWayPoint;
    double _waitTime = 0;  // until when it rests; 0: it doesn't
    float _waitTimeInWayPointValue = 0;
};

}  // namespace enemies
