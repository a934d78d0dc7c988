#include "game/shop/mail/AdvancedShopMailButtonManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/InterstitialShow.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/widgets/RedMarkerView.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

namespace shop {

class AdvancedShopMailPanelManager;

void AdvancedShopMailButtonManager::Listen() {
    _view->RedMark->Set(_mailManager.CountMessages());
    const engine::Callback<> open(this, [this] { _windows.Window<AdvancedShopMailPanelManager>().Fire(); });
    _view->Button->Listen({this, [this, open] { _interstitialShow.Show("mail", open); }});
}

}  // namespace shop

COMPONENT(shop::AdvancedShopMailButtonView)
SERVICE(shop::AdvancedShopMailButtonManager)
