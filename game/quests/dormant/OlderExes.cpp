/*
 * Carries out quest steps by turning the player towards things, marking or creating them, and
 * reacting to what he does. StartQuest, StartStep or Arrive sets the scene; marker clicks, Tick
 * and the signals heard in the constructors then move it on, and several End methods take back
 * what was begun. Because listening begins at construction, before a step has started, several
 * handlers first test a flag or number that is set only while their quest or step runs. Progress
 * goes out as statistics keys.
 */
#include "game/quests/dormant/OlderExes.h"

#include "engine/container/Service.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/Movement.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/pieces/NewBuildProxyHelper.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/chains/fingers/FlyingFingerComponent.h"
#include "game/chains/fingers/FlyingFingerSignal.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/cells/AbstractDragCell.h"
#include "game/items/table/Items.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/quests/points/IShowQuestPoint.h"
#include "game/quests/points/QuestPoint.h"
#include "game/quests/scenery/QuestScenery.h"
#include "game/quests/windows/QuestDescriptionWindowManager.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/stations/burner/BurnerPanelManager.h"
#include "game/stations/model/OpenStation.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/alerts/AlertData.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/WindowsOpenSequencer.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"
#include "game/world/flight/TurnSwitcher.h"
#include "game/world/places/MapLocationsPositionManager.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

#include <algorithm>
#include <cmath>

