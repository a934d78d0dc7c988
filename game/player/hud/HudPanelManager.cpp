#include "game/player/hud/HudPanelManager.h"

#include "engine/scene/ComponentType.h"
#include "game/player/hud/HudSignals.h"

namespace player {

void HudPanelView::LateUpdate() { std::exchange(_onInitialized, {})(); }

HudPanelManager::HudPanelManager(HudPanelView* view, app::OnInterfaceInitialized& onInterfaceInitialized,
                                 engine::All<ui::IHud> panels)
    : PanelWindowManager(view, std::move(panels)), _view(view), _onInterfaceInitialized(onInterfaceInitialized) {}

void HudPanelManager::Show() {
    if (_view) _view->OnInitialized({this, [this] { _onInterfaceInitialized.Fire(); }});
    PanelWindowManager::Show();
}

}  // namespace player

TRAIT(player::HudPanelManager, ui::IsSequenceAllowed())
COMPONENT(player::HudPanelView)
STAND_IN(player::HudPanelManager)
