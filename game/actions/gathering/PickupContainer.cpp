#include "game/actions/gathering/PickupContainer.h"

#include "engine/container/Service.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/gathering/PickupContainerSettings.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerComponent.h"

namespace actions {

bool PickupContainer::Check() {
    _current = _caster.CastParent<loot::DropContainerComponent>(_settings.Distance, {_settings.RayCastLayer});
    if (_current && !_caster.Sees(_current->Object())) _current = nullptr;
    return static_cast<bool>(_current);
}
bool PickupContainer::Act(items::Cell*) {
    if (!_current) return false;
    _onPickup.Fire(*_current);
    return true;
}

}  // namespace actions

SERVICE(actions::PickupContainer)
