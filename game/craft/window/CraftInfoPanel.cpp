/*
 * Shows the chosen recipe in the craft window, with either the reason why it can't be made or the
 * buttons to act on it. ShowRecipe returns the inner panel, which the caller fills with result,
 * requirements, stats and options. ShowBlock and ShowButtons then settle the lower part: the first
 * chooses between a reason and the group of buttons, the second which buttons are in that group.
 * ShowChooseRecipe is the state without a recipe.
 */
#include "game/craft/window/CraftInfoPanel.h"

#include "engine/animation/Animator.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/craft/window/EffectsInCraftView.h"
#include "game/craft/window/OptionPicker.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/items/artefacts/RareTextView.h"
#include "game/items/cells/ResultSlots.h"
#include "game/items/table/Ingredient.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace craft {

void CraftRecipeInfoPanel::Set(const std::string& nameKey, const std::string& descriptionKey,
                               const items::Ingredient& result) {
    _titleLocalization->Set(nameKey);
    _itemDescriptionLocalization->Set(descriptionKey);
    // An amount of 1 is passed as 0, larger ones as they are.
    if (result.Item) _resultSlot->Set(*result.Item, result.Amount > 1 ? result.Amount : 0, result.Rare);
}

void CraftRecipeInfoPanel::SetRequirements(const std::vector<RequirementValue>& requirements) {
    // Slots are added when needed and kept for later recipes. Going from 3 requirements to 5 makes
    // two more; going on to 2 makes none, and the loop below hides the last three.
    while (_requirementSlots.size() < requirements.size())
        _requirementSlots.emplace_back(
            engine::Instantiate(*_container, *_requirementSlotTemplate, {.Parent = &*_requirementSlotsContainer})
                .Get<items::UIUpgradableResultSlot>());
    for (std::size_t i = 0; i < _requirementSlots.size(); ++i) {
        const bool isShown = i < requirements.size() && requirements[i].Item;
        _requirementSlots[i]->Show(isShown);
        if (!isShown) continue;
        const RequirementValue& each = requirements[i];
        _requirementSlots[i]->Set(*each.Item, each.Amount, each.Rare, each.CurrAmount);
    }
    // Depends on the list, not on the visible slots: a requirement without an Item hides its slot
    // but doesn't make the recipe free.
    _free->SetActive(requirements.empty());
}

void CraftRecipeInfoPanel::ShowStats(const items::Ingredient* result) {
    // Null and a Rare of 0 both hide the view, but with 0 the effects are still set below.
    _rareView->Object().SetActive(result && result->Rare > 0);
    if (result && result->Rare > 0) _rareView->Set(result->Rare);
    if (result)
        _effectsInCraft->Set(result->Thing.Uid, result->Rare);
    else
        _effectsInCraft->DisableAllEffects();
}
void CraftRecipeInfoPanel::SetOptions(const std::vector<OptionValue>& options, int current) {
    _optionPicker->Set(options);
    // Without options there is nothing to point at, and current is ignored.
    if (!options.empty()) _optionPicker->SetCurrent(current);
}

void CraftInfoPanel::Listen(Actions actions) {
    // The option callback goes to the picker inside the recipe panel, so Unlisten has to reach in
    // there as well.
    _recipeInfoPanel->Picker().Listen(std::move(actions.Option));
    _buttonCraftEnabled->Listen(std::move(actions.Craft));
    _buttonCraftForHardCurrency->Listen(std::move(actions.Dublon));
    _buttonForVideo->Listen(std::move(actions.Video));
    _studyButton->Listen(std::move(actions.Study));
}
void CraftInfoPanel::Unlisten() {
    _recipeInfoPanel->Picker().Unlisten();
    for (auto& button : {_buttonCraftEnabled, _buttonCraftForHardCurrency, _buttonForVideo, _studyButton})
        button->Unlisten();
}

void CraftInfoPanel::ShowChooseRecipe() {
    _chooseRecipePanel->SetActive(true);
    _recipeInfoPanel->Object().SetActive(false);
    ShowBlock(CraftBlock::None);
    // Has to follow ShowBlock, which switches the buttons on for None. They stay off until
    // ShowBlock is called again, as ShowRecipe doesn't touch them.
    _buttonsBlock->SetActive(false);
}
CraftRecipeInfoPanel& CraftInfoPanel::ShowRecipe(const std::string& uid) {
    _chooseRecipePanel->SetActive(false);
    _recipeInfoPanel->Object().SetActive(true);
    // The uids of both craft buttons follow the recipe, so each recipe's button can be told from
    // another's: "Hat" gives "CraftButton_Hat".
    _buttonCraftEnabled->Get<ui::InteractableComponent>()->SetComponentUid("CraftButton_" + uid);
    _buttonCraftForHardCurrency->Get<ui::InteractableComponent>()->SetComponentUid("CraftButtonHardCurrency_" + uid);
    return *_recipeInfoPanel;
}

void CraftInfoPanel::ShowBlock(CraftBlock block, int level) {
    _buttonsBlock->SetActive(block == CraftBlock::None);
    // None is 0 and matches no i + 1, so it hides every block. Level is 3 and shows _blocks[2];
    // the order of _blocks must therefore follow the enum.
    for (std::size_t i = 0; i < _blocks.size(); ++i) _blocks[i]->SetActive(static_cast<std::size_t>(block) == i + 1);
    // The level is used for this reason alone; other callers can leave it at its default.
    if (block == CraftBlock::Level) _notEnoughLvlLocalization->SetParams({std::to_string(level)});
}
// Writes the state of every button on each call, so a field left at its default hides its button.
void CraftInfoPanel::ShowButtons(const Buttons& buttons) {
    _buttonCraftEnabled->Object().SetActive(buttons.Craft);
    _buttonCraftDisabled->SetActive(buttons.CraftDisabled);
    _studyButton->Object().SetActive(buttons.Study);
    _buttonForVideo->Object().SetActive(buttons.Video);
    // A price of 0 hides the button; its text is written all the same.
    _buttonCraftForHardCurrency->Object().SetActive(buttons.Dublons > 0);
    _costCraftInHardCurrency->SetText(std::to_string(buttons.Dublons));
}

void CraftInfoPanel::ShowInventoryFull() {
    _inventoryFull->Object().SetActive(true);
    _inventoryFull->Fire("Show");
}
void CraftInfoPanel::ShowHint(int count, const std::string& icon, const std::string& text, bool forHardCurrency) {
    // The two hints exclude each other, so one still showing from the other way of crafting goes
    // before the new one is shown.
    _craftCompletedHint->Object().SetActive(!forHardCurrency);
    _craftForHardCurrencyCompletedHint->Object().SetActive(forHardCurrency);
    (forHardCurrency ? _craftForHardCurrencyCompletedHint : _craftCompletedHint)->Show(count, icon, text);
}

}  // namespace craft

COMPONENT(craft::CraftRecipeInfoPanel)
COMPONENT(craft::CraftInfoPanel)
