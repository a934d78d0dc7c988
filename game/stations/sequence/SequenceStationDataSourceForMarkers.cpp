/*
 * Turns the state of a sequence station into the progress that a marker shows over it. GetProgress
 * visits the station, lets its queue catch up with the clock, and then reads the main cell
 * followed by the ordinary ones. The rules object is shared with the open window, so the station
 * is changed just for the length of the call.
 */
#include "engine/container/Service.h"
#include "game/framework/time/TimeProviders.h"
#include "game/markers/stations/AbstractDataSourceForStationProgress.h"
#include "game/stations/sequence/ISequenceStationManager.h"

#include <algorithm>

namespace stations {

using State = SequenceStationCellState;

// What the signs over queues show: the main cell, then the others. Asking lets the queue catch up with the clock.
class SequenceStationDataSourceForMarkers final
    : public engine::Extends<markers::AbstractDataSourceForStationProgress> {
public:
    SequenceStationDataSourceForMarkers(engine::Clock& clock, ISequenceStationManager& queue,
                                        framework::BaseTimeProvider& time)
        : Extends(clock), _queue(queue), _time(time) {}
    std::string StationKind() const override { return "Sequence"; }
    std::optional<markers::StationProgress> GetProgress(engine::SceneObject& root) override;

private:
    markers::CellProgress MainCell();
    ISequenceStationManager& _queue;
    framework::BaseTimeProvider& _time;
};

std::optional<markers::StationProgress> SequenceStationDataSourceForMarkers::GetProgress(engine::SceneObject& root) {
    StationInstance* station = Instance(root);
    if (!station) return {};
    // Has to live until the function returns: each question to _queue below is answered for the
    // station it is turned to.
    const SequenceVisit visit(_queue, *station);
    _queue.CheckEndCooking();
    markers::StationProgress progress{.IsTimerActive = _queue.GetMainCellState() == State::Waiting,
                                      .Cells = {MainCell()}};
    for (const SequenceStationOrdinarySlotData& cell : _queue.GetOrdinaryCells()) {
        markers::CellProgress& shown = progress.Cells.emplace_back();
        // Bought but free cells and cells still to be bought have no recipe, so both are shown as
        // empty. A waiting one stays at 0, as nothing in the row cooks.
        shown.IsEmpty = !cell.Recipe, shown.Icon = cell.Icon(), shown.Progress = cell.State == State::Ready ? 1 : 0;
    }
    progress.IsEmpty = std::ranges::all_of(progress.Cells, &markers::CellProgress::IsEmpty);
    return progress;
}

markers::CellProgress SequenceStationDataSourceForMarkers::MainCell() {
    const State state = _queue.GetMainCellState();
    markers::CellProgress cell;
    cell.IsEmpty = state == State::Empty;
    if (cell.IsEmpty) return cell;
    cell.Icon = SequenceStationOrdinarySlotData{_queue.GetMainCellRecipe(), state}.Icon();
    cell.IsProduce = state == State::Waiting, cell.Progress = 1;
    if (!cell.IsProduce) return cell;
    // At least 1, because an unknown recipe has a duration of 0 and the division below would fail
    // to give a usable number.
    const int left = _queue.GetRemainingTime(), whole = std::max(_queue.GetMainCellDurationTime(), 1);
    cell.Init(_time.GetTicks(), framework::BaseTimeProvider::GetTicks(std::int64_t{left}));
    cell.Actualize(_time.GetTicks());
    // With 30 of 120 seconds left this gives 1 - 30 / 120 = 0.75. Being set after Actualize, it is
    // the value that stays.
    cell.Progress = 1 - static_cast<float>(left) / static_cast<float>(whole);
    return cell;
}

}  // namespace stations

SERVICE(stations::SequenceStationDataSourceForMarkers)
