#pragma once
#include "engine/container/Requests.h"

#include <functional>
#include <limits>
#include <map>
#include <string_view>

namespace actions {
class ActivityController;
class ArmsDrawer;
class Switchers;
class WeaponModels;
struct WeaponModel;
}  // namespace actions
namespace app {
struct AutoMove;
struct DoPickup;
struct InteractWithBuilding;
struct OnPickupDropContainer;
struct PlayerLookAtWithEndCallback;
struct PlayerStopLookAt;
struct PressButton;
struct StatisticsInc;
}  // namespace app
namespace building {
class ReplaceSignals;
}  // namespace building
namespace chains {
class PlayerFightChecker;
struct FingerClicked;
}  // namespace chains
namespace engine {
class Later;
class Transform;
}  // namespace engine
namespace items {
class PlayerBackpacksManager;
}
namespace loot {
class GardenBedMarkerAction;
}
namespace markers {
struct InteractivePointButtonClick;
}
namespace ui {
struct AlertsShow;
}
namespace world {
struct WorldDoorClick;
}
namespace worldmap {
class BaseBuildingMarkersManager;
}

namespace assembly {

// What a tap does to things of one layer. An action gets the thing and its distance in metres, and tells whether it did
// anything.
struct RaycastRule {
    using Action = std::function<bool(engine::Transform& thing, float distance)>;
    int Priority = 0;
    float MaxDistance = 0;
    Action Do, AutoPanel;  // AutoPanel for a panel's button, from any distance; it may be missing

    bool DoInteractivePointAuto(engine::Transform& thing, float distance) const {
        return (AutoPanel ? AutoPanel : Do)(thing, distance);
    }
};

struct RaycastRulesNeeds {
    using FromContainer = void;
    building::ReplaceSignals& _replaceSignals;
    actions::Switchers* _switchers;
    actions::ActivityController& _activityController;
    actions::ArmsDrawer& _armsDrawer;
    actions::WeaponModels& _weaponModels;
    items::PlayerBackpacksManager& _backpacks;
    loot::GardenBedMarkerAction* _gardenBed;
    worldmap::BaseBuildingMarkersManager* _baseBuildings;
    chains::PlayerFightChecker* _fightChecker;
    chains::FingerClicked& _fingerClicked;
    world::WorldDoorClick& _worldDoorClick;
    markers::InteractivePointButtonClick& _pointButtonClick;
    app::InteractWithBuilding& _interactWithBuilding;
    app::DoPickup& _doPickup;
    app::OnPickupDropContainer& _onPickupDropContainer;
    app::StatisticsInc& _statisticsInc;
    app::AutoMove& _autoMove;
    app::PlayerStopLookAt& _stopLookAt;
    app::PlayerLookAtWithEndCallback& _lookAtWithEndCallback;
    app::PressButton& _pressButton;
    ui::AlertsShow& _alertsShow;
    engine::Later& _later;
};

class RaycastRules final : public engine::Implements<>, RaycastRulesNeeds {
public:
    static constexpr const char* ISLAND_LAYER = "Island";

    explicit RaycastRules(RaycastRulesNeeds needs);
    const std::map<int, RaycastRule>& All() const { return _rules; }  // by layer
    const RaycastRule* TryGetRule(int layer) const;

private:
    using Action = bool (RaycastRules::*)(engine::Transform& thing, float distance);
    void Add(std::string_view layer, float maxDistance, Action action, Action autoPanel = nullptr, int priority = 0);

    bool ClickMarker(engine::Transform& thing, float distance);
    bool TurnSwitcher(engine::Transform& thing, float distance);
    bool OpenDoor(engine::Transform& thing, float distance);
    bool UseBuilding(engine::Transform& thing, float distance);
    bool OpenBaseBuilding(engine::Transform& thing, float distance);
    bool PickUp(engine::Transform& thing, float distance);
    bool OpenContainer(engine::Transform& thing, float distance);
    bool Harvest(engine::Transform& thing, float distance);
    bool AttackEnemy(engine::Transform& enemy, float distance);
    bool AttackEnemyAutoPanel(engine::Transform& enemy, float distance);
    bool PressPoint(engine::Transform& thing, float distance);

    bool IsBuilding() const { return _isReplace || _isCraft; }
    const actions::WeaponModel* Weapon() const;   // with which he strikes: none if he holds no such thing
    void Strike(const engine::Transform& enemy);  // turns him to it first

    std::map<int, RaycastRule> _rules;
    bool _isReplace = false, _isCraft = false;  // a piece is carried elsewhere, or a new one is placed
};

}  // namespace assembly
