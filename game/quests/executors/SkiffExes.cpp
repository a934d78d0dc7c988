// The road home on a borrowed skiff: five wrecks and what hears him there, no fuel, ten cans, up again.

#include "engine/animation/ClipPlayer.h"
#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/World.h"
#include "engine/time/Later.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/timelines/TimelineSignals.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/monster/MonsterBanner.h"
#include "game/creatures/monster/MonsterManager.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/monster/MonsterSummoner.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/creatures/noise/NoiseManager.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/table/IEnemyModels.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/loot/drops/IDropGenerator.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/loot/free/MapLocationFreeResourcesManager.h"
#include "game/npc/dialogs/ModernDialogSmallWindowManager.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/quests/executors/ExecutorBases.h"
#include "game/quests/points/IShowQuestPoint.h"
#include "game/quests/points/QuestPoint.h"
#include "game/quests/scenery/QuestScenery.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/alerts/AlertData.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/OpenGlobalMapSignal.h"

#include <algorithm>
#include <optional>

namespace quests {

static constexpr const char *LEVER = "fly.switcher.click", *SEARCHED = "wreck.searched";

// --- Five wrecks ---

// What he has no room for may stay there.
static bool IsUnsearched(const HelpTutorialDropContainers& wreck, const loot::DropContainerManager& containers) {
    const auto* container = wreck.Get<loot::DropContainerComponent>();
    const loot::Container* held = containers.Find(wreck.Object());
    return container && !container->Dying() && !(held && held->IsAlreadyOpen);
}

struct TutorialSpawnDropContainersExeNeeds {
    using FromContainer = void;
    AExeInPlaceNeeds _place;
    engine::Later& _later;
    loot::IDropGenerator& _drops;
    const loot::DropContainerManager& _containers;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsHappened& _happened;
};
class TutorialSpawnDropContainersExe final : public AExeInPlace, TutorialSpawnDropContainersExeNeeds {
public:
    explicit TutorialSpawnDropContainersExe(TutorialSpawnDropContainersExeNeeds needs)
        : AExeInPlace(needs._place, "TakeOff", "Loc_Start_Ballon"), TutorialSpawnDropContainersExeNeeds(needs) {
        _happened.Listen(this, [this](const std::string& key, int) {
            if (Running() && key.starts_with("close.drop."))
                _later.In(this, 0, &TutorialSpawnDropContainersExe::Count);  // by then the empty container is gone
        });
    }
    void EndQuest() override {
        AExeInPlace::EndQuest();
        for (const auto* wreck : Wrecks()) wreck->ShowArrow(false);
    }

private:
    // Fills the wrecks once the place has filled its own containers.
    void Arrive(engine::SceneObject&) override { _later.In(this, 0, &TutorialSpawnDropContainersExe::Fill); }
    void Fill() {
        if (!Place() || !Running()) return;
        int next = 0;
        for (auto* wreck : Wrecks()) {
            const std::string kind = engine::Format("Tutorial_drop_loc_start_0{0}", next++ % 3 + 1);
            if (wreck->Get<loot::DropContainerComponent>()) continue;
            auto& container = wreck->Object().Add<loot::DropContainerComponent>();
            container.Uid = wreck->IsFriend ? "Tutorial_corpse_loc_start_02" : kind;
            _drops.Generate(container, "Loc_Start_Ballon");
        }
        Count();
        if (!Running()->IsAnnouncedAgain && !std::exchange(_isTold, true)) _statisticsAdd.Fire("TakeOff.ShowDialog", 1);
    }
    // Shows an arrow over each that is left, and tells of those that he has searched since.
    void Count() {
        if (!Place() || !Running()) return;
        int left = 0;
        for (const auto* wreck : Wrecks()) {
            const bool isLeft = IsUnsearched(*wreck, _containers);
            wreck->ShowArrow(isLeft);
            left += isLeft;
        }
        if (const int more = Running()->SaveValue->Remaining.front().Count - left; more > 0)
            _statisticsAdd.Fire(SEARCHED, more);
    }
    std::vector<HelpTutorialDropContainers*> Wrecks() const {
        return Place() ? Place()->GetAllBelow<HelpTutorialDropContainers>()
                       : std::vector<HelpTutorialDropContainers*>();
    }
    bool _isTold = false;
};

// --- The burrower drives him off ---
// At first the sand hears him no better than elsewhere: he has time for the wrecks. So has whoever beats the burrower,
// until another one comes.

struct TutorialTakeOffExeNeeds {
    using FromContainer = void;
    engine::World& _world;
    const loot::DropContainerManager& _containers;
    engine::Later& _later;
    player::IHealth& _health;
    app::Damage& _damage;
    player::ExperienceManager& _experience;
    creatures::IEnemyModels& _enemyModels;
    creatures::MonsterManager& _monsters;
    creatures::MonsterBanner& _banner;
    creatures::MonsterSummoner& _summoner;
    creatures::MonsterSummon& _summon;
    creatures::MonsterDead& _monsterDead;
    creatures::AnxietyDrop& _anxietyDrop;
    const creatures::FightPause& _pause;
    chains::PlayTimeline& _playTimeline;
    chains::TimelineEnd& _timelineEnd;
    chains::TimelineFailed& _timelineFailed;
    ui::PauseSettings& _pauseSettings;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsHappened& _happened;
};
class TutorialTakeOffExe final : public engine::Implements<ITutorialExe, engine::ITickable>, TutorialTakeOffExeNeeds {
public:
    static constexpr const char *ESCAPE = "Escape", *TIMELINE_PLAY = "playTimeline.";
    static constexpr float HP_PERCENT = 0.5f;