namespace quests {

using engine::Vector3;
using worldmap::BaseBuildingEnterPlaceState;

// The arrow becomes a child of the object it marks, so it moves along with it, and the height is
// local to that object. Without the prefab nothing is marked and the caller simply goes on.
static void PutArrow(app::ResourceManager& resources, engine::SceneObject& over, float up) {
    if (const auto arrow = resources.GetPrefab(app::ResourceFolders::Pickables, "Arrow"))
        engine::Instantiate(arrow->Object(), &over).GetTransform().SetLocalPosition(Vector3::Up() * up);
}

// --- Sand ---

Vector3 FindFreePlaceOnSandForQuests::Find() const {
    // Walks outwards ring by ring, so a nearer ring wins over a farther one. The radii run from 25
    // to 25 + 9 * 5 = 70, with 24 directions 15 degrees apart, which makes at most 240 sweeps. The
    // first good spot ends the search.
    constexpr int rings = 10, directions = 24;
    constexpr float nearest = 25, apart = 5, turn = 6.2831853f / directions;
    const engine::Transform& raft = _raft.GetTransform();
    for (int ring = 0; ring < rings; ++ring)
        for (int i = 0; i < directions; ++i) {
            const float angle = turn * static_cast<float>(i), radius = nearest + apart * static_cast<float>(ring);
            // The start is 2 above the raft and Probe adds 15, so a sweep of 150 runs from 17
            // above the raft to 133 below it.
            const Vector3 way{radius * std::cos(angle), 2, radius * std::sin(angle)};
            if (const auto found = Probe(raft.Position() + way)) return *found;
        }
    // Reached when none of the probes found sand. This point beside the raft isn't checked, but it
    // spares the caller from handling an empty answer.
    return raft.Position() + raft.Right() * 8.5f + Vector3::Up() * 3.5f;
}
// Drops a small box straight down and judges the whole column. A single hit that has no tag, is
// tagged Rock or lies on the Foundation layer rejects it, even if sand was met before, because the
// loop goes on after finding sand. No hits, or hits without sand, give an empty answer too.
std::optional<Vector3> FindFreePlaceOnSandForQuests::Probe(Vector3 above) const {
    constexpr float up = 15, deep = 150, width = 0.6f;
    const auto hits = _physics.SweepAll(engine::Probe::Box(above + Vector3::Up() * up, {width, width, width}),
                                        -Vector3::Up(), {.Length = deep, .Triggers = false});
    std::optional<Vector3> sand;
    for (const engine::Hit& hit : hits) {
        const engine::SceneObject& object = *hit.Object();
        if (object.Tag().empty() || object.Tag() == "Rock" || object.Layer() == engine::Layers::Number("Foundation"))
            return {};
        // Keeps the first sand in the order of the hits; later sand doesn't replace it.
        if (!sand && object.Tag() == "Sand") sand = hit.Point;
    }
    return sand;
}

// --- Those that only lead ---

void TutorialCutTree::StartStep(const FullInfoQuest&) {
    // The tree's position isn't known here, so the look waits for the answer, which brings the
    // point that was found. The request carries Quest(), the same key by which EndStep stops the
    // pointer.
    _points.FindAndShowPointer({.Uid = "Tree", .Quest = Quest(), .Answer = {this, [this](QuestPoint& tree) {
                                                                                _playerLookAt.Fire(
                                                                                    tree.GetTransform().Position(), 2);
                                                                            }}});
}
void TutorialCutTree::EndStep() { _points.StopShow(Quest()); }

// The click asks for a flight with takeoff directly; no window is opened here.
void MainQuestsStartFindKidnappedFlyUp::OnMarkerClick() {
    _turnSwitcher.Fire(world::TypeSwitchers::FlightStartWithTakeoff);
}

// --- The wreck of his first raft, and rubbish ---

static constexpr const char* RAFT = "DestroyedRaft";

void DestroyedRaftExe::OnMarkerClick() { _buildings.OpenBuilding(RAFT, BaseBuildingEnterPlaceState::CanRepair); }

// A second way to the wreck besides the marker of DestroyedRaftExe: a click on the place itself
// opens the same building in the same state. _isRun keeps clicks outside the quest from doing so.
TutorialRepairRaftQuestExe::TutorialRepairRaftQuestExe(worldmap::IBaseBuildingsManager& buildings,
                                                       app::StatisticsHappened& happened) {
    happened.Listen(this, [&, this](const std::string& key, int) {
        if (_isRun && key == "LocStartDestroyedRaft.click")
            buildings.OpenBuilding(RAFT, BaseBuildingEnterPlaceState::CanRepair);
    });
}

// Heaps count from 1, so they are Trash1, Trash2 and Trash3. That leaves 0 free to mean that he is
// led to none.
static std::string Trash(int number) { return "Trash" + std::to_string(number); }
static constexpr int TRASHES = 3;

SearchTrash::SearchTrash(SearchTrashNeeds needs)
    : APointerExe(needs._points, "CureShadow", 0, 1, ""), SearchTrashNeeds(needs) {
    // _currentTrash is 0 outside the step, so trash taken then doesn't move the pointer.
    _happened.Listen(this, [this](const std::string& key, int) {
        if (_currentTrash && key == "base.take.trash") Next();
    });
}
// Counts past the removed heaps. With Trash1 and Trash2 removed it gives 3; with all three removed
// it gives 4, one past the last, which Next takes as nothing left.
int SearchTrash::First() const {
    int first = 1;
    while (first <= TRASHES && _saver.IsRemoved(Trash(first))) ++first;
    return first;
}
// Asks for the heaps that aren't removed to be restored, from 3 down to 1. _currentTrash must be 0
// before Next: if it still held the number of the same heap, Next would see no change and set no
// pointer.
void SearchTrash::StartStep(const FullInfoQuest&) {
    for (int i = TRASHES; i > 0; --i)
        if (!_saver.IsRemoved(Trash(i))) _restore.Fire(Trash(i));
    _currentTrash = 0;
    Next();
}
// The exchange stores the new number before either test. Say he is led to 1 and Trash1 is removed:
// First gives 2, the old 1 differs, and the pointer goes to Trash2. A repeated call for the same
// heap sets no new pointer. After the last heap 4 is stored and he is led nowhere.
void SearchTrash::Next() {
    if (const int next = First(); std::exchange(_currentTrash, next) != next && next <= TRASHES) LeadTo(Trash(next));
}
void SearchTrash::EndStep() {
    _currentTrash = 0;
    APointerExe::EndStep();
}

CraftBandage::CraftBandage(CraftBandageNeeds needs)
    : APointerExe(needs._points, "CureShadow", 0, 1, "Laboratory"), CraftBandageNeeds(needs) {
    _opened.Listen(this, [this](const std::string& station) {
        // The exchange must stay last: the flag is then spent only by a laboratory opened during
        // the step. It is never cleared, so the reset happens once for each object and not once
        // for each step.
        if (!_isStarted || !station.ends_with(".Laboratory") || std::exchange(_isPosReset, true)) return;
        // Read before the reset and written back after it, so the player stays where he was,
        // whatever ResetPosition does to him.
        const Vector3 position = _player.Position();
        _positions.ResetPosition();
        _player.SetPosition(position);
    });
}
void CraftBandage::StartStep(const FullInfoQuest& quest) {
    _isStarted = true;
    APointerExe::StartStep(quest);
}
void CraftBandage::EndStep() {
    _isStarted = false;
    APointerExe::EndStep();
}
void CraftBandage::OnMarkerClick() { _buildings.OpenBuilding("Laboratory", BaseBuildingEnterPlaceState::Downtime); }

// --- Those that put something into Ribfield ---

AnimalExe::AnimalExe(AnimalExeNeeds needs, std::string quest, std::string animal)
    : AExeInPlace(needs._place, std::move(quest), "Loc_Quest1"), AnimalExeNeeds(needs), _uid(std::move(animal)) {}
// A second arrival brings no second animal while the first is there. The arrow and the look need
// the animal, so they come only if the fabric has made one. It appears 1.5 above the spot that
// Find gives.
void AnimalExe::Bring() {
    if (_animal) return;
    _animal =
        _fabric.Create(_uid, FindFreePlaceOnSandForQuests(_raft, _physics).Find() + Vector3::Up() * 1.5f, {}, true);
    if (!_animal) return;
    PutArrow(_resources, *_animal, 0.9f);
    _playerLookAt.Fire(_animal->GetTransform().Position(), 1.5f);
}
void AnimalExe::EndQuest() {
    AExeInPlace::EndQuest();
    if (_animal) _animal->Destroy();
}

// Drops a request that still waits; otherwise a later Tick would bring the snake after the quest
// has ended.
void MainQuestsGetMeat::EndQuest() {
    _needCreateObject = false;
    AnimalExe::EndQuest();
}
// Waits out flight, takeoff and landing, because the search for sand measures from the raft's
// position. The request is used up before acting, so it is tried once: if Place() gives nothing by
// then, no snake comes until the next arrival.
void MainQuestsGetMeat::Tick() {
    if (!_needCreateObject || world::FlyManager::IsFly() || world::FlyManager::IsLandingOrTakeOff) return;
    _needCreateObject = false;
    if (Place()) Bring();
}

MainQuestsCollectLog::MainQuestsCollectLog(MainQuestsCollectLogNeeds needs)
    : AExeInPlace(needs._place, "CollectLog", "Loc_Quest1"), MainQuestsCollectLogNeeds(needs) {}
void MainQuestsCollectLog::Arrive(engine::SceneObject& place) {
    constexpr std::size_t most = 10;
    // Sent before the trees are looked for, so it goes out even when there are none.
    _statisticsAdd.Fire("show.collect.log.dialog", 1);
    auto trees = place.GetAllBelow<loot::ResComponentMarker>();
    std::erase_if(trees, [](const auto* each) { return each->Uid.find("Tree") == std::string::npos; });
    // Must come before the end of the method, where trees[0] is read.
    if (trees.empty()) return engine::LogError("no trees for the quest CollectLog");
    // Nearest to the raft first; trees at equal distance keep the order in which they were found.
    // Of 14 trees, the 4 farthest are then cut off and get no arrow.
    std::ranges::stable_sort(trees, {}, [&](const auto* each) {
        return Distance(each->GetTransform().Position(), _raft.GetTransform().Position());
    });
    if (trees.size() > most) trees.resize(most);
    for (auto* each : trees)
        if (!each->Object().template GetBelow<JumpingArrow>()) PutArrow(_resources, each->Object(), 1);
    _playerLookAt.Fire(trees[0]->GetTransform().Position(), 1.5f);
}

// --- The rest ---

void MainQuestsFlightStop::Tick() {
    // Repeats the key for as long as the quest runs, with a pause of 1.5 seconds by the real
    // clock. Sent at 10.0, it goes out again on the first tick at 11.5 or later.
    constexpr double pause = 1.5;
    if (!_isQuestStart || _clock.Real() < _pauseTime) return;
    _statisticsAdd.Fire("show.flight.button", 1);
    _pauseTime = _clock.Real() + pause;
}

MainQuestsShootoutMountain::MainQuestsShootoutMountain(app::StatisticsHappened& happened,
                                                       app::StatisticsAdd& statisticsAdd) {
    // Folds two keys into one, so a bot and the boss count the same, 1 for each death.
    happened.Listen(this, [&](const std::string& key, int) {
        if (key == "enemy.dead.MountainBot" || key == "enemy.dead.MountainBoss")
            statisticsAdd.Fire("kill.mountain.bot", 1);
    });
}

// Stops at the first station whose building is Engine. The search includes inactive objects, since
// an arrow that is switched off couldn't otherwise be found and switched on. Arrows with another
// Index keep their state. The station is returned even if it has no such arrow.
engine::SceneObject* MainQuestsLearnEngine::ShowArrow(bool on) {
    for (auto* station : _world.FindAll<stations::UIStationComponent>()) {
        if (station->Building() != "Engine") continue;
        for (auto* arrow : station->Object().GetAllBelow<JumpingArrow>(engine::Inactive::Include))
            if (arrow->Index == 1) arrow->Object().SetActive(on);
        return &station->Object();
    }
    return nullptr;
}
void MainQuestsLearnEngine::StartQuest(const FullInfoQuest&) {
    if (const engine::SceneObject* station = ShowArrow(true))
        _playerLookAt.Fire(station->GetTransform().Position() + Vector3::Up() * 1.5f, 1.5f);
}
void MainQuestsLearnEngine::EndQuest() {
    ShowArrow(false);
    // Queued whether or not ShowArrow found an engine.
    _sequencer.AddInQueue<QuestDescriptionWindowManager>(QuestDescriptionValue{.Type = QuestDescriptionType::Engine});
}

static constexpr const char* PISTOL_FOUND = "quest.SearchHome";

MainQuestsSearchHome::MainQuestsSearchHome(MainQuestsSearchHomeNeeds needs)
    : AExeInPlace(needs._place, "SearchHome", "Loc_Quest1"), MainQuestsSearchHomeNeeds(needs) {
    // Not tied to the quest's start, so a pistol taken earlier is remembered too. Saving at once
    // keeps the find even if the game ends soon after.
    _freeResHit.Listen(this, [this](loot::FreeResComponentMarker& thing, int) {
        if (thing.Item != "Pistol") return;
        _store.SetBool(PISTOL_FOUND, true);
        _store.Save();
    });
}
// The point may be switched off within the place, hence the search among inactive objects. Once
// the pistol has been found, the point is left as it is.
void MainQuestsSearchHome::Arrive(engine::SceneObject& place) {
    if (_store.GetBool(PISTOL_FOUND)) return;
    for (auto* point : place.GetAllBelow<QuestPoint>(engine::Inactive::Include))
        if (point->Uid() == "TutorialPistol") point->Object().SetActive(true);
}

// A place where nobody stands.
Vector3 TutorialDropContainerExe::FindPlace() const {
    // A floor's position is local to the raft and becomes a world position first. The box is 0.75
    // * 2 = 1.5 wide and sweeps 2 upwards. Only a hit tagged Player refuses the floor; other hits
    // don't count. The first floor that passes is taken.
    constexpr float halfSize = 0.75f, up = 2;
    for (const building::NewBuildValue* floor : _builds.GetFreeWaterConstructions()) {
        const Vector3 place = _raft.GetTransform().PointToWorld(floor->Position);
        const auto box = engine::Probe::Box(place, Vector3{halfSize, halfSize, halfSize} * 2);
        const auto hits = _physics.SweepAll(box, Vector3::Up(), {.Length = up});
        if (std::ranges::none_of(hits, [](const engine::Hit& hit) { return hit.Object()->Tag() == "Player"; }))
            return place;
    }
    // With no floor left, a point 1.5 from the player along the world's forward axis, whichever
    // way he faces.
    return _player.Position() + Vector3::Forward() * 1.5f;
}
void TutorialDropContainerExe::StartQuest(const FullInfoQuest&) {
    const auto crate = _resources.GetPrefab(app::ResourceFolders::Drop, "Tutorial_Drop");
    // A crate left from an earlier start also ends it here, so a second one isn't made.
    if (!crate || _drop) return;
    // As a child of the raft the crate travels with it. FindPlace answers in world coordinates, so
    // the world position is set and not the local one.
    _drop = &engine::Instantiate(crate->Object(), &_raft.Object());
    _drop->GetTransform().SetPosition(FindPlace());
    // The prefab has to carry a DropContainerComponent, as the result of Get is dereferenced.
    _drops.CreateContainer(*_drop->Get<loot::DropContainerComponent>(), true);
    _playerLookAt.Fire(_drop->GetTransform().Position() + Vector3::Up() * 0.85f, 1.33f);
    _alertsShow.Fire("Tutorial.3");
}
void TutorialDropContainerExe::EndQuest() {
    if (_drop) _drops.FullDestroy(*_drop);
}

// --- Those that tell in an alert what is to be done ---

void AbstractExeWithAlerts::StartStep(const FullInfoQuest&) { _alertsShow.Fire(_alertKey); }
// Hides by alert type and not by _alertKey.
void AbstractExeWithAlerts::EndStep() { _alertsHide.Fire(ui::AlertTypes::SecondPermanent); }

void TutorialBuildFoundationsExe::StartStep(const FullInfoQuest& quest) {
    constexpr float far = 100, soon = 0.2f;
    const engine::Transform& raft = _raft.GetTransform();
    AbstractExeWithAlerts::StartStep(quest);
    // A point 100 to the right of the raft serves as a direction to look in, not as a spot to
    // reach.
    _playerLookAt.Fire(raft.Position() + raft.Right() * far, soon);
}

// Searches the built pieces and takes the first with this uid; pieces without an object have no
// position and are passed over. The old look is stopped before the new one is asked for, since in
// the other order the stop would come after the new look.
engine::SceneObject* AbstractExeWithLookAtStation::LookAtStation(const std::string& uid, Vector3 shiftFromCenter,
                                                                 float seconds) {
    for (const building::NewBuildFullValue& piece : _builds.GetAll()) {
        if (!piece.Object || piece.Value->Uid != uid) continue;
        _playerStopLookAt.Fire();
        _playerLookAt.Fire(piece.Object->GetTransform().Position() + shiftFromCenter, seconds);
        return piece.Object;
    }
    engine::LogError("Не найден " + uid + ". Как так то");
    return nullptr;
}

static constexpr const char* FINGER = "Flying.Log";

MainQuestsStartFindKidnappedBurnFuelExe::MainQuestsStartFindKidnappedBurnFuelExe(
    MainQuestsStartFindKidnappedBurnFuelExeNeeds needs)
    : AbstractExeWithLookAtStation(needs._look, "StartFindKidnapped", 1, "Tutorial.8"),
      MainQuestsStartFindKidnappedBurnFuelExeNeeds(needs) {
    // Setting the time to now makes the next Tick check the burner at once. Until this key comes,
    // _nextLook is 0 and Tick does nothing.
    _happened.Listen(this, [this](const std::string& key, int) {
        if (_isStarted && key == "window.open.Burner") _nextLook = _world.GetClock().Real();
    });
}
// Turns him to the burner and marks it. The marker's click goes to OpenBurner; the watching in
// Tick begins only when the listener hears that the window is open.
void MainQuestsStartFindKidnappedBurnFuelExe::StartStep(const FullInfoQuest& quest) {
    AbstractExeWithLookAtStation::StartStep(quest);
    _isStarted = true;
    LookAtStation("Burner", Vector3::Up() * 1.85f, 1.5f);
    _points.FindAndShowPointer({.Uid = "Burner",
                                .Quest = Quest(),
                                .OnMarkerClick = {this, &MainQuestsStartFindKidnappedBurnFuelExe::OpenBurner}});
}
// Leaves after the first burner; with none in the world the click does nothing.
void MainQuestsStartFindKidnappedBurnFuelExe::OpenBurner() {
    for (auto* station : _world.FindAll<stations::UIStationComponent>())
        if (station->Building() == "Burner") return _openStation.Fire(*station);
}
// Checks twice a second but acts only on a change. Say the window opens at 20.0 with an empty
// burner: burner.empty is sent and the finger starts. At 20.5 it is still empty, the exchange
// finds the same text, and nothing is sent. Once a log is in, the next check sends
// burner.contain.item and stops the finger.
void MainQuestsStartFindKidnappedBurnFuelExe::Tick() {
    constexpr double period = 0.5;
    const double now = _world.GetClock().Real();
    if (!_nextLook || now < _nextLook) return;
    _nextLook = now + period;
    const bool isEmpty = _burner.IsEmpty();
    const char* state = isEmpty ? "burner.empty" : "burner.contain.item";
    if (std::exchange(_lastState, state) == state) return;
    _statisticsAdd.Fire(state, 1);
    // The cells are marked before the signal goes out, so the finger has its two ends when it
    // starts.
    if (isEmpty) ShowFinger();
    _flyingFinger.Fire(FINGER, isEmpty);
}
// The finger flies from the logs that he carries to the burner's first cell.
void MainQuestsStartFindKidnappedBurnFuelExe::ShowFinger() {
    // GetOrAdd reuses the component when the burner runs empty again, so a cell doesn't gather
    // several.
    const auto mark = [](items::AbstractDragCell& cell, int number) {
        cell.Object().GetOrAdd<chains::FlyingFingerComponent>().Set(FINGER, number);
    };
    const auto cells = _world.FindAll<items::AbstractDragCell>();
    const auto logs =
        std::ranges::find_if(cells, [](const auto* each) { return each->Item() && each->Item()->Uid.Uid == "Log"; });
    const auto fuel = _burnerPanel.GetCells();
    // Number 0 is the start and 1 the end. If either cell is missing, neither is marked.
    if (logs != cells.end() && !fuel.empty()) mark(**logs, 0), mark(*fuel.front(), 1);
}
// Makes a later start behave like the first: _nextLook at 0 keeps Tick idle until the window opens
// again, and the cleared _lastState makes the first state count as a change. The finger is
// switched off in whatever state the burner was.
void MainQuestsStartFindKidnappedBurnFuelExe::EndStep() {
    AbstractExeWithLookAtStation::EndStep();
    _isStarted = false, _nextLook = 0;
    _lastState.clear();
    _flyingFinger.Fire(FINGER, false);
    _points.StopShow(Quest());
    _sequencer.AddInQueue<QuestDescriptionWindowManager>(QuestDescriptionValue{.Type = QuestDescriptionType::Burner});
}

}  // namespace quests

