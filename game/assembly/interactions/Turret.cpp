#include "game/assembly/interactions/Turret.h"

#include "engine/container/Service.h"
#include "game/enemies/turrets/OpenTurret.h"
#include "game/enemies/turrets/UiTurretComponent.h"
#include "game/markers/scene/MarkerSignals.h"

namespace actions {

engine::SceneObject* Turret::Look() {
    auto* seen = LookFor<enemies::UiTurretComponent>("BuildingInteraction");
    engine::SceneObject* object = seen ? &seen->Object() : nullptr;
    _turretVisibleNow.Fire(object);
    return object;
}
void Turret::Open(engine::SceneObject& piece) { _openTurret.Fire(*piece.Get<enemies::UiTurretComponent>()); }

}  // namespace actions

SERVICE(actions::Turret)
