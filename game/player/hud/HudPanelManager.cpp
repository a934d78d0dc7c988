#include "game/player/hud/HudPanelManager.h"

#include "engine/scene/ComponentType.h"
#include "game/player/hud/HudSignals.h"

namespace player {

void HudPanelView::LateUpdate() { std::exchange(_onInitialized, {})(); }

HudPanelManager::HudPanelManager(HudPanelView* view, app::OnInterfaceInitialized& onInterfaceInitialized,
                                 engine::All<ui::IHud> panels, engine::All<ui::IPanel> allPanels)
    : Extends(view, std::move(panels)), _view(view), _onInterfaceInitialized(onInterfaceInitialized) {
    for (const char* uid : {"Splash", "TimeOfferIcon", "DailyRewardIcon", "ConditionQuest"})
        for (ui::IPanel* panel : allPanels)
            if (panel->Uid() == uid) {
                _guests.push_back(panel);
                break;
            }
}

void HudPanelManager::Show() {
    if (_view) _view->OnInitialized({this, [this] { _onInterfaceInitialized.Fire(); }});
    Extends::Show();
}

void HudPanelManager::Listen() {
    Extends::Listen();
    for (ui::IPanel* panel : _guests) {
        if (_view) _view->Attach(*panel);
        panel->Listen();
    }
}
void HudPanelManager::Unlisten() {
    for (ui::IPanel* panel : _guests) {
        if (_view) _view->Detach(*panel);
        panel->Unlisten();
    }
    Extends::Unlisten();
}

}  // namespace player

TRAIT(player::HudPanelManager, ui::IsSequenceAllowed())
COMPONENT(player::HudPanelView)
SERVICE(player::HudPanelManager)
