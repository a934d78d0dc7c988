#pragma once
// The card of a slot, which is a ware on the shop's shelf: what it sells, and a button that fits how it is paid.
// Templates leave out what they have no room for.

#include "engine/scene/Component.h"
#include "engine/time/Value.h"
#include "game/shop/rubrics/Payouts.h"
#include "game/shop/rubrics/ShopTypes.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
class SceneObject;
class Text;
struct Sprite;
}  // namespace engine
namespace framework {
class TextLocalization;
}
namespace ui {
class HintStatusManager;
class UISimpleButton;
}  // namespace ui

namespace shop {

class AdaptiveHintCell;
class GlobalShopUpdateTimer;
struct IVerticalShopTimer;
struct Slot;

// Counts down to the hour at which new goods come: those of the whole shop, unless Set names another timer.
class ShopTimerText final : public engine::Component {
public:
    void Inject(GlobalShopUpdateTimer& timer);
    void Set(const IVerticalShopTimer& timer) { _timer = &timer; }

private:
    void Update() override;
    const IVerticalShopTimer* _timer = nullptr;
};

// One button with a face for each way to pay.
class VerticalShopSlotButtons final : public engine::Component, public IButtonSelector {
public:
    void Inject(ui::HintStatusManager* hints) { _hints = hints; }
    FIELDS(_button, _background, _hardBackground, _softBackground, _free, _look, _soldOut, _waiting, _video, _videoText,
           _price, _priceIcon, _priceText, _oldPrice, _discount)
    void Listen(engine::Callback<> click);
    // Tells how many coins are missing, and offers to go on.
    void HandelFailedPurchase(int missing, engine::Callback<> onContinue);

    void ShowFree() { Show(_free); }
    void ShowLook() { Show(_look); }  // "Look inside": a tap buys nothing yet
    void ShowVideo(int watched, int required);
    void ShowWaiting(const IVerticalShopTimer* timer = nullptr);  // without a timer: until the whole shop has new goods
    void ShowPrice(const std::string& icon, const std::string& price, const std::string& oldPrice, int discount);

    void Select(const CurrencyPayout& payout) override;
    void Select(const FreePayout&) override { ShowFree(); }
    void Select(const FundedBoxPayout&) override { ShowLook(); }
    void Select(const InactivePayout&) override { Show(_soldOut); }
    void Select(const InAppPayout& payout) override;
    void Select(const VideoPayout& payout) override { ShowVideo(payout.Amount, payout.RequiredAmount); }
    void Select(const WaitingPayout&) override { ShowWaiting(); }

private:
    using Face = engine::Ref<engine::SceneObject>;
    void Show(const Face& face);

    engine::Ref<ui::UISimpleButton> _button;
    engine::Ref<engine::Image> _background, _priceIcon;
    std::shared_ptr<engine::Sprite> _hardBackground, _softBackground;
    Face _free, _look, _soldOut, _waiting, _video, _price;
    engine::Ref<engine::Text> _videoText, _priceText, _oldPrice, _discount;
    bool _isHardCurrency = true;  // false: the price is in coins
    ui::HintStatusManager* _hints = nullptr;
};

class SlotView final : public engine::Component {
public:
    FIELDS(HorizontalSize, ProductType, _buttons, _icon, _title, _description, _amount, _oldAmount, _bonus, _cells,
           _additionalItems, _ribbon, _ribbonText, _timer, _limit)
    ESlotHorizontalSize HorizontalSize = ESlotHorizontalSize::Third;
    EProductType ProductType = EProductType::ItemsPack;

    void Set(std::shared_ptr<Slot> slot);  // and follows it
    const std::shared_ptr<Slot>& GetSlot() const { return _slot; }
    void Listen(engine::Callback<SlotView&> click);
    void HandleFailedPurchase(int missing, engine::Callback<> onContinue);

private:
    void ShowProduct();
    std::shared_ptr<Slot> _slot;
    engine::Bag _following;
    engine::Ref<VerticalShopSlotButtons> _buttons;
    engine::Ref<engine::Image> _icon;
    engine::Ref<framework::TextLocalization> _title, _description, _ribbonText;
    engine::Ref<engine::Text> _amount, _oldAmount, _bonus, _additionalItems, _timer, _limit;
    engine::Ref<engine::SceneObject> _ribbon;
    std::vector<engine::Ref<AdaptiveHintCell>> _cells;
};

}  // namespace shop
