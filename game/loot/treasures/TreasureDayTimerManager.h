#pragma once
#include "game/app/save/SavedRecord.h"

#include <cstdint>

namespace app {
class GetServerTime;
}
namespace engine {
class Clock;
class Later;
}  // namespace engine
namespace offers {
struct RefreshIdols;
}
namespace world {
struct DownToSurface;
struct MapLocationCreated;
}  // namespace world

namespace loot {

struct TreasureDayTimerManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<int, "treasure.day.of.year"> _lastDayOfYear;
    engine::Clock& _clock;
    engine::Later& _later;
    app::GetServerTime& _getServerTime;
    world::MapLocationCreated& _mapLocationCreated;
    world::DownToSurface& _downToSurface;
    offers::RefreshIdols& _refreshIdols;
};

// A new day of treasures begins at noon, by the server's clock, as soon as the player goes down then.
class TreasureDayTimerManager final : public engine::Implements<>, TreasureDayTimerManagerNeeds {
public:
    explicit TreasureDayTimerManager(TreasureDayTimerManagerNeeds needs);
    std::int64_t GetRemainingTime() const;  // ticks until the next day may begin

private:
    void Ask();
    std::int64_t Now() const;  // the server's, in the player's time zone; the device's until it has answered
    std::int64_t _ahead = 0;   // of the device's clock
    engine::Handle _again;     // asks again, since somebody else may get the answer
};

}  // namespace loot
