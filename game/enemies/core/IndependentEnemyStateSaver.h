#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/core/IIndependentEnemyState.h"

namespace enemies {

class IndependentEnemyStateSaver final : public engine::Component, public IIndependentEnemyState {
public:
    IndependentEnemyState CurrentState() const override { return _state; }
    void SetCurrentState(IndependentEnemyState state) override;
    void Listen(std::vector<IChangeIndependentEnemyState*> changers) override { _changers = std::move(changers); }

private:
    IndependentEnemyState _state = IndependentEnemyState::Idle;
    std::vector<IChangeIndependentEnemyState*> _changers;
};

}  // namespace enemies
