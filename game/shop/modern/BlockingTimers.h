#pragma once
#include "game/app/save/SavedRecord.h"

#include <cstdint>
#include <string>
#include <vector>

namespace framework {
class BaseTimeProvider;
}

namespace shop {

struct BlockTimer {
    int Time = 0;                 // seconds
    std::int64_t StartPoint = 0;  // ticks
    FIELDS(Time, StartPoint)
    bool operator==(const BlockTimer&) const = default;
};
struct BlockTimers {
    std::vector<std::string> _keys;  // each belongs to the value at the same index
    std::vector<BlockTimer> _values;
    FIELDS(_keys, _values)
    bool operator==(const BlockTimers&) const = default;
};

struct BlockingTimersNeeds {
    using FromContainer = void;
    app::SavedRecord<BlockTimers, "blocking.timers.set"> _timers;
    framework::BaseTimeProvider& _timeProvider;
};

// Some wares rest for a while after the player has used them. This keeps for how long, by their names.
class BlockingTimers final : public engine::Implements<>, BlockingTimersNeeds {
public:
    explicit BlockingTimers(BlockingTimersNeeds needs) : BlockingTimersNeeds(std::move(needs)) {}
    void Set(const std::string& id, int seconds,
             bool replaces);                         // a timer that runs already is only changed if `replaces`
    int RemainingTime(const std::string& id) const;  // seconds; 0: it doesn't rest

private:
    BlockTimer* Find(const std::string& id) const;
};

}  // namespace shop
