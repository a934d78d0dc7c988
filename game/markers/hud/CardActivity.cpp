#include "game/markers/hud/CardActivity.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/aim/Caster.h"
#include "game/markers/hud/APointPanel.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointFocusValidation.h"

namespace markers {

// A thing within reach comes before the card of a point far behind it.
bool CardActivity::Check() {
    constexpr float reach = 3;
    const InteractivePointComponent* point = _points.Open();
    if (point && point->SqrDistanceToPlayer() > 4 * reach * reach &&
        _caster.CastHit(reach, {"Switcher", "Station", "BuildingInteraction", "WorldDoor", "DropContainer"}))
        point = nullptr;
    _card = point ? point->Panel() : nullptr;
    return _card && _card->HasButton();
}
void CardActivity::Act(items::Cell*) {
    if (_card) _card->Push();
}

}  // namespace markers

SERVICE(markers::CardActivity)
