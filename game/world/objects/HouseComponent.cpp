#include "game/world/objects/HouseComponent.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"

#include <utility>

namespace world {

const std::string& HouseComponent::Name() const { return _name.empty() ? Object().Name() : _name; }

void HouseComponent::OnEnter(engine::Collider& other) {
    if (Running() && other.Object().Tag() == "Player") Set(true);
}
void HouseComponent::OnLeave(engine::Collider& other) {
    if (other.Object().Tag() == "Player") Set(false);
}
void HouseComponent::Set(bool isInside) {
    *HouseListener::InHouse += static_cast<int>(isInside) - static_cast<int>(std::exchange(_isInside, isInside));
}

}  // namespace world

COMPONENT(world::HouseComponent)
