#include "game/ui/widgets/PriceButtons.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/utilities/Objects.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/money/coins/CoinsType.h"
#include "game/ui/support/UISupport.h"

namespace ui {
namespace {

using Activation = framework::ObjectActivationHelpers;
using money::CoinsType;

std::string IconOf(CoinsType currency) {
    switch (currency) {
        case CoinsType::Ferrite:
            return "ferrite_icon";
        case CoinsType::Soft:
            return "Coin_for_soft";
        case CoinsType::Hard:
            return "Coin_fot_icon";
    }
    return "";
}
constexpr const char* HardBackground = "attention_2_button";

// Their objects: an icon that is set meanwhile enables its image.
template <class Component>
void Show(const engine::Ref<Component>& component, bool on) {
    if (component) component->Object().SetActive(on);
}
void Fire(const engine::Component& on, const char* trigger) {
    if (auto* animator = on.Get<engine::Animator>()) animator->Fire(trigger);
}

}  // namespace

void ButtonWithCost::SetType(CostType type, int cost) {
    _type = type;
    Activation::SetActive(_freeView.Get(), type == CostType::Free);
    Activation::SetActive(_videoView.Get(), type == CostType::Video);
    Activation::SetActive(_dublonView.Get(), type == CostType::Dublon);
    _cost->SetText(engine::ToText(cost));
}
void ButtonWithCost::SetType(int cost) { SetType(cost < 1 ? CostType(cost) : CostType::Dublon, cost); }

void UISimpleTogglableCurrencyButton::Toggle(bool on) {
    UISimpleTogglableButton::Toggle(on);
    if (_altText) _altText->SetColor(on ? _activeTextColor : _inactiveTextColor);
}
void UISimpleTogglableCurrencyButton::SetCurrency(CoinsType currency) {
    UISupport::SetSprite(_currency.Get(), IconOf(currency));
    if (currency == CoinsType::Hard) SetActiveSprite(HardBackground);
}
std::string UISimpleTogglableCurrencyButton::GetCost(int cost) {
    return cost < 1000 ? engine::ToText(cost) : engine::Format("{0}K", cost / 1000);
}
void UISimpleTogglableCurrencyButton::SetCost(int cost) {
    Show(_text, cost != 0);
    Show(_currency, cost != 0);
    Show(_altText, cost == 0);
    if (_altText) _altText->SetColor(_text->Color());
    if (cost != 0) _text->SetText(_shortenValueToK ? GetCost(cost) : engine::ToText(cost));
}

void UiButtonCurrencySwitcher::Set(CoinsType currency) {
    const bool isHard = currency == CoinsType::Hard;
    UISupport::SetSprite(_currency.Get(), IconOf(currency));
    if (auto* toggle = Get<UISimpleTogglableButton>()) return toggle->SetActiveSprite(isHard ? HardBackground : "");
    if (!_background) return;
    if (!_regularBackground) _regularBackground = _background->Sprite();
    _background->SetSprite(isHard ? UISupport::GetSprite(GetWorld(), HardBackground) : _regularBackground);
}

void UIBlinkButton::Blink() { Fire(*this, "Blink"); }
void UIBlinkButton::Off() { Fire(*this, "Off"); }

void UIVideoButton::Initialize(ButtonType type) {
    if (type == ButtonType::None) throw std::invalid_argument("Неправильный тип данных");
    Activation::SetActive(_noInternetButton.Get(), type == ButtonType::NoInternet);
    Activation::SetActive(_dublonsButton.Get(), type == ButtonType::Dublons);
    Activation::SetActive(_videoButton.Get(), type == ButtonType::Video);
}
void UIVideoButton::SetCost(int cost) { _costText->SetText(engine::ToText(cost)); }

void UIButtonTextIconCount::SetData(const std::string& text, std::shared_ptr<engine::Sprite> icon, int count) {
    _text->SetText(text);
    SetData(std::move(icon), count);
}
void UIButtonTextIconCount::SetData(std::shared_ptr<engine::Sprite> icon, int count) {
    _icon->SetSprite(std::move(icon));
    _count->SetText(engine::ToText(count));
}

void TimeOfferButton::SetIcon(const std::string& name) { UISupport::SetSprite(_icon.Get(), name); }
void TimeOfferButton::SetTime(std::int64_t ticks) { _timer->SetText(framework::TimeUtil::GetHMSOfTicks(ticks)); }

void UIDublonView::Listen(engine::Callback<> onShop) { _shop->Listen(std::move(onShop)); }
void UIDublonView::Unlisten() { _shop->Unlisten(); }
void UIDublonView::Show() {
    if (auto* animator = Get<engine::Animator>()) animator->Set("IsEnabled", true);
    Fire(*this, "Show");
}
void UIDublonView::Hide() { Fire(*this, "Hide"); }
void UIDublonView::SetDublon(int count) { _dublonCount->SetText(engine::ToText(count)); }

}  // namespace ui

COMPONENT(ui::ButtonWithCost)
COMPONENT(ui::UISimpleTogglableCurrencyButton)
COMPONENT(ui::UiButtonCurrencySwitcher)
COMPONENT(ui::UIBlinkButton)
COMPONENT(ui::UIVideoButton)
COMPONENT(ui::UIButtonTextIconCount)
COMPONENT(ui::TimeOfferButton)
COMPONENT(ui::UIDublonView)
