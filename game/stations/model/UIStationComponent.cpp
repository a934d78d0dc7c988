#include "game/stations/model/UIStationComponent.h"

#include "engine/scene/ComponentType.h"

namespace stations {

void UIStationComponent::Change(float percent) {
    if (auto* growing = Object().GetBelow<IChangesOnStation>(engine::Inactive::Include)) growing->Change(percent);
}

}  // namespace stations

COMPONENT(stations::UIStationComponent)
