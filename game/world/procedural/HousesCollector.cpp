/*
 * Keeps a register of the houses in each created place, filled and emptied by the two place
 * signals. The constructor subscribes to both, so a place created before this object exists is not
 * in it. GetPointHouse goes through GetHouses, so both queries skip empty references.
 */
#include "game/world/procedural/HousesCollector.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/SceneObject.h"
#include "game/world/objects/HouseComponent.h"
#include "game/world/procedural/PlaceSignals.h"

namespace world {

HousesCollector::HousesCollector(const PlaceCreated& created, const PlaceDestroyed& destroyed) {
    created.Listen(this, [this](engine::SceneObject& place, int) {
        // A place without houses gets no entry at all; GetHouses then returns an empty list for
        // its id.
        for (HouseComponent* each : place.GetAllBelow<HouseComponent>()) _houses[place.Id()].emplace_back(each);
    });
    destroyed.Listen(this, [this](int place) { _houses.erase(place); });
}
std::vector<HouseComponent*> HousesCollector::GetHouses(int place) const {
    std::vector<HouseComponent*> houses;
    if (const auto found = _houses.find(place); found != _houses.end())
        for (const auto& each : found->second)
            if (each) houses.push_back(each.Get());
    return houses;
}
const HouseComponent* HousesCollector::GetPointHouse(engine::Vector3 point) const {
    for (const auto& [place, houses] : _houses)
        for (HouseComponent* each : GetHouses(place)) {
            const auto* box = each->Get<engine::Collider>();
            if (box && box->Bounds().Contains(point)) return each;
        }
    return nullptr;
}

}  // namespace world
