#include "game/enemies/core/IndependentEnemyStateSaver.h"

#include "engine/scene/ComponentType.h"
#include "game/enemies/core/IChangeIndependentEnemyState.h"

namespace enemies {

// A listener may change the state again: those after it then hear the newest.
void IndependentEnemyStateSaver::SetCurrentState(IndependentEnemyState state) {
    _state = state;
    for (IChangeIndependentEnemyState* each : _changers) each->OnChangeState(_state);
}

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyStateSaver)
