#include "game/items/backpack/InventoryFullHint.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"

namespace items {

void InventoryFullHint::Show() {
    constexpr double Seconds = 2.5;  // to read it: he looks there already
    _hiding.Cancel();
    SetVisible(true);
    _hiding = _later->In(
        this, Seconds, [this] { SetVisible(false); }, engine::Timing::Real);
}

void InventoryFullHint::SetVisible(bool visible) {
    if (auto* animator = Get<engine::Animator>()) animator->Set("visible", visible);
}

}  // namespace items

COMPONENT(items::InventoryFullHint)
