#pragma once
// The right half of the craft window: what the chosen recipe gives and wants, and what can be done about it.

#include "game/craft/recipes/Util.h"
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace engine {
class Animator;
class Container;
class Image;
class Text;
}  // namespace engine
namespace framework {
class TextLocalization;
}
namespace items {
class RareTextView;
class UIHintSlot;
class UIUpgradableResultSlot;
struct Ingredient;
}  // namespace items
namespace ui {
class UISimpleButton;
}

namespace craft {

class EffectsInCraftView;
class OptionPicker;
struct OptionValue;

// Why the chosen recipe can't be made.
enum class CraftBlock { None, ComingSoon, Tutorial, Level, Location, Island, NotStudied };

// Shows what the chosen recipe makes and wants, and its variants, if it has any.
class CraftRecipeInfoPanel final : public engine::Component {
public:
    void Inject(engine::Container& container) { _container = &container; }
    FIELDS(_titleLocalization, _itemDescriptionLocalization, _requirementSlotsContainer, _requirementSlotTemplate,
           _free, _resultSlot, _rareView, _effectsInCraft, _optionPicker, _itemImage)
    void Set(const std::string& nameKey, const std::string& descriptionKey, const items::Ingredient& result);
    void SetRequirements(const std::vector<RequirementValue>& requirements);
    void ShowStats(const items::Ingredient* result);  // none: a thing without figures
    void SetOptions(const std::vector<OptionValue>& options, int current);
    OptionPicker& Picker() const { return *_optionPicker; }
    engine::Image& ItemImage() const { return *_itemImage; }  // lies over the result's icon, in the variant's colour

private:
    engine::Container* _container = nullptr;
    engine::Ref<framework::TextLocalization> _titleLocalization, _itemDescriptionLocalization;
    engine::Ref<engine::SceneObject> _requirementSlotsContainer, _requirementSlotTemplate;
    engine::Ref<engine::SceneObject> _free;  // shown in place of the requirements
    std::vector<engine::Ref<items::UIUpgradableResultSlot>> _requirementSlots;
    engine::Ref<items::UIUpgradableResultSlot> _resultSlot;
    engine::Ref<items::RareTextView> _rareView;
    engine::Ref<EffectsInCraftView> _effectsInCraft;
    engine::Ref<OptionPicker> _optionPicker;
    engine::Ref<engine::Image> _itemImage;
};

class CraftInfoPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _chooseRecipePanel, _recipeInfoPanel, _inventoryFull, _buttonsBlock,
                 _buttonCraftEnabled, _buttonCraftDisabled, _buttonCraftForHardCurrency, _buttonForVideo, _studyButton,
                 _costCraftInHardCurrency, _craftCompletedHint, _craftForHardCurrencyCompletedHint, _blocks,
                 _notEnoughLvlLocalization)
    struct Actions {
        engine::Callback<> Craft, Dublon, Video, Study;
        engine::Callback<int> Option;
    };
    void Listen(Actions actions);
    void Unlisten() override;

    void ShowChooseRecipe();
    CraftRecipeInfoPanel& ShowRecipe(const std::string& uid);
    void ShowBlock(CraftBlock block, int level = 0);  // in place of the buttons
    struct Buttons {
        bool Craft = false, CraftDisabled = false, Study = false, Video = false;
        int Dublons = 0;  // 0: no such button
    };
    void ShowButtons(const Buttons& buttons);
    void ShowInventoryFull();
    void ShowHint(int count, const std::string& icon, const std::string& text, bool forHardCurrency);

private:
    engine::Ref<engine::SceneObject> _chooseRecipePanel, _buttonsBlock, _buttonCraftDisabled;
    engine::Ref<CraftRecipeInfoPanel> _recipeInfoPanel;
    engine::Ref<engine::Animator> _inventoryFull;
    engine::Ref<ui::UISimpleButton> _buttonCraftEnabled, _buttonCraftForHardCurrency, _buttonForVideo, _studyButton;
    engine::Ref<engine::Text> _costCraftInHardCurrency;
    engine::Ref<items::UIHintSlot> _craftCompletedHint, _craftForHardCurrencyCompletedHint;
    std::vector<engine::Ref<engine::SceneObject>> _blocks;  // one for each CraftBlock, from ComingSoon on
    engine::Ref<framework::TextLocalization> _notEnoughLvlLocalization;
};

}  // namespace craft
