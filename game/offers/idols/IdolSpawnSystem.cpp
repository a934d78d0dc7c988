#include "game/offers/idols/IdolSpawnSystem.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/loot/nodes/IdolComponentMarker.h"
#include "game/loot/treasures/TreasurePlace.h"
#include "game/offers/idols/IdolCollectState.h"
#include "game/offers/idols/IdolResHit.h"
#include "game/offers/idols/RefreshIdols.h"
#include "game/quests/treasures/TutorialTreasurePlace.h"
#include "game/world/places/ILocationInteractionsProxy.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/places/MapLocationsProhibitedPlacesManager.h"

#include <cmath>

namespace offers {
namespace {

std::string GetIdolSpawnUnique(engine::Vector3 place) {
    const auto rounded = [](float value) { return static_cast<int>(std::nearbyint(value)) * 100; };
    return engine::Format("{0}.{1}.{2}", rounded(place.x), rounded(place.y), rounded(place.z));
}

}  // namespace

IdolSpawnSystem::IdolSpawnSystem(IdolSpawnSystemNeeds needs) : IdolSpawnSystemNeeds(std::move(needs)) {
    _created.Listen(this, [this](const std::string& location, engine::SceneObject& root) {
        _location = location;
        _root = &root;
        LayOut();
    });
    _destroyed.Listen(this, [this](const std::string&) {
        _root = nullptr;
        _idolsThere.clear();
    });
    _idolResHit.Listen(this, &IdolSpawnSystem::OnTaken);
    _refreshIdols.Listen(this, &IdolSpawnSystem::OnRefresh);
}

void IdolSpawnSystem::LayOut() {
    if (!_root || app::BlockMechanicsService::IsBlocked(app::EMechanic::IdolSpawn)) return;
    const Spots spots = GetSpots();
    if (!Chosen()) Choose(spots);
    if (!Chosen()) return;
    for (const IdolSpawnSaveValue& chosen : *Chosen())
        for (loot::TreasurePlace* spot : spots)
            if (!chosen.IsCollected && !_found.IsCollected(chosen.IdolUid) &&
                GetIdolSpawnUnique(spot->Pos()) == chosen.Unique)
                Place(*spot, chosen.IdolUid);
}
std::vector<IdolSpawnSaveValue>* IdolSpawnSystem::Chosen() const {
    auto* known = engine::FindBy(*_spawns, &LocationIdolsSpawnSaveValue::Location, _location);
    return known ? &known->IdolSpawns : nullptr;
}

// The player's buildings and the story's skulls need their room.
IdolSpawnSystem::Spots IdolSpawnSystem::GetSpots() const {
    Spots spots = _root->GetAllBelow<loot::TreasurePlace>();
    std::erase_if(spots, [](const loot::TreasurePlace* each) {
        return each->Object().Get<quests::TutorialTreasurePlace>() ||
               world::MapLocationsProhibitedPlacesManager::IsPlaceProhibited(each->Pos());
    });
    return spots;
}

void IdolSpawnSystem::Choose(Spots spots) {
    std::vector<std::string> idols;
    for (const IdolValue& each : _idols.All())
        if (!_found.IsCollected(each.Uid)) idols.push_back(each.Uid);
    _random.Shuffle(spots);
    _random.Shuffle(idols);
    const std::size_t limit = _extraSettings.TreasuresPerLocation;
    const std::size_t count = std::min({spots.size(), idols.size(), limit});
    if (count == 0) return;
    LocationIdolsSpawnSaveValue chosen{.Location = _location};
    for (std::size_t i = 0; i < count; ++i)
        chosen.IdolSpawns.push_back({.Unique = GetIdolSpawnUnique(spots[i]->Pos()), .IdolUid = idols[i]});
    _spawns->push_back(std::move(chosen));
    _spawns.Save();
}

void IdolSpawnSystem::Place(loot::TreasurePlace& spot, const std::string& idol) {
    const auto original = _resources.GetPrefab(app::ResourceFolders::Pickables, idol);
    if (!original) return;
    engine::SceneObject& object = engine::Instantiate(_container, original->Object(), {.Parent = &spot.Object()});
    auto& marker = *object.Get<loot::IdolComponentMarker>();
    marker.Uid = spot.IdolUid() = idol;
    marker.SpawnPlace = &spot.GetTransform();
    _idolsThere.emplace_back(&marker);
    if (auto* onMap = object.Get<world::LocationInteractionObject>()) {
        onMap->SetUid(idol);
        _interactions.Add(*onMap, true);
    }
}

// A figure of the story counts for the day, too, but leaves no spot empty.
void IdolSpawnSystem::OnTaken(loot::IdolComponentMarker& idol) {
    if (!idol.SpawnPlace) return;
    _found.Collect(idol.Uid);
    if (std::erase(_idolsThere, &idol) == 0 || !Chosen()) return;
    const std::string unique = GetIdolSpawnUnique(idol.SpawnPlace->Position());
    if (auto* spot = engine::FindBy(*Chosen(), &IdolSpawnSaveValue::Unique, unique)) spot->IsCollected = true;
    _spawns.Save();
}

void IdolSpawnSystem::OnRefresh() {
    _spawns->clear();
    _spawns.Save();
    _found.Clear();
    for (const auto& each : std::exchange(_idolsThere, {}))
        if (each) each->Object().Destroy();
    LayOut();
}

}  // namespace offers

SERVICE(offers::IdolSpawnSystem)
