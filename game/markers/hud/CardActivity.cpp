#include "game/markers/hud/CardActivity.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/markers/hud/APointPanel.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointFocusValidation.h"

namespace markers {

bool CardActivity::Check() {
    const InteractivePointComponent* point = _points.Open();
    APointPanel* card = point ? point->Panel() : nullptr;
    if (!card || !card->HasButton() || !card->Object().ActiveInScene()) return false;  // it opens only now
    _card = card;
    return true;
}
bool CardActivity::Act(items::Cell*) {
    if (!_card) return false;
    _card->Push();
    return true;
}

}  // namespace markers

SERVICE(markers::CardActivity)
