#include "game/markers/hud/CardActivity.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/aim/Caster.h"
#include "game/markers/hud/APointPanel.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointFocusValidation.h"
#include "game/markers/points/InteractiveTarget.h"

namespace markers {

// A lever does what it is there for, unless the card is its own.
bool CardActivity::Check() {
    constexpr float reach = 3;
    const InteractivePointComponent* point = _points.Open();
    const engine::Hit lever = point ? _caster.CastHit(reach, {"Switcher"}) : engine::Hit();
    if (lever && (!point->Target() || lever.Object() != &point->Target()->Object())) point = nullptr;
    _card = point ? point->Panel() : nullptr;
    return _card && _card->HasButton();
}
void CardActivity::Act(items::Cell*) {
    if (_card) _card->Push();
}

}  // namespace markers

SERVICE(markers::CardActivity)
