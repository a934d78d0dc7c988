#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"
#include "game/app/save/SavedRecord.h"

#include <string>
#include <vector>

namespace loot {
class MapLocationTimeRespawnSaver;
}
namespace world {
class RecallSaver;
struct EnterZone;
}  // namespace world

namespace enemies {

struct EnemyPlaceSaveValue {
    std::string Unique;
    bool IsKilled = false;
    std::string Remains;     // the row of what the dead one has on him, until the player looks into it
    engine::Vector3 Fell{};  // where he lies
    FIELDS(Unique, IsKilled, Remains, Fell)
    bool operator==(const EnemyPlaceSaveValue&) const = default;
};
struct KilledEnemiesSaveValue {
    std::string Location;
    std::vector<EnemyPlaceSaveValue> EnemyPlaces;
    FIELDS(Location, EnemyPlaces)
    bool operator==(const KilledEnemiesSaveValue&) const = default;
};

// Remembers which enemies of a place the player has killed. They stay away until the place fills up again, or he comes
// back from elsewhere.
class MapLocationKilledEnemiesSaver final : public engine::Implements<> {
public:
    using Record = app::SavedRecord<std::vector<KilledEnemiesSaveValue>, "killed.enemies.on.location">;
    MapLocationKilledEnemiesSaver(Record places, loot::MapLocationTimeRespawnSaver& respawn, world::EnterZone& enter,
                                  world::RecallSaver& portals);

    bool IsEnemyKilled(const std::string& location, engine::Vector3 startPlace) const;
    void AddEnemy(const std::string& location, engine::Vector3 startPlace);
    // Of one that was added.
    void KillEnemy(const std::string& location, const std::string& unique, std::string remains = "",
                   engine::Vector3 fell = {});

    std::vector<EnemyPlaceSaveValue> Unsearched(const std::string& location) const;            // of the dead
    void Search(const std::string& location, const std::string& remains, engine::Vector3 at);  // the nearest of these
    void ForgetRemains(const std::string& location);
    static std::string GetUnique(engine::Vector3 position);  // names a place by its position, to the centimetre

private:
    KilledEnemiesSaveValue* Find(const std::string& location) const;
    bool HasPortalAmid(const KilledEnemiesSaveValue& place) const;
    void Reset(const std::vector<std::string>& locations);
    void ChangeLocation(const std::string& location);

    Record _places;
    loot::MapLocationTimeRespawnSaver& _respawn;
    world::RecallSaver& _portals;
    std::string _lastLocation;
};

}  // namespace enemies
