#include "game/shop/bank/BankManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/shop/bank/TopOffers.h"
#include "game/shop/bank/VerticalShopPanel.h"
#include "game/shop/bank/VerticalShopPanelManager.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <utility>

namespace shop {

void UIBankView::Listen(engine::Callback<> close) {
    _close->Listen(close);
    ListenClose(std::move(close));
}
void UIBankView::Unlisten() { _close->Unlisten(); }

void BankManager::Show() {
    if (!_view) return CloseSelf();  // the menu has none
    _replaceSignals->ResetReplace.Fire();
    WindowManager::Show();
}
void BankManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }});
    _topOffers->Listen();
    _shop->Refresh();  // a day may have begun behind the window that covered it
    if (const std::string rubric = std::exchange(_value, {}); !rubric.empty()) _shop->Show(rubric);
}

}  // namespace shop

COMPONENT(shop::UIBankView)
SERVICE(shop::BankManager)
TRAIT(shop::BankManager, ui::RequiredPauseSettings())
