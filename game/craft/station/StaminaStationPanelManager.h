#pragma once
#include "engine/container/Container.h"
#include "game/craft/window/ICrafting.h"

#include <string>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct AddExperience;
struct AddItemGroup;
struct LevelUpSignal;
struct StationRecipeReset;
struct StationRecipeSelect;
}  // namespace app
namespace engine {
class Random;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class ContainersProxy;
class Items;
class PlayerBackpacksManager;
struct TryRemoveItems;
}  // namespace items
namespace stations {
class QuestStationsHelper;
class StationInstance;
class StationManager;
struct StationRecipe;
}  // namespace stations
namespace ui {
struct AlertsShow;
struct WindowOpened;
}  // namespace ui

namespace craft {

class AvailabilityStationRecipe;
class EffectsForItem;
class StaminaStationPanelView;
struct ICraftStaminaManager;
struct StaminaGetValue;

struct StaminaStationPanelManagerNeeds {
    using FromContainer = void;
    stations::StationManager& _stationManager;
    stations::QuestStationsHelper& _questStationsHelper;
    AvailabilityStationRecipe& _availability;
    EffectsForItem& _effectsForItem;
    ICraftStaminaManager& _stamina;
    items::Items& _items;
    items::PlayerBackpacksManager& _playerBackpacksManager;
    items::ContainersProxy& _containersProxy;
    framework::LocalizationManager& _localization;
    ads::AnalyticsRaft& _analyticsRaft;
    engine::Random& _random;
    app::StationRecipeSelect& _recipeSelect;
    app::StationRecipeReset& _recipeReset;
    items::TryRemoveItems& _tryRemoveItems;
    app::AddItemGroup& _addItemGroup;
    app::AddExperience& _addExperience;
    app::LevelUpSignal& _levelUp;
    ui::AlertsShow& _alertsShow;
    ui::WindowOpened& _windowOpened;
};

// The panel of a station that makes things at once, for strength. What a press asks for is made even if it is paid only
// later, when another recipe is chosen.
class StaminaStationPanelManager final : public engine::Extends<ui::PanelManager<StaminaStationPanelView>, ICrafting>,
                                         StaminaStationPanelManagerNeeds {
public:
    static constexpr int MAX_CRAFT = 10;  // with one press

    StaminaStationPanelManager(StaminaStationPanelView* view, StaminaStationPanelManagerNeeds needs);
    std::string Uid() const override { return "Stamina"; }
    void Attach(engine::Transform& parent) override;
    void Detach() override;
    void Listen() override;
    void Unlisten() override;

private:
    void OnRecipeSelect(const stations::StationRecipe& recipe);
    void OnRecipeReset();
    void Announce(bool shown);
    void SetRecipeNow();
    void ShowLack();
    void OnStrength(StaminaGetValue now);
    std::string GetLack(const stations::StationRecipe& recipe, int quantity) const;
    void ShowWhyNot(const stations::StationRecipe& recipe);

    void OnCraft(int quantity);
    void OnCook(const std::string& station, const stations::StationRecipe& recipe, int quantity);
    int GetMaxCraft(const stations::StationRecipe& recipe) const;
    bool IsInventoryFull(const stations::StationRecipe& recipe, int quantity) const;
    int GetStaminaToSpend(const std::string& station, int amount) const;

    engine::Ref<stations::StationInstance> _instance;  // the station whose panel it is
    const stations::StationRecipe* _currentRecipe = nullptr;
    int _maxCraftQuantity = 1;
};

}  // namespace craft
