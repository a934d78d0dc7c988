#include "game/worldmap/base/BaseBuildingComponent.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"

#include <algorithm>

namespace worldmap {

void BaseBuildingComponent::OnEnable() {
    if (_saver && _saver->IsBaseBuilding(Uid)) SetView(_saver->GetLook(Uid));
}
void BaseBuildingComponent::SetView(int level) {
    const auto looks = Object().GetAllBelow<BaseBuildingStateComponent>(engine::Inactive::Include);
    const bool isKnown = std::ranges::count(looks, level, &BaseBuildingStateComponent::Level) > 0;
    if (level != -1 && !isKnown && !looks.empty())
        level = (*std::ranges::max_element(looks, {}, &BaseBuildingStateComponent::Level))->Level;
    for (BaseBuildingStateComponent* look : looks) look->Object().SetActive(look->Level == level);
}
engine::SceneObject* BaseBuildingComponent::Look() const {
    const auto* look = Object().GetBelow<BaseBuildingStateComponent>();
    return look ? &look->Object() : nullptr;
}

}  // namespace worldmap

COMPONENT(worldmap::BaseBuildingStateComponent)
COMPONENT(worldmap::BaseBuildingComponent)
