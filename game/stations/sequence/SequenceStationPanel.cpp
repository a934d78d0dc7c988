/*
 * Draws the window of a cooking queue and passes clicks on, without deciding anything about the
 * rules. The manager hands in callbacks through Listen and then pushes the state into the recipe
 * display, the main cell and the row. Cells are addressed by their index in the row with -1 for
 * the main one, while the lists of take buttons and full inventory hints begin with the main cell
 * and are therefore read at cell + 1. Ordinary slots must be set before their hints, because a
 * hint depends on whether the slot is shown as locked.
 */
#include "game/stations/sequence/SequenceStationPanel.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/craft/station/RecipeCloseReason.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/items/backpack/InventoryFullHint.h"
#include "game/stations/sequence/ISequenceStationManager.h"
#include "game/stations/windows/UIUpgradableResultDisplay.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/SwitchButtons.h"

namespace stations {

using State = SequenceStationCellState;

void SequenceSlotHint::ShowHint(int amount, const std::string& icon) {
    _hintText->SetText("+" + engine::ToText(amount));
    ui::UISupport::SetSprite(_hintIcon.Get(), icon);
    _hintAnimator->Fire("Show");
}

// --- Cells ---

void SequenceStationMainSlot::SetCell(const std::string& icon, int amount) {
    _icon->Object().SetActive(!icon.empty()), _iconEmpty->SetActive(icon.empty());
    ui::UISupport::SetSprite(_icon.Get(), icon);
    _quantityText->SetText(icon.empty() ? "" : engine::ToText(amount));
}
// A free cell is passed as not ready too. Its timer object is then active, and the blank text
// given to SetTimer keeps it from showing a time.
void SequenceStationMainSlot::SetReady(bool ready) {
    _readyBackground->SetActive(ready);
    _timerText->Object().SetActive(!ready);
    for (engine::Graphic* part :
         {static_cast<engine::Graphic*>(_icon.Get()), static_cast<engine::Graphic*>(_quantityText.Get())})
        part->SetColor(ready ? engine::Color::White() : _transparencyColor);
}
void SequenceStationMainSlot::SetTimer(const std::string& text) { _timerText->SetText(text); }

void SequenceStationOrdinarySlot::Listen(int index, engine::Callback<> onBuy, engine::Callback<int> onCellClick) {
    _enabledView->Listen(std::move(onCellClick), index);
    _disabledView->Listen(std::move(onBuy));
}
// Recipe, not State, decides whether there is something to draw, so a cell whose recipe is unknown
// shows no icon or counter.
void SequenceStationOrdinarySlot::Set(const SequenceStationOrdinarySlotData& cell) {
    _enabledView->Object().SetActive(cell.State != State::Disabled);
    _disabledView->Object().SetActive(cell.State == State::Disabled);
    const bool holds = cell.Recipe;
    _icon->Object().SetActive(holds), _itemCounter->Object().SetActive(holds);
    _lockState->SetActive(cell.State == State::Waiting), _readyBackground->SetActive(cell.State == State::Ready);
    if (!holds) return;
    ui::UISupport::SetSprite(_icon.Get(), cell.Icon());
    _icon->SetColor(cell.State == State::Waiting ? engine::Color{1, 1, 1, 0.5f}
                                                 : engine::Color{0.95f, 0.95f, 0.95f, 1});
    _itemCounter->SetText(engine::ToText(cell.Count()));
}
void SequenceStationOrdinarySlot::EnableHint(bool enable) {
    // Read from the enabled view, which Set switches. Called before Set, this would go by the
    // previous state of the cell.
    const bool isLocked = !_enabledView->Object().Active();
    _disabledView->Object().SetActive(isLocked && !enable), _hintView->SetActive(isLocked && enable);
}

// --- The panel ---

void SequenceStationPanel::Listen(const Actions& actions) {
    UIStationAbstractPanel::Listen({}, actions.OnSpeedUp);
    _cookButton->Listen(actions.OnStartCook);
    // The main cell and the row share one click callback; the index alone tells them apart.
    _mainSlot->Listen(actions.OnCellClick, -1);
    for (int i = 0; i < static_cast<int>(_ordinarySlots.size()); ++i)
        _ordinarySlots[i]->Listen(i, actions.OnBuyCell, actions.OnCellClick);
    // Button 0 belongs to the main cell and reports -1, button 1 reports 0, and so on.
    for (int i = 0; i < static_cast<int>(_takeButtons.size()); ++i) _takeButtons[i]->Listen(actions.OnCellClick, i - 1);
}

void SequenceStationPanel::SetRecipe(const StationRecipe& recipe, const items::StackContainer& inventory, int seconds,
                                     const std::vector<player::WindowView>& effects) {
    _resultDisplay->Object().SetActive(true), _recipeNotSelectedPanel->SetActive(false);
    _resultDisplay->SetRecipe(recipe, inventory, effects);
    _resultDisplay->SetTimer(framework::TimeUtil::GetHMS(seconds));
}
// At most one of the explanations is visible. With Open all of them are hidden, and the timer and
// the buttons come back.
void SequenceStationPanel::SetRecipeOpen(craft::RecipeCloseReason reason, const std::string& text) {
    using enum craft::RecipeCloseReason;
    _resultDisplay->ShowTimer(reason == Open), _buttons->SetActive(reason == Open);
    _worldNotOpened->SetActive(reason == NotFoundInWorld);
    _notEnoughStationLevel->SetActive(reason == NotEnoughStationLevel);
    _notEnoughPlayerLevel->SetActive(reason == NotEnoughPlayerLevel);
    _needPlayerLevel->SetText(text);
}
void SequenceStationPanel::SetLack(const std::string& text) {
    _lack->SetActive(!text.empty());
    _lackText->SetText(text);
}
void SequenceStationPanel::ResetRecipe() {
    _resultDisplay->Object().SetActive(false), _recipeNotSelectedPanel->SetActive(true);
}
void SequenceStationPanel::SetSpeedUpButton(bool show, bool enable) {
    _speedUp->Object().SetActive(show);
    // The cast isn't checked at run time: the object behind _speedUp has to be a UISwitchButton2.
    static_cast<ui::UISwitchButton2&>(*_speedUp).Set(enable);
}

void SequenceStationPanel::SetOrdinarySlots(const std::vector<SequenceStationOrdinarySlotData>& cells) {
    // Runs to the shorter of both lists, so a station with more or fewer cells than the window has
    // slots is no error. Slots beyond the cells keep their last look.
    for (std::size_t i = 0; i < cells.size() && i < _ordinarySlots.size(); ++i) _ordinarySlots[i]->Set(cells[i]);
}
void SequenceStationPanel::EnableHints(bool enable) {
    for (const auto& slot : _ordinarySlots) slot->EnableHint(enable);
}
void SequenceStationPanel::SetTakeButton(int cell, State state) {
    // Throws when the window has no button for that cell, unlike SetOrdinarySlots, which skips it.
    ui::UISwitchButton2& button = *_takeButtons.at(cell + 1);
    // A waiting cell shows its button switched off; free cells and those to be bought have none.
    button.Object().SetActive(state == State::Waiting || state == State::Ready);
    button.Set(state == State::Ready);
}
void SequenceStationPanel::EnableHintEndSlots(bool enable) {
    _hintEndSlots->SetActive(enable), _cookButton->Object().SetActive(!enable);
}
void SequenceStationPanel::ShowInventoryFull(int cell) { _inventoryFullHints.at(cell + 1)->Show(); }
void SequenceStationPanel::ShowHintTakeItem(int cell, const std::string& icon, int amount) {
    if (cell < 0)
        _mainSlot->ShowHintTakeItem(icon, amount);
    else
        _ordinarySlots.at(cell)->ShowHintTakeItem(icon, amount);
}
// One button gets the name and the others lose it, so that a pointer finds a single target. For
// cell 1 of a station called Mill, button 2 becomes Station.Mill.Take.
void SequenceStationPanel::SetTakeTarget(int cell, const std::string& station) {
    for (int i = 0; i < static_cast<int>(_takeButtons.size()); ++i)
        _takeButtons[i]->Get<ui::InteractableComponent>()->SetComponentUid(
            i == cell + 1 ? "Station." + station + ".Take" : "");
}

}  // namespace stations

COMPONENT(stations::SequenceSlotHint)
COMPONENT(stations::SequenceStationMainSlot)
COMPONENT(stations::SequenceStationOrdinarySlot)
COMPONENT(stations::SequenceStationPanel)
