/*
 * Declares a station's recipe panel in two parts: a block that shows one recipe, and a panel that
 * holds two such blocks, one for open recipes and one for blocked ones, with the craft buttons and
 * hints around them. The panel doesn't read the recipe itself; it hands out the right block by
 * reference and the caller fills it. Both parts name their scene references in a field list.
 */
#pragma once
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class AbstractEncyclopediaTab;
class EffectInfoView;
class InventoryFullHint;
class RareTextView;
class StackContainer;
class UIHintSlot;
class UIUpgradableResultSlot;
struct Item;
}  // namespace items
namespace player {
struct WindowView;
}
namespace stations {
struct StationRecipe;
}
namespace ui {
class UISimpleButton;
}

namespace craft {

// What a recipe makes and takes.
class StaminaStationPanelBlock final : public engine::Component {
public:
    // Has to run before Set, which uses _localization without a test.
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS(_recipeName, _recipeDescription, _resultCell, _rareTextView, _ingredientCells, _effectsBack, _effects)
    void Set(const stations::StationRecipe& recipe, const items::StackContainer& inventory,
             const std::vector<player::WindowView>& effects);

private:
    engine::Ref<engine::Text> _recipeName, _recipeDescription;
    engine::Ref<items::UIUpgradableResultSlot> _resultCell;
    engine::Ref<items::RareTextView> _rareTextView;
    // Their number is the most ingredients that can be shown, as Set adds no cells.
    std::vector<engine::Ref<items::UIUpgradableResultSlot>> _ingredientCells;
    // On while there is at least one effect to show.
    engine::Ref<engine::SceneObject> _effectsBack;
    std::vector<engine::Ref<items::EffectInfoView>> _effects;
    framework::LocalizationManager* _localization = nullptr;
};

// Its setters each change their own part. ShowRecipe leaves energy, lack and hints as they were,
// so these have to be set anew when the recipe changes.
class StaminaStationPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _resetRecipePanel, _normalRecipePanel, _blockedRecipe, _worldRecipeBlockedRecipe,
                 _otherRecipeBlockedRecipe, _craftButton, _energyAmount, _craftX10Button, _energyX10Amount,
                 _craftX10Text, _lack, _lackText, _lackX10, _lackX10Text, _slotHint, _inventoryFullHint)
    void Listen(engine::Callback<> craft, engine::Callback<> craftMany);
    void Unlisten() override;

    void ResetRecipe();
    // The returned block is already visible but keeps its old content until Set is called on it.
    StaminaStationPanelBlock& ShowRecipe(const std::string& uid, bool isOpen);
    void SetEnergyAmount(int each, int quantity);                   // and how many can be made with one press
    void SetLack(const std::string& one, const std::string& many);  // what is missing, told on the buttons; empty: none
    void ShowWhereToFind(const items::Item& note);
    void ShowHowToMake(const items::Item& product);
    void ShowSlotHint(int quantity, const std::string& icon, const std::string& name);
    void ShowInventoryFullHint();

private:
    // Switches the page on and fills it, but doesn't hide the other one; ShowRecipe does that for
    // both.
    void ShowPage(items::AbstractEncyclopediaTab& page, const items::Item& item);
    engine::Ref<engine::SceneObject> _resetRecipePanel;
    // At most one of them is on: isOpen chooses in ShowRecipe, and ResetRecipe hides both.
    engine::Ref<StaminaStationPanelBlock> _normalRecipePanel, _blockedRecipe;
    engine::Ref<items::AbstractEncyclopediaTab> _worldRecipeBlockedRecipe, _otherRecipeBlockedRecipe;
    engine::Ref<ui::UISimpleButton> _craftButton, _craftX10Button;
    engine::Ref<engine::Text> _energyAmount, _energyX10Amount, _craftX10Text;
    engine::Ref<engine::SceneObject> _lack, _lackX10;
    engine::Ref<engine::Text> _lackText, _lackX10Text;
    engine::Ref<items::UIHintSlot> _slotHint;
    engine::Ref<items::InventoryFullHint> _inventoryFullHint;
};

}  // namespace craft
