/*
 * Connects the buildings of a location with the stations and extractors inside them. Init walks
 * the location's rows and makes what each mended building holds, Open fires the signal to open
 * one, and GetStationStatus asks the cooking queue what a building has to offer. All three turn
 * the building's uid into the same name through GetUnique, and by that name they mean the same
 * instance.
 */
#include "game/worldmap/base/StationsInBuildingsManager.h"

#include "engine/container/Service.h"
#include "game/stations/extractors/ExtractorManager.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/sequence/ISequenceStationManager.h"
#include "game/worldmap/base/BaseBuildingComponent.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsData.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"

#include <algorithm>

namespace worldmap {

void StationsInBuildingsManager::Init(const std::string& location,
                                      const IBaseBuildingsManager::ComponentList& components) {
    for (const BaseBuildingValue* row : _data.GetAllOnLocation(location)) {
        if (_saver.GetLook(row->Uid) < 1) continue;  // a ruin keeps nothing, and cooks nothing
        if (row->Type == BaseBuildingType::Station)
            _stations.InitializeStationInBuilding(GetUnique(row->Uid), row->AddParameter);
        if (row->Type != BaseBuildingType::Extractor) continue;
        // An extractor also needs its component from the scene, so without one of the same uid
        // nothing is made. A station needs only its row.
        for (const auto& each : components)
            if (each && each->Uid == row->Uid)
                _extractors.InitializeExtractorInBuilding(GetUnique(row->Uid), row->AddParameter, *each);
    }
}

void StationsInBuildingsManager::Open(const std::string& uid) { _open.Fire(GetUnique(uid)); }

BaseBuildingEnterPlaceState StationsInBuildingsManager::GetStationStatus(const BaseBuildingValue& building) {
    stations::StationInstance* station = _stations.FindInstance(GetUnique(building.Uid));
    // A ruin that Init passed over has no instance, and other kinds of station are not asked about
    // a queue. Both count as Downtime.
    if (!station || station->Kind() != "Sequence") return BaseBuildingEnterPlaceState::Downtime;
    const stations::SequenceVisit visit(_queue, *station);  // the station with an open window gets the queue back
    // Must run before the cells are read, so that their states take in cooking that has ended by
    // now. The visit above has to last as long as the queue is read, which is why it is a named
    // local.
    _queue.CheckEndCooking();
    using Cell = stations::SequenceStationCellState;
    const Cell main = _queue.GetMainCellState();
    // Work in the main cell comes first: with that cell Waiting and two ordinary cells Ready the
    // answer is still WorkNow.
    if (main == Cell::Waiting) return BaseBuildingEnterPlaceState::WorkNow;
    // What is done makes room in the main cell for the next.
    const bool isReady = main == Cell::Ready || std::ranges::count(_queue.GetOrdinaryCells(), Cell::Ready,
                                                                   &stations::SequenceStationOrdinarySlotData::State);
    return isReady ? BaseBuildingEnterPlaceState::CanTakeReadyThing : BaseBuildingEnterPlaceState::Downtime;
}

}  // namespace worldmap

SERVICE(worldmap::StationsInBuildingsManager)
