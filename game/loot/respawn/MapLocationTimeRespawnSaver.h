#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine {
class Clock;
}
namespace world {
struct ILocationService;
struct MapLocationLoad;
}  // namespace world

namespace loot {

struct MapLocationTimeRespawnSaveValue {
    std::string Location;
    std::int64_t StartTimeRespawn = 0;  // local ticks; 0: nothing has been taken there
    FIELDS(Location, StartTimeRespawn)
    bool operator==(const MapLocationTimeRespawnSaveValue&) const = default;
};

// When a place fills up again: a while after something was first taken there. That happens before a place is set up,
// never to the land on which the player may stand.
class MapLocationTimeRespawnSaver final : public engine::Implements<engine::IInitializable> {
public:
    using Record = app::SavedRecord<std::vector<MapLocationTimeRespawnSaveValue>, "map.location.time.respawn">;
    using Locations = const std::vector<std::string>&;
    using Listener = engine::Callback<Locations>;

    MapLocationTimeRespawnSaver(Record timers, world::ILocationService& locations, engine::Clock& clock,
                                world::MapLocationLoad& onLoad);
    void Initialize() override;

    void Activate(const std::string& location);                                             // a running time goes on
    void Listen(Listener listener) { _onLocationsForRespawn.Listen(std::move(listener)); }  // whose time has come
    void Unlisten(const Listener& listener) { _onLocationsForRespawn.Unlisten(listener); }
    bool IsDue(const std::string& location) const;
    std::int64_t RemainingTimeToRespawnResources(const std::string& location);  // ticks; 0: none runs

private:
    std::int64_t Remaining(const MapLocationTimeRespawnSaveValue& timer) const;
    void Fire(const std::string& except = "");
    Record _timers;
    world::ILocationService& _locations;
    engine::Clock& _clock;
    engine::Signal<Locations> _onLocationsForRespawn;
};

}  // namespace loot
