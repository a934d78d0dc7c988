#include "game/markers/stations/StationProgressManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/framework/time/Timestamps.h"
#include "game/items/storage/IStorage.h"
#include "game/markers/stations/AbstaractStationMarker.h"
#include "game/markers/stations/IDataSourceForStationProgress.h"
#include "game/markers/stations/StationClose.h"
#include "game/stations/model/StationInstance.h"

namespace markers {
namespace {

// What a station's entries tell of one cell: those with its digit, or those without any.
struct PreProgress {
    std::int64_t Cell = 0, Start = 0, Duration = 0;
    bool IsEmpty() const { return Cell < 2; }
    void Take(const app::LongEntry& entry) {
        if (entry.Key.starts_with("Cell")) Cell = entry.Value;
        if (entry.Key.starts_with("Timestamp")) Start = entry.Value;
        if (entry.Key.starts_with("Duration")) Duration = entry.Value;
    }
};

}  // namespace

StationProgressManager::StationProgressManager(framework::ITimestamp& timestamp, StationClose& stationClose)
    : _timestamp(timestamp) {
    stationClose.Listen(this, [this] {
        std::erase_if(_stations, [](const auto& each) { return !each.second.Root; });
        for (auto& [id, station] : _stations)
            if (station.Instance) station.Progress = Read(*station.Instance);
    });
}

void StationProgressManager::AddStation(engine::SceneObject& root, stations::StationInstance& instance) {
    _stations[root.Id()] = {.Root = &root, .Instance = &instance, .Progress = Read(instance)};
}
void StationProgressManager::AddUpdateDataStation(engine::SceneObject& root, IDataSourceForStationProgress& source) {
    _stations[root.Id()] = {.Root = &root, .Source = &source};
}
void StationProgressManager::Delete(engine::SceneObject& root) { _stations.erase(root.Id()); }

bool StationProgressManager::SetDataToMarker(engine::SceneObject& root, AbstaractStationMarker* marker) {
    const auto found = _stations.find(root.Id());
    if (!marker || found == _stations.end()) return false;
    Station& station = found->second;
    if (station.Source) {
        if (!station.Source->IsNeedUpdate(root)) return false;
        auto progress = station.Source->GetProgress(root);
        if (progress) marker->SetData(*progress);
        return progress && !progress->IsEmpty;
    }
    if (!station.Instance) return false;
    ActualProgress(*station.Instance, station.Progress);
    if (marker->SetData(station.Progress)) station.Progress.IsNeedSort = false;
    return !station.Progress.IsEmpty;
}

StationProgress StationProgressManager::Read(const stations::StationInstance& instance) const {
    std::vector<PreProgress> cells;
    PreProgress main;
    for (const app::LongEntry* entry : instance.Data) {
        const char last = entry->Key.empty() ? ' ' : entry->Key.back();
        if (last < '0' || last > '9') {
            main.Take(*entry);
            continue;
        }
        const auto cell = static_cast<std::size_t>(last - '0');
        if (cells.size() <= cell) cells.resize(cell + 1);
        cells[cell].Take(*entry);
    }

    StationProgress progress;
    progress.Main.emplace().Init(main.Start, main.Duration);
    for (const PreProgress& each : cells) {
        CellProgress& cell = progress.Cells.emplace_back();
        cell.Cell = static_cast<int>(progress.Cells.size()) - 1;
        cell.IsEmpty = each.IsEmpty();
        if (cell.IsEmpty) continue;
        cell.Init(each.Start, each.Duration);
        progress.IsEmpty = false;
        progress.IsTimerActive |= cell.End > _timestamp.Timestamp();
    }
    progress.IsNeedSort = instance.Kind() == "Grower";
    return progress;
}

// Once all is finished, the sign stays as it is until a station's window has closed.
void StationProgressManager::ActualProgress(const stations::StationInstance& instance,
                                            StationProgress& progress) const {
    const std::int64_t now = _timestamp.Timestamp();
    progress.Main->Actualize(now);
    if (progress.IsInit && (progress.IsEmpty || !progress.IsTimerActive)) return;
    progress.IsInit = true;
    progress.IsTimerActive = false;
    for (CellProgress& cell : progress.Cells) {
        if (cell.Actualize(now)) progress.IsNeedSort = true;
        progress.IsTimerActive |= cell.IsProduce;
        items::IStorage* output = instance.StorageOutput;
        const items::Cell* made = output && cell.Cell < output->Length() ? &output->At(cell.Cell) : nullptr;
        cell.Icon = made && made->Thing ? made->Thing->Icon : "";
    }
}

}  // namespace markers

SERVICE(markers::StationProgressManager)
