/*
 * Makes the single things of a place ready when it is filled, and lets go of them when it is
 * emptied. CreateResources walks the markers below the root and sends the active ones through
 * CreateResource to Arm, which asks the saver and the table and then shows or hides the thing with
 * its sign. The root is remembered so that DestroyAll can find the same markers again.
 */
#include "game/loot/free/MapLocationFreeResourcesManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/loot/free/FreeResData.h"
#include "game/loot/free/MapLocationFreeResourcesCollectListener.h"
#include "game/loot/free/MapLocationFreeResourcesSaver.h"
#include "game/loot/nodes/NodeSigns.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/world/places/MapLocationsProhibitedPlacesManager.h"

namespace loot {

void MapLocationFreeResourcesManager::CreateResources(const std::string& location, engine::SceneObject& root) {
    _collecting.LastLocationUid = location;
    _lastLocation = &root;
    for (FreeResComponentMarker* each : root.GetAllBelow<FreeResComponentMarker>(engine::Inactive::Include)) {
        // SaveCollected files a thing under its own Location, so hidden markers get theirs here
        // too, before somebody shows them.
        if (each->Location.empty()) each->Location = location;
        if (each->Object().Active()) CreateResource(location, *each);  // who has hidden it does so when he shows it
    }
}
bool MapLocationFreeResourcesManager::CreateResource(const std::string& location, FreeResComponentMarker& thing) {
    return Arm(location, thing, _saver.GetIsCollected(location, thing));
}

// Hides or readies one thing; isTaken is the caller's word, so the saver's record isn't asked
// about it here.
bool MapLocationFreeResourcesManager::Arm(const std::string& location, FreeResComponentMarker& thing, bool isTaken) {
    world::LocationInteractionObject* sign = thing.LocationInteractionObject.Get();
    const FreeResDataValue* row = _table.Get(thing.Uid);
    const bool isAwaited = row && row->ToMail;  // there is no other, whatever stands there
    // A prohibited spot hides a thing unless its row says ToMail; being taken hides it in either
    // case.
    if (isTaken || (!isAwaited &&
                    world::MapLocationsProhibitedPlacesManager::IsPlaceProhibited(thing.GetTransform().Position()))) {
        _signs.Hide(thing.Object(), sign);
        return false;
    }
    // A thing without a row keeps the values its marker already has, RespawnsLeft among them.
    if (row) {
        thing.Item = row->Item, thing.Durability = row->Durability, thing.ToMail = row->ToMail;
        thing.Rare = row->Rare, thing.Stars = row->Stars;
        thing.RespawnsLeft = _saver.GetRespawnsLeft(location, thing);
    }
    const engine::SceneObject* holder = thing.Object().Parent();  // what a quest shows later has a mark of its own
    _signs.Show(thing.Object(), !holder || holder->ActiveInScene() ? sign : nullptr);
    return true;
}

// False stands in for the saver's answer, so a thing noted as taken is armed again; the prohibited
// places still count.
void MapLocationFreeResourcesManager::ResetResources(const std::string& location, engine::SceneObject& root) {
    for (FreeResComponentMarker* each : root.GetAllBelow<FreeResComponentMarker>()) Arm(location, *each, false);
}
// A second call does nothing, since the first one leaves _lastLocation null.
void MapLocationFreeResourcesManager::DestroyAll() {
    if (!_lastLocation) return;
    for (FreeResComponentMarker* each : _lastLocation->GetAllBelow<FreeResComponentMarker>())
        _signs.Forget(each->Object());
    _lastLocation = nullptr;
    _collecting.LastLocationUid.clear();
}

}  // namespace loot

SERVICE(loot::MapLocationFreeResourcesManager)
