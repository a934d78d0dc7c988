#include "game/world/zones/UiLocationTeleporterComponent.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/world/recall/RecallPoint.h"

namespace world {

engine::Vector3 UiLocationTeleporterComponent::Size() const { return _size->Size(); }
std::vector<engine::Bounds> UiLocationTeleporterComponent::NoBuildZones() const {
    std::vector<engine::Bounds> zones;
    for (const auto& each : _noBuildZones) zones.push_back({each->Center(), each->Size()});
    return zones;
}
engine::Vector3 UiLocationTeleporterComponent::ReturnPoint() const { return _returnPoint->Position(); }

}  // namespace world

COMPONENT(world::UiLocationTeleporterComponent)
