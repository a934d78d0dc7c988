#pragma once
#include "engine/core/Life.h"
#include "game/enemies/core/IndependentEnemyState.h"

namespace creatures {
struct IEnemyModel;
}

namespace enemies {

// One of an enemy's senses: it watches one thing and asks for another state when it sees a reason.
struct IChangeIndependentEnemyState {
    virtual ~IChangeIndependentEnemyState() = default;
    virtual void Init(creatures::IEnemyModel& model) = 0;
    virtual void Listen(engine::Callback<RequestToChangeBanditState> onRequest) = 0;
    virtual void OnChangeState(IndependentEnemyState state) = 0;
};

}  // namespace enemies
