/*
 * Keeps a list of the places that now exist, each with its name, type and ground size, and finds
 * the one a point lies in. Add measures a place once, when it is created, so later movement or
 * growth does not change Center and Size.
 */
#include "game/world/procedural/PlaceChecker.h"

#include "engine/render/Renderer.h"
#include "engine/scene/Transform.h"
#include "game/world/procedural/NewLocationData.h"
#include "game/world/procedural/PlaceSignals.h"

#include <cmath>
#include <optional>

namespace world {

engine::Vector3 SizeOfGround(const engine::SceneObject& place) {
    std::optional<engine::Bounds> ground;
    // The box starts as the first sand renderer's bounds and is widened by each further one.
    // Without sand the size is zero.
    for (const engine::Renderer* each : place.GetAllBelow<engine::Renderer>())
        if (each->Object().Tag() == "Sand") ground = ground ? ground->With(each->WorldBounds()) : each->WorldBounds();
    return ground ? ground->Size : engine::Vector3();
}

PlaceChecker::PlaceChecker(const PlaceCreated& created, const PlaceDestroyed& destroyed, const NewLocationData& data)
    : _data(data) {
    created.Listen(this, &PlaceChecker::Add);
    destroyed.Listen(this, [this](int id) { std::erase_if(_list, [&](auto& each) { return each.InstanceId == id; }); });
}
void PlaceChecker::Add(engine::SceneObject& place, int unique) {
    _list.push_back({place.Id(), place.Name(), place.GetTransform().Position(), SizeOfGround(place),
                     &place.GetTransform(), _data.GetTypeLocation(place.Name()), unique});
}

// Center is the root's position. With Center.x 100 and Size.x 40 the place reaches from 80 to 120,
// edges included. The pointer leads into _list, so do not keep it past the next creation or
// destruction.
const PlaceChecker::LocationValue* PlaceChecker::GetPointLocation(engine::Vector3 point) const {
    for (const LocationValue& each : _list) {
        const engine::Vector3 way = point - each.Center;
        if (std::abs(way.x) <= each.Size.x / 2 && std::abs(way.z) <= each.Size.z / 2) return &each;
    }
    return nullptr;
}

}  // namespace world
