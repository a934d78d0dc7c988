/*
 * Declares small executors that play out a quest or a step of one through the interfaces they
 * implement. Those for a whole quest run between StartQuest and EndQuest; those for a step name
 * their quest and the two step indexes between which they run. Shared behaviour sits in bases for
 * a pointer, a place, an alert or a look at a station, and subclasses supply names or override
 * hooks such as Arrive and OnMarkerClick. Classes with many dependencies take them in one struct
 * and inherit it, so its references become their own members.
 */
#pragma once
// Executors of quests that the story no longer tells. No installer binds them.

#include "engine/container/Container.h"
#include "engine/core/Maths.h"
#include "engine/scene/World.h"
#include "game/quests/executors/ExecutorBases.h"

namespace actions {
// The types declared from here down to the namespace quests are used below only by reference, so
// declarations are enough and the .cpp includes what it calls. Holding one by value would need its
// header here.
class Movement;
}
namespace app {
struct OpenStation;
struct PlayerLookAt;
struct PlayerStopLookAt;
class ResourceManager;
struct StatisticsAdd;
struct StatisticsHappened;
}  // namespace app
namespace building {
class NewBuildProxyHelper;
}
namespace chains {
struct FlyingFingerSignal;
}
namespace enemies {
struct IIndependentEnemyFabric;
}
namespace engine {
class Clock;
class Physics;
}  // namespace engine
namespace framework {
struct IDataService;
}
namespace loot {
class DropContainerManager;
struct FreeResHit;
}  // namespace loot
namespace stations {
class BurnerManager;
class BurnerPanelManager;
}  // namespace stations
namespace ui {
struct AlertsHide;
struct AlertsShow;
class WindowsOpenSequencer;
}  // namespace ui
namespace world {
class FlyView;
class MapLocationsPositionManager;
struct TurnSwitcher;
}  // namespace world
namespace worldmap {
class BaseBuildingsSaver;
struct IBaseBuildingsManager;
struct OpenStationInBuilding;
struct RestoreBaseBuilding;
}  // namespace worldmap

