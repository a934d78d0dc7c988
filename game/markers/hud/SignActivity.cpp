#include "game/markers/hud/SignActivity.h"

#include "engine/container/Service.h"
#include "game/actions/activities/ActivitySignals.h"
#include "game/actions/aim/Caster.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/markers/scene/IClick.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/markers/stations/AbstaractStationMarker.h"
#include "game/npc/spawning/NpcView.h"

namespace markers {

bool SignActivity::Check() {
    constexpr float reach = 3.5f;
    const engine::Hit seen = _caster.CastHit(reach, SceneMarkerSystem::MarkerMask());
    return seen && Mean(*seen.Object());
}
bool SignActivity::Mean(engine::SceneObject& thing) {
    auto* sign = thing.GetAbove<IClick>();
    if (!sign || dynamic_cast<npc::NpcView*>(sign)) return false;
    const bool isOther = _sign != sign;
    _sign = sign;
    if (isOther) _specialRefresh.Fire();  // it may have another word and icon
    return true;
}
// A large sign lies where the word would, and tells as much.
std::string SignActivity::ActionTextForAim() const {
    return dynamic_cast<const AbstaractStationMarker*>(_sign.Get()) ? "" : "Act.Use";
}
// A station has a gear, whether he looks at it or at its sign.
std::string SignActivity::Icon() const {
    const auto* sign = dynamic_cast<const engine::Component*>(_sign.Get());
    const bool isStation = sign && sign->Object().GetAbove<building::IUiBuildingComponent>();
    return isStation ? "UIicon_action_07" : "UIicon_action_01";
}
bool SignActivity::Act(items::Cell*) {
    if (!_sign) return false;
    _sign->Click(false);
    return true;
}

}  // namespace markers

SERVICE(markers::SignActivity)
