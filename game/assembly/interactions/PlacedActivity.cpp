#include "game/assembly/interactions/PlacedActivity.h"

#include "engine/scene/SceneObject.h"
#include "game/app/save/SaveFlags.h"
#include "game/chains/guides/FingerSignals.h"
#include "game/markers/scene/MarkerHintComponent.h"

namespace actions {

bool PlacedActivity::Check() {
    if (app::SaveFlags::SandboxEnabled) return false;
    _pause = !_pause;
    if (!_pause) _current = Look();
    return static_cast<bool>(_current);
}
bool PlacedActivity::Act(items::Cell*) {
    if (!_current) return false;
    if (auto* marker = _current->GetBelow<markers::MarkerHintComponent>()) _fingerClicked.Fire(marker->Uid);
    Open(*_current);
    return true;
}

}  // namespace actions
