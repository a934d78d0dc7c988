/*
 * Draws the slots of a station and passes presses on them to whoever listens. SetState comes
 * first, as it decides which parts of a slot are visible; the item, timer and cost setters then
 * fill those parts in. The row gives each slot its index, and every press carries that index back,
 * so one set of callbacks serves the whole row. The result display is separate: it shows one
 * recipe as a thing put in and a thing that comes out.
 */
#include "game/stations/timed/UIBonfireProgressSlot.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/items/bubbles/ItemObjectFindDescription.h"
#include "game/stations/model/Station.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace stations {

// --- A slot ---

void UIBonfireProgressSlot::SetState(SlotCondition condition) {
    using enum SlotCondition;
    // Parts are switched on by comparing with a single condition, so no two conditions mix. The
    // two backgrounds take turns: exactly one is on.
    Object().SetActive(condition != Hidden);
    _background->SetActive(condition != Ready), _readyBackground->SetActive(condition == Ready);
    _lock->SetActive(condition == Locked);
    _timer->Object().SetActive(condition == InProgress);
    // A locked slot starts with the ordinary buy button; SetCostBuy may swap it for the first-buy
    // one afterwards.
    _buy->Object().SetActive(condition == Locked), _firstBuy->Object().SetActive(false);
    _take->Object().SetActive(condition == Ready), _speedUp->Object().SetActive(condition == InProgress);
}
void UIBonfireProgressSlot::SetItem(const items::Item& item, int count) {
    ui::UISupport::SetSprite(_image.Get(), item.Icon);
    _count->SetText(engine::ToText(count));
    // Gives the button a name made of a prefix and the item's Uid, so it changes with the item.
    // Buttons without the component are left alone.
    const auto point = [&](ui::UISimpleButton& button, const char* uid) {  // guides may
        if (auto* target = button.Get<ui::InteractableComponent>()) target->SetComponentUid(uid + item.Uid.Uid);
    };
    point(*_take, "Output"), point(*_speedUp, "SpeedUp");
}
void UIBonfireProgressSlot::ResetItem() {
    ui::UISupport::SetSprite(_image.Get(), "");
    _count->SetText("");
}
void UIBonfireProgressSlot::SetTimer(int seconds, int all) {
    // Minutes aren't split into hours: 125 seconds show as 02:05, and 3725 as 62:05.
    _timer->SetText(engine::Format("{0:D2}:{1:D2}", seconds / 60, seconds % 60));
    // The slider is optional and shows the share that is left: 30 of 120 seconds give 0.25. A
    // total of 0 gives 0 instead of a division by zero.
    if (_timerSlider) _timerSlider->SetValue(all > 0 ? static_cast<float>(seconds) / static_cast<float>(all) : 0);
}
void UIBonfireProgressSlot::SetCostBuy(int cost, bool firstBuy) {
    // Works only after SetState(Locked), which turns a buy button on. Both buttons are tested
    // because an earlier call may have swapped them.
    if (!_buy->Object().Active() && !_firstBuy->Object().Active()) return;
    _firstBuy->Object().SetActive(firstBuy), _buy->Object().SetActive(!firstBuy);
    _buyCost->SetText(engine::ToText(cost));
}
void UIBonfireProgressSlot::SetCostSpeedUp(int cost) {
    // A negative cost hides number and dublon and shows the plain text in their place.
    const bool isTold = cost >= 0;
    _speedUpCost->Object().SetActive(isTold), _speedUpDublon->SetActive(isTold), _speedUpText->SetActive(!isTold);
    _speedUpCost->SetText(engine::ToText(cost));
}
void UIBonfireProgressSlot::SetBlink(bool on) {
    static const engine::AnimatorId blink("Blink");
    // Writes to the animator only on a change. While the slot isn't active in the scene the wish
    // is dropped, so it has to be repeated later.
    if (Object().ActiveInScene() && _animator->Get<bool>(blink) != on) _animator->Set(blink, on);
}
void UIBonfireProgressSlot::ShowHint(const std::string& text, const std::string& icon) {
    _hintText->SetText(text);
    ui::UISupport::SetSprite(_hintIcon.Get(), icon);
    _hintAnimator->Fire("Show");
}
void UIBonfireProgressSlot::Listen(const Actions& actions, int slot) {
    const auto listen = [&](ui::UISimpleButton& button, const engine::Callback<int>& action) {
        // The lambda copies both the callback and the slot number, so the Actions passed in
        // needn't outlive this call.
        button.Listen({this, [=] { action(slot); }});
    };
    listen(*_buy, actions.OnBuy), listen(*_firstBuy, actions.OnFirstBuy);
    listen(*_take, actions.OnTake), listen(*_speedUp, actions.OnSpeedUp);
}
void UIBonfireProgressSlot::Unlisten() {
    for (auto* button : {&_buy, &_firstBuy, &_take, &_speedUp}) (*button)->Unlisten();
}

// --- The row ---

void UIBonfireProgressContainerDisplay::Listen(const UIBonfireProgressSlot::Actions& actions) {
    // The position in _slots is the slot number that the callbacks receive.
    for (std::size_t i = 0; i < _slots.size(); ++i) _slots[i]->Listen(actions, static_cast<int>(i));
}
void UIBonfireProgressContainerDisplay::Unlisten() {
    for (const auto& slot : _slots) slot->Unlisten();
}

// --- A recipe ---

void UIBonfireResultSlot::Set(const items::Item& item, int count) {
    // Only the address is kept, so the item must live as long as Item() may be asked for it.
    _item = &item;
    ui::UISupport::SetSprite(_image.Get(), item.Icon);
    _count->SetText(engine::ToText(count));
    if (auto* description = Get<items::ItemObjectFindDescription>()) description->SetItem(&item);
}
void UIBonfireResultDisplay::SetRecipe(const StationRecipe& recipe) {
    // Only the first ingredient and the first result are shown, and neither list may be empty, as
    // front() needs an element.
    const items::Ingredient &input = recipe.Consume.front(), &output = recipe.Result.front();
    if (input.Item) _input->Set(*input.Item, input.Amount);
    if (output.Item) _output->Set(*output.Item, output.Amount);
}
void UIBonfireResultDisplay::Listen(engine::Callback<> onBack, engine::Callback<> onCook) {
    _back->Listen(std::move(onBack)), _cook->Listen(std::move(onCook));
}
void UIBonfireResultDisplay::Unlisten() { _back->Unlisten(), _cook->Unlisten(); }

}  // namespace stations

COMPONENT(stations::UIBonfireProgressSlot)
COMPONENT(stations::UIBonfireProgressContainerDisplay)
COMPONENT(stations::UIBonfireResultSlot)
COMPONENT(stations::UIBonfireResultDisplay)
