#include "game/ui/kit/KitPages.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/offers/CoinsType.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/ActionButtons.h"
#include "game/ui/widgets/HudButtons.h"
#include "game/ui/widgets/Scrolling.h"
#include "game/ui/widgets/SmallViews.h"
#include "game/ui/widgets/Widgets.h"

#include <algorithm>

namespace ui {

void KitButtonsPage::Start() {
    for (auto* button : Object().GetAllBelow<UISimpleButton>(engine::Inactive::Include))
        if (!button->Get<HintStatusComponent>()) button->Listen(this, &KitButtonsPage::Tap);
    _blocked->SetBlocked(true);
    _price->Listen(this, &KitButtonsPage::NextPrice);
    _price->SetType(-1);
    _video->Initialize(UIVideoButton::ButtonType::Video);
    _hold->ListenOnHold({this, &KitButtonsPage::Tap}, 0.1f);
    _pay->SetCurrency(offers::CoinsType::Soft);
    _pay->SetCost(2500);
    _pay->Toggle(true);
    _check->Listen(this, &KitButtonsPage::Check);
    _switch->Listen({this, [this] { _switch->Set(_isOn = !_isOn); }});
    _switch->Set(_isOn);
    _why->Set(false);
    _blink->Listen({this, [this] { _blink->Off(); }});
    _blink->Blink();
    _choice->Listen({this, [this](int) { Tap(); }});
    _choice->Set(1);
    _count->SetData(UISupport::GetSprite(GetWorld(), "Rope"), 3);
    _sound->Listen({this, &KitButtonsPage::Tap});
}

void KitButtonsPage::Tap() {
    _taps->SetText(engine::ToText(++_tapCount));
    _pulse->Pulse(0.3f);
}
void KitButtonsPage::NextPrice() {
    const bool isDear = _price->GetType() == ButtonWithCost::CostType::Dublon;
    _price->SetType(isDear ? -1 : int(_price->GetType()) + 1);
    _video->Initialize(isDear ? UIVideoButton::ButtonType::Video : UIVideoButton::ButtonType::NoInternet);
}
void KitButtonsPage::Check() {
    _check->SetCheckImage(_isChecked = !_isChecked);
    _pay->Toggle(!_isChecked);
    _why->Set(_isChecked);
}

void KitListsPage::Start() {
    for (std::size_t i = 0; i < 40; ++i) {
        engine::SceneObject& cell = engine::Instantiate(*_cell, _cells.Get());
        const bool isEmpty = _icons.empty() || i % 7 == 5;
        UISupport::SetSprite(cell.Child("Icon")->Get<engine::Image>(), isEmpty ? "" : _icons[i % _icons.size()]);
        cell.Child("Text")->Get<engine::Text>()->SetText(isEmpty ? "" : engine::ToText(i * 7 % 23 + 2));
    }
    _first->Listen({this, [this] { _scroll->MoveToObject(0); }});
    _last->Listen({this, [this] { _scroll->MoveToObject(39); }});
}

void KitHints::Start() {
    for (auto* hint : {&_free, &_paid, &_item}) (*hint)->SetHintWithButton("Insurance", "Insurance", {}, {}, true);
    _free->Data.WithFreeButton = true;
    _paid->Data.IsVideoButton = true;
    _paid->Data.ButtonIcon = UISupport::GetSprite(GetWorld(), "Gem");
    _item->Data.ButtonIcon = UISupport::GetSprite(GetWorld(), "Rope");
}

void KitHudPage::Start() {
    _more->Listen({this, [this] { Change(10); }});
    _less->Listen({this, [this] { Change(-10); }});
    _hit->Listen({this, [this] { _damage->Act(1), _aim->ShowPause(1); }});
    for (auto& tool : _tools) tool->SetStamina(25, 100, float(_amount));
    Change(0);
}

void KitHudPage::Change(int by) {
    _amount = std::clamp(_amount + by, 0, 100);
    const float share = float(_amount) / 100;
    for (auto& bar : _bars) bar->SetValue(share);
    _slow->Set(share);
    _hiding->Set(1 - share);
    for (auto& tool : _tools) {
        tool->ChangeStamina(_amount, 100);
        tool->SetDurability(share);
        tool->SetRemainAmount(_amount / 10);
    }
}

}  // namespace ui

COMPONENT(ui::KitButtonsPage)
COMPONENT(ui::KitListsPage)
COMPONENT(ui::KitHints)
COMPONENT(ui::KitHudPage)