    explicit TutorialTakeOffExe(TutorialTakeOffExeNeeds needs) : TutorialTakeOffExeNeeds(needs) {
        _summon.Listen(this, [this](auto&&...) {
            constexpr int weakened = 25;
            if (_isQuestStarted) _summoner.DecreaseHp(weakened);
        });
        _monsterDead.Listen(this, [this](auto&&...) {
            constexpr double toSearch = 150, toLoot = 20;
            if (!_isQuestStarted) return;
            _isBeaten = true;
            _nextComesAt = _pause.Now() + (HasSearchedAll() ? toLoot : toSearch);
        });
        _happened.Listen(this, [this](const std::string& key, int) {
            if (_nextComesAt && key.starts_with("close.drop."))
                _later.In(this, 0, &TutorialTakeOffExe::OnSearched);  // by then the empty container is gone
        });
        _damage.Listen(this, [this](auto&&...) {
            _later.In(this, 0, [this] {  // his health has sunk by then
                const float left = _health.GetCurrent();
                if (left > 0 && left <= _health.GetMax() * HP_PERCENT) Escape();
            });
        });
        _timelineEnd.Listen(this, &TutorialTakeOffExe::OnEnd);
        _timelineFailed.Listen(this, &TutorialTakeOffExe::OnEnd);
    }
    std::string Quest() const override { return "TakeOff"; }
    void StartQuest(const FullInfoQuest&) override {
        constexpr double toSearch = 90;
        _isQuestStarted = true;
        _isBeaten = false;
        _nextComesAt = _pause.Now() + toSearch;
    }
    void EndQuest() override {
        _isQuestStarted = creatures::NoiseManager::NEED_FAST_NOISE = false;
        _nextComesAt.reset();
    }
    void Tick() override {
        constexpr double warning = 10;
        if (!_nextComesAt || _pause.Rests()) return;
        if (!world::RecallManager::OnSurface)  // he comes back to a warning
            return void(_nextComesAt = std::max(*_nextComesAt, _pause.Now() + warning));
        if (_pause.Now() >= *_nextComesAt - warning) _banner.Show("MonsterAttack");
        if (_pause.Now() < *_nextComesAt) return;
        if (_isBeaten) return Escape();
        creatures::NoiseManager::NEED_FAST_NOISE = true;  // his next step calls it
        _nextComesAt.reset();
    }

private:
    void OnSearched() {
        constexpr double soon = 2;
        if (_nextComesAt && HasSearchedAll()) _nextComesAt = _pause.Now() + soon;
    }
    bool HasSearchedAll() const {
        return std::ranges::none_of(_world.FindAll<HelpTutorialDropContainers>(),
                                    [this](const auto* wreck) { return IsUnsearched(*wreck, _containers); });
    }
    void Escape() {
        _nextComesAt.reset();
        if (!_isQuestStarted || std::exchange(_isEscaping, true)) return;
        _anxietyDrop.Fire(0);
        if (const auto model = _enemyModels.GetModel(creatures::MonsterManager::MonsterUID, _experience.PlayerLevel()))
            _monsters.RemoveMonster(model->MaxHP);
        _pauseSettings.Fire(true);
        _statisticsAdd.Fire(TIMELINE_PLAY + std::string(ESCAPE), 1);
        _playTimeline.Fire(ESCAPE);  // where that cutscene is missing, TimelineFailed answers
    }
    void OnEnd(const std::string& uid) {
        if (uid != ESCAPE || !std::exchange(_isEscaping, false)) return;
        _pauseSettings.Fire(false);
        _statisticsAdd.Fire(SEARCHED, 5);  // those that he didn't come to are behind him, too
        _statisticsAdd.Fire(LEVER, 1);
    }
    bool _isQuestStarted = false, _isBeaten = false, _isEscaping = false;
    std::optional<double> _nextComesAt;  // in the time of fights
};

// --- Out of fuel ---

struct TutorialLandingExeNeeds {
    using FromContainer = void;
    AExeInPlaceNeeds _place;
    engine::World& _world;
    engine::Later& _later;
    ui::AlertsShow& _alertsShow;
    ui::AlertsHide& _alertsHide;
    ui::Shading& _shading;
    app::StatisticsAdd& _statisticsAdd;
    const npc::ModernDialogSmallWindowManager& _story;
    const app::PlayerManager& _player;
};
class TutorialLandingExe final : public AExeInPlace, TutorialLandingExeNeeds {
public:
    explicit TutorialLandingExe(TutorialLandingExeNeeds needs)
        : AExeInPlace(needs._place, "Landing", "FlyingLimbo"), TutorialLandingExeNeeds(needs) {}
    void EndQuest() override {
        AExeInPlace::EndQuest();
        for (auto* station : _world.FindAll<stations::UIStationComponent>())
            if (station->Building() == "Burner")
                for (auto* each : station->Object().GetAll<engine::Collider>()) each->SetEnabled(true);
    }

private:
    void Arrive(engine::SceneObject&) override {
        constexpr double untilDark = 2.5;
        world::FlyManager::SetIsFly(false);
        _alertsShow.Fire("Fuel.Finish");
        _later.In(this, untilDark, &TutorialLandingExe::Sink, engine::Timing::Real);
    }
    // Once Pell has spoken. He is silent before who is dead.
    void Sink() {
        constexpr float fade = 3;
        if (_story.IsSpeaking() && !_player.IsDead())
            return void(_later.In(this, 0.5, &TutorialLandingExe::Sink, engine::Timing::Real));
        const engine::Callback<> land(this, [this] {
            if (!Running()) return;
            _alertsHide.Fire(ui::AlertTypes::FirstFlash);
            _statisticsAdd.Fire(LEVER, 1);
        });
        _shading.ShowFromLight(land, fade);
        _later.In(this, fade + 0.5, land);  // something else may shade the picture meanwhile
    }
};

// In the open sky the wind turns an old propeller.
class RotateEngineInFlyLimbo final : public engine::Implements<> {
public:
    RotateEngineInFlyLimbo(world::MapLocationCreated& created, IShowQuestPoint& points) {
        created.Listen(this, [&, this](const std::string& location, engine::SceneObject&) {
            if (location != "FlyingLimbo") return;
            points.FindPointer({.Uid = "Engine",
                                .Quest = "Landing",
                                .Answer = {this, [](QuestPoint& point) { point.Get<engine::ClipPlayer>()->Play(); }}});
        });
    }
};

// --- Ten cans ---

// Shows the cans that were hidden, unless he has taken them.
class MainQuestsEscapePickUpFuel final : public AExeInPlace {
public:
    MainQuestsEscapePickUpFuel(AExeInPlaceNeeds place, loot::MapLocationFreeResourcesManager& things)
        : AExeInPlace(place, "GasFinder", "Loc_Corridor"), _things(things) {}

private:
    void Arrive(engine::SceneObject& place) override {
        for (auto* can : place.GetAllBelow<loot::FreeResComponentMarker>(engine::Inactive::Include))
            if (can->Uid == "FreeRes_Canister" && !can->Object().Active())
                can->Object().SetActive(_things.CreateResource("Loc_Corridor", *can));
    }
    loot::MapLocationFreeResourcesManager& _things;
};

// The big doors stand open from that quest on, for good.
class OpenBigDoorsListener final : public engine::Implements<> {
public:
    OpenBigDoorsListener(engine::World& world, world::MapLocationCreated& created, ModernQuestStart& start)
        : _world(world) {
        created.Listen(this, [this](const std::string& location, engine::SceneObject&) {
            if (location == LOCATION && (QuestsChecker::IsQuestRun(QUEST) || QuestsChecker::IsQuestCompleted(QUEST)))
                Open();
        });
        start.Listen(this, [this](const FullInfoQuest& quest) {
            if (quest.Uid() == QUEST && *world::MapLocationManager::CurrentLocation == LOCATION) Open();
        });
    }

private:
    static constexpr const char *QUEST = "GasFinder", *LOCATION = "Loc_Corridor";
    void Open() {
        if (auto* doors = _world.Find<OpenBigDoors>()) doors->Open();
    }
    engine::World& _world;
};

// --- Up again ---

struct MainQuestsEscapeRefuelBurnerNeeds {
    using FromContainer = void;
    IShowQuestPoint& _points;
    items::PlayerBackpacksManager& _things;
    stations::BurnerManager& _burner;
    ui::WindowsController& _windows;
    ui::Shading& _shading;
    world::OpenGlobalMapSignal& _openGlobalMap;
    world::MapLocationCreated& _created;
    ModernQuestEndAndRewarded& _rewarded;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsHappened& _happened;
};
class MainQuestsEscapeRefuelBurner final : public APointerExe, MainQuestsEscapeRefuelBurnerNeeds {
public:
    explicit MainQuestsEscapeRefuelBurner(MainQuestsEscapeRefuelBurnerNeeds needs)
        : APointerExe(needs._points, "Escape", 1, 2, "Burner"), MainQuestsEscapeRefuelBurnerNeeds(needs) {
        _happened.Listen(this, [this](const std::string& key, int) {
            if (_startStep && key == "burn.fuel") OnBurning();
        });
        _rewarded.Listen(this, [this](const FullInfoQuest& quest) {
            if (quest.Uid() == Quest()) FlyHome();
        });
        _created.Listen(this, [this](const std::string&, engine::SceneObject&) {
            if (std::exchange(_isDark, false)) _shading.ShowFromDark({}, 1.5f);
        });
    }
    void StartStep(const FullInfoQuest& quest) override {
        _startStep = true;
        APointerExe::StartStep(quest);
        if (_burner.GetCurrentFuel() > 0) OnBurning();  // he has lit it before
    }
    void EndStep() override {
        constexpr int cans = 10;
        _startStep = false;
        APointerExe::EndStep();
        const items::StackContainer& backpack = _things.GetLargeBackpack();
        if (backpack.Remove("Canister", cans)) backpack.Storage().Fire();
        _burner.AddPercentFuel(100);
    }

private:
    void OnBurning() {
        _windows.Close<items::BackpackManager>();
        OnMarkerClick();
    }
    void OnMarkerClick() override { _statisticsAdd.Fire("burner.refuel", 1); }
    // It grows dark behind the prize, and the story takes him home.
    void FlyHome() {
        constexpr float fade = 7;
        _isDark = true;
        _shading.ShowFromLight({this,
                                [this] {
                                    _isDark = false;
                                    if (!app::BlockMechanicsService::IsBlocked(app::EMechanic::GlobalMap))
                                        _openGlobalMap.Fire();
                                }},
                               fade);
    }
    bool _startStep = false, _isDark = false;
};

// Pell has something to say when the burner has fuel again.
class DialogAfterFillBurner final : public engine::Implements<> {
public:
    DialogAfterFillBurner(app::StatisticsHappened& happened, app::StatisticsAdd& statisticsAdd) {
        happened.Listen(this, [&](const std::string& key, int) {
            if (key == "burner.refuel") statisticsAdd.Fire("Escape.Dialog", 1);
        });
    }
};

}  // namespace quests

SERVICE(quests::TutorialSpawnDropContainersExe)
SERVICE(quests::TutorialTakeOffExe)
SERVICE(quests::TutorialLandingExe)
SERVICE(quests::RotateEngineInFlyLimbo)
SERVICE(quests::MainQuestsEscapePickUpFuel)
SERVICE(quests::OpenBigDoorsListener)
SERVICE(quests::MainQuestsEscapeRefuelBurner)
SERVICE(quests::DialogAfterFillBurner)
