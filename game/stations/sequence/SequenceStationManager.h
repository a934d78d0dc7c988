/*
 * Declares the rules of the cooking queue as a service that keeps no station state of its own.
 * Cells, start stamp and chosen recipe are read and written through the storage data, recipes are
 * looked up in the station table, and the present moment comes from the time provider. Calls
 * concern the station last given to Init, except for the two that take a station themselves.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/stations/sequence/ISequenceStationManager.h"
#include "game/stations/sequence/SequenceStationStorageData.h"

namespace framework {
class BaseTimeProvider;
}

namespace stations {

class SequenceStationManager final : public engine::Implements<ISequenceStationManager> {
public:
    using State = SequenceStationCellState;

    // The three are held by reference and not owned, so they must outlive the manager.
    SequenceStationManager(SequenceStationStorageData& data, Stations& stations, framework::BaseTimeProvider& time)
        : _data(data), _stations(stations), _time(time) {}

    StationInstance* Init(StationInstance& station) override { return _data.Init(station); }
    bool CheckEndCooking() override;
    const StationRecipe* GetRecipe() override { return _data.Recipe(); }
    void ListenOnChangeRecipe(engine::Callback<const StationRecipe*> onChange) override {
        _data.ListenOnChangeRecipe(std::move(onChange));
    }
    bool IsMyRecipe(const StationRecipe* recipe) override;
    State GetMainCellState() override { return _data.GetMainCellState(); }
    State GetMainCellState(StationInstance& station) override { return _data.GetMainCellState(station); }
    const StationRecipe* GetMainCellRecipe() override;
    SequenceStationOrdinarySlotData GetMainCell() override;
    std::int64_t GetMainCellTimestamp() override { return _data.GetMainCellTimestamp(); }
    int GetMainCellDurationTime() override { return GetDuration(GetMainCellRecipe()); }
    int GetRemainingTime() override;
    int GetRealRemainingTime(StationInstance& station) override;
    std::vector<SequenceStationOrdinarySlotData> GetOrdinaryCells() override;
    int GetFirstDisabledCellIndex() override { return FindFirstIndexCell(State::Disabled); }
    int GetCellExtendCost(int index) override;
    void EnableNextOrdinaryCell() override;
    bool IsNoFreeCells() override;
    bool IsMaxProductionInStation() override;
    void StartCookRecipe() override;
    void SpeedUpMain() override;
    void SpeedUpMain(int seconds) override;
    // Nothing is compared with what lies in the cell here; the caller must not pass more than
    // Count gives.
    void TakePart(int cell, int count) override { _data.Take(cell, count); }
    void ResetIfReadyMainCell() override;
    void ResetIfReadyOrdinaryCell(int index) override;
    // Whatever the cell held is dropped without asking its state. EnableNextOrdinaryCell uses it
    // as well, to turn a cell to be bought into a free one.
    void ResetOrdinaryCell(int index) override { _data.SetOrdinaryCell(index, State::Empty, ""); }
    void ChangeMainAndOrdinary() override;
    void SortOrdinaryCells(State first) override;

private:
    int GetDuration(const StationRecipe* recipe) const;  // seconds at the station's level; 0 for an unknown one
    // For the current station; negative by the seconds that have passed since the end, 0 when
    // nothing cooks.
    int GetRealRemainingTime();
    int FindFirstIndexCell(State state) const;  // -1 without one
    void SetNewTimeStamp(int secondsAgo);
    bool ForgetUnknown();
    void SetCellsReady(int remaining);
    // The swap leaves the product where the waiting recipe was, in front of the rest of the queue.
    // Sorting puts the queue first again: waiting A, waiting B becomes ready, waiting B and then
    // waiting B, ready.
    void Advance() { ChangeMainAndOrdinary(), SortOrdinaryCells(State::Waiting); }

    SequenceStationStorageData& _data;
    Stations& _stations;
    framework::BaseTimeProvider& _time;
};

}  // namespace stations
