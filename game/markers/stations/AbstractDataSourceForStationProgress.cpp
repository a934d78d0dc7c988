#include "game/markers/stations/AbstractDataSourceForStationProgress.h"

#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "game/stations/model/StationInstance.h"

namespace markers {

void AbstractDataSourceForStationProgress::AddStation(engine::SceneObject& root, stations::StationInstance& instance) {
    _instances[root.Id()] = {&instance};
}

bool AbstractDataSourceForStationProgress::IsNeedUpdate(engine::SceneObject& root) {
    const auto station = _instances.find(root.Id());
    if (station == _instances.end() || _clock.Real() < station->second.NextUpdate) return false;
    station->second.NextUpdate = _clock.Real() + 1;
    return true;
}

stations::StationInstance* AbstractDataSourceForStationProgress::Instance(const engine::SceneObject& root) const {
    const auto station = _instances.find(root.Id());
    return station == _instances.end() ? nullptr : station->second.Instance.Get();
}

}  // namespace markers
