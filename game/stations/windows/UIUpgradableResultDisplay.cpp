/*
 * Fills the view of a chosen recipe: ingredients, product and effects in one call of SetRecipe,
 * while the timer is set apart and can change without drawing the recipe again. Localization has
 * to be injected before SetRecipe, which uses it for the product's name. Slots and effect views
 * are fixed in number; those left over are hidden.
 */
#include "game/stations/windows/UIUpgradableResultDisplay.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/items/cells/UIUpgradableResultSlot.h"
#include "game/items/descriptions/EffectInfoView.h"
#include "game/items/storage/StackContainer.h"
#include "game/player/effects/WindowView.h"
#include "game/stations/model/Station.h"
#include "game/ui/widgets/SwitchButtons.h"

namespace stations {

void UIUpgradableResultDisplay::Listen(engine::Callback<> onCook) { _cook->Listen(std::move(onCook)); }
void UIUpgradableResultDisplay::Unlisten() { _cook->Unlisten(); }
void UIUpgradableResultDisplay::SetTimer(const std::string& text) { _duration->SetText(text); }
void UIUpgradableResultDisplay::ShowTimer(bool show) {
    _duration->Object().Parent()->SetActive(show);  // with its clock
}

void UIUpgradableResultDisplay::SetRecipe(const StationRecipe& recipe, const items::StackContainer& container,
                                          const std::vector<player::WindowView>& effects) {
    // One or two ingredients use the row for two, three or more the row for four, and the other
    // row is hidden slot by slot. Three ingredients thus leave the last of four slots hidden.
    const bool isShort = recipe.Consume.size() < 3;
    for (const auto& slot : isShort ? _inputForFour : _inputForTwo) slot->Show(false);
    const Slots& slots = isShort ? _inputForTwo : _inputForFour;
    for (std::size_t i = 0; i < slots.size(); ++i) {
        const items::Ingredient* need = i < recipe.Consume.size() ? &recipe.Consume[i] : nullptr;
        slots[i]->Show(need && need->Item);
        // A Free recipe passes 0 instead of the amount needed, yet the player's stock is still
        // counted.
        if (need && need->Item)
            slots[i]->Set(*need->Item, recipe.RecipeType == StationRecipe::Type::Free ? 0 : need->Amount, need->Rare,
                          container.Count(need->Thing));
    }

    // Result must hold at least one entry, and only the first is shown.
    const items::Ingredient& product = recipe.Result.front();
    _name->SetText(engine::Upper(_localization->Get(product.Thing.Uid, "Name")));
    if (product.Item) _output->Set(*product.Item, product.Amount == 1 ? 0 : product.Amount);

    _effectContent->SetActive(!effects.empty());
    for (std::size_t i = 0; i < _effectViews.size(); ++i) {
        _effectViews[i]->Show(i < effects.size());
        if (i < effects.size()) _effectViews[i]->Set(effects[i].Value, effects[i].Icon);
    }
}

}  // namespace stations

COMPONENT(stations::UIUpgradableResultDisplay)
