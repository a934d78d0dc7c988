/*
 * Declares the window in which a station is worked, as a frame with places for panels.
 * UICraftUpgradableView offers those places as transforms and knows nothing of what stands there.
 * CraftUpgradableManager chooses the panels by the station's kind and remembers the choice from
 * Open on, because Listen, Unlisten and Close depend on it. CraftUpgradableData names the kind and
 * the recipe to begin with, while the station itself is taken from StationManager.
 */
#pragma once
#include "engine/container/Requests.h"
#include "game/craft/window/ICrafting.h"
#include "game/stations/windows/CraftUpgradableData.h"
#include "game/ui/windows/WindowManager.h"

namespace app {
struct StationRecipeReset;
struct StationRecipeSelect;
struct StatisticsAdd;
}  // namespace app
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace stations {

class QuestStationsHelper;
class RecipesUpgradableManager;
class ShopButtonPanelManager;
class StationManager;
class StationNameManager;
class UpgradeStationManager;
struct OpenStationUpgradePanel;

class UICraftUpgradableView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _close, _main, _secondary, _stationName, _addPanelForShopButton,
                 _addPanelForProcesses)
    void Listen(engine::Callback<> onClose);
    void Unlisten() override;
    // Switches the place itself, so the panel attached there goes with it.
    void ShowShopButton(bool show) { _addPanelForShopButton->SetActive(show); }

    // Where the panels stand.
    engine::Transform& Main() { return _main->GetTransform(); }
    // Shared by the panel of the station's kind and the upgrade panel, one at a time.
    engine::Transform& Secondary() { return _secondary->GetTransform(); }
    engine::Transform& StationName() { return _stationName->GetTransform(); }
    engine::Transform& ShopButton() { return _addPanelForShopButton->GetTransform(); }
    // Used for the stamina panel, when the station has one.
    engine::Transform& Processes() { return _addPanelForProcesses->GetTransform(); }

private:
    engine::Ref<ui::UISimpleButton> _close;
    engine::Ref<engine::SceneObject> _main, _secondary, _stationName, _addPanelForShopButton, _addPanelForProcesses;
};

struct CraftUpgradableManagerNeeds {
    using FromContainer = void;
    // Searched by uid for the panel of the station's kind; Open throws if there is none.
    engine::Lazy<engine::All<craft::ICrafting>> _panels;
    // The wider list, needed for "StaminaView"; here a panel that isn't found is simply left out.
    engine::Lazy<engine::All<ui::IPanel>> _allPanels;
    RecipesUpgradableManager& _recipes;
    ShopButtonPanelManager& _shopButton;
    UpgradeStationManager& _upgrade;
    StationManager& _stationManager;
    StationNameManager& _stationName;
    QuestStationsHelper& _questStationsHelper;
    app::StationRecipeSelect& _stationRecipeSelect;
    app::StationRecipeReset& _stationRecipeReset;
    OpenStationUpgradePanel& _openStationUpgradePanel;
    app::StatisticsAdd& _statisticsAdd;
};

// The window in which the player works a station: its recipes, and beside them the panel of its kind, or the one that
// improves the station.
class CraftUpgradableManager final
    : public engine::Extends<ui::WindowManager<UICraftUpgradableView>, ui::IRootWindow, ui::IOpen<CraftUpgradableData>>,
      CraftUpgradableManagerNeeds {
public:
    using Data = CraftUpgradableData;

    CraftUpgradableManager(UICraftUpgradableView* view, CraftUpgradableManagerNeeds needs);
    void Open(CraftUpgradableData data) override;
    void Listen() override;
    void Unlisten() override;

private:
    // The panels to listen to and unlisten, worked out from the fields below on each call, so a
    // change to those fields between the two calls changes the list.
    std::vector<ui::IPanel*> Shown() const;
    // Does nothing before the first Open or after Close, when there is no panel to swap with.
    void ShowUpgrade(bool show);
    void Close();

    // Not owned. Null while the window is closed, which is how ShowUpgrade knows to keep still.
    ui::IPanel* _info = nullptr;     // the panel of the station's kind
    // Close leaves it set; the next Open detaches it.
    ui::IPanel* _stamina = nullptr;  // beside it, where making things takes some
    bool _hasShop = false, _isUpgradeShown = false;
    // Waits from Open until Listen, which uses it up.
    std::string _recept;
};

}  // namespace stations
