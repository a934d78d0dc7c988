#pragma once
#include "engine/container/Requests.h"
#include "game/actions/activities/AActivity.h"
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace actions {
class ArmsDrawer;
}

namespace worldmap {

class BaseBuildingEnterPlacesManager;
enum class BaseBuildingEnterPlaceState;
struct IBaseBuildingsManager;

// Uses the building in whose place the player stands.
class EnterPlaceActivity final : public engine::Extends<actions::AActivity, actions::IInteractionActivity> {
public:
    EnterPlaceActivity(BaseBuildingEnterPlacesManager& places, IBaseBuildingsManager& buildings,
                       engine::Lazy<actions::ArmsDrawer> arms, ui::WindowsController& windows)
        : _places(places), _buildings(buildings), _arms(std::move(arms)), _windows(windows) {}
    std::string GetUid() const override { return "EnterPlaceActivity"; }
    std::string Icon() const override { return "UIicon_action_01"; }
    int Priority() const override { return 1200; }
    std::string ActionTextForAim() const override { return "Act.Use"; }
    bool Check() override;
    bool Act(items::Cell* cell) override;
    bool OpenBuilding(const std::string& place, BaseBuildingEnterPlaceState state);  // false: he can't yet

private:
    BaseBuildingEnterPlacesManager& _places;
    IBaseBuildingsManager& _buildings;
    engine::Lazy<actions::ArmsDrawer> _arms;
    ui::WindowsController& _windows;
};

}  // namespace worldmap
