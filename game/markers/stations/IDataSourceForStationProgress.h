#pragma once
#include "game/markers/stations/StationProgress.h"

namespace engine {
class SceneObject;
}
namespace stations {
class StationInstance;
}

namespace markers {

// Tells the signs of one kind of stations what they show.
struct IDataSourceForStationProgress {
    virtual ~IDataSourceForStationProgress() = default;
    virtual std::string StationKind() const = 0;
    virtual void AddStation(engine::SceneObject& root, stations::StationInstance& instance) = 0;
    virtual std::optional<StationProgress> GetProgress(engine::SceneObject& root) = 0;  // none for an unknown one
    virtual bool IsNeedUpdate(engine::SceneObject& root) = 0;                           // and notes that it was told
};

}  // namespace markers