namespace quests {

// Sand on which something can stand, near the raft.
class FindFreePlaceOnSandForQuests final : public engine::Implements<> {
public:
    // Keeps just two references and no state, so it can be made on the spot: AnimalExe::Bring
    // builds a temporary one from its own raft and physics.
    FindFreePlaceOnSandForQuests(world::FlyView& raft, engine::Physics& physics) : _raft(raft), _physics(physics) {}
    // Answers in every case: sand if a probe succeeds, otherwise an unchecked point beside the
    // raft.
    engine::Vector3 Find() const;

private:
    // Empty when the column under the point is blocked or holds no sand.
    std::optional<engine::Vector3> Probe(engine::Vector3 above) const;
    world::FlyView& _raft;
    engine::Physics& _physics;
};

// --- Those that only lead ---

class TutorialCutTree final : public engine::Implements<ITutorialExeBySteps> {
public:
    TutorialCutTree(IShowQuestPoint& points, app::PlayerLookAt& playerLookAt)
        : _points(points), _playerLookAt(playerLookAt) {}
    // TutorialGetStone bears the same quest name. The step indexes keep them apart: 1 to 2 here, 4
    // to 5 there.
    std::string Quest() const override { return "MoveToPoint"; }
    int StartStepIndex() const override { return 1; }
    int EndStepIndex() const override { return 2; }
    void StartStep(const FullInfoQuest&) override;
    void EndStep() override;

private:
    IShowQuestPoint& _points;
    app::PlayerLookAt& _playerLookAt;
};

struct TutorialGetStone final : APointerExe {
    explicit TutorialGetStone(IShowQuestPoint& points) : APointerExe(points, "MoveToPoint", 4, 5, "StoneOre") {}
};
struct MainQuestsBanditCamp2SecondCamp final : APointerExe {
    explicit MainQuestsBanditCamp2SecondCamp(IShowQuestPoint& points)
        : APointerExe(points, "BanditCamp2", 0, 1, "BanditCamp2") {}
};

// Takes step 2 to 3 of StartFindKidnapped, right after the fuel step, 1 to 2, of
// MainQuestsStartFindKidnappedBurnFuelExe.
class MainQuestsStartFindKidnappedFlyUp final : public APointerExe {
public:
    MainQuestsStartFindKidnappedFlyUp(IShowQuestPoint& points, world::TurnSwitcher& turnSwitcher)
        : APointerExe(points, "StartFindKidnapped", 2, 3, "Engine"), _turnSwitcher(turnSwitcher) {}

private:
    void OnMarkerClick() override;
    world::TurnSwitcher& _turnSwitcher;
};

// --- The wreck of his first raft, and rubbish ---

class DestroyedRaftExe : public APointerExe {
public:
    // The end is derived from the start, so a subclass gives one number: 0 for FindRaft ends at 1,
    // and 4 for RepairRaft ends at 5. Both open the same wreck on a click.
    DestroyedRaftExe(IShowQuestPoint& points, worldmap::IBaseBuildingsManager& buildings, int step, std::string point)
        : APointerExe(points, "RepairRaft", step, step + 1, std::move(point)), _buildings(buildings) {}

private:
    void OnMarkerClick() override;
    worldmap::IBaseBuildingsManager& _buildings;
};
struct TutorialFindRaftExe final : DestroyedRaftExe {
    TutorialFindRaftExe(IShowQuestPoint& points, worldmap::IBaseBuildingsManager& buildings)
        : DestroyedRaftExe(points, buildings, 0, "FindRaft") {}
};
struct TutorialRepairRaftExe final : DestroyedRaftExe {
    TutorialRepairRaftExe(IShowQuestPoint& points, worldmap::IBaseBuildingsManager& buildings)
        : DestroyedRaftExe(points, buildings, 4, "RepairRaft") {}
};
// Spans the whole quest and not a step, so a click on the wreck also opens it between the two
// marker steps, when neither DestroyedRaftExe is at work.
class TutorialRepairRaftQuestExe final : public engine::Implements<ITutorialExe> {
public:
    TutorialRepairRaftQuestExe(worldmap::IBaseBuildingsManager& buildings, app::StatisticsHappened& happened);
    std::string Quest() const override { return "RepairRaft"; }
    void StartQuest(const FullInfoQuest&) override { _isRun = true; }
    void EndQuest() override { _isRun = false; }

private:
    // Read by the listener that the constructor sets; false until StartQuest, so earlier clicks
    // are ignored.
    bool _isRun = false;
};

struct SearchTrashNeeds {
    using FromContainer = void;
    IShowQuestPoint& _points;
    worldmap::BaseBuildingsSaver& _saver;
    worldmap::RestoreBaseBuilding& _restore;
    app::StatisticsHappened& _happened;
};
// Leads from heap to heap.
class SearchTrash final : public APointerExe, SearchTrashNeeds {
public:
    // APointerExe is built before SearchTrashNeeds, so its constructor gets _points from the
    // parameter and not from the inherited member, which doesn't exist yet at that time. The same
    // order holds for CraftBandage.
    explicit SearchTrash(SearchTrashNeeds needs);
    void StartStep(const FullInfoQuest&) override;
    void EndStep() override;

private:
    // A click only checks the heaps again; the pointer moves if the first unsearched heap has
    // changed.
    void OnMarkerClick() override { Next(); }
    void Next();
    int First() const;  // that isn't searched yet
    // 0 outside the step, 1 to 3 for the heap he is led to, 4 once all are searched.
    int _currentTrash = 0;
};

struct CraftBandageNeeds {
    using FromContainer = void;
    IShowQuestPoint& _points;
    worldmap::IBaseBuildingsManager& _buildings;
    worldmap::OpenStationInBuilding& _opened;
    world::MapLocationsPositionManager& _positions;
    actions::Movement& _player;
};
class CraftBandage final : public APointerExe, CraftBandageNeeds {
public:
    explicit CraftBandage(CraftBandageNeeds needs);
    void StartStep(const FullInfoQuest& quest) override;
    void EndStep() override;

private:
    void OnMarkerClick() override;
    // _isStarted follows the step, while _isPosReset outlives it and limits the reset of positions
    // to one for each object.
    bool _isStarted = false, _isPosReset = false;
};

// --- Those that put something into Ribfield ---

struct AnimalExeNeeds {
    using FromContainer = void;
    // What the base AExeInPlace needs, nested here so that a single argument serves both layers.
    AExeInPlaceNeeds _place;
    world::FlyView& _raft;
    engine::Physics& _physics;
    enemies::IIndependentEnemyFabric& _fabric;
    app::ResourceManager& _resources;
    app::PlayerLookAt& _playerLookAt;
};
// Brings one animal on arrival and destroys it when the quest ends. Subclasses give the quest and
// the animal's uid. One that has to wait overrides Arrive and calls Bring later, as
// MainQuestsGetMeat does.
class AnimalExe : public AExeInPlace, protected AnimalExeNeeds {
public:
    AnimalExe(AnimalExeNeeds needs, std::string quest, std::string animal);
    void EndQuest() override;

protected:
    void Arrive(engine::SceneObject&) override { Bring(); }
    void Bring();

private:
    const std::string _uid;
    // Null until Bring succeeds. Bring tests it to avoid a second animal, and EndQuest to see
    // whether there is one to destroy.
    engine::Ref<engine::SceneObject> _animal;
};
struct MainQuestsGetLeather final : AnimalExe {
    explicit MainQuestsGetLeather(AnimalExeNeeds needs) : AnimalExe(needs, "GetLeather", "Wolf") {}
};
// Brings the snake once the raft hangs still.
class MainQuestsGetMeat final : public AnimalExe, public engine::ITickable {
public:
    using Interfaces = std::tuple<ITutorialExe*, engine::ITickable*>;
    explicit MainQuestsGetMeat(AnimalExeNeeds needs) : AnimalExe(needs, "GetMeat", "Snake") {}
    void EndQuest() override;
    void Tick() override;

private:
    // Takes the place of the base's immediate Bring: the arrival only leaves a request, which Tick
    // carries out when the flight is over.
    void Arrive(engine::SceneObject&) override { _needCreateObject = true; }
    bool _needCreateObject = false;
};

struct MainQuestsCollectLogNeeds {
    using FromContainer = void;
    AExeInPlaceNeeds _place;
    app::ResourceManager& _resources;
    world::FlyView& _raft;
    app::StatisticsAdd& _statisticsAdd;
    app::PlayerLookAt& _playerLookAt;
};
class MainQuestsCollectLog final : public AExeInPlace, MainQuestsCollectLogNeeds {
public:
    explicit MainQuestsCollectLog(MainQuestsCollectLogNeeds needs);

private:
    // Marks the ten trees nearest to the raft, or fewer if the place has fewer, and turns the
    // player to the nearest.
    void Arrive(engine::SceneObject& place) override;
};

// --- The rest ---

class MainQuestsFlightStop final : public engine::Implements<ITutorialExe, engine::ITickable> {
public:
    MainQuestsFlightStop(engine::Clock& clock, app::StatisticsAdd& statisticsAdd)
        : _clock(clock), _statisticsAdd(statisticsAdd) {}
    std::string Quest() const override { return "FlightStop"; }
    void StartQuest(const FullInfoQuest&) override { _isQuestStart = true; }
    // _pauseTime stays as it is, so a new start within 1.5 seconds of the last signal waits out
    // the rest.
    void EndQuest() override { _isQuestStart = false; }
    void Tick() override;

private:
    engine::Clock& _clock;
    app::StatisticsAdd& _statisticsAdd;
    bool _isQuestStart = false;
    // The real clock time before which Tick stays silent; 0 lets the first signal through at once.
    double _pauseTime = 0;
};

class MainQuestsShootoutMountain final : public engine::Implements<ITutorialExe> {
public:
    MainQuestsShootoutMountain(app::StatisticsHappened& happened, app::StatisticsAdd& statisticsAdd);
    std::string Quest() const override { return "ShootoutMountain"; }
    // Start and end have nothing to do: the listener set in the constructor does the work and
    // counts deaths whether or not the quest runs.
    void StartQuest(const FullInfoQuest&) override {}
    void EndQuest() override {}
};

struct MainQuestsLearnEngineNeeds {
    using FromContainer = void;
    engine::World& _world;
    app::PlayerLookAt& _playerLookAt;
    ui::WindowsOpenSequencer& _sequencer;
};
class MainQuestsLearnEngine final : public engine::Implements<ITutorialExe>, MainQuestsLearnEngineNeeds {
public:
    explicit MainQuestsLearnEngine(MainQuestsLearnEngineNeeds needs) : MainQuestsLearnEngineNeeds(needs) {}
    std::string Quest() const override { return "LearnEngine"; }
    void StartQuest(const FullInfoQuest&) override;
    void EndQuest() override;

private:
    // Null when no engine stands in the world. Start and end both go through it, so they pick the
    // arrow by the same rule.
    engine::SceneObject* ShowArrow(bool on);  // over the engine, which it returns
};

// The first pistol, in the house that he searches.
struct MainQuestsSearchHomeNeeds {
    using FromContainer = void;
    AExeInPlaceNeeds _place;
    // Remembers that the pistol was found; the class keeps no flag of its own, so Arrive asks the
    // store each time.
    framework::IDataService& _store;
    loot::FreeResHit& _freeResHit;
};
class MainQuestsSearchHome final : public AExeInPlace, MainQuestsSearchHomeNeeds {
public:
    explicit MainQuestsSearchHome(MainQuestsSearchHomeNeeds needs);

private:
    void Arrive(engine::SceneObject& place) override;
};

struct TutorialDropContainerExeNeeds {
    using FromContainer = void;
    app::ResourceManager& _resources;
    building::NewBuildProxyHelper& _builds;
    loot::DropContainerManager& _drops;
    world::FlyView& _raft;
    engine::Physics& _physics;
    actions::Movement& _player;
    ui::AlertsShow& _alertsShow;
    app::PlayerLookAt& _playerLookAt;
};
// A crate on the raft, to be opened.
class TutorialDropContainerExe final : public engine::Implements<ITutorialExe>, TutorialDropContainerExeNeeds {
public:
    explicit TutorialDropContainerExe(TutorialDropContainerExeNeeds needs) : TutorialDropContainerExeNeeds(needs) {}
    std::string Quest() const override { return "GetDrop"; }
    void StartQuest(const FullInfoQuest&) override;
    void EndQuest() override;

private:
    // A world position: a free floor of the raft if there is one, otherwise a point near the
    // player, so the crate always gets a place.
    engine::Vector3 FindPlace() const;
    // Keeps StartQuest from making a second crate and tells EndQuest whether there is one to
    // destroy.
    engine::Ref<engine::SceneObject> _drop;
};

// --- Those that tell in an alert what is to be done ---

struct AbstractExeWithAlertsNeeds {
    using FromContainer = void;
    ui::AlertsShow& _alertsShow;
    ui::AlertsHide& _alertsHide;
    app::PlayerLookAt& _playerLookAt;
};
// Shows an alert for the length of one step. A subclass that overrides StartStep or EndStep has to
// call the base version as well, or the alert isn't shown or hidden.
class AbstractExeWithAlerts : public engine::Implements<ITutorialExeBySteps>, protected AbstractExeWithAlertsNeeds {
public:
    AbstractExeWithAlerts(AbstractExeWithAlertsNeeds needs, std::string quest, int step, std::string alertKey)
        : AbstractExeWithAlertsNeeds(needs), _quest(std::move(quest)), _step(step), _alertKey(std::move(alertKey)) {}
    std::string Quest() const final { return _quest; }
    // Final like its neighbours, so the constructor alone decides the quest and the step: 5 for
    // the foundations gives the indexes 5 and 6.
    int StartStepIndex() const final { return _step; }
    int EndStepIndex() const final { return _step + 1; }
    void StartStep(const FullInfoQuest&) override;
    void EndStep() override;

private:
    const std::string _quest;
    const int _step;
    const std::string _alertKey;
};

class TutorialBuildFoundationsExe final : public AbstractExeWithAlerts {
public:
    TutorialBuildFoundationsExe(AbstractExeWithAlertsNeeds needs, world::FlyView& raft)
        : AbstractExeWithAlerts(needs, "BuildFoundations", 5, "Tutorial.7"), _raft(raft) {}
    void StartStep(const FullInfoQuest& quest) override;

private:
    world::FlyView& _raft;
};

struct AbstractExeWithLookAtStationNeeds {
    using FromContainer = void;
    AbstractExeWithAlertsNeeds _alerts;
    building::NewBuildProxyHelper& _builds;
    app::PlayerStopLookAt& _playerStopLookAt;
};
// Adds to the alert a way to turn the player to a built station. Nothing here calls LookAtStation
// by itself; the subclass picks the moment, the station and the shift from its centre.
class AbstractExeWithLookAtStation : public AbstractExeWithAlerts, protected AbstractExeWithLookAtStationNeeds {
public:
    AbstractExeWithLookAtStation(AbstractExeWithLookAtStationNeeds needs, std::string quest, int step,
                                 std::string alertKey)
        : AbstractExeWithAlerts(needs._alerts, std::move(quest), step, std::move(alertKey)),
          AbstractExeWithLookAtStationNeeds(needs) {}

protected:
    // Turns him to a station of the raft, and answers it; none if there is none.
    engine::SceneObject* LookAtStation(const std::string& uid, engine::Vector3 shiftFromCenter, float seconds);
};

struct MainQuestsStartFindKidnappedBurnFuelExeNeeds {
    using FromContainer = void;
    // Unpacked layer by layer: this goes to AbstractExeWithLookAtStation, which hands its _alerts
    // on to AbstractExeWithAlerts.
    AbstractExeWithLookAtStationNeeds _look;
    IShowQuestPoint& _points;
    stations::BurnerManager& _burner;
    stations::BurnerPanelManager& _burnerPanel;
    engine::World& _world;
    ui::WindowsOpenSequencer& _sequencer;
    chains::FlyingFingerSignal& _flyingFinger;
    app::OpenStation& _openStation;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsHappened& _happened;
};
// A finger shows how a log comes into the burner.
class MainQuestsStartFindKidnappedBurnFuelExe final : public AbstractExeWithLookAtStation,
                                                      public engine::ITickable,
                                                      MainQuestsStartFindKidnappedBurnFuelExeNeeds {
public:
    using Interfaces = std::tuple<ITutorialExeBySteps*, engine::ITickable*>;
    explicit MainQuestsStartFindKidnappedBurnFuelExe(MainQuestsStartFindKidnappedBurnFuelExeNeeds needs);
    void StartStep(const FullInfoQuest& quest) override;
    void EndStep() override;
    void Tick() override;

private:
    void OpenBurner();
    // Only marks the two cells. The flight is started by the signal that Tick sends right after
    // it.
    void ShowFinger();
    // Lets the listener ignore a burner that is opened outside the step.
    bool _isStarted = false;
    // Any other value is the real clock time of the next check, half a second after the last.
    double _nextLook = 0;    // 0: he hasn't opened the burner yet
    // Compared with the new state so that a statistic is sent only on a change; empty while
    // nothing has been told in this step.
    std::string _lastState;  // of the burner, as told
};

}  // namespace quests
