#pragma once
#include "engine/container/Container.h"
#include "game/stations/sequence/ISequenceStationManager.h"

namespace stations {

class SequenceStationManager final : public engine::Implements<ISequenceStationManager> {
public:
    using State = SequenceStationCellState;

    StationInstance* Init(StationInstance&) override { return nullptr; }
    bool CheckEndCooking() override { return false; }
    const StationRecipe* GetRecipe() override { return nullptr; }
    void ListenOnChangeRecipe(engine::Callback<const StationRecipe*>) override {}
    bool IsMyRecipe(const StationRecipe*) override { return false; }
    State GetMainCellState() override { return State::Empty; }
    State GetMainCellState(StationInstance&) override { return State::Empty; }
    const StationRecipe* GetMainCellRecipe() override { return nullptr; }
    int GetMainCellDurationTime() override { return 0; }
    int GetRemainingTime() override { return 0; }
    int GetRealRemainingTime(StationInstance&) override { return 0; }
    std::vector<SequenceStationOrdinarySlotData> GetOrdinaryCells() override { return {}; }
    int GetFirstDisabledCellIndex() override { return -1; }
    int GetCellExtendCost(int) override { return 0; }
    void EnableNextOrdinaryCell() override {}
    bool IsNoFreeCells() override { return false; }
    bool IsMaxProductionInStation() override { return false; }
    void StartCookRecipe() override {}
    void SpeedUpMain() override {}
    void SpeedUpMain(int) override {}
    void ResetIfReadyMainCell() override {}
    void ResetIfReadyOrdinaryCell(int) override {}
    void ResetOrdinaryCell(int) override {}
    void ChangeMainAndOrdinary() override {}
    void SortOrdinaryCells(State) override {}
};

}  // namespace stations
