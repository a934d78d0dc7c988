#pragma once
#include "game/enemies/core/IndependentEnemyState.h"

#include <vector>

namespace enemies {

struct IChangeIndependentEnemyState;

// Holds the state of an enemy, and tells each change to its senses.
struct IIndependentEnemyState {
    virtual ~IIndependentEnemyState() = default;
    virtual IndependentEnemyState CurrentState() const = 0;
    virtual void SetCurrentState(IndependentEnemyState state) = 0;  // senses hear of it even if it is the same
    virtual void Listen(std::vector<IChangeIndependentEnemyState*> changers) = 0;
};

}  // namespace enemies
