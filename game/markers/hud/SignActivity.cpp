#include "game/markers/hud/SignActivity.h"

#include "engine/container/Service.h"
#include "game/actions/aim/Caster.h"
#include "game/markers/scene/IClick.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/npc/spawning/NpcView.h"

namespace markers {

bool SignActivity::Check() {
    constexpr float reach = 3.5f;
    _sign = _caster.CastParent<IClick>(reach, SceneMarkerSystem::MarkerMask());
    return _sign && !dynamic_cast<npc::NpcView*>(_sign.Get());
}
// A sign above a station shows what it does, and how long that takes: where the word would lie.
std::string SignActivity::ActionTextForAim() const { return IsAboveStation() ? "" : "Act.Use"; }
std::string SignActivity::Icon() const { return IsAboveStation() ? "UIicon_action_07" : "UIicon_action_01"; }
bool SignActivity::IsAboveStation() const { return dynamic_cast<const IListen*>(_sign.Get()); }
void SignActivity::Act(items::Cell*) {
    if (_sign) _sign->Click(false);
}

}  // namespace markers

SERVICE(markers::SignActivity)
