#pragma once
#include "game/items/table/Ingredient.h"
#include "game/ui/windows/WindowManager.h"

#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class PlayerBackpacksManager;
class StackContainer;
class UIUpgradableResultSlot;
struct TryRemoveItems;
}  // namespace items
namespace ui {
class UISimpleButton;
}

namespace stations {

class UIConstructionUpgradePopup final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _currentLevel, _nextLevel, _header, _ingredients, _cancel, _upgrade)
    void Listen(engine::Callback<> onUpgrade, engine::Callback<> onCancel);
    void Unlisten() override;
    void Set(const std::string& currentIcon, const std::string& nextIcon, const std::string& header,
             const std::vector<items::Ingredient>& ingredients, const items::StackContainer& inventory);

private:
    engine::Ref<engine::Image> _currentLevel, _nextLevel;
    engine::Ref<engine::Text> _header;
    std::vector<engine::Ref<items::UIUpgradableResultSlot>> _ingredients;
    engine::Ref<ui::UISimpleButton> _cancel, _upgrade;
};

struct ConstructionUpgradePopupData {
    engine::Callback<> OnEnough;  // takes the ingredients
    std::string CurrentIcon, NextIcon;
    std::string Construction;
    std::vector<items::Ingredient> Ingredients;
};

// Offers to make a piece into a better one. Nothing opens it yet.
class ConstructionUpgradePopupManager final
    : public engine::Extends<ui::WindowManager<UIConstructionUpgradePopup>, ui::IPopUp,
                             ui::IOpen<ConstructionUpgradePopupData>> {
public:
    using Data = ConstructionUpgradePopupData;
    ConstructionUpgradePopupManager(UIConstructionUpgradePopup* view, items::TryRemoveItems& removeItems,
                                    items::PlayerBackpacksManager& backpacks,
                                    framework::LocalizationManager& localization)
        : Extends(view), _removeItems(removeItems), _backpacks(backpacks), _localization(localization) {}
    void Open(Data data) override;
    void Listen() override;

private:
    void OnUpgrade();
    items::TryRemoveItems& _removeItems;
    items::PlayerBackpacksManager& _backpacks;
    framework::LocalizationManager& _localization;
    Data _data;
};

}  // namespace stations
