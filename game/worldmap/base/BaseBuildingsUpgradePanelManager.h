/*
 * Declares the panel that offers a building's next level, and the manager that fills it and
 * handles the purchase. The manager keeps nothing but the building's uid, and derives level and
 * price from its needs at each use.
 */
#pragma once
#include "game/stations/upgrades/UpgradeStationManager.h"

namespace stations {
class Stations;
}

namespace worldmap {

struct IBaseBuildingsManager;

class BaseBuildingsUpgradePanelView final : public stations::UIUpgradeStationPanel {
public:
    FIELDS_AFTER(stations::UIUpgradeStationPanel, _next)
    void ShowNext(bool show);

private:
    engine::Ref<engine::SceneObject> _next;  // its price, and the button
};

struct BaseBuildingsUpgradePanelManagerNeeds {
    using FromContainer = void;
    IBaseBuildingsManager& _buildings;
    stations::Stations& _stations;
    stations::StationUpgradeSuccessfully& _stationUpgradeSuccessfully;
    framework::LocalizationManager& _localization;
    items::PlayerBackpacksManager& _playerBackpacksManager;
    items::ContainersProxy& _containersProxy;
    // Asked first whether the ingredients suffice; the removal itself goes through
    // _containersProxy in OnEnough.
    items::TryRemoveItems& _tryRemoveItems;
    app::ItemsRefresh& _itemsRefresh;
};

// What the next level of a building costs, and the button that buys it.
class BaseBuildingsUpgradePanelManager final : public engine::Extends<ui::PanelManager<BaseBuildingsUpgradePanelView>>,
                                               BaseBuildingsUpgradePanelManagerNeeds {
public:
    BaseBuildingsUpgradePanelManager(BaseBuildingsUpgradePanelView* view, BaseBuildingsUpgradePanelManagerNeeds needs);
    std::string Uid() const override { return "BaseBuildingsUpgrade"; }
    void Set(const std::string& building);
    void Listen() override;

private:
    const stations::StationUpgrade* Next() const;  // none at the last level
    void ShowIngredients();
    void OnUpgrade();
    // Gets the building and level of the moment of the request, to compare them with what is on
    // offer now.
    void OnEnough(const std::string& building, int level);
    // Empty until the first Set, and until then ShowIngredients does nothing.
    std::string _building;
};

}  // namespace worldmap
