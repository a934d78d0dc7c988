#pragma once
#include "engine/core/Life.h"
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace engine {
class Rectangle;
}
namespace stations {
class StationNameManager;
}
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace worldmap {

class BaseBuildingsData;
class BaseBuildingsUpgradePanelManager;
class UpgradeWatchtowerLocationListManager;
class WatchtowerLocationInfoManager;
struct LocationSelectNow;

class BaseBuildingUpgradeMainWindowView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _close, _frame, _main, _secondary, _stationName, _narrowWidth)
    void Listen(engine::Callback<> onClose);
    void Unlisten() override;
    void ShowMain(bool show);  // else the frame is narrower

    // Where the panels stand.
    engine::Transform& Main() { return _main->GetTransform(); }
    engine::Transform& Secondary() { return _secondary->GetTransform(); }
    engine::Transform& StationName() { return _stationName->GetTransform(); }

private:
    engine::Ref<ui::UISimpleButton> _close;
    engine::Ref<engine::Rectangle> _frame;
    engine::Ref<engine::SceneObject> _main, _secondary, _stationName;
    float _narrowWidth = 0, _width = 0;
};

struct BaseBuildingUpgradeMainWindowManagerNeeds {
    using FromContainer = void;
    BaseBuildingsData& _data;
    UpgradeWatchtowerLocationListManager& _watchTowerUpgradeList;
    BaseBuildingsUpgradePanelManager& _baseBuildingUpgrade;
    WatchtowerLocationInfoManager& _locationInfo;
    stations::StationNameManager& _stationNamePanel;
    LocationSelectNow& _locationSelectNow;
};

// What the next level of a building costs. The watchtower also tells what can be seen from it: a chosen place stands
// where else the costs are.
class BaseBuildingUpgradeMainWindowManager final
    : public engine::Extends<ui::WindowManager<BaseBuildingUpgradeMainWindowView>, ui::IRootWindow,
                             ui::IOpen<std::string>>,
      BaseBuildingUpgradeMainWindowManagerNeeds {
public:
    BaseBuildingUpgradeMainWindowManager(BaseBuildingUpgradeMainWindowView* view,
                                         BaseBuildingUpgradeMainWindowManagerNeeds needs);
    void Open(std::string building) override;
    void Listen() override;
    void Unlisten() override;

private:
    void ShowLocation(const std::string& location);  // or, without one, the costs
    std::string _building;
    bool _hasList = false;
};

}  // namespace worldmap
