/*
 * Declares the panel on which a station's next level is bought. UIUpgradeStationPanel draws what
 * it is given and passes on the press of its button; UpgradeStationManager decides what to show
 * and what the press does. The manager lives longer than one showing: each Listen points it at the
 * station that is current then, and the purchase works on that one. The panel takes no part in
 * raising the level, which is left to StationUpgradeSuccessfully.
 */
#pragma once
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace app {
struct ItemsRefresh;
struct StatisticsAdd;
struct StatisticsInc;
}  // namespace app
namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class ContainersProxy;
class Items;
class PlayerBackpacksManager;
class UIUpgradableResultSlot;
struct Ingredient;
struct TryRemoveItems;
}  // namespace items
namespace player {
class ExperienceManager;
}
namespace ui {
class UISimpleButton;
}

namespace stations {

class DescriptionPanel3;
class FreeUpgrade;
class StationInstance;
class StationManager;
class StationUpgradeSuccessfully;
struct OpenStationUpgradePanel;
struct StationUpgrade;

// A recipe that the next level opens.
class UpgradeStationFutureRecipe final : public engine::Component {
public:
    FIELDS(_icon)
    void Set(const std::string& icon);

private:
    engine::Ref<engine::Image> _icon;
};

// The recipe views aren't among its fields: SetFutureRecipes looks them up below the panel, so
// adding one in the scene needs no change here.
class UIUpgradeStationPanel : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _description1, _slots, _upgrade, _lack, _brings)
    void Listen(engine::Callback<> onUpgrade);
    void Unlisten() override;
    DescriptionPanel3& Description() { return *_description1; }
    void SetIngredients(const std::vector<items::Ingredient>& ingredients, const items::PlayerBackpacksManager& his);
    void SetFutureRecipes(const std::string& title, const std::vector<std::string>& icons);

private:
    engine::Ref<DescriptionPanel3> _description1;
    // Their number limits how many ingredients can be seen, not how many are asked for.
    std::vector<engine::Ref<items::UIUpgradableResultSlot>> _slots;
    engine::Ref<ui::UISimpleButton> _upgrade;
    engine::Ref<engine::SceneObject> _lack;  // over the button while something is missing
    engine::Ref<engine::Text> _brings;
};

// Kept as references for as long as the manager lives, so each service has to outlive it.
struct UpgradeStationManagerNeeds {
    using FromContainer = void;
    StationManager& _stationManager;
    StationUpgradeSuccessfully& _stationUpgradeSuccessfully;
    FreeUpgrade& _freeUpgrade;
    framework::LocalizationManager& _localization;
    player::ExperienceManager& _experience;
    items::Items& _items;
    items::PlayerBackpacksManager& _playerBackpacksManager;
    items::ContainersProxy& _containersProxy;
    items::TryRemoveItems& _removeItems;
    OpenStationUpgradePanel& _openStationUpgradePanel;
    app::ItemsRefresh& _itemsRefresh;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsInc& _statisticsInc;
};

// What the next level of the current station costs and brings, and the button that buys it.
class UpgradeStationManager final : public engine::Extends<ui::PanelManager<UIUpgradeStationPanel>>,
                                    UpgradeStationManagerNeeds {
public:
    UpgradeStationManager(UIUpgradeStationPanel* view, UpgradeStationManagerNeeds needs);
    // The name by which a search through the panels finds this one.
    std::string Uid() const override { return "StationUpgrade"; }
    void Listen() override;

private:
    // Points into the station's own list of upgrades. It is asked for anew in each method instead
    // of being kept, as a new level changes the answer.
    const StationUpgrade* Next() const;  // none at the last level
    void ShowIngredients();
    void OnUpgrade();
    // Takes the level for which the price was asked, and does nothing if the station has another
    // by then.
    void OnEnough(int level);
    // Empty until the first Listen, the only place that sets it; Next checks for that.
    engine::Ref<StationInstance> _instance;
};

}  // namespace stations
