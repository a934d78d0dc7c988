#include "game/stations/sequence/SequenceStationStorageData.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/Stations.h"
#include "game/stations/sequence/SequenceStationSignals.h"
#include "game/stations/windows/StationRecipeSignals.h"

#include <algorithm>

namespace stations {

SequenceStationStorageData::SequenceStationStorageData(app::StationRecipeSelect& select, app::StationRecipeReset& reset,
                                                       StationCellsChangeSignal& cellsChange,
                                                       StationCellsChangeNeedInformationSignal& needInformation,
                                                       Stations& stations, framework::IDataService& store)
    : _cellsChange(cellsChange), _stations(stations), _store(store) {
    select.Listen(this, [this](const StationRecipe& recipe) {
        const auto owners = _stations.GetAllStationsWithRecipe(recipe.Uid);
        if (std::ranges::any_of(owners, [](auto* each) { return each->Kind == "Sequence"; })) Choose(&recipe);
    });
    reset.Listen(this, [this] { Choose(nullptr); });
    needInformation.Listen(this, [this](StationInstance& station) {
        StationInstance* previous = Init(station);
        SendChangeState();
        if (previous) Init(*previous);
    });
}

StationInstance* SequenceStationStorageData::Init(StationInstance& station) {
    if (station.Kind() != "Sequence") return nullptr;
    StationInstance* previous = _station.Get();
    _station = &station;
    _main = {station.Entry("MainStatus"), station.Text("MainRecipe"), station.Entry("MainTaken")};
    _timestamp = station.Entry("Timestamp");
    _ordinary.clear();
    for (int i = 0; auto* status = station.Entry("Status" + std::to_string(i)); ++i)
        _ordinary.push_back(
            {status, station.Text("Recipe" + std::to_string(i)), station.Entry("Taken" + std::to_string(i))});
    return previous;
}

// --- Cells ---

SequenceStationCellState SequenceStationStorageData::StateOf(const app::LongEntry& status) {
    const bool isKnown = status.Value >= 0 && status.Value <= static_cast<int>(State::Ready);
    return isKnown ? static_cast<State>(status.Value) : State::Empty;  // a damaged save
}
const std::string& SequenceStationStorageData::GetOrdinaryCellRecipe(int index) const {
    return _ordinary.at(index).Recipe->Value;
}
void SequenceStationStorageData::SetOrdinaryCell(int index, State state, const std::string& recipe, int taken) {
    _ordinary.at(index).Recipe->Value = recipe;
    _ordinary.at(index).Taken->Value = taken;
    SetOrdinaryCellStatus(index, state);
}
void SequenceStationStorageData::SetOrdinaryCellStatus(int index, State state) {
    _ordinary.at(index).Status->Value = static_cast<int>(state);
    Changed();
}

// The main cell is never for sale: 0 is what a new station has.
SequenceStationCellState SequenceStationStorageData::GetMainCellState() const {
    return _station && _main.Status && _main.Status->Value ? StateOf(*_main.Status) : State::Empty;
}
SequenceStationCellState SequenceStationStorageData::GetMainCellState(const StationInstance& station) {
    const app::LongEntry* status = station.Entry("MainStatus");
    return status && status->Value ? StateOf(*status) : State::Empty;
}
const std::string& SequenceStationStorageData::GetMainCellRecipe() const { return _main.Recipe->Value; }
void SequenceStationStorageData::SetMainCell(State state, const std::string& recipe) {
    _main.Recipe->Value = recipe;
    _main.Taken->Value = 0;
    SetMainCellState(state);
}
void SequenceStationStorageData::SetMainCellState(State state) {
    _main.Status->Value = static_cast<int>(state);
    Changed();
}
int SequenceStationStorageData::GetTaken(int cell) const { return static_cast<int>(At(cell).Taken->Value); }
void SequenceStationStorageData::Take(int cell, int count) {
    At(cell).Taken->Value += count;
    _store.Save();
}
std::int64_t SequenceStationStorageData::GetMainCellTimestamp() const { return _timestamp->Value; }
void SequenceStationStorageData::SetMainCellTimeStamp(std::int64_t ticks) { _timestamp->Value = ticks, _store.Save(); }

void SequenceStationStorageData::Changed() {
    _store.Save();
    SendChangeState();
}
void SequenceStationStorageData::SendChangeState() {
    if (!_station) return;
    std::vector<State> states{GetMainCellState()};
    for (const Cell& cell : _ordinary) states.push_back(StateOf(*cell.Status));
    _cellsChange.Fire(_station->Uid, states);
}

// --- The level's bonus, and the choice ---

float SequenceStationStorageData::GetCoefUpgradeForRecipe(const std::string& recipe) const {
    const int level = _station ? _station->Level() : 0;
    if (level <= 0 || level > static_cast<int>(_station->Upgrades().size())) return 1;
    for (const auto& bonus : _station->Upgrades()[level - 1].Recipes)
        if (bonus.Recipe == recipe) return static_cast<float>(100 - bonus.TimeCoef()) / 100;
    return 1;
}

const StationRecipe* SequenceStationStorageData::Recipe() const {
    return _station ? _station->Manufacture->Recipe : nullptr;
}
void SequenceStationStorageData::Choose(const StationRecipe* recipe) {
    if (!_station) return;
    _station->Manufacture->Recipe = recipe;
    _onChange(recipe);
}

}  // namespace stations

SERVICE(stations::SequenceStationStorageData)
