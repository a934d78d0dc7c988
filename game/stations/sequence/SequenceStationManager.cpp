/*
 * Carries out the rules of the cooking queue on the station that the storage data is turned to.
 * Time is not counted down: the main cell has a start stamp, and CheckEndCooking works out from it
 * what has finished since. Finished products move from the main cell into the row, and the next
 * waiting recipe takes their place. That relies on waiting cells standing at the front of the row,
 * so code that swaps cells has to sort them afterwards.
 */
#include "game/stations/sequence/SequenceStationManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/framework/time/TimeProviders.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/Stations.h"

#include <algorithm>
#include <cstdlib>
#include <tuple>

namespace stations {

// The first result stands for the whole recipe. An empty string comes back without a recipe, a
// result or a known item.
std::string SequenceStationOrdinarySlotData::Icon() const {
    const items::Item* product = Recipe && !Recipe->Result.empty() ? Recipe->Result.front().Item : nullptr;
    return product ? product->Icon : "";
}
int SequenceStationOrdinarySlotData::Count() const {
    // Of 5 made with 2 already taken, 3 are left.
    return Recipe && !Recipe->Result.empty() ? Recipe->Result.front().Amount - Taken : 0;
}

SequenceVisit::SequenceVisit(ISequenceStationManager& queue, StationInstance& station)
    : _queue(queue), _previous(queue.Init(station)) {}
// Without a previous station there is nothing to return to, and the rules stay where they are.
SequenceVisit::~SequenceVisit() {
    if (_previous) _queue.Init(*_previous);
}

// --- Time ---

int SequenceStationManager::GetDuration(const StationRecipe* recipe) const {
    if (!recipe) return 0;
    return engine::RoundToInt(static_cast<float>(recipe->Duration) * _data.GetCoefUpgradeForRecipe(recipe->Uid));
}
void SequenceStationManager::SetNewTimeStamp(int secondsAgo) {
    _data.SetMainCellTimeStamp(_time.GetTicks() - framework::BaseTimeProvider::GetTicks(std::int64_t{secondsAgo}));
}
// Below 0 when the recipe was done before now: a 60 second recipe begun 100 seconds ago gives -40.
// CheckEndCooking needs that surplus to go on with the queue, so it must not be cut off at 0 here.
int SequenceStationManager::GetRealRemainingTime() {
    const StationRecipe* recipe = GetMainCellRecipe();
    if (GetMainCellState() != State::Waiting || !recipe) return 0;
    // A stamp in the future would make the elapsed time negative and the wait longer than the
    // recipe, so cooking starts over from now.
    if (_data.GetMainCellTimestamp() > _time.GetTicks()) SetNewTimeStamp(0);  // the clock was set back
    const std::int64_t elapsed = _time.GetTicks() - _data.GetMainCellTimestamp();
    return engine::ToInt(static_cast<double>(GetDuration(recipe) - framework::BaseTimeProvider::GetSecond(elapsed)));
}
int SequenceStationManager::GetRemainingTime() { return std::max(GetRealRemainingTime(), 0); }
int SequenceStationManager::GetRealRemainingTime(StationInstance& station) {
    // Asked before the visit, so a station where nothing cooks is answered without turning the
    // rules to it.
    if (GetMainCellState(station) != State::Waiting) return 0;
    const SequenceVisit visit(*this, station);
    return GetRealRemainingTime();
}

// --- What has finished ---

bool SequenceStationManager::CheckEndCooking() {
    const bool forgot = _data.GetCurrentStation() && ForgetUnknown();
    if (GetMainCellState() != State::Waiting) return forgot;
    const int remaining = GetRealRemainingTime();
    if (remaining > 0) return forgot;
    SetCellsReady(remaining);
    // With no free and no waiting cell there is nowhere to put the product, so it stays in the
    // main cell as Ready.
    if (FindFirstIndexCell(State::Empty) >= 0 || FindFirstIndexCell(State::Waiting) >= 0) Advance();
    return true;
}
// Cells whose recipes the table no longer has are free.
bool SequenceStationManager::ForgetUnknown() {
    const auto isLost = [this](State state, const std::string& recipe) {
        return (state == State::Waiting || state == State::Ready) && !_stations.GetRecipe(recipe);
    };
    bool forgot = false;
    for (int i = 0; i < _data.CountOrdinary(); ++i)
        if (isLost(_data.GetOrdinaryCellState(i), _data.GetOrdinaryCellRecipe(i))) ResetOrdinaryCell(i), forgot = true;
    // Clearing can leave a hole in front of waiting cells, and SetCellsReady stops at the first
    // cell that doesn't wait.
    if (forgot) SortOrdinaryCells(State::Waiting);
    if (!isLost(GetMainCellState(), _data.GetMainCellRecipe())) return forgot;
    _data.SetMainCell(State::Empty, "");
    if (FindFirstIndexCell(State::Waiting) >= 0) Advance();
    return true;
}
// The main cell was done that many seconds ago, and maybe some of the queue since. Time goes on from when the last of
// them was.
void SequenceStationManager::SetCellsReady(int remaining) {
    _data.SetMainCellState(State::Ready);
    SetNewTimeStamp(std::abs(remaining));
    for (int i = 0; i < _data.CountOrdinary() && _data.GetOrdinaryCellState(i) == State::Waiting; ++i) {
        remaining += GetDuration(_stations.GetRecipe(_data.GetOrdinaryCellRecipe(i)));
        if (remaining > 0) return;
        SetNewTimeStamp(std::abs(remaining));
        _data.SetOrdinaryCellStatus(i, State::Ready);
    }
}

// Swaps the main cell with the first waiting one, or with a free one if none waits. The start
// stamp isn't touched, so the caller has to set it before. Without a target nothing changes.
void SequenceStationManager::ChangeMainAndOrdinary() {
    const int waiting = FindFirstIndexCell(State::Waiting);
    const int target = waiting >= 0 ? waiting : FindFirstIndexCell(State::Empty);
    if (target < 0) return;
    const State done = GetMainCellState();
    // Read before the main cell is overwritten, together with the number taken, so that a partly
    // emptied product keeps its count in the new place.
    const std::string product = _data.GetMainCellRecipe();
    const int taken = _data.GetTaken(-1);
    _data.SetMainCell(waiting >= 0 ? State::Waiting : State::Empty, _data.GetOrdinaryCellRecipe(target));
    _data.SetOrdinaryCell(target, done, product, taken);
}
// Brings the cells of one state to the front and keeps the order otherwise, so the queue cooks in
// the order it was filled. Collecting stops at the first cell to be bought, which keeps those at
// the end.
void SequenceStationManager::SortOrdinaryCells(State first) {
    const auto content = [this](int i) {
        return std::tuple(_data.GetOrdinaryCellState(i), _data.GetOrdinaryCellRecipe(i), _data.GetTaken(i));
    };
    std::vector<std::tuple<State, std::string, int>> cells;
    for (int i = 0; i < _data.CountOrdinary() && _data.GetOrdinaryCellState(i) != State::Disabled; ++i)
        cells.push_back(content(i));
    std::ranges::stable_partition(cells, [&](const auto& cell) { return std::get<State>(cell) == first; });
    for (int i = 0; i < static_cast<int>(cells.size()); ++i) {
        const auto& [state, recipe, taken] = cells[i];
        // Cells whose content is the same as before aren't written again.
        if (cells[i] != content(i)) _data.SetOrdinaryCell(i, state, recipe, taken);
    }
}

// --- What the player does ---

void SequenceStationManager::StartCookRecipe() {
    const StationRecipe* recipe = GetRecipe();
    if (!recipe) return;
    if (GetMainCellState() == State::Ready) ChangeMainAndOrdinary();  // not before: he may be about to take it there
    if (GetMainCellState() == State::Empty) {
        SetNewTimeStamp(0);
        _data.SetMainCell(State::Waiting, recipe->Uid);
    } else if (const int free = FindFirstIndexCell(State::Empty); free >= 0) {
        _data.SetOrdinaryCell(free, State::Waiting, recipe->Uid);
        SortOrdinaryCells(State::Waiting);
    }
}
void SequenceStationManager::SpeedUpMain() {
    if (GetMainCellState() == State::Waiting) _data.SetMainCellState(State::Ready);
    // The next recipe in the queue counts from this stamp, so it begins now and not when the
    // hurried one did.
    SetNewTimeStamp(0);
}
void SequenceStationManager::SpeedUpMain(int seconds) {
    if (seconds >= GetRemainingTime()) return SpeedUpMain();
    // Moving the start back shortens the rest: begun 100 seconds ago and hurried by 300, it counts
    // as begun 400 seconds ago.
    _data.SetMainCellTimeStamp(_data.GetMainCellTimestamp() -
                               framework::BaseTimeProvider::GetTicks(std::int64_t{seconds}));
}
void SequenceStationManager::ResetIfReadyMainCell() {
    if (GetMainCellState() == State::Ready) _data.SetMainCell(State::Empty, "");
}
void SequenceStationManager::ResetIfReadyOrdinaryCell(int index) {
    if (_data.GetOrdinaryCellState(index) == State::Ready) ResetOrdinaryCell(index);
}
void SequenceStationManager::EnableNextOrdinaryCell() {
    const int next = GetFirstDisabledCellIndex();
    if (next < 0) return;
    ResetOrdinaryCell(next);
    // A finished product may have been stuck in the main cell for lack of room; the new cell takes
    // it.
    if (GetMainCellState() == State::Ready) Advance();
}

// --- Questions ---

const StationRecipe* SequenceStationManager::GetMainCellRecipe() {
    return _data.GetCurrentStation() ? _stations.GetRecipe(_data.GetMainCellRecipe()) : nullptr;
}
SequenceStationOrdinarySlotData SequenceStationManager::GetMainCell() {
    return {GetMainCellRecipe(), GetMainCellState(), _data.GetTaken(-1)};
}
std::vector<SequenceStationOrdinarySlotData> SequenceStationManager::GetOrdinaryCells() {
    // Fresh entries have no recipe, and it stays so for free cells, cells to be bought and recipes
    // missing from the table.
    std::vector<SequenceStationOrdinarySlotData> cells(_data.CountOrdinary());
    for (int i = 0; i < _data.CountOrdinary(); ++i) {
        const State state = cells[i].State = _data.GetOrdinaryCellState(i);
        cells[i].Taken = _data.GetTaken(i);
        if (state == State::Waiting || state == State::Ready)
            cells[i].Recipe = _stations.GetRecipe(_data.GetOrdinaryCellRecipe(i));
    }
    return cells;
}
int SequenceStationManager::FindFirstIndexCell(State state) const {
    for (int i = 0; i < _data.CountOrdinary(); ++i)
        if (_data.GetOrdinaryCellState(i) == state) return i;
    return -1;
}
int SequenceStationManager::GetCellExtendCost(int index) {
    return index < 0 || index >= static_cast<int>(StationInstance::Costs.size()) ? 0 : StationInstance::Costs[index];
}
bool SequenceStationManager::IsNoFreeCells() {
    return GetMainCellState() != State::Empty && FindFirstIndexCell(State::Empty) < 0;
}
bool SequenceStationManager::IsMaxProductionInStation() { return IsNoFreeCells() && GetFirstDisabledCellIndex() < 0; }
bool SequenceStationManager::IsMyRecipe(const StationRecipe* recipe) {
    const StationInstance* station = _data.GetCurrentStation();
    // Compared by Uid, so a copy of the recipe counts too. Null, or no station, gives false before
    // anything is dereferenced.
    return recipe && station && std::ranges::count(station->Recipes(), recipe->Uid, &StationRecipe::Uid) > 0;
}

}  // namespace stations

SERVICE(stations::SequenceStationManager)
