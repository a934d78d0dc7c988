#pragma once
#include <cstdint>
#include <vector>

namespace app {
struct LongEntry;
}

namespace stations {

class StationInstance;

enum class SlotCondition { Hidden = -1, Locked, Empty, InProgress, Ready };

// The slots of a station that makes several things side by side, in its own entries. What is made lies in the output's
// cell of the same number from the beginning. Times are ticks.
class ProductionSlots {
public:
    ProductionSlots() = default;
    explicit ProductionSlots(const StationInstance& station);

    int Count() const { return static_cast<int>(_conditions.size()); }
    SlotCondition Get(int slot) const;
    void Set(int slot, SlotCondition condition);
    int Find(SlotCondition condition) const;  // the first; -1 without one
    int Count(SlotCondition condition) const;

    void Start(int slot, std::int64_t now, std::int64_t duration);
    std::int64_t Left(int slot, std::int64_t now) const;
    void Shorten(int slot, std::int64_t time);
    bool CheckReady(int slot, std::int64_t now);  // true when it has just been finished
    void Follow(std::int64_t now);                // the station's sign shows what is ready, else what will be first

    static bool IsAnyAtWork(const StationInstance& station, std::int64_t now);

private:
    std::vector<app::LongEntry*> _conditions, _timestamps, _durations;
    app::LongEntry* _followed = nullptr;
};

}  // namespace stations
