#pragma once
#include "engine/container/Container.h"

namespace engine {
class SceneObject;
}
namespace items {
struct IStorage;
}
namespace stations {
class StationInstance;
}

namespace markers {

struct IDataSourceForStationProgress;

// What the signs over stations show, from the stations' own entries or from the source for their kind. Nothing yet.
class StationProgressManager final : public engine::Implements<> {
public:
    // The entries are "Cell", "Timestamp" and "Duration", each with a digit; the output, if it has one, gives the icons.
    void AddStation(engine::SceneObject& /*root*/, stations::StationInstance&, items::IStorage* /*output*/) {}
    void AddUpdateDataStation(engine::SceneObject& /*root*/, IDataSourceForStationProgress&) {}
    void Delete(engine::SceneObject& /*root*/) {}
};

}  // namespace markers
