#include "game/chains/hints/UsefulHintsPanelManager.h"

#include "engine/container/Service.h"
#include "engine/time/Later.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/chains/hints/UsefulHintsPanelView.h"

#include <algorithm>

namespace chains {

UsefulHintsPanelManager::UsefulHintsPanelManager(UsefulHintsPanelView* view, UsefulHintsPanelManagerNeeds needs)
    : Extends(view), UsefulHintsPanelManagerNeeds(std::move(needs)) {
    _show.Listen(this, &UsefulHintsPanelManager::Show);
}

void UsefulHintsPanelManager::Listen() {
    _view->Listen({this, [this] { Act(&IUsefulHintAction::OnVideo); }},
                  {this, [this] { Act(&IUsefulHintAction::OnDublon); }},
                  {this, [this] { Act(&IUsefulHintAction::OnNormal); }});
}

void UsefulHintsPanelManager::Show(UsefulHintsType type) {
    const bool isOther = type != _currentType;
    if ((isOther && _currentType != UsefulHintsType::None) ||
        app::BlockMechanicsService::IsBlocked(app::EMechanic::UsefulHints))
        return;
    if (isOther) {
        _currentType = type;
        const IUsefulHintAction* action = Action();
        _view->Show(type, action ? action->Price() : 0, action && action->HasNormal());
        _openWindow.Fire("UsefulHint", true);
    }
    _end.Cancel();  // who asks again has as long to read it
    _end = _later.In(this, SHOW_TIME, &UsefulHintsPanelManager::Hide, engine::Timing::Real);
}
void UsefulHintsPanelManager::Hide() {
    _end.Cancel();
    _currentType = UsefulHintsType::None;
    _view->Show(_currentType);
    _openWindow.Fire("UsefulHint", false);
}
IUsefulHintAction* UsefulHintsPanelManager::Action() const {
    const auto action = std::ranges::find(_actions, _currentType, &IUsefulHintAction::Type);
    return action == _actions.end() ? nullptr : *action;
}
void UsefulHintsPanelManager::Act(void (IUsefulHintAction::*way)()) {
    IUsefulHintAction* action = Action();
    if (!action) return;
    (action->*way)();
    Hide();
}

}  // namespace chains

SERVICE(chains::UsefulHintsPanelManager)
