#pragma once
// More that the compass could lead to: places, and what lies in them and in their houses. Nobody binds these sources.

#include "engine/container/Container.h"
#include "game/markers/compass/CompassIconView.h"
#include "game/markers/compass/CompassObject.h"

namespace actions {
class Movement;
}
namespace app {
struct ExtraSettings;
}
namespace engine {
class World;
}
namespace loot {
class DropContainerManager;
}
namespace world {
class HousesCollector;
class PlaceChecker;
}  // namespace world

namespace markers {

// Leads to the places, while the player is in none of them.
class ObjectSourceForLocations final : public engine::Implements<ICompassObjectsSource> {
public:
    ObjectSourceForLocations(actions::Movement& player, world::PlaceChecker& places)
        : _player(player), _places(places) {}
    std::vector<CompassObject> Get() const override;

private:
    actions::Movement& _player;
    world::PlaceChecker& _places;
};

struct LootSourceNeeds {
    using FromContainer = void;
    engine::World& _world;
    actions::Movement& _player;
    loot::DropContainerManager& _containers;
    world::PlaceChecker& _places;
    world::HousesCollector& _houses;
    app::ExtraSettings& _settings;
};

// The closed containers around a player who walks about a place.
class ObjectSourceForDropOnLocation final : public engine::Implements<ICompassObjectsSource>, LootSourceNeeds {
public:
    explicit ObjectSourceForDropOnLocation(LootSourceNeeds needs) : LootSourceNeeds(needs) {}
    std::vector<CompassObject> Get() const override;
};

// The nearest closed container of the house that he is in, on his own floor if there is one.
class ObjectSourceForDropInHouse final : public engine::Implements<ICompassObjectsSource>, LootSourceNeeds {
public:
    explicit ObjectSourceForDropInHouse(LootSourceNeeds needs) : LootSourceNeeds(needs) {}
    std::vector<CompassObject> Get() const override;
};

// Tells how many of the house's containers are closed: "2/5".
class IconViewForDropInHouse final : public CompassIconView {
public:
    FIELDS_AFTER(CompassIconView)
    void Show(const CompassObject& object, engine::Vector3 player) override;
};

}  // namespace markers
