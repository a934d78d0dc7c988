#include "game/creatures/monster/MonsterBanner.h"

#include "engine/container/Service.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/alerts/AlertsManager.h"

namespace creatures {

MonsterBanner::MonsterBanner(const ui::AlertData& alerts, ui::AlertsShow& show, ui::AlertsHide& hide,
                             ui::AlertsWithOwnDataShow& showOwn)
    : _show(show), _hide(hide) {
    show.Listen(this, [this, &alerts](const std::string& uid) {
        if (const ui::AlertValue* alert = alerts.Get(uid)) OnShow(*alert);
    });
    showOwn.Listen(this, &MonsterBanner::OnShow);
}
void MonsterBanner::OnShow(const ui::AlertValue& alert) {
    if (alert.Type == ui::AlertTypes::SecondPermanent && alert.Uid != _shown) _shown.clear();
}

void MonsterBanner::Show(const std::string& uid) {
    if (_shown == uid) return;
    _shown = uid;
    _show.Fire(uid);
}
void MonsterBanner::Hide() {
    if (!std::exchange(_shown, {}).empty()) _hide.Fire(ui::AlertTypes::SecondPermanent);
}

}  // namespace creatures

SERVICE(creatures::MonsterBanner)
