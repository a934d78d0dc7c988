#include "game/world/zones/GlobalMapButtonConditionVisible.h"

#include "engine/container/Service.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

namespace world {

GlobalMapButtonConditionVisible::GlobalMapButtonConditionVisible(GlobalMapButtonConditionVisibleNeeds needs)
    : GlobalMapButtonConditionVisibleNeeds(needs) {
    const auto comesToGround = [this](const std::string&, engine::SceneObject&) { Set(_onLocationPlace, true); };
    const auto leavesIt = [this](const std::string&) { Set(_onLocationPlace, false); };
    _created.Listen(this, comesToGround);
    _down.Listen(this, comesToGround);
    _destroyed.Listen(this, leavesIt);
    _up.Listen(this, leavesIt);
    _replaceSignals.CraftBuilding.Listen(this, [this] { Set(_isCraftNow, true); });
    _replaceSignals.InitReplace.Listen(this, [this] { Set(_isCraftNow, true); });
    _replaceSignals.ResetReplace.Listen(this, [this] { Set(_isCraftNow, false); });
}
bool GlobalMapButtonConditionVisible::IsVisible() const {
    return !app::BlockMechanicsService::IsBlocked(app::EMechanic::GlobalMap) && !_isCraftNow && !_onLocationPlace;
}

}  // namespace world

SERVICE(world::GlobalMapButtonConditionVisible)
