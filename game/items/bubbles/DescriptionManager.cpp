/*
 * Answers a tap on a described element: hides the bubble that is up, finds the manager for the
 * element's type, and lets it fill a new one. Drawing waits for a timer, so _bubble and _shown
 * carry the state from the tap to the draw and on to a later hide.
 */
#include "game/items/bubbles/DescriptionManager.h"

#include "engine/container/Service.h"
#include "engine/time/Later.h"
#include "game/items/bubbles/BaseDescription.h"
#include "game/items/bubbles/BaseObjectDescription.h"

#include <algorithm>

namespace items {

DescriptionManager::DescriptionManager(engine::All<BaseDescriptionManager> managers, DescriptionClick& click,
                                       DescriptionHide& hide, engine::Later& later)
    : _managers(std::move(managers)), _later(later) {
    click.Listen(this, &DescriptionManager::OnClick);
    hide.Listen(this, &DescriptionManager::OnHide);
}

void DescriptionManager::OnClick(BaseObjectDescription& object) {
    if (_bubble) _bubble->Hide();
    const auto manager = std::ranges::find(_managers, object.Type(), &BaseDescriptionManager::Type);
    _bubble = manager == _managers.end() ? nullptr : (*manager)->Show(object);
    _shown = &object;
    // Both are tested again when the timer runs, since another tap may have changed them: one on
    // an unknown type leaves _bubble null.
    _later.In(  // it has its size then
        this, 0,
        [this] {
            if (_bubble && _shown) _bubble->Draw(*_shown);
        },
        engine::Timing::Real);
}
// A hide from an element other than the last one tapped is ignored, so it can't take down a newer
// bubble.
void DescriptionManager::OnHide(BaseObjectDescription& object) {
    if (_bubble && _shown == &object) _bubble->Hide();
}

}  // namespace items

SERVICE(items::DescriptionManager)
