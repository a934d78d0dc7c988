#include "game/assembly/interactions/WorldDoors.h"

#include "engine/container/Service.h"
#include "game/actions/aim/Caster.h"
#include "game/world/doors/WorldDoorComponent.h"

namespace actions {

bool WorldDoors::Check() {
    static const engine::Layers doors{"WorldDoor"};
    auto* seen = _caster.CastParent<world::WorldDoorComponent>(DISTANCE, doors);
    if (seen) _current = seen;
    return seen;
}
bool WorldDoors::Act(items::Cell*) {
    if (!_current) return false;
    _worldDoorClick.Fire(*_current);
    return true;
}

}  // namespace actions

SERVICE(actions::WorldDoors)
