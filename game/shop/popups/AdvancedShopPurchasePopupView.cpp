#include "game/shop/popups/AdvancedShopPurchasePopupView.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/shop/popups/AdvancedShopPurchasePopupBlocks.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace shop {

void AdvancedShopPurchasePopupView::ShowBlock(const AdvancedShopPurchasePopupValue& value) {
    _showcaseBlock->SetActive(false);
    _regularBlocks->SetActive(true);
    for (const auto& block : _blocks) {
        const bool isMeant = block->Type == value.Type;
        block->Object().SetActive(isMeant);
        if (isMeant) block->Set(value);
    }
}
void AdvancedShopPurchasePopupView::ShowShowcase(const std::shared_ptr<engine::Sprite>& icon, const std::string& name,
                                                 bool withMail) {
    _regularBlocks->SetActive(false);
    _showcaseBlock->SetActive(true);
    _purchaseIcon->SetSprite(icon);
    _purchaseName->SetText(name);
    _mailButton->Object().SetActive(withMail);
}

void AdvancedShopPurchasePopupView::Listen(engine::Callback<> close, engine::Callback<> mail) {
    _close->Listen(close);
    _ok->Listen(close);
    _mailButton->Listen(std::move(mail));
    for (const auto& block : _blocks) block->Listen(close);
    ListenClose(std::move(close));
}
// Listens only after the thanks: with an early tap he would miss what he has got.
void AdvancedShopPurchasePopupView::ListenAfterThanks(engine::Callback<> close, engine::Callback<> mail) {
    if (!_animator || !_animator->Behaviour<PurchaseThanksAnimatorState>())
        return Listen(std::move(close), std::move(mail));
    _animator->WhenLeft<PurchaseThanksAnimatorState>({this, [=, this] {
                                                          if (Object().ActiveInScene()) Listen(close, mail);
                                                      }});
}
void AdvancedShopPurchasePopupView::Unlisten() {
    _close->Unlisten();
    _ok->Unlisten();
    _mailButton->Unlisten();
    for (const auto& block : _blocks) block->Unlisten();
}

}  // namespace shop

COMPONENT(shop::PurchaseThanksAnimatorState)
COMPONENT(shop::AdvancedShopPurchasePopupView)
