// Mara's yard becomes home: one building after the other comes back as a ruin, and is mended.

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/loot/locks/LongUnlockData.h"
#include "game/quests/core/ConditionCheckerUtil.h"
#include "game/quests/executors/ExecutorBases.h"
#include "game/quests/scenery/FinderInteractionObjects.h"
#include "game/quests/support/SpecialQuestDescription.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/recall/RecallManager.h"
#include "game/worldmap/base/BaseBuildingComponent.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

#include <algorithm>
#include <cctype>

namespace quests {

// --- The buildings ---

struct BuildingQuest {
    const char* Quest;
    const char* Restored = "";  // the building that it asks to mend
    const char* Sign = "";      // shown over the building
    float Up = 0, Seconds = 0;  // he looks so high above its foot, and turns so fast; 0: he doesn't
    const char* LookAt = Restored;
};
struct AExeWithLookAtBuildingNeeds {
    using FromContainer = void;
    FinderInteractionObjects& _finder;
    worldmap::IBaseBuildingsManager& _buildings;
    worldmap::RestoreBaseBuilding& _restore;
    app::PlayerLookAt& _playerLookAt;
    app::PlayerStopLookAt& _playerStopLookAt;
    actions::Movement& _player;
    world::PlayerPlacedOnLocation& _placed;
};
class AExeWithLookAtBuilding : public engine::Implements<ITutorialExe>, protected AExeWithLookAtBuildingNeeds {
public:
    AExeWithLookAtBuilding(AExeWithLookAtBuildingNeeds needs, BuildingQuest row)
        : AExeWithLookAtBuildingNeeds(needs), _row(row) {
        _placed.Listen(this, [this](engine::Transform&) {
            if (_visits.Alive()) LookAtBuilding(_buildings.Components());
        });
    }
    std::string Quest() const final { return _row.Quest; }
    void StartQuest(const FullInfoQuest&) override {
        if (*_row.Sign) _finder.SetMarkerWait(_row.Sign);
        if (*_row.Restored) _restore.Fire(_row.Restored);
        if (_row.Seconds > 0)
            _visits = _buildings.ListenBaseBuildingComponents({this, &AExeWithLookAtBuilding::LookAtBuilding});
    }
    void EndQuest() override {
        if (*_row.Sign) _finder.RemoveMarkerWait(_row.Sign);
        _visits.Cancel();
    }

private:
    // Not while he is still high above: he would be turned to the ground. Nor while he runs: he would run there.
    void LookAtBuilding(const worldmap::IBaseBuildingsManager::ComponentList& buildings) {
        constexpr float above = 10, slowly = 0.5f;  // metres, metres a second
        if (_player.Velocity().xz().Length() > slowly) return;
        for (const auto& each : buildings) {
            if (!each || each->Uid != _row.LookAt || !each->Object().ActiveInScene()) continue;
            const engine::Vector3 foot = each->GetTransform().Position();
            if (_player.Position().y - foot.y > above) return;
            _playerStopLookAt.Fire();
            return _playerLookAt.Fire(foot + engine::Vector3::Up() * _row.Up, _row.Seconds);
        }
    }
    const BuildingQuest _row;
    engine::Handle _visits;
};

#define BUILDING_QUEST(Name, ...)                                          \
    class Name final : public AExeWithLookAtBuilding {                     \
    public:                                                                \
        explicit Name(AExeWithLookAtBuildingNeeds needs)                   \
            : AExeWithLookAtBuilding(needs, BuildingQuest{__VA_ARGS__}) {} \
    }
BUILDING_QUEST(MainQuestsRepairWorkbench, "RepairWorkbench", "Workbench1", "Workbench1", 1.25f, 1.25f);
BUILDING_QUEST(MainQuestsCraftRope, "CraftRope", "", "Workbench");
BUILDING_QUEST(MainQuestsRepairWarehouse, "RepairWarehouse", "Warehouse1", "Warehouse", 1.25f, 1.25f);
BUILDING_QUEST(MainQuestsRepairWatchtower, "RepairWatchtower", "Watchtower", "Watchtower", 1.5f, 2);
BUILDING_QUEST(MainQuestsRepairHouse, "RepairHouse", "House");
BUILDING_QUEST(RepairGrill, "RepairGrill", "Grill");
BUILDING_QUEST(RepairFarm, "RepairFarm", "Farm");
BUILDING_QUEST(RepairLoom, "RepairLoom", "Loom");
BUILDING_QUEST(RepairSmelter, "RepairSmelter", "Smelter");
#undef BUILDING_QUEST

// --- What they are made of ---

// Once Mara has spoken, a page tells what the store takes.
class MainQuestsCollectResourcesForWarehouse final : public engine::Implements<ITutorialExe> {
public:
    MainQuestsCollectResourcesForWarehouse(const loot::LongUnlockData& locks, SpecialQuestDescription& description,
                                           app::StatisticsHappened& happened) {
        happened.Listen(this, [&, this](const std::string& key, int) {
            if (key != "dialog.close.CollectForWarehouse" || !std::exchange(_needShowWindow, false)) return;
            std::vector<items::ItemForAdd> items;
            for (const auto& each : locks.GetItems("Warehouse1"))
                items.push_back({.Uid = each.Uid, .Quantity = each.Quantity});
            description.Show("Warehouse1", std::move(items));
        });
    }
    std::string Quest() const override { return "CollectForWarehouse"; }
    void StartQuest(const FullInfoQuest& quest) override { _needShowWindow = !quest.IsAnnouncedAgain; }
    void EndQuest() override { _needShowWindow = false; }

private:
    bool _needShowWindow = false;
};

// --- The tower, which two quests ask for ---

class RepairWatchtower final : public engine::Implements<ITutorialExeBySteps> {
public:
    RepairWatchtower(worldmap::RestoreBaseBuilding& restore, app::StatisticsHappened& happened,
                     ConditionCheckerUtil& conditions)
        : _restore(restore) {
        happened.Listen(this, [this, &conditions](const std::string& key, int) {
            if (key == "repair.Watchtower") conditions.CompleteStep(Quest(), 2);  // his planks are in it by now
        });
    }
    std::string Quest() const override { return "JourneyBegins"; }
    int StartStepIndex() const override { return 2; }
    int EndStepIndex() const override { return 3; }
    void StartStep(const FullInfoQuest&) override { _restore.Fire("Watchtower"); }
    void EndStep() override {}

private:
    worldmap::RestoreBaseBuilding& _restore;
};
class MainQuestsFirstTreasureUpgradeWatchtower final : public APointerExe {
public:
    MainQuestsFirstTreasureUpgradeWatchtower(IShowQuestPoint& points, worldmap::IBaseBuildingsManager& buildings,
                                             app::StatisticsHappened& happened, ConditionCheckerUtil& conditions)
        : APointerExe(points, "FirstTreasure", 4, 5, "Watchtower"), _buildings(buildings) {
        happened.Listen(this, [this, &conditions](const std::string& key, int) {
            if (key == "FirstTreasure.finish.5") conditions.CompleteStep(Quest(), 3);  // his ingots are in it by now
        });
    }

private:
    void OnMarkerClick() override {
        _buildings.OpenBuilding("Watchtower", worldmap::BaseBuildingEnterPlaceState::CanRepair);
    }
    worldmap::IBaseBuildingsManager& _buildings;
};

// --- The gate, and the barricade behind the yard ---

class MainQuestsAfterLanding final : public AExeWithObjectEnable {
public:
    explicit MainQuestsAfterLanding(FinderInteractionObjects& finder)
        : AExeWithObjectEnable(finder, "AfterLanding", "LandingExit") {}
};

struct MainQuestsDestroyFenceNeeds {
    using FromContainer = void;
    AExeWithLookAtBuildingNeeds _building;
    app::StatisticsHappened& _happened;
    actions::PlayerDoesDamage& _playerDoesDamage;
    actions::ActivityController& _activities;
    ui::AlertsShow& _alertsShow;
    engine::Clock& _clock;
};
class MainQuestsDestroyFence final : public AExeWithLookAtBuilding, MainQuestsDestroyFenceNeeds {
public:
    explicit MainQuestsDestroyFence(MainQuestsDestroyFenceNeeds needs)
        : AExeWithLookAtBuilding(
              needs._building, {.Quest = "DestroyFence", .Sign = "Fence1", .Up = 1, .Seconds = 1, .LookAt = "Fence1"}),
          MainQuestsDestroyFenceNeeds(needs) {
        _playerDoesDamage.Listen(this, &MainQuestsDestroyFence::OnDamage);
    }
    void StartQuest(const FullInfoQuest& quest) override {
        constexpr double untilHelp = 7;
        _delay = _clock.Real() + untilHelp;
        _happened.Fire("create.gate.enemy", 1);
        AExeWithLookAtBuilding::StartQuest(quest);
    }

private:
    // Tells him to take a weapon if he strikes the gate with his fists. What it has suffered before is told by the same
    // signal, but before he is down.
    void OnDamage(const engine::SceneObject* target, float) {
        std::string name = target ? target->Name() : "";
        std::ranges::transform(name, name.begin(), [](unsigned char letter) { return std::tolower(letter); });
        if (world::RecallManager::OnSurface && _clock.Real() >= _delay && name.find("gate") != std::string::npos &&
            _activities.IsEmptyHand())
            _alertsShow.Fire("MainQuest26.TakeAWeapon");
    }
    double _delay = 0;
};

}  // namespace quests

SERVICE(quests::MainQuestsRepairWorkbench)
SERVICE(quests::MainQuestsCraftRope)
SERVICE(quests::MainQuestsRepairWarehouse)
SERVICE(quests::MainQuestsRepairWatchtower)
SERVICE(quests::MainQuestsRepairHouse)
SERVICE(quests::RepairGrill)
SERVICE(quests::RepairFarm)
SERVICE(quests::RepairLoom)
SERVICE(quests::RepairSmelter)
SERVICE(quests::MainQuestsCollectResourcesForWarehouse)
SERVICE(quests::RepairWatchtower)
SERVICE(quests::MainQuestsFirstTreasureUpgradeWatchtower)
SERVICE(quests::MainQuestsAfterLanding)
SERVICE(quests::MainQuestsDestroyFence)
