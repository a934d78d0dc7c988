/*
 * Brings the kit's pages to life. Start connects the widgets' callbacks to small handlers and puts
 * the widgets into their first state. A handler changes a plain value held by the page and then
 * passes it to the widgets that show it, so the page and not the widget is the source of most of
 * what is seen. On the offers and HUD pages one method (Choose, Open or Change) does this both at
 * the start and after a tap, which keeps the two in step.
 */
#include "game/ui/kit/KitPages.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/time/Clock.h"
#include "engine/time/Date.h"
#include "game/framework/localization/Localization.h"
#include "game/money/coins/CoinsType.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/ActionButtons.h"
#include "game/ui/widgets/HudButtons.h"
#include "game/ui/widgets/Widgets.h"

#include <algorithm>
#include <cmath>

namespace ui {

void KitButtonsPage::Start() {
    // Inactive buttons are included, so one that is shown later counts taps too. A button with a
    // HintStatusComponent is left out.
    for (auto* button : Object().GetAllBelow<UISimpleButton>(engine::Inactive::Include))
        if (!button->Get<HintStatusComponent>()) button->Listen(this, &KitButtonsPage::Tap);
    _blocked->SetBlocked(true);
    _price->Listen(this, &KitButtonsPage::NextPrice);
    _price->SetType(-1);
    _video->Initialize(UIVideoButton::ButtonType::Video);
    _hold->ListenOnHold({this, &KitButtonsPage::Tap}, 0.1f);
    _pay->SetCurrency(money::CoinsType::Soft);
    _pay->SetCost(2500);
    _pay->Toggle(true);
    _check->Listen(this, &KitButtonsPage::Check);
    // The flag flips inside the argument, so the switch gets the new value: the first tap passes
    // false.
    _switch->Listen({this, [this] { _switch->Set(_isOn = !_isOn); }});
    _switch->Set(_isOn);
    _why->Set(false);
    _blink->Listen({this, [this] { _blink->Off(); }});
    _blink->Blink();
    // The chosen index is ignored here; a choice counts just as a tap.
    _choice->Listen({this, [this](int) { Tap(); }});
    _choice->Set(1);
    _count->SetData(UISupport::GetSprite(GetWorld(), "Rope"), 3);
    _sound->Listen({this, &KitButtonsPage::Tap});
}

void KitButtonsPage::Tap() {
    _taps->SetText(engine::ToText(++_tapCount));
    _pulse->Pulse(0.3f);
}
// Steps the price button through its types. From the -1 set in Start a tap leads to 0, then on by
// one until Dublon, after which it wraps to -1. The old type is read before SetType because the
// video button depends on it as well: it shows Video on the wrap and NoInternet otherwise.
void KitButtonsPage::NextPrice() {
    const bool isDear = _price->GetType() == ButtonWithCost::CostType::Dublon;
    _price->SetType(isDear ? -1 : int(_price->GetType()) + 1);
    _video->Initialize(isDear ? UIVideoButton::ButtonType::Video : UIVideoButton::ButtonType::NoInternet);
}
// The first tap checks the box, turns the pay button off and sets _why. This is the reverse of
// what Start sets, so both places must agree on the meaning of the flag.
void KitButtonsPage::Check() {
    _check->SetCheckImage(_isChecked = !_isChecked);
    _pay->Toggle(!_isChecked);
    _why->Set(_isChecked);
}

void KitListsPage::Start() {
    for (std::size_t i = 0; i < 40; ++i) {
        engine::SceneObject& cell = engine::Instantiate(*_cell, _cells.Get());
        // Leaves cells 5, 12, 19, 26 and 33 blank, or all of them without icons. The test for an
        // empty list also guards the remainder below, which would otherwise divide by zero.
        const bool isEmpty = _icons.empty() || i % 7 == 5;
        UISupport::SetSprite(cell.Child("Icon")->Get<engine::Image>(), isEmpty ? "" : _icons[i % _icons.size()]);
        // Scatters the numbers between 2 and 24: cell 0 shows 2, cell 3 shows 23 and cell 4 shows
        // 7.
        cell.Child("Text")->Get<engine::Text>()->SetText(isEmpty ? "" : engine::ToText(i * 7 % 23 + 2));
    }
    auto show = [this](int cell) { _scroll->MoveToObject(cell), _scroll->SelectElement(cell + 1); };
    _first->Listen(engine::Callback<int>(this, show), 0);
    // The last index of the loop above; it has to change along with the count of 40.
    _last->Listen(engine::Callback<int>(this, show), 39);
}

void KitOffersPage::Start() {
    // Each tab is bound to its own index, which comes back as the section to scroll to.
    for (int i = 0; i < int(_rubrics.size()); ++i)
        _rubrics[i]->Listen({this, [this](int section) { _shelf->ScrollTo(section, false); }}, i);
    // The other direction: when a drag ends, the tab of the section reached is set and the others
    // are cleared.
    _shelf->ListenEndDrag({this, [this](int section) {
                               for (int i = 0; i < int(_rubrics.size()); ++i) _rubrics[i]->TrySet(i == section);
                           }});
    // A ware needs its button and its hint on the same object, since both are fetched from it. The
    // ware is marked before its hint opens.
    for (auto* ware : _wares->GetAllBelow<KitWare>())
        ware->Get<UISimpleButton>()->Listen({this, [this, ware] {
                                                 Choose(ware->Object());
                                                 ware->Get<HintStatusComponent>()->Click();
                                             }});
    _timer->SetIcon("Rope");
    _open->Listen({this, [this] { Open(!_isOpen); }});
    Open(true);
    // Taps ask for types 1, 2, 0 and so on. The counter itself keeps growing; the remainder holds
    // the type within three values.
    _currency->Get<UISimpleButton>()->Listen({this, [this] { _currency->Set(money::CoinsType(++_coins % 3)); }});
    _currency->Set(money::CoinsType::Ferrite);
    _action->Listen(
        {this, [this] {
             // The sprite is swapped in the callback given to ChangeView, so the button decides
             // when the new picture appears. The first swap shows "Hook".
             _action->ChangeView(
                 {this, [this] { UISupport::SetSprite(_icon.Get(), (_isAxe = !_isAxe) ? "Axe" : "Hook"); }});
         }});
    _music->Listen({this, [this] { (_isLoud = !_isLoud) ? _music->SetSpriteActive() : _music->SetSpriteDeactive(); }});
    _days->DescriptionParameters = {"3"};
    // Has to come before the localization is listened to, because that callback dereferences
    // _chosen.
    Choose(_wares->GetBelow<KitWare>()->Object());
    _localization->Listen({this, [this] { Choose(*_chosen); }});
}
void KitOffersPage::Update() {
    constexpr double Lasts = 2 * 3600;
    // The offer starts anew every two hours without storing anything. At 7300 seconds on the clock
    // 100 have passed, so 7100 are left. The cast drops the fraction before the seconds become
    // ticks.
    const double passed = std::fmod(GetWorld().GetClock().Real(), Lasts);
    _timer->SetTime(std::int64_t(Lasts - passed) * engine::Date::TicksPerSecond);
}
// Marks one ware and writes its price into the note. Objects are compared by address, so the
// highlight must sit on the ware's own object. The price is read from the label "Price/Text", so
// the note repeats what the ware shows.
void KitOffersPage::Choose(engine::SceneObject& ware) {
    _chosen = &ware;
    for (auto* each : _wares->GetAllBelow<UIElementHighlight>())
        &each->Object() == &ware ? each->SetHighlight() : each->SetDefault();
    _note->Set(_localization->GetText("Kit.Price", ware.Child("Price/Text")->Get<engine::Text>()->GetText()));
}
void KitOffersPage::Open(bool isOpen) {
    _isOpen = isOpen;
    _open->SetCheckImage(isOpen);
    _lamp->Set(isOpen);
    _dim->Set(isOpen);
}

void KitHints::Start() {
    // The list holds the addresses of the fields, so the loop works on the references themselves.
    // The lines below then set apart what each hint offers.
    for (auto* hint : {&_free, &_paid, &_item}) (*hint)->SetHintWithButton("Insurance", "Insurance", {}, {}, true);
    _free->Data.WithFreeButton = true;
    _paid->Data.IsVideoButton = true;
    _paid->Data.ButtonIcon = UISupport::GetSprite(GetWorld(), "Dublon");
    _item->Data.ButtonIcon = UISupport::GetSprite(GetWorld(), "Rope");
}

void KitHudPage::Start() {
    _more->Listen({this, [this] { Change(10); }});
    _less->Listen({this, [this] { Change(-10); }});
    _hit->Listen({this, [this] { _damage->Act(1), _aim->ShowPause(1); }});
    for (auto& tool : _tools) tool->SetStamina(25, 100, float(_amount));
    // A step of zero leaves the amount alone but sends it to all the widgets.
    Change(0);
}

// Keeps the amount within 0 and 100, so further taps at either end change nothing. At 70 the bars
// get 0.7, the hiding bar gets the opposite, about 0.3, and a tool has 7 left by whole division.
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
COMPONENT(ui::KitRubric)
COMPONENT(ui::KitWare)
COMPONENT(ui::KitOffersPage)
COMPONENT(ui::KitHints)
COMPONENT(ui::KitHudPage)
