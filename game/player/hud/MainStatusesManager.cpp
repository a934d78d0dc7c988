#include "game/player/hud/MainStatusesManager.h"

#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/player/hud/UIHudStatusBar.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/mail/RedMarkerForShop.h"
#include "game/shop/rubrics/RubricsState.h"

namespace player {

using actions::ScreenState;

MainStatusesManager::MainStatusesManager(UIHudStatusBar* view, MainStatusesManagerNeeds needs)
    : Extends(view), MainStatusesManagerNeeds(needs), _screenState(ScreenState::None) {
    _screenStateChange.Listen(this, [this](ScreenState state) { _screenState = state; });
}

void MainStatusesManager::Listen() {
    if (_view) _view->Listen();
}

void MainStatusesManager::Step() {
    if (!_view || ++_refreshPause < 5) return;  // often enough for an eye
    _refreshPause = 0;
    _view->Refresh({.Health = _health,
                    .Statuses = _statusPlayer,
                    .ShopAttention = _rubricsState.AttentionRequiredAmount(),
                    .MailAttention = _mailManager.CountOnlyNotShowed(),
                    .IsPlayerScreen = _screenState == ScreenState::None || _screenState == ScreenState::Map});
    if (_mailReminder.NeedHint) _mailReminder.NeedHint = !_view->ShowMailHint(_hints);
}

}  // namespace player

SERVICE(player::MainStatusesManager)
