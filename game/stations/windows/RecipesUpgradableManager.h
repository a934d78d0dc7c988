#pragma once
#include "engine/container/Requests.h"
#include "engine/core/OrderedMap.h"
#include "game/craft/window/ICrafting.h"
#include "game/stations/windows/StationLevelType.h"

#include <string>
#include <vector>

namespace app {
struct LevelUpSignal;
struct StationRecipeReset;
struct StationRecipeSelect;
struct StatisticsAdd;
}  // namespace app
namespace craft {
class AvailabilityStationRecipe;
}

namespace stations {

class StationInstance;
class StationLevelBarView;
class StationRecipeView;
struct OpenStationUpgradePanel;
struct StationRecipe;

// A bar for each level of the station, its recipes below it.
class UIRecipesUpgradablePanel final : public ui::AbstractPanel {
public:
    using Types = engine::OrderedMap<std::string, StationLevelType>;  // by recipe

    void Inject(engine::Container* container) { _di = container; }
    FIELDS_AFTER(ui::AbstractPanel, _levelBarPrefab, _recipesContainer)
    void SetRecipes(int stationLevel, const std::vector<StationRecipe>& recipes, const Types& types);
    void Listen(engine::Callback<const std::string&> onSelect, engine::Callback<> onStationUpgrade);
    void Select(const std::string& recipe);  // an empty one: none

private:
    engine::Ref<StationLevelBarView> _levelBarPrefab;
    engine::Ref<engine::SceneObject> _recipesContainer;
    engine::Container* _di = nullptr;
    std::vector<engine::Ref<StationLevelBarView>> _levelBars;  // level 1 first
    std::vector<engine::Ref<StationRecipeView>> _recipes;
};

struct RecipesUpgradableManagerNeeds {
    using FromContainer = void;
    app::StationRecipeSelect& _onSelect;
    app::StationRecipeReset& _recipeReset;
    app::StatisticsAdd& _statisticsAdd;
    OpenStationUpgradePanel& _openStationUpgradePanel;
    app::LevelUpSignal& _levelUp;
    craft::AvailabilityStationRecipe& _availability;
};

// What the current station can make, and which of it the player has chosen.
class RecipesUpgradableManager final
    : public engine::Extends<ui::PanelManager<UIRecipesUpgradablePanel>, craft::ICrafting>,
      RecipesUpgradableManagerNeeds {
public:
    RecipesUpgradableManager(UIRecipesUpgradablePanel* view, RecipesUpgradableManagerNeeds needs);
    std::string Uid() const override { return "RecipesUpgradable"; }
    void SetStation(StationInstance& station);
    void SetRecipes();  // draws them anew
    void Listen() override;
    void SelectRecipe(const std::string& uid);  // one that the station doesn't have does nothing

private:
    void OnStationUpgrade();
    engine::Ref<StationInstance> _station;
    std::string _currentRecipe;
    bool _isUpgrading = false;  // the panel beside it shows the next level
};

}  // namespace stations
