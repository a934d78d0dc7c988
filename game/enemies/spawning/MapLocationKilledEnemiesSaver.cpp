#include "game/enemies/spawning/MapLocationKilledEnemiesSaver.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "game/loot/respawn/MapLocationTimeRespawnSaver.h"
#include "game/world/recall/RecallSaver.h"
#include "game/world/zones/ZoneSignals.h"

#include <algorithm>
#include <utility>

namespace enemies {

MapLocationKilledEnemiesSaver::MapLocationKilledEnemiesSaver(Record places, loot::MapLocationTimeRespawnSaver& respawn,
                                                             world::EnterZone& enter, world::RecallSaver& portals)
    : _places(std::move(places)), _respawn(respawn), _portals(portals) {
    _respawn.Listen({this, &MapLocationKilledEnemiesSaver::Reset});
    enter.Listen(this, [this](const std::string&, const std::string& location, bool) { ChangeLocation(location); });
}

std::string MapLocationKilledEnemiesSaver::GetUnique(engine::Vector3 position) {
    const auto centimetres = [](float metres) { return engine::RoundToInt(metres * 100); };
    return engine::Format("{0}.{1}.{2}", centimetres(position.x), centimetres(position.y), centimetres(position.z));
}
static engine::Vector3 PositionOf(const std::string& unique) {
    const auto metres = [parts = engine::Split(unique, ".")](std::size_t part) {
        int centimetres = 0;
        if (part < parts.size()) engine::Parse(parts[part], centimetres);
        return static_cast<float>(centimetres) / 100;
    };
    return {metres(0), metres(1), metres(2)};
}
KilledEnemiesSaveValue* MapLocationKilledEnemiesSaver::Find(const std::string& location) const {
    return engine::FindBy(*_places, &KilledEnemiesSaveValue::Location, location);
}

bool MapLocationKilledEnemiesSaver::IsEnemyKilled(const std::string& location, engine::Vector3 startPlace) const {
    const KilledEnemiesSaveValue* known = Find(location);
    const auto* place =
        known ? engine::FindBy(known->EnemyPlaces, &EnemyPlaceSaveValue::Unique, GetUnique(startPlace)) : nullptr;
    return place && place->IsKilled;
}
void MapLocationKilledEnemiesSaver::AddEnemy(const std::string& location, engine::Vector3 startPlace) {
    KilledEnemiesSaveValue* known = Find(location);
    if (!known) known = &_places->emplace_back(KilledEnemiesSaveValue{location, {}});
    const std::string unique = GetUnique(startPlace);
    if (engine::FindBy(known->EnemyPlaces, &EnemyPlaceSaveValue::Unique, unique)) return;
    known->EnemyPlaces.push_back({unique});
    _places.Save();
}
void MapLocationKilledEnemiesSaver::KillEnemy(const std::string& location, const std::string& unique,
                                              std::string remains, engine::Vector3 fell) {
    KilledEnemiesSaveValue* known = Find(location);
    auto* place = known ? engine::FindBy(known->EnemyPlaces, &EnemyPlaceSaveValue::Unique, unique) : nullptr;
    if (!place) return;
    place->IsKilled = true, place->Remains = std::move(remains), place->Fell = fell;
    _places.Save();
    _respawn.Activate(location);
}

std::vector<EnemyPlaceSaveValue> MapLocationKilledEnemiesSaver::Unsearched(const std::string& location) const {
    const KilledEnemiesSaveValue* known = Find(location);
    auto all = known ? known->EnemyPlaces : std::vector<EnemyPlaceSaveValue>();
    std::erase_if(all, [](const EnemyPlaceSaveValue& each) { return each.Remains.empty(); });
    return all;
}
void MapLocationKilledEnemiesSaver::Search(const std::string& location, const std::string& remains,
                                           engine::Vector3 at) {
    KilledEnemiesSaveValue* known = Find(location);
    EnemyPlaceSaveValue* nearest = nullptr;
    if (known)
        for (EnemyPlaceSaveValue& each : known->EnemyPlaces)
            if (each.Remains == remains && (!nearest || Distance(each.Fell, at) < Distance(nearest->Fell, at)))
                nearest = &each;
    if (!nearest || remains.empty()) return;
    nearest->Remains.clear();
    _places.Save();
}
void MapLocationKilledEnemiesSaver::ForgetRemains(const std::string& location) {
    if (Unsearched(location).empty()) return;
    for (EnemyPlaceSaveValue& each : Find(location)->EnemyPlaces) each.Remains.clear();
    _places.Save();
}

// He has called it into a camp that he had emptied, and would come out of it among those who live there now.
bool MapLocationKilledEnemiesSaver::HasPortalAmid(const KilledEnemiesSaveValue& place) const {
    constexpr float room = 15;
    const auto portal = _portals.Get(place.Location);
    return portal && std::ranges::any_of(place.EnemyPlaces, [&](const EnemyPlaceSaveValue& each) {
               return each.IsKilled && Distance(PositionOf(each.Unique), portal->Position) < room;
           });
}
// Others live there now. What the dead had on them still lies there if the game ended beside them.
void MapLocationKilledEnemiesSaver::Reset(const std::vector<std::string>& locations) {
    for (const std::string& location : locations) {
        KilledEnemiesSaveValue* known = Find(location);
        if (!known) continue;
        if (HasPortalAmid(*known)) _portals.Forget(location);
        known->EnemyPlaces = Unsearched(location);
        for (EnemyPlaceSaveValue& each : known->EnemyPlaces) each.IsKilled = false;
        _places.Save();
    }
}
// The first place after a start is the one that was saved.
void MapLocationKilledEnemiesSaver::ChangeLocation(const std::string& location) {
    const std::string last = std::exchange(_lastLocation, location);
    if (!last.empty() && last != location) Reset({location});
}

}  // namespace enemies

SERVICE(enemies::MapLocationKilledEnemiesSaver)
