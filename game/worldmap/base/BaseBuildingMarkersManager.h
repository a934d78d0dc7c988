#pragma once
#include "engine/container/Container.h"
#include "engine/core/Life.h"

#include <string>
#include <vector>

namespace engine {
class SceneObject;
}
namespace markers {
class SceneMarkerSystem;
}
namespace world {
struct MapLocationCreated;
}

namespace worldmap {

class BaseBuildingMarker;
class BaseBuildingsData;
class BaseBuildingsEnterPlacesChecker;
class EnterPlaceActivity;
struct NeedRefreshEnterPlace;

struct BaseBuildingMarkersManagerNeeds {
    using FromContainer = void;
    markers::SceneMarkerSystem& _sceneMarkers;
    EnterPlaceActivity& _enterPlaceActivity;
    BaseBuildingsData& _buildings;
    BaseBuildingsEnterPlacesChecker& _checker;
    NeedRefreshEnterPlace& _needRefresh;
    world::MapLocationCreated& _locationCreated;
};

// What he can use in the yard is outlined when he comes near, and can be opened from there.
class BaseBuildingMarkersManager final : public engine::Implements<>, BaseBuildingMarkersManagerNeeds {
public:
    explicit BaseBuildingMarkersManager(BaseBuildingMarkersManagerNeeds needs);
    void CreateMarkers(engine::SceneObject& root);  // adds those below it to those of other roots
    void OnMarkerClick(const std::string& uid);     // opens that building

private:
    void Refresh(BaseBuildingMarker& marker);
    std::vector<engine::Ref<BaseBuildingMarker>> _markers;
};

}  // namespace worldmap
