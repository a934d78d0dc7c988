#include "game/assembly/interactions/DialogActivity.h"

#include "engine/container/Service.h"
#include "game/actions/aim/Caster.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/npc/spawning/INpcController.h"
#include "game/npc/spawning/NpcView.h"

namespace actions {

bool DialogActivity::Check() {
    constexpr float reach = 7;
    auto* seen = _caster.Cast<npc::NpcView>(reach, markers::SceneMarkerSystem::MarkerMask());
    if (seen) _current = seen;
    return seen && seen->HasDialogs;
}
bool DialogActivity::Act(items::Cell*) {
    if (!_current || !_npcController) return false;
    _npcController->Interact(*_current);
    return true;
}

}  // namespace actions

SERVICE(actions::DialogActivity)
