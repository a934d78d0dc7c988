#pragma once
#include "engine/container/Container.h"
#include "game/stations/sequence/SequenceStationCellState.h"

#include <cstdint>
#include <string>
#include <vector>

namespace app {
struct LongEntry;
struct StationRecipeReset;
struct StationRecipeSelect;
struct StringEntry;
}  // namespace app
namespace framework {
struct IDataService;
}

namespace stations {

class StationInstance;
class Stations;
struct StationCellsChangeNeedInformationSignal;
struct StationCellsChangeSignal;
struct StationRecipe;

// What a queue remembers, in its station's own entries: the main cell and a row of ordinary ones, each with its state
// and the recipe that lies there.
class SequenceStationStorageData final : public engine::Implements<> {
public:
    using State = SequenceStationCellState;
    struct Cell {
        app::LongEntry* Status;
        app::StringEntry* Recipe;
        app::LongEntry* Taken;
    };

    SequenceStationStorageData(app::StationRecipeSelect& select, app::StationRecipeReset& reset,
                               StationCellsChangeSignal& cellsChange,
                               StationCellsChangeNeedInformationSignal& needInformation, Stations& stations,
                               framework::IDataService& store);

    StationInstance* Init(StationInstance& station);  // the one before; none, and no change, for one of another kind
    StationInstance* GetCurrentStation() const { return _station.Get(); }

    int CountOrdinary() const { return static_cast<int>(_ordinary.size()); }
    State GetOrdinaryCellState(int index) const { return StateOf(*_ordinary.at(index).Status); }
    const std::string& GetOrdinaryCellRecipe(int index) const;
    void SetOrdinaryCell(int index, State state, const std::string& recipe, int taken = 0);
    void SetOrdinaryCellStatus(int index, State state);
    State GetMainCellState() const;
    const std::string& GetMainCellRecipe() const;
    void SetMainCell(State state, const std::string& recipe);
    void SetMainCellState(State state);
    int GetTaken(int cell) const;  // of what is ready there, so far; -1: in the main cell
    void Take(int cell, int count);
    std::int64_t GetMainCellTimestamp() const;  // ticks at which the main cell's recipe began
    void SetMainCellTimeStamp(std::int64_t ticks);
    static State GetMainCellState(const StationInstance& station);

    float GetCoefUpgradeForRecipe(const std::string& recipe) const;  // by which its time is multiplied at this level

    const StationRecipe* Recipe() const;  // chosen in the window
    void ListenOnChangeRecipe(engine::Callback<const StationRecipe*> onChange) { _onChange = std::move(onChange); }

private:
    static State StateOf(const app::LongEntry& status);
    const Cell& At(int cell) const { return cell < 0 ? _main : _ordinary.at(cell); }
    void Choose(const StationRecipe* recipe);
    void SendChangeState();
    void Changed();

    StationCellsChangeSignal& _cellsChange;
    Stations& _stations;
    framework::IDataService& _store;
    engine::Ref<StationInstance> _station;
    Cell _main{};
    std::vector<Cell> _ordinary;
    app::LongEntry* _timestamp = nullptr;
    engine::Callback<const StationRecipe*> _onChange;
};

}  // namespace stations
