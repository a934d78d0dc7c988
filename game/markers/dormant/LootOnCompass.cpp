#include "game/markers/dormant/LootOnCompass.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/world/procedural/HousesCollector.h"
#include "game/world/procedural/PlaceChecker.h"

#include <algorithm>
#include <cmath>

namespace markers {

using engine::Vector3;

std::vector<CompassObject> ObjectSourceForLocations::Get() const {
    std::vector<CompassObject> all;
    if (_places.GetPointLocation(_player.Position())) return all;
    for (const auto& place : _places.GetAll())
        all.push_back({place.Type ? CompassIconType::Location : CompassIconType::SmallLocation, place.Transform});
    return all;
}

std::vector<CompassObject> ObjectSourceForDropOnLocation::Get() const {
    std::vector<CompassObject> near;
    const Vector3 player = _player.Position();
    const auto* place = _places.GetPointLocation(player);
    if (!place || _houses.GetPointHouse(player)) return near;
    const float reach = std::min(place->Size.xz().Length(), _settings.MaxDistanceForDropOnLocation);
    for (const auto* each : _world.FindAll<loot::DropContainerComponent>()) {
        const loot::Container* container = _containers.Find(each->Object());
        if (container && container->IsInLocation && !container->IsAlreadyOpen &&
            engine::Distance(each->GetTransform().Position(), player) < reach)
            near.push_back({CompassIconType::DropOnLocation, &each->GetTransform()});
    }
    return near;
}

std::vector<CompassObject> ObjectSourceForDropInHouse::Get() const {
    constexpr float storey = 1.25f;  // metres above and below him
    const Vector3 player = _player.Position();
    const auto* house = _houses.GetPointHouse(player);
    if (!house) return {};
    CompassObject next{CompassIconType::DropInHouse};
    float nearest = 0;
    for (const auto* each : _world.FindAll<loot::DropContainerComponent>()) {
        const Vector3 place = each->GetTransform().Position();
        const loot::Container* container = _containers.Find(each->Object());
        if (!container || _houses.GetPointHouse(place) != house) continue;
        ++next.Count;
        if (container->IsAlreadyOpen) continue;
        ++next.Closed;
        const bool isOnMyFloor = std::abs(place.y - player.y) < storey;
        const float distance = engine::Distance(place, player);
        const bool isBetter = isOnMyFloor == next.IsOnMyFloor ? distance < nearest : isOnMyFloor;
        if (next.Transform && !isBetter) continue;
        next.Transform = &each->GetTransform(), next.IsOnMyFloor = isOnMyFloor, nearest = distance;
    }
    if (!next.Transform) return {};
    return {next};
}

void IconViewForDropInHouse::Show(const CompassObject& object, Vector3) {
    _distanceText->SetText(engine::Format("{0}/{1}", object.Closed, object.Count));
    _canvasGroup->SetAlpha(object.IsOnMyFloor ? 1 : 0.5f);
}

}  // namespace markers

COMPONENT(markers::IconViewForDropInHouse)
SERVICE(markers::ObjectSourceForLocations)
SERVICE(markers::ObjectSourceForDropOnLocation)
SERVICE(markers::ObjectSourceForDropInHouse)
