#pragma once
#include "engine/container/Container.h"

#include <cstdint>

namespace engine {
class Clock;
}

namespace offers {

class DailyRewardsState;

// A gift comes on each day on which the player plays: at the start, else at midnight. Days without him bring none.
class DailyRewardsUnlockSystem final : public engine::Implements<engine::IInitializable, engine::ITickable> {
public:
    DailyRewardsUnlockSystem(DailyRewardsState& state, const engine::Clock& clock) : _state(state), _clock(clock) {}
    void Initialize() override;
    void Tick() override;
    int RemainTime() const;  // seconds until the next

private:
    DailyRewardsState& _state;
    const engine::Clock& _clock;
    std::int64_t _nextUnblockTick = 0;
};

}  // namespace offers
