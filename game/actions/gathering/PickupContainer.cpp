#include "game/actions/gathering/PickupContainer.h"

#include "engine/container/Service.h"
#include "game/actions/aim/Caster.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerComponent.h"

namespace actions {

bool PickupContainer::Check() {
    constexpr float reach = 2;
    static const engine::Layers containers{"DropContainer"};
    _current = _caster.CastParent<loot::DropContainerComponent>(reach, containers);
    return static_cast<bool>(_current);
}
void PickupContainer::Act(items::Cell*) {
    if (_current) _onPickup.Fire(*_current);
}

}  // namespace actions

SERVICE(actions::PickupContainer)
