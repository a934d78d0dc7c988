#include "game/npc/trader/TraderPanelManager2.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/npc/trader/InventoryForTraderManager.h"
#include "game/npc/trader/TraderServicesManager.h"
#include "game/player/tabs/RightPanelManager.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

namespace npc {

void UITraderView::Listen(engine::Callback<> onClose) {
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
}
void UITraderView::Unlisten() { _close->Unlisten(); }
void UITraderView::Attach(ui::IPanel& left, ui::IPanel& right) {
    left.Attach(*_left);
    right.Attach(*_right);
}

void TraderPanelManager2::Open(std::string tab) {
    _windows.WhenGone<TraderPanelManager2>({this, &TraderPanelManager2::OnGone});
    _view->Attach(_inventory, _services);
    _inventory.SetArtifacts();
    _services.OpenTab(tab);
}
void TraderPanelManager2::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }});
    _inventory.Listen();
    for (const std::string& tab : TraderServicesManager::Tabs())
        _rightPanel.Listen(tab, {this, [this, tab] { _services.OpenTab(tab); }});
    _services.Listen();
}
void TraderPanelManager2::Unlisten() {
    _inventory.Unlisten();
    for (const std::string& tab : TraderServicesManager::Tabs()) _rightPanel.Unlisten(tab);
    WindowManager::Unlisten();
}
void TraderPanelManager2::OnGone() {
    _services.Close();
    _inventory.Detach();
    _services.Detach();
}

}  // namespace npc

COMPONENT(npc::UITraderView)
SERVICE(npc::TraderPanelManager2)
TRAIT(npc::TraderPanelManager2, ui::RequiredPauseSettings())
