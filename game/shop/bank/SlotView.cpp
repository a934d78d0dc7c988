#include "game/shop/bank/SlotView.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/shop/cells/AdaptiveHintCell.h"
#include "game/shop/rubrics/Slot.h"
#include "game/shop/rubrics/VerticalShopTimer.h"
#include "game/ui/hints/HintStatusManager.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace shop {
namespace {

void SetText(const engine::Ref<engine::Text>& label, const std::string& text) {
    if (!label) return;
    label->Object().SetActive(!text.empty());
    label->SetText(text);
}
void SetText(const engine::Ref<framework::TextLocalization>& label, const std::string& id) {
    if (!label) return;
    label->Object().SetActive(!id.empty());
    if (!id.empty()) label->Set(id);
}
// Thousands are told shortly: 1999 reads "1K".
std::string Shortly(int amount) {
    return amount < 1000 ? engine::ToText(amount) : engine::Format("{0}K", amount / 1000);
}

}  // namespace

void ShopTimerText::Inject(GlobalShopUpdateTimer& timer) {
    if (!_timer) _timer = &timer;
}
void ShopTimerText::Update() {
    auto* text = Object().GetBelow<engine::Text>();
    if (text) text->SetText(framework::TimeUtil::GetHMSOfTicks(_timer->GetTicksToUpdate()));
}

// --- The button ---

void VerticalShopSlotButtons::Listen(engine::Callback<> click) { _button->Listen(std::move(click)); }

void VerticalShopSlotButtons::Show(const Face& face) {
    for (const Face& each : {_free, _look, _soldOut, _waiting, _video, _price}) each->SetActive(each == face);
    const bool isShut = face == _soldOut || face == _waiting;
    _background->SetColor(engine::Color::White().WithAlpha(isShut ? 0.55f : 1));
    _button->SetIsBlocked(isShut);
    if (face != _price) _background->SetSprite(_hardBackground);
}
void VerticalShopSlotButtons::ShowVideo(int watched, int required) {
    Show(_video);
    _videoText->SetText(required > 1 ? engine::Format("{0}/{1}", watched, required) : "");
}
void VerticalShopSlotButtons::ShowWaiting(const IVerticalShopTimer* timer) {
    Show(_waiting);
    if (timer) _waiting->GetBelow<ShopTimerText>(engine::Inactive::Include)->Set(*timer);
}
void VerticalShopSlotButtons::Select(const CurrencyPayout& payout) {
    _isHardCurrency = payout.Type == money::CoinsType::Hard;
    const std::string old = payout.Price.OldAmount ? engine::ToText(payout.Price.OldAmount) : "";
    ShowPrice(_isHardCurrency ? "Coin_fot_icon" : "Coin_for_soft", engine::ToText(payout.Price.Amount), old,
              payout.Price.Discount());
}
void VerticalShopSlotButtons::Select(const InAppPayout& payout) {
    _isHardCurrency = true;
    ShowPrice("", payout.Shown.Price, payout.Shown.OldPrice, payout.Shown.Discount);
}
void VerticalShopSlotButtons::ShowPrice(const std::string& icon, const std::string& price, const std::string& oldPrice,
                                        int discount) {
    Show(_price);
    _background->SetSprite(_isHardCurrency ? _hardBackground : _softBackground);
    _priceIcon->Object().SetActive(!icon.empty());
    if (!icon.empty()) ui::UISupport::SetSprite(_priceIcon.Get(), icon);
    _priceText->SetText(price);
    const bool isCheaper = discount > 0 && !oldPrice.empty();
    SetText(_oldPrice, isCheaper ? oldPrice : "");
    SetText(_discount, isCheaper ? engine::Format("-{0}%", discount) : "");
}

void VerticalShopSlotButtons::HandelFailedPurchase(int missing, engine::Callback<> onContinue) {
    if (missing <= 0 || !_hints) return;  // he has been told
    const std::string uid = _isHardCurrency ? "DublonsShort" : "CoinsShort";
    _hints->Close();  // another card's
    _hints->ShowHintButton({.Uid = uid,
                            .LocalKey = uid,
                            .OnButtonClick = std::move(onContinue),
                            .IsVideoButton = true,
                            .Point = _button->GetTransform().Position().xy(),
                            .Direction = ui::HintDirection::Above,
                            .WithHeader = false},
                           {}, {engine::ToText(missing)});
}

// --- The card ---

void SlotView::Listen(engine::Callback<SlotView&> click) {
    _buttons->Listen({this, [this, click = std::move(click)] { click(*this); }});
}
void SlotView::HandleFailedPurchase(int missing, engine::Callback<> onContinue) {
    _buttons->HandelFailedPurchase(missing, std::move(onContinue));
}

void SlotView::Set(std::shared_ptr<Slot> slot) {
    _slot = std::move(slot);
    _following.Clear();
    _following += _slot->Payout->OnUpdate.Listen(this, [this] { _slot->Payout->Select(*_buttons); });
    _following += _slot->Product->OnUpdate.Listen(this, &SlotView::ShowProduct);
    _slot->Payout->Select(*_buttons);
    ShowProduct();
}

void SlotView::ShowProduct() {
    const IProduct& product = *_slot->Product;
    const ProductShowcase shown = product.Show();
    const std::string ribbon = shown.OldAmount ? "BonusForFirst" : _slot->Ribbon;
    if (_ribbon) _ribbon->SetActive(!ribbon.empty());
    if (_ribbonText && !ribbon.empty()) _ribbonText->Set("Shop.Ribbon." + ribbon);
    if (_icon) ui::UISupport::SetSprite(_icon.Get(), product.Icon);
    SetText(_title, product.TitleLocalization);
    SetText(_description, shown.DescriptionLocalization);
    SetText(_amount, shown.Amount ? engine::ToText(shown.Amount) : "");
    SetText(_oldAmount, shown.OldAmount ? engine::ToText(shown.OldAmount) : "");
    SetText(_bonus, shown.OldAmount ? engine::Format("+{0}%", AdvancedShopHelper::GetAdditionalPercent(shown.Amount,
                                                                                                       shown.OldAmount))
                                    : "");
    SetText(_timer, shown.MaxPurchases ? framework::TimeUtil::GetHMS(shown.SecondsLeft) : "");
    SetText(_limit, shown.MaxPurchases ? engine::Format("{0}/{1}", shown.PurchasesLeft, shown.MaxPurchases) : "");

    for (std::size_t i = 0; i < _cells.size(); ++i) {
        _cells[i]->Show(i < shown.Items.size());
        if (i >= shown.Items.size()) continue;
        const items::ItemForAdd& item = shown.Items[i];
        _cells[i]->Set(item);
        _cells[i]->SelectHint(item.Kind, item.Uid);
        if (item.Quantity > 1) _cells[i]->SetQuantity(Shortly(item.Quantity));
    }
    SetText(_additionalItems,
            shown.Items.size() > _cells.size() ? engine::Format("+{0}", shown.Items.size() - _cells.size()) : "");
}

}  // namespace shop

COMPONENT(shop::ShopTimerText)
COMPONENT(shop::VerticalShopSlotButtons)
COMPONENT(shop::SlotView)
