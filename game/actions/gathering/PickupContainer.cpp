#include "game/actions/gathering/PickupContainer.h"

#include "engine/container/Service.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/gathering/PickupContainerSettings.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerComponent.h"

namespace actions {

bool PickupContainer::Check() {
    auto* seen = _caster.CastParent<loot::DropContainerComponent>(_settings.Distance, {_settings.RayCastLayer});
    if (!seen || !_caster.Sees(seen->Object())) return false;
    _current = seen;
    return true;
}
bool PickupContainer::Act(items::Cell*) {
    if (!_current) return false;
    _onPickup.Fire(*_current);
    return true;
}

}  // namespace actions

SERVICE(actions::PickupContainer)
