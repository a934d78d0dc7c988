/*
 * Lays treasures on spots of a location and remembers which have been taken. CreateOnLocation()
 * notes the location, Choose() draws its spots or reads them from the save, and CreateInPlace()
 * builds the object and marks it with its origin. OnTaken() uses that mark to find the saved
 * entry. Stop() ends the laying by location until ReNew() forgets the draws and begins afresh.
 */
#include "game/loot/treasures/TreasuresCreator.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Random.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/loot/drops/DropGeneratorSaver.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/loot/treasures/TreasureComponentMarker.h"
#include "game/loot/treasures/TreasurePlace.h"
#include "game/world/places/ILocationInteractionsProxy.h"
#include "game/world/places/MapLocationsProhibitedPlacesManager.h"

#include <utility>

namespace loot {

using engine::SceneObject;

TreasuresCreator::TreasuresCreator(TreasuresCreatorNeeds needs) : TreasuresCreatorNeeds(std::move(needs)) {
    _treasureResHit.Listen(this, &TreasuresCreator::OnTaken);
}

// --- On a place ---

void TreasuresCreator::CreateOnLocation(const std::string& location, SceneObject& root) {
    // Noted even if nothing is laid yet, so that CreateOnCurrentLocation() can do it later.
    _lastLocationUid = location;
    _lastLocationGo = &root;
    // Until a first treasure has been counted by the collector, entering a location lays none.
    if (_statistics.GetEntry("take.treasure").Total > 0) CreateOnCurrentLocation();
}
void TreasuresCreator::CreateOnCurrentLocation() {
    if (_lastLocationUid.empty() || !_lastLocationGo || _stop) return;
    _lastCreated.clear();
    // The draw is saved before prohibited spots are skipped, so such a spot keeps its entry and is
    // tried again next time.
    for (TreasurePlace* each : Choose(_lastLocationUid, _lastLocationGo->GetAllBelow<TreasurePlace>()))
        if (!world::MapLocationsProhibitedPlacesManager::IsPlaceProhibited(each->Pos()))
            if (SceneObject* treasure = CreateInPlace(_lastLocationUid, *each)) _lastCreated.emplace_back(treasure);
}

// At the first visit some spots are drawn; later those of them are left that are not empty yet.
std::vector<TreasurePlace*> TreasuresCreator::Choose(const std::string& location, std::vector<TreasurePlace*> places) {
    const auto keyOf = [](const TreasurePlace* place) {
        // OnTaken() builds its key by the same call; the two must agree, or a taken spot would not
        // be found.
        return DropGeneratorSaver::GetComponentUnique(place->Object());
    };
    if (const auto* known = engine::FindBy(*_saved, &TreasuresSaveValue::LocationUid, location)) {
        std::vector<TreasurePlace*> left;
        // A saved spot that the location no longer has matches nothing and drops out.
        for (const TreasureSaveEntry& entry : known->Entries)
            for (TreasurePlace* each : places)
                if (!entry.IsCollected && keyOf(each) == entry.Unique) left.push_back(each);
        // Empty once all are collected: the location counts as known and gets no second draw
        // before ReNew().
        return left;
    }
    // Strikes out spots at random until the limit is met: of 10 with a limit of 3, 7 go. With
    // fewer spots than the limit all stay.
    while (static_cast<int>(places.size()) > _extraSettings.TreasuresPerLocation)
        places.erase(places.begin() + _random.Int(0, static_cast<int>(places.size())));
    TreasuresSaveValue& chosen = _saved->emplace_back(TreasuresSaveValue{location, {}});
    // Keys are stored in the order of the remaining spots, and a location without spots is stored
    // with an empty list.
    for (const TreasurePlace* each : places) chosen.Entries.push_back({keyOf(each), false});
    _saved.Save();
    return places;
}

// --- One ---

SceneObject* TreasuresCreator::CreateInPlace(const std::string& location, TreasurePlace& place) {
    return CreateInPlace("Skull", location, place);
}
SceneObject* TreasuresCreator::CreateInPlace(const std::string& templateName, const std::string& location,
                                             TreasurePlace& place) {
    const auto original = _resources.GetPrefab(app::ResourceFolders::Pickables, templateName);
    // A missing template gives null, which callers have to expect.
    if (!original) return nullptr;
    // The common parent is made when first needed, and again after Destroy() has let it go.
    if (!_treasures) _treasures = &_physics.GetWorld().Make("TreasuresGameObjects");
    SceneObject& treasure = engine::Instantiate(_container, original->Object(), {.Parent = _treasures.Get()});
    // Such a spot gives position and rotation; the other kind gives only a position, which is then
    // brought to the ground.
    if (place.InGivenPlace) {
        treasure.GetTransform().SetPlace(place.Pos(), place.GetTransform().Rotation());
    } else {
        // The ray starts 3 above the spot, so it also finds ground that lies a little higher. With
        // a length of 100 it reaches 97 below the spot.
        constexpr float above = 3, reach = 100;
        const engine::Hit ground = _physics.Ray({place.Pos() + engine::Vector3::Up() * above, -engine::Vector3::Up()},
                                                {.Length = reach, .Mask = engine::Layers::All(), .Triggers = false});
        if (!ground) engine::LogError("Sand didn't find");
        // Without ground the treasure stays at the spot itself.
        treasure.GetTransform().SetPosition(ground ? ground.Point : place.Pos());
    }
    if (auto* marker = treasure.Get<TreasureComponentMarker>()) {
        // Location and spot are what OnTaken() needs to find the entry in the save.
        marker->LocationUid = location;
        marker->Place = &place;
        if (marker->LocationInteractionObject) _interactions.Add(*marker->LocationInteractionObject, true);
    }
    return &treasure;
}

void TreasuresCreator::OnTaken(TreasureComponentMarker& treasure) {
    treasure.FireDestroy();
    // Hidden and not destroyed: the collector handles the same signal and still reads its position
    // and message.
    treasure.Object().SetActive(false);
    auto* location = engine::FindBy(*_saved, &TreasuresSaveValue::LocationUid, treasure.LocationUid);
    // A treasure without a known location or spot has nothing to record.
    if (!location || !treasure.Place) return;
    const std::string key = DropGeneratorSaver::GetComponentUnique(treasure.Place->Object());
    // A spot that was not among those drawn has no entry, so its taking is not saved.
    if (auto* entry = engine::FindBy(location->Entries, &TreasureSaveEntry::Unique, key)) {
        entry->IsCollected = true;
        _saved.Save();
    }
}

// --- The end ---

void TreasuresCreator::DestroyLastCreated() {
    // The member is emptied first, so the list is already clear while the objects are being
    // destroyed.
    for (const auto& each : std::exchange(_lastCreated, {}))
        if (each) each->Destroy();
}
void TreasuresCreator::Destroy() {
    // With the name empty, CreateOnCurrentLocation() and ReNew() lay nothing until the next
    // CreateOnLocation().
    _lastLocationUid.clear();
    if (_treasures) _treasures->Destroy();
    _treasures = nullptr;
}
void TreasuresCreator::Stop() {
    _stop = true;
    DestroyLastCreated();
}
void TreasuresCreator::ReNew() {
    _saved->clear();
    _saved.Save();
    // Must come before the laying below, which gives up while this is set. The save has to be
    // cleared by then too, or the old draw would be used again.
    _stop = false;
    DestroyLastCreated();
    // The name is passed as a copy because the callee assigns its parameter to this very member.
    if (!_lastLocationUid.empty() && _lastLocationGo) CreateOnLocation(std::string(_lastLocationUid), *_lastLocationGo);
}
std::vector<SceneObject*> TreasuresCreator::GetLastCreated() const {
    std::vector<SceneObject*> all;
    // Objects that are gone by now are left out.
    for (const auto& each : _lastCreated)
        if (each) all.push_back(each.Get());
    return all;
}

}  // namespace loot

SERVICE(loot::TreasuresCreator)
