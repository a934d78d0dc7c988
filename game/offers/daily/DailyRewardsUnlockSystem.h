#pragma once
#include "engine/container/Container.h"

namespace engine {
class Clock;
}

namespace offers {

class DailyRewardsState;

// A gift comes on each day on which the player plays: at the start, else at midnight. Days without him bring none.
class DailyRewardsUnlockSystem final : public engine::Implements<engine::IInitializable, engine::ITickable> {
public:
    DailyRewardsUnlockSystem(DailyRewardsState& state, const engine::Clock& clock) : _state(state), _clock(clock) {}
    void Initialize() override { Tick(); }
    void Tick() override;
    int RemainTime() const;  // seconds until midnight; 0: all gifts have come

private:
    DailyRewardsState& _state;
    const engine::Clock& _clock;
};

}  // namespace offers
