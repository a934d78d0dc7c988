#pragma once
#include "engine/container/Container.h"

namespace engine {
class SceneObject;
}
namespace stations {
class StationInstance;
}

namespace markers {

struct IDataSourceForStationProgress;

// What the signs over stations show, from the stations' own entries or from the source for their kind. Nothing yet.
class StationProgressManager final : public engine::Implements<> {
public:
    // Its entries "Cell", "Timestamp" and "Duration", each with a digit, tell what cooks; its output gives the icons.
    void AddStation(engine::SceneObject& /*root*/, stations::StationInstance&) {}
    void AddUpdateDataStation(engine::SceneObject& /*root*/, IDataSourceForStationProgress&) {}
    void Delete(engine::SceneObject& /*root*/) {}
};

}  // namespace markers
