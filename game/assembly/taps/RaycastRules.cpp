#include "game/assembly/taps/RaycastRules.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/MoveSignals.h"
#include "game/actions/hud/HudControlsManager.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/weapons/Aiming.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/assembly/interactions/WorldDoors.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/chains/checks/PlayerFightChecker.h"
#include "game/chains/guides/FingerSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/nodes/GardenBedMarkerAction.h"
#include "game/loot/pickables/PickableComponent.h"
#include "game/loot/pickables/PickableSignals.h"
#include "game/markers/points/InteractivePointSignals.h"
#include "game/markers/scene/IClick.h"
#include "game/markers/scene/MarkerHintComponent.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/doors/WorldDoorComponent.h"
#include "game/world/flight/AbstractSwitcher.h"
#include "game/world/flight/Switchers.h"
#include "game/world/recall/RecallManager.h"
#include "game/worldmap/base/BaseBuildingMarker.h"
#include "game/worldmap/base/BaseBuildingMarkersManager.h"
#include "game/worldmap/base/EnterPlaceActivity.h"

#include <algorithm>

namespace assembly {
namespace {

constexpr float QuickTurn = 0.1f;  // seconds

}  // namespace

RaycastRules::RaycastRules(RaycastRulesNeeds needs) : RaycastRulesNeeds(std::move(needs)) {
    _replaceSignals.InitReplace.Listen(this, [this] { _isReplace = true; });
    _replaceSignals.CraftBuilding.Listen(this, [this] { _isCraft = true; });
    _replaceSignals.ResetReplace.Listen(this, [this] { _isReplace = _isCraft = false; });

    Add("Marker", 10, &RaycastRules::ClickMarker);
    Add("QuestMarker", 10, &RaycastRules::ClickMarker);
    Add("Switcher", actions::Switchers::DISTANCE, &RaycastRules::TurnSwitcher);
    Add("WorldDoor", actions::WorldDoors::DISTANCE, &RaycastRules::OpenDoor);
    Add("BuildingInteraction", 6, &RaycastRules::UseBuilding);
    Add("BaseBuilding", worldmap::EnterPlaceActivity::Reach, &RaycastRules::OpenBaseBuilding);
    Add("Item", 40, &RaycastRules::PickUp);
    Add("DropContainer", 40, &RaycastRules::OpenContainer);
    Add("ResOnIsland", 12, &RaycastRules::Harvest);
    Add("Enemy", 40, &RaycastRules::AttackEnemy, &RaycastRules::AttackEnemyAutoPanel);
    Add("InteractivePointButton", 20, &RaycastRules::PressPoint, nullptr, std::numeric_limits<int>::max());
}

void RaycastRules::Add(std::string_view layer, float maxDistance, Action action, Action autoPanel, int priority) {
    const auto bound = [this](Action each) -> RaycastRule::Action {
        if (!each) return {};
        return [this, each](engine::Transform& thing, float distance) { return (this->*each)(thing, distance); };
    };
    _rules[engine::Layers::Number(layer)] = {priority, maxDistance, bound(action), bound(autoPanel)};
}
const RaycastRule* RaycastRules::TryGetRule(int layer) const {
    const auto found = _rules.find(layer);
    return found == _rules.end() ? nullptr : &found->second;
}

// --- Things ---

bool RaycastRules::ClickMarker(engine::Transform& thing, float) {
    const engine::SceneObject& object = thing.Object();
    if (auto* hint = object.GetAbove<markers::MarkerHintComponent>()) _fingerClicked.Fire(hint->Uid);
    auto* click = object.GetAbove<markers::IClick>();
    if (click) click->Click(false);
    return click;
}
bool RaycastRules::TurnSwitcher(engine::Transform& thing, float) {
    auto* switcher = thing.Get<world::AbstractSwitcher>();
    return !app::SaveFlags::SandboxEnabled && !IsBuilding() && switcher && _switchers &&
           _switchers->ActWithCurrent(*switcher);
}
bool RaycastRules::OpenDoor(engine::Transform& thing, float) {
    auto* door = thing.Object().GetAbove<world::WorldDoorComponent>();
    if (door) _worldDoorClick.Fire(*door);
    return door;
}
bool RaycastRules::UseBuilding(engine::Transform& thing, float) {
    if (app::SaveFlags::SandboxEnabled || IsBuilding() || _activityController.IsActivityNonThingUseNow()) return false;
    const engine::SceneObject& object = thing.Object();
    auto* building = object.GetAbove<building::IUiBuildingComponent>();
    if (auto* hint = object.GetBelow<markers::MarkerHintComponent>()) _fingerClicked.Fire(hint->Uid);
    if (building) _interactWithBuilding.Fire(*building);
    return building;
}
// Never takes the tap: what lies right behind the marker gets it, too.
bool RaycastRules::OpenBaseBuilding(engine::Transform& thing, float) {
    auto* marker = thing.Get<worldmap::BaseBuildingMarker>();
    if (IsBuilding() || !marker) return false;
    if (marker->Uid == "DestroyedRaft")
        _statisticsInc.Fire("LocStartDestroyedRaft.click");
    else if (_baseBuildings)
        _baseBuildings->OnMarkerClick(marker->Uid);
    return false;
}
bool RaycastRules::PickUp(engine::Transform& thing, float) {
    auto* pickable = thing.Get<loot::PickableComponent>();
    if (pickable) _doPickup.Fire(*pickable);
    return pickable;
}
bool RaycastRules::OpenContainer(engine::Transform& thing, float) {
    auto* container = thing.Object().GetAbove<loot::DropContainerComponent>();
    if (!container) return false;
    if (_fightChecker && _fightChecker->IsInFight()) return _alertsShow.Fire("EnemyNear"), false;
    _onPickupDropContainer.Fire(*container);
    return true;
}
bool RaycastRules::Harvest(engine::Transform& thing, float) {
    return _gardenBed && _gardenBed->Action(&thing.Object());
}
bool RaycastRules::PressPoint(engine::Transform& thing, float) {
    _pointButtonClick.Fire(thing);
    return true;
}

// --- Enemies ---

// His fists, if what he holds is broken.
const actions::WeaponModel* RaycastRules::Weapon() const {
    const items::Cell& hand = _backpacks.GetBeltStorage().At(0);
    return _weaponModels.Get(hand.Thing && !hand.IsBroken() ? hand.Thing->Uid.Uid : "Hand");
}
void RaycastRules::Strike(const engine::Transform& enemy) {
    const auto* body = enemy.Object().GetBelow<engine::Collider>();
    _lookAtWithEndCallback.Fire(
        body ? body->Bounds().Center : enemy.Position(), QuickTurn,
        {this, [this] { _later.In(this, 0, [this] { _pressButton.Fire(actions::TypeButtons::Active); }); }});
}

// A tap only leads him to those that he can reach, unless he is on foot.
bool RaycastRules::AttackEnemy(engine::Transform& enemy, float distance) {
    const actions::WeaponModel* weapon = Weapon();
    const bool isInReach = !weapon || distance < weapon->Range();
    if (_armsDrawer.CurrentName() == "ZarrowHook" || !(isInReach || world::RecallManager::OnSurface)) return true;
    return AttackEnemyAutoPanel(enemy, distance);
}
bool RaycastRules::AttackEnemyAutoPanel(engine::Transform& enemy, float distance) {
    const actions::WeaponModel* weapon = Weapon();
    if (IsBuilding() || !weapon) return true;
    const bool isShot = weapon->Type == actions::WeaponModelType::LongRange;  // only a shot lights a barrel
    if (!(isShot ? actions::TargetAbove : actions::EnemyAbove)(&enemy.Object())) return false;
    if (distance <= weapon->Range())
        Strike(enemy);
    else
        _autoMove.Fire(&enemy, weapon->Range(), QuickTurn,
                       {this, [this, held = engine::Ref<engine::Transform>(&enemy)] {
                            if (held) _stopLookAt.Fire(), Strike(*held);  // the turn that led him there may still run
                        }});
    return true;
}

}  // namespace assembly

SERVICE(assembly::RaycastRules)