// Lists the concrete classes. The shared bases, such as AnimalExe and DestroyedRaftExe, are absent
// because they serve only to be derived from.
SERVICE(quests::FindFreePlaceOnSandForQuests)
SERVICE(quests::TutorialCutTree)
SERVICE(quests::TutorialGetStone)
SERVICE(quests::MainQuestsBanditCamp2SecondCamp)
SERVICE(quests::MainQuestsStartFindKidnappedFlyUp)
SERVICE(quests::TutorialFindRaftExe)
SERVICE(quests::TutorialRepairRaftExe)
SERVICE(quests::TutorialRepairRaftQuestExe)
SERVICE(quests::SearchTrash)
SERVICE(quests::CraftBandage)
SERVICE(quests::MainQuestsGetLeather)
SERVICE(quests::MainQuestsGetMeat)
SERVICE(quests::MainQuestsCollectLog)
SERVICE(quests::MainQuestsFlightStop)
SERVICE(quests::MainQuestsShootoutMountain)
SERVICE(quests::MainQuestsLearnEngine)
SERVICE(quests::MainQuestsSearchHome)
SERVICE(quests::TutorialDropContainerExe)
SERVICE(quests::TutorialBuildFoundationsExe)
SERVICE(quests::MainQuestsStartFindKidnappedBurnFuelExe)
