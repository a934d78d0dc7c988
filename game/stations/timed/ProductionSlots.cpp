/*
 * Keeps the state of production slots in the station's own entries. A slot number picks one entry
 * from each of three lists, so these must hold the slots in the same order. Start sets a slot to
 * work, CheckReady marks it once its time is over, and Follow picks the one to show. The caller
 * passes the current time.
 */
#include "game/stations/timed/ProductionSlots.h"

#include "engine/core/Text.h"
#include "game/app/save/PlayerJson.h"
#include "game/stations/model/StationInstance.h"

#include <algorithm>

namespace stations {

namespace {

// Takes each entry whose key contains the text, in the order of Data.
std::vector<app::LongEntry*> EntriesWith(const StationInstance& station, const char* key) {
    std::vector<app::LongEntry*> found;
    for (app::LongEntry* entry : station.Data)
        if (engine::Contains(entry->Key, key)) found.push_back(entry);
    return found;
}

}  // namespace

ProductionSlots::ProductionSlots(const StationInstance& station)
    : _conditions(EntriesWith(station, "Cell")),
      _timestamps(EntriesWith(station, "Timestamp")),
      _durations(EntriesWith(station, "Duration")),
      _followed(station.Entry("Recipie")) {}

SlotCondition ProductionSlots::Get(int slot) const { return static_cast<SlotCondition>(_conditions.at(slot)->Value); }
void ProductionSlots::Set(int slot, SlotCondition condition) {
    _conditions.at(slot)->Value = static_cast<int>(condition);
    // IsAnyAtWork doesn't read conditions and knows an idle slot by its zero duration.
    if (condition != SlotCondition::InProgress) _durations.at(slot)->Value = 0;
}
int ProductionSlots::Find(SlotCondition condition) const {
    for (int i = 0; i < Count(); ++i)
        if (Get(i) == condition) return i;
    return -1;
}
int ProductionSlots::Count(SlotCondition condition) const {
    return static_cast<int>(std::ranges::count_if(
        _conditions, [=](const auto* entry) { return entry->Value == static_cast<int>(condition); }));
}

void ProductionSlots::Start(int slot, std::int64_t now, std::int64_t duration) {
    Set(slot, SlotCondition::InProgress);
    _timestamps.at(slot)->Value = now, _durations.at(slot)->Value = duration;
}
std::int64_t ProductionSlots::Left(int slot, std::int64_t now) const {
    // Started at 100 for 50, a slot has 20 left at 130, and 0 from 150 on.
    return std::max<std::int64_t>(_timestamps.at(slot)->Value + _durations.at(slot)->Value - now, 0);
}
// The start stays as it was; taking off more than is left just makes Left 0.
void ProductionSlots::Shorten(int slot, std::int64_t time) { _durations.at(slot)->Value -= time; }
bool ProductionSlots::CheckReady(int slot, std::int64_t now) {
    // True once per run, as the next call finds the slot ready.
    if (Get(slot) != SlotCondition::InProgress || Left(slot, now) > 0) return false;
    Set(slot, SlotCondition::Ready);
    return true;
}
void ProductionSlots::Follow(std::int64_t now) {
    int followed = Find(SlotCondition::Ready);
    // Passes over all slots only if none is ready. With 30, 10 and 10 left it picks slot 1, since
    // a tie keeps the earlier; with none at work -1 is stored.
    for (int i = 0; i < Count() && Find(SlotCondition::Ready) < 0; ++i)
        if (Get(i) == SlotCondition::InProgress && (followed < 0 || Left(i, now) < Left(followed, now))) followed = i;
    if (_followed) _followed->Value = followed;
}

bool ProductionSlots::IsAnyAtWork(const StationInstance& station, std::int64_t now) {
    const auto starts = EntriesWith(station, "Timestamp"), durations = EntriesWith(station, "Duration");
    // The shorter list sets the limit, so neither is read past its end.
    for (std::size_t i = 0; i < std::min(starts.size(), durations.size()); ++i)
        if (durations[i]->Value && starts[i]->Value + durations[i]->Value > now) return true;
    return false;
}

}  // namespace stations
