#pragma once
#include "engine/container/Container.h"

#include <deque>

namespace framework {

// Spreads work over frames: an action runs in every Frequency-th frame, Quantity times. All count on the same frames,
// not from the moment when they were added.
class AsyncActions final : public engine::Implements<engine::ITickable> {
public:
    struct AsyncAction {
        engine::Callback<> Action;
        int Quantity = 1;
        int Frequency = 1;  // below 1 counts as 1
    };
    void Add(AsyncAction action) { _actions.push_back(std::move(action)); }
    void Tick() override;

private:
    std::deque<AsyncAction> _actions;  // an action may add others while it runs
    unsigned _frame = 0;
};

}  // namespace framework
