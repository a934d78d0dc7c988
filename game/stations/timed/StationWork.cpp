/*
 * Gives a station the manufacture that fits its kind and lets it catch up on the time that has
 * passed. The constructor connects the storages, and for the kinds that work by themselves Prepare
 * adds progress, recipe and the report of things made. After that nothing here runs on a timer:
 * each Refresh takes the seconds since the station's Timestamp entry, has Execute spend them as
 * far as the heat allows, and moves the entry on. Recipe, time and slots are kept in the station's
 * entries, not in this object.
 */
#include "game/stations/timed/StationWork.h"

#include "engine/core/Text.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/time/TimeProviders.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/IStorage.h"
#include "game/stations/dormant/Heat.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/processes/ProcessesWindowsStarter.h"

#include <algorithm>
#include <limits>

namespace stations {

StationWork::StationWork(StationInstance& station, const StationWorkNeeds& needs)
    : StationWorkNeeds(needs), _station(station) {
    const std::string& kind = station.Kind();
    // For these two StorageInput serves as the output, and no Input is set.
    if (kind == "Fabric" || kind == "Collector") {
        if (kind == "Fabric")
            station.Manufacture = std::make_unique<Fabric>();
        else
            station.Manufacture = std::make_unique<Collector>(_random);
        station.Manufacture->Output = station.StorageInput;
        Prepare();
    } else if (kind == "Sequence" || kind == "StationBonfire" || kind == "StationUpgradable" || kind == "Grower" ||
               kind == "Manufacture" || kind == "Christmas") {
        station.Manufacture = std::make_unique<Manufacture>();
        station.Manufacture->Input = station.StorageInput;
        station.Manufacture->Output = station.StorageOutput;
        // The other kinds skip Prepare, so they get no Progress, OnMade or recipe here; instead
        // their first input cell takes a stack of one.
        if (kind == "Manufacture" || kind == "Christmas")
            Prepare();
        else if (station.StorageInput)
            station.StorageInput->At(0).StackSize = 1;
        if (kind != "Sequence") OpenSlots();
    }
}

// The first slot is always open. If any slot is closed for good, there are four at most.
void StationWork::OpenSlots() {
    app::LongEntry* first = _station.Entry("Cell0");
    if (!first || _station.Kind() == "Manufacture" || _station.Kind() == "Christmas") return;
    // A Cell0 of 0 has not been opened yet. The recipe becomes -1 along with it, an index that
    // SetRecipe never takes for a recipe.
    if (!first->Value) {
        first->Value = 1;
        if (app::LongEntry* recipe = _station.Entry("Recipie")) recipe->Value = -1;
    }
    std::vector<app::LongEntry*> slots;
    for (app::LongEntry* entry : _station.Data)
        if (engine::Contains(entry->Key, "Cell")) slots.push_back(entry);
    if (_station.Kind() == "StationBonfire" || std::ranges::none_of(slots, [](auto* slot) { return slot->Value < 0; }))
        return;
    // One negative slot is enough to close everything from the fifth on, counted in the order of
    // Data: 1, 0, 0, 0, 0, -1 becomes 1, 0, 0, 0, -1, -1.
    for (std::size_t i = 4; i < slots.size(); ++i) slots[i]->Value = -1;
}

void StationWork::Prepare() {
    _station.Manufacture->Progress = _station.Entry("Progress");
    _station.Manufacture->OnMade = {this, &StationWork::Tell};
    // Without this entry the first recipe is used. With it, the stored index is taken up only if
    // something still lies in a storage.
    const app::LongEntry* recipe = _station.Entry("Recipie");
    if (!recipe)
        SetRecipe(0);
    else if (!IsEmpty())
        SetRecipe(static_cast<int>(recipe->Value));
    if (_station.Kind() == "Manufacture") _station.StorageInput->Listen({this, &StationWork::OnPutItem});
}

void StationWork::Tell(const IManufacture::Made& made) {
    engine::EventData data{{"name", _station.Name()}};
    // Keys count from 1: two things made give item1, quantity1, item2 and quantity2.
    for (std::size_t i = 0; i < made.size(); ++i) {
        const std::string number = std::to_string(i + 1);
        data.Set("item" + number, made[i].first), data.Set("quantity" + number, std::to_string(made[i].second));
        if (_station.Kind() == "Manufacture") _statisticsAdd.Fire("craft.item." + made[i].first, made[i].second);
    }
    _analytics.Event("game.craft.item.station", data);
}

bool StationWork::IsEmpty() const {
    // Either storage may be missing, and a missing one counts as empty.
    return std::ranges::all_of(std::vector{_station.StorageInput, _station.StorageOutput}, [](items::IStorage* each) {
        return !each || std::ranges::none_of(each->Cells(), [](items::Cell& cell) { return cell.Thing; });
    });
}
void StationWork::SetRecipe(int index) {
    if (app::LongEntry* recipe = _station.Entry("Recipie")) recipe->Value = index;
    // The manufacture gets a pointer into Recipes(), so the index must be within their range.
    if (index >= 0 && index < static_cast<int>(_station.Recipes().size()))
        _station.Manufacture->Recipe = &_station.Recipes()[index];
}

// --- Time passes ---

std::int64_t StationWork::Seconds() const { return _time.GetTicks() / framework::BaseTimeProvider::TicksPerSecond; }
void StationWork::Refresh() {
    IManufacture& engine = *_station.Manufacture;
    // A reference into the entry, so the assignment at the end stores the new time. The entry and
    // the manufacture are used without a test and must exist.
    std::int64_t& last = _station.Entry("Timestamp")->Value;
    const std::int64_t now = Seconds();
    if (!last) last = now;
    if (engine.RecipeIsActual()) {
        // Counts a start once: the flag stays set over later calls until the recipe is no longer
        // actual.
        if (!std::exchange(_isStart, true))
            _statisticsAdd.Fire(_station.Name() + ".Start." + engine.Recipe->Result.front().Thing.Uid, 1);
        // A clock that was set back gives 0, not negative work. With last at 1000 and now at 1060
        // it works for 60 seconds; after SpeedUp(300) last is 700, which gives 360.
        Execute(static_cast<int>(std::clamp<std::int64_t>(now - last, 0, std::numeric_limits<int>::max())));
    } else if (engine.Recipe) {
        _isStart = false;
        engine.Reset();
    }
    // Moved on even when nothing could be made, so that idle time isn't worked off later.
    last = now;
}
void StationWork::Execute(int seconds) const {
    Heat* heat = _station.Heat.get();
    // With 60 seconds to go and a heat amount of 25 it is given 25. Only the seconds really worked
    // are then taken from the heat.
    const int worked = _station.Manufacture->Execute(heat ? std::min(seconds, heat->Amount()) : seconds);
    if (heat) heat->Consume(worked);
}
void StationWork::SpeedUp(int seconds) const { _station.Entry("Timestamp")->Value -= seconds; }

// --- Too many are at work ---

void StationWork::OnPutItem() {
    // An empty input is let through, so a notice sent after the things were returned doesn't start
    // another return.
    if (_station.StorageInput->IsEmpty() || !_processes.IsLimitProcesses()) return;
    ReturnItemsToBackPack();
    _processes.Show();
}
void StationWork::ReturnItemsToBackPack() {
    // The things are gathered before the cells are reset, or there would be nothing left to give
    // back.
    items::AddItemData data{.Items = items::ItemsForAdd(*_station.StorageInput),
                            .Placement = "StationReturn." + _station.Name(),
                            .IfNotEnoughPlaceThenSendToMail = true};
    for (items::Cell& cell : _station.StorageInput->Cells()) cell.Reset();
    _station.StorageInput->Fire();
    _addItem.Fire(data);
}

}  // namespace stations
