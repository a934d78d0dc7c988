#pragma once
#include "engine/container/Requests.h"
#include "game/app/save/SavedRecord.h"

#include <string>
#include <vector>

namespace app {
class ResourceManager;
struct ExtraSettings;
}  // namespace app
namespace engine {
class Random;
class SceneObject;
}  // namespace engine
namespace loot {
class IdolComponentMarker;
class TreasurePlace;
}  // namespace loot
namespace world {
struct ILocationInteractionsProxy;
struct MapLocationCreated;
struct MapLocationDestroyed;
}  // namespace world

namespace offers {

class IdolCollectState;
class IdolsData;
struct IdolResHit;
struct RefreshIdols;

struct IdolSpawnSaveValue {
    std::string Unique;  // names the spot by its rounded position
    std::string IdolUid;
    bool IsCollected = false;
    FIELDS(Unique, IdolUid, IsCollected)
    bool operator==(const IdolSpawnSaveValue&) const = default;
};
struct LocationIdolsSpawnSaveValue {
    std::string Location;
    std::vector<IdolSpawnSaveValue> IdolSpawns;
    FIELDS(Location, IdolSpawns)
    bool operator==(const LocationIdolsSpawnSaveValue&) const = default;
};

struct IdolSpawnSystemNeeds {
    using FromContainer = void;
    app::SavedRecord<std::vector<LocationIdolsSpawnSaveValue>, "idolsSapwn"> _spawns;
    const IdolsData& _idols;
    IdolCollectState& _found;
    engine::Container& _container;
    app::ResourceManager& _resources;
    app::ExtraSettings& _extraSettings;
    engine::Random& _random;
    world::ILocationInteractionsProxy& _interactions;
    world::MapLocationCreated& _created;
    world::MapLocationDestroyed& _destroyed;
    IdolResHit& _idolResHit;
    RefreshIdols& _refreshIdols;
};

// Lays idols out on some spots of a place. They lie there until the player takes them, or the day ends.
class IdolSpawnSystem final : public engine::Implements<>, IdolSpawnSystemNeeds {
public:
    explicit IdolSpawnSystem(IdolSpawnSystemNeeds needs);

private:
    using Spots = std::vector<loot::TreasurePlace*>;
    void LayOut();
    Spots GetSpots() const;  // where idols may lie
    void Choose(Spots spots);
    void Place(loot::TreasurePlace& spot, const std::string& idol);
    void OnTaken(loot::IdolComponentMarker& idol);
    void OnRefresh();
    std::vector<IdolSpawnSaveValue>* Chosen() const;  // today's spots in this place; none before the first visit

    std::string _location;
    engine::Ref<engine::SceneObject> _root;
    std::vector<engine::Ref<loot::IdolComponentMarker>> _idolsThere;
};

}  // namespace offers
