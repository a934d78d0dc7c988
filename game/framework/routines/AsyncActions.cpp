#include "game/framework/routines/AsyncActions.h"

#include "engine/container/Service.h"

#include <algorithm>

namespace framework {

void AsyncActions::Tick() {
    ++_frame;
    for (std::size_t i = 0; i < _actions.size(); ++i) {
        if (_frame % unsigned(std::max(_actions[i].Frequency, 1)) != 0) continue;
        --_actions[i].Quantity;
        engine::Guarded("AsyncActions", [&] { _actions[i].Action(); });
    }
    std::erase_if(_actions, [](const AsyncAction& action) { return action.Quantity < 1; });
}

}  // namespace framework

SERVICE(framework::AsyncActions)
