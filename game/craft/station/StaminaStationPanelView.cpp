/*
 * Fills a station's panel for a chosen recipe: product, ingredients and effects, the energy it
 * costs, and what stands in its way. ShowRecipe comes first: it picks one of two blocks and
 * returns it, and the caller fills that block through Set. Energy, lack and the pages for a
 * blocked recipe are set by separate calls afterwards. ResetRecipe goes back to the state with no
 * recipe chosen.
 */
#include "game/craft/station/StaminaStationPanelView.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/items/artefacts/RareTextView.h"
#include "game/items/backpack/InventoryFullHint.h"
#include "game/items/cells/ResultSlots.h"
#include "game/items/descriptions/EffectInfoView.h"
#include "game/items/descriptions/EncyclopediaTabs.h"
#include "game/items/storage/StackContainer.h"
#include "game/player/effects/WindowView.h"
#include "game/stations/model/Station.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace craft {

void StaminaStationPanelBlock::Set(const stations::StationRecipe& recipe, const items::StackContainer& inventory,
                                   const std::vector<player::WindowView>& effects) {
    // The first result stands for the whole recipe, so Result must hold at least one entry:
    // front() on an empty vector is undefined.
    const items::Ingredient& product = recipe.Result.front();
    _recipeName->SetText(engine::Upper(_localization->Get(product.Thing.Uid, "Name")));
    _recipeDescription->SetText(_localization->Get(product.Thing.Uid, "Description"));
    // A single piece is passed as 0 and larger amounts as they are: 1 gives 0, 5 gives 5.
    if (product.Item) _resultCell->Set(*product.Item, product.Amount > 1 ? product.Amount : 0, product.Rare);
    _rareTextView->Object().SetActive(product.Rare > 0);
    _rareTextView->Set(product.Rare);

    const bool isFree = recipe.RecipeType == stations::StationRecipe::Type::Free;
    for (std::size_t i = 0; i < _ingredientCells.size(); ++i) {
        // The loop runs over the cells, not the ingredients, so that cells used by a longer recipe
        // before are hidden again. With 4 cells and 2 ingredients, the last two cells get nullptr;
        // a fifth ingredient would have no cell.
        const items::Ingredient* need = i < recipe.Consume.size() ? &recipe.Consume[i] : nullptr;
        _ingredientCells[i]->Show(need && need->Item);
        // A free recipe passes the needed amount as the amount at hand too, so 3 needed gives 3
        // and 3, whatever the inventory holds. For other recipes the last number is counted in the
        // inventory.
        if (need && need->Item)
            _ingredientCells[i]->Set(*need->Item, need->Amount, need->Rare,
                                     isFree ? need->Amount : inventory.Count(need->Thing));
    }

    _effectsBack->SetActive(!effects.empty());
    for (std::size_t i = 0; i < _effects.size(); ++i) {
        // Views beyond the last effect are hidden; effects beyond the last view are left out.
        _effects[i]->Show(i < effects.size());
        if (i < effects.size()) _effects[i]->Set(effects[i].Value, effects[i].Icon);
    }
}

void StaminaStationPanelView::Listen(engine::Callback<> craft, engine::Callback<> craftMany) {
    _craftButton->Listen(std::move(craft)), _craftX10Button->Listen(std::move(craftMany));
}
void StaminaStationPanelView::Unlisten() { _craftButton->Unlisten(), _craftX10Button->Unlisten(); }

void StaminaStationPanelView::ResetRecipe() {
    _resetRecipePanel->SetActive(true);
    for (auto& block : {_normalRecipePanel, _blockedRecipe}) block->Object().SetActive(false);
}
StaminaStationPanelBlock& StaminaStationPanelView::ShowRecipe(const std::string& uid, bool isOpen) {
    _resetRecipePanel->SetActive(false);
    // One flag switches the two blocks in opposite ways and also picks the one returned, so the
    // caller fills the block that is visible.
    _normalRecipePanel->Object().SetActive(isOpen), _blockedRecipe->Object().SetActive(!isOpen);
    // Takes away the page of an earlier blocked recipe. ShowWhereToFind and ShowHowToMake
    // therefore have to come after this call, or their page is hidden again.
    for (auto& page : {_worldRecipeBlockedRecipe, _otherRecipeBlockedRecipe}) page->Object().SetActive(false);
    _craftButton->Get<ui::InteractableComponent>()->SetComponentUid("Cook_" + uid);
    return isOpen ? *_normalRecipePanel : *_blockedRecipe;
}
void StaminaStationPanelView::SetEnergyAmount(int each, int quantity) {
    _energyAmount->SetText(engine::ToText(each));
    // With 1 or less the second button goes, though its texts are still written. For each = 5 and
    // quantity = 4 it shows 20 and "x4".
    _craftX10Button->Object().SetActive(quantity > 1);
    _energyX10Amount->SetText(engine::ToText(each * quantity));
    _craftX10Text->SetText(engine::Format("x{0}", quantity));
}
void StaminaStationPanelView::SetLack(const std::string& one, const std::string& many) {
    // An empty text switches its mark off, so a call with two empty strings takes back an earlier
    // lack.
    _lack->SetActive(!one.empty()), _lackX10->SetActive(!many.empty());
    _lackText->SetText(one), _lackX10Text->SetText(many);
}

void StaminaStationPanelView::ShowWhereToFind(const items::Item& note) { ShowPage(*_worldRecipeBlockedRecipe, note); }
void StaminaStationPanelView::ShowHowToMake(const items::Item& product) {
    ShowPage(*_otherRecipeBlockedRecipe, product);
}
void StaminaStationPanelView::ShowPage(items::AbstractEncyclopediaTab& page, const items::Item& item) {
    page.Object().SetActive(true);
    page.Set(item, 0, -1);
}

void StaminaStationPanelView::ShowSlotHint(int quantity, const std::string& icon, const std::string& name) {
    _slotHint->Object().SetActive(true);
    _slotHint->Show(quantity, icon, name);
}
void StaminaStationPanelView::ShowInventoryFullHint() { _inventoryFullHint->Show(); }

}  // namespace craft

COMPONENT(craft::StaminaStationPanelBlock)
COMPONENT(craft::StaminaStationPanelView)
