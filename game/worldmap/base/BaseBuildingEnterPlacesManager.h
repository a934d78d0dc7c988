#pragma once
#include "engine/container/Container.h"
#include "engine/core/Life.h"

#include <string>
#include <vector>

namespace app {
struct StatisticsAdd;
}
namespace engine {
class SceneObject;
}
namespace world {
struct MapLocationDestroyed;
}

namespace worldmap {

class BaseBuildingEnterPlaceComponent;
class BaseBuildingsEnterPlacesChecker;
enum class BaseBuildingEnterPlaceState;
struct BaseBuildingEnterPlaceActivate;
struct BaseBuildingEnterPlaceDeactivate;
struct NeedRefreshEnterPlace;

struct BaseBuildingEnterPlacesManagerNeeds {
    using FromContainer = void;
    BaseBuildingsEnterPlacesChecker& _checker;
    BaseBuildingEnterPlaceActivate& _placeActivate;
    BaseBuildingEnterPlaceDeactivate& _placeDeactivate;
    NeedRefreshEnterPlace& _needRefresh;
    world::MapLocationDestroyed& _locationDestroyed;
    app::StatisticsAdd& _statisticsAdd;
};

// The place in which the player stands, and what it offers.
class BaseBuildingEnterPlacesManager final : public engine::Implements<>, BaseBuildingEnterPlacesManagerNeeds {
public:
    explicit BaseBuildingEnterPlacesManager(BaseBuildingEnterPlacesManagerNeeds needs);
    const std::string& CurrentEnterPlace() const { return _currentEnterPlace; }  // its building, or none
    static bool IsSanctuary(const std::string& place) { return place.starts_with("Sanctuary."); }  // no building
    void InitPlaces(engine::SceneObject& root);  // adds those below it to those of other roots

private:
    void Enter(const std::string& place, BaseBuildingEnterPlaceState state);
    void Leave();
    BaseBuildingEnterPlaceComponent* Find(const std::string& uid) const;
    void Refresh(const std::string& uid);

    std::vector<engine::Ref<BaseBuildingEnterPlaceComponent>> _places;
    std::string _currentEnterPlace;
};

}  // namespace worldmap
