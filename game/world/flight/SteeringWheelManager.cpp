#include "game/world/flight/SteeringWheelManager.h"

#include "engine/container/Service.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/world/flight/TurnSwitcher.h"
#include "game/world/zones/OpenGlobalMapSignal.h"

namespace world {

void SteeringWheelManager::Initialize() {
    _turnSwitcher.Listen(this, [this](TypeSwitchers type) {
        using app::EMechanic;
        if (type == TypeSwitchers::RepairableSteeringWheel &&
            !app::BlockMechanicsService::IsBlocked(EMechanic::GlobalMap | EMechanic::HudButtons))
            _openGlobalMap.Fire();
    });
}

}  // namespace world

SERVICE(world::SteeringWheelManager)
