#pragma once
#include "engine/container/Container.h"
#include "game/markers/stations/StationProgress.h"

#include <map>

namespace engine {
class SceneObject;
}
namespace framework {
struct ITimestamp;
}
namespace stations {
class StationInstance;
}

namespace markers {

class AbstaractStationMarker;
struct IDataSourceForStationProgress;
struct StationClose;

// What the signs over stations show, from the stations' own entries or from the source for their kind.
class StationProgressManager final : public engine::Implements<> {
public:
    StationProgressManager(framework::ITimestamp& timestamp, StationClose& stationClose);

    // Its entries "Cell", "Timestamp" and "Duration", each with a digit, tell what cooks; its output gives the icons.
    void AddStation(engine::SceneObject& root, stations::StationInstance& instance);
    void AddUpdateDataStation(engine::SceneObject& root, IDataSourceForStationProgress& source);
    bool SetDataToMarker(engine::SceneObject& root, AbstaractStationMarker* marker);  // true when something lies there
    void Delete(engine::SceneObject& root);

private:
    struct Station {
        engine::Ref<engine::SceneObject> Root{};
        engine::Ref<stations::StationInstance> Instance{};
        IDataSourceForStationProgress* Source = nullptr;  // none: its own entries tell
        StationProgress Progress{};
    };
    StationProgress Read(const stations::StationInstance& instance) const;
    void ActualProgress(const stations::StationInstance& instance, StationProgress& progress) const;

    framework::ITimestamp& _timestamp;
    std::map<int, Station> _stations;  // by their objects' ids
};

}  // namespace markers
