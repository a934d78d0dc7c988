/*
 * Opens the shop at the press of a button: the view passes the press to the manager, which fires
 * the shop window's signal.
 */
#include "game/stations/windows/ShopButtonPanelManager.h"

#include "engine/scene/ComponentType.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace shop {
// Naming the class is enough here, as it serves only as a template argument.
class BankManager;
}

namespace stations {

void ShopButtonPanelView::Listen(engine::Callback<> onClick) { _button->Listen(std::move(onClick)); }
void ShopButtonPanelView::Unlisten() { _button->Unlisten(); }

ShopButtonPanelManager::ShopButtonPanelManager(ShopButtonPanelView* view, ui::WindowsController& windows)
    : Extends(view), _shop(windows.Window<shop::BankManager, std::string>()) {}
void ShopButtonPanelManager::Listen() {
    _view->Listen({this, [this] { _shop.Fire("Resources"); }});
}

}  // namespace stations

COMPONENT(stations::ShopButtonPanelView)
SERVICE(stations::ShopButtonPanelManager)
