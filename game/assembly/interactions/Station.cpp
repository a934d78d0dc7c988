#include "game/assembly/interactions/Station.h"

#include "engine/container/Service.h"
#include "game/markers/scene/MarkerSignals.h"
#include "game/stations/model/OpenStation.h"
#include "game/stations/model/Stations.h"
#include "game/stations/model/UIStationComponent.h"

namespace actions {

engine::SceneObject* Station::Look() {
    auto* seen = LookFor<stations::UIStationComponent>("Station");
    const stations::Station* row = seen ? _stations.Find(seen->Building()) : nullptr;
    _stationVisibleNow.Fire(seen ? &seen->Object() : nullptr);
    return row && row->Kind != "Radar" ? &seen->Object() : nullptr;
}
void Station::Open(engine::SceneObject& piece) { _openStation.Fire(*piece.Get<stations::UIStationComponent>()); }

}  // namespace actions

SERVICE(actions::Station)
