/*
 * Hands each popup's view the same callback for all its buttons, so whichever is tapped fires
 * _onBack. The counted popup also gives its view the numbers 2 and 5.
 */
#include "game/ui/kit/KitPopups.h"

#include "engine/container/Service.h"
#include "game/ui/windows/WindowSignals.h"

namespace ui {

void KitOneButton::Listen() {
    const engine::Callback<> back{this, [this] { _onBack.Fire(); }};
    _view->Listen(back, back);
}
void KitTwoButtons::Listen() {
    const engine::Callback<> back{this, [this] { _onBack.Fire(); }};
    _view->Listen(back, back, back);
}
void KitCounted::Listen() {
    const engine::Callback<> back{this, [this] { _onBack.Fire(); }};
    _view->Listen(back, back, back);
    _view->SetCount(2, 5);
}

}  // namespace ui

SERVICE(ui::KitOneButton)
SERVICE(ui::KitTwoButtons)
SERVICE(ui::KitCounted)
