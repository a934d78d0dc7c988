#include "game/actions/gathering/PickupContainer.h"

#include "engine/container/Service.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/gathering/PickupContainerSettings.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerComponent.h"

namespace actions {

bool PickupContainer::Check() {
    const engine::Hit seen = _caster.CastHit(_settings.Distance, {_settings.RayCastLayer});
    return seen && Mean(*seen.Object());
}
bool PickupContainer::Mean(engine::SceneObject& thing) {
    auto* container = thing.GetAbove<loot::DropContainerComponent>();
    if (!container || !_caster.Sees(container->Object())) return false;
    _current = container;
    return true;
}
bool PickupContainer::Act(items::Cell*) {
    if (!_current) return false;
    _onPickup.Fire(*_current);
    return true;
}

}  // namespace actions

SERVICE(actions::PickupContainer)
