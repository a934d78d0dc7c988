#pragma once
#include "game/stations/sequence/SequenceStationCellState.h"

#include <cstdint>
#include <string>
#include <vector>

namespace stations {

class StationInstance;
struct StationRecipe;

struct SequenceStationOrdinarySlotData {
    const StationRecipe* Recipe = nullptr;  // while it waits or is ready
    SequenceStationCellState State = SequenceStationCellState::Empty;
    int Taken = 0;             // of what is ready: he had no room for more
    std::string Icon() const;  // of its product
    int Count() const;         // that lies there
};

// The rules of stations that cook one recipe after another, in the main cell; what waits and what is ready lies in the
// ordinary ones. They work on one station at a time. Nothing runs by itself: whoever looks first lets it catch up with
// the clock, by CheckEndCooking.
struct ISequenceStationManager {
    virtual ~ISequenceStationManager() = default;

    // Turns to another station, and tells the one before, so that a visitor can go back. None, and no change, for one
    // of another kind.
    virtual StationInstance* Init(StationInstance& station) = 0;
    virtual bool CheckEndCooking() = 0;  // true when the main cell was done

    virtual const StationRecipe* GetRecipe() = 0;  // chosen in the window
    virtual void ListenOnChangeRecipe(engine::Callback<const StationRecipe*> onChange) = 0;
    virtual bool IsMyRecipe(const StationRecipe* recipe) = 0;

    virtual SequenceStationCellState GetMainCellState() = 0;
    virtual SequenceStationCellState GetMainCellState(StationInstance& station) = 0;  // without turning to it
    virtual const StationRecipe* GetMainCellRecipe() = 0;
    virtual SequenceStationOrdinarySlotData GetMainCell() = 0;
    virtual std::int64_t GetMainCellTimestamp() = 0;                 // ticks at which it began
    virtual int GetMainCellDurationTime() = 0;                       // in seconds, as the other times
    virtual int GetRemainingTime() = 0;                              // never below 0
    virtual int GetRealRemainingTime(StationInstance& station) = 0;  // below 0: for so long it has been done

    virtual std::vector<SequenceStationOrdinarySlotData> GetOrdinaryCells() = 0;
    virtual int GetFirstDisabledCellIndex() = 0;  // -1: all are bought
    virtual int GetCellExtendCost(int index) = 0;
    virtual void EnableNextOrdinaryCell() = 0;
    virtual bool IsNoFreeCells() = 0;
    virtual bool IsMaxProductionInStation() = 0;  // and none can be bought

    virtual void StartCookRecipe() = 0;  // the chosen one
    virtual void SpeedUpMain() = 0;      // to its end
    virtual void SpeedUpMain(int seconds) = 0;
    virtual void TakePart(int cell, int count) = 0;  // of what is ready; -1: in the main cell
    virtual void ResetIfReadyMainCell() = 0;
    virtual void ResetIfReadyOrdinaryCell(int index) = 0;
    virtual void ResetOrdinaryCell(int index) = 0;
    virtual void ChangeMainAndOrdinary() = 0;  // what is done moves out, the next one in
    virtual void SortOrdinaryCells(SequenceStationCellState first) = 0;
};

// Turns the rules to a station for as long as it lives, so that an open window isn't disturbed.
class SequenceVisit final {
public:
    SequenceVisit(ISequenceStationManager& queue, StationInstance& station);
    ~SequenceVisit();

private:
    ISequenceStationManager& _queue;
    StationInstance* _previous;
};

}  // namespace stations
