#include "game/assembly/interactions/DialogActivity.h"

#include "engine/container/Service.h"
#include "game/actions/aim/Caster.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/npc/spawning/INpcController.h"
#include "game/npc/spawning/NpcView.h"

namespace actions {

bool DialogActivity::Check() {
    constexpr int calls = 20;
    constexpr float reach = 7;
    if (++_checkPause == calls) {
        _checkPause = 0;
        auto* seen = _caster.Cast<npc::NpcView>(reach, markers::SceneMarkerSystem::MarkerMask());
        _isSeen = seen;
        if (seen) _current = seen;
    }
    return _isSeen && _current && _current->HasDialogs;
}
bool DialogActivity::Act(items::Cell*) {
    if (!_current || !_npcController) return false;
    _npcController->Interact(*_current);
    return true;
}

}  // namespace actions

SERVICE(actions::DialogActivity)
