// The skulls: Mara's old house, the sanctuary, the mountain, the relic, and four more under smoke.

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/actions/body/LookSignals.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/enemies/core/IndependentEnemyForQuest.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/enemies/spawning/EnemyPlace.h"
#include "game/enemies/spawning/MapLocationKilledEnemiesSaver.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/loot/treasures/ITreasuresCreator.h"
#include "game/quests/executors/ExecutorBases.h"
#include "game/quests/points/QuestPoint.h"
#include "game/quests/scenery/FinderInteractionObjects.h"
#include "game/quests/treasures/QuestTreasures.h"
#include "game/worldmap/base/BaseBuildingEnterPlaceComponent.h"

#include <algorithm>

namespace quests {

static constexpr const char *RIBFIELD = "Loc_Quest1", *YARD = "Loc_Base";

// --- The house in the ribs ---

class MainQuestsSearchHomeEnterHome final : public AExeWithObjectEnable {
public:
    explicit MainQuestsSearchHomeEnterHome(FinderInteractionObjects& finder)
        : AExeWithObjectEnable(finder, "SearchHome", "LucyHome") {}
};

// One step of the quest "SearchHome", while it is the next.
class SearchHomeExe : public engine::Implements<ITutorialExeBySteps> {
public:
    SearchHomeExe(QuestTreasures& treasures, int step) : _treasures(treasures), _step(step) {}
    std::string Quest() const final { return "SearchHome"; }
    int StartStepIndex() const final { return _step; }
    int EndStepIndex() const final { return _step + 1; }
    void EndStep() final {}  // what is done is laid out no more

protected:
    QuestTreasures& _treasures;
    const int _step;
};
class MainQuestsSearchHomeTakeTreasure final : public SearchHomeExe {
public:
    explicit MainQuestsSearchHomeTakeTreasure(QuestTreasures& treasures) : SearchHomeExe(treasures, 1) {}
    void StartStep(const FullInfoQuest& quest) override { _treasures.LayOut(quest, _step, {"SearchHome"}); }
};
class MainQuestsSearchHomeFindTreasures final : public SearchHomeExe {
public:
    explicit MainQuestsSearchHomeFindTreasures(QuestTreasures& treasures) : SearchHomeExe(treasures, 2) {}
    void StartStep(const FullInfoQuest& quest) override { _treasures.LayOut(quest, _step, {"Third", "Fourth"}, 2); }
};
class MainQuestsSearchHomeReturnHome final : public SearchHomeExe {
public:
    explicit MainQuestsSearchHomeReturnHome(QuestTreasures& treasures) : SearchHomeExe(treasures, 3) {}
    void StartStep(const FullInfoQuest& quest) override { _treasures.Bring(quest, _step); }
};

// --- The sanctuary ---

class MainQuestsFirstTreasurePutTreasure final : public engine::Implements<ITutorialExe> {
public:
    explicit MainQuestsFirstTreasurePutTreasure(QuestTreasures& treasures) : _treasures(treasures) {}
    std::string Quest() const override { return "FirstTreasure"; }
    void StartQuest(const FullInfoQuest& quest) override { _treasures.Bring(quest, 0); }
    void EndQuest() override {}

private:
    QuestTreasures& _treasures;
};

// An arrow hangs over the sanctuary's entrance.
class MainQuestsSearchArtifacts final : public AExeInPlace {
public:
    MainQuestsSearchArtifacts(AExeInPlaceNeeds place, app::ResourceManager& resources)
        : AExeInPlace(place, "SearchArtifacts", YARD), _resources(resources) {}
    void EndQuest() override {
        AExeInPlace::EndQuest();
        if (_arrow) _arrow->Destroy();
    }

private:
    void Arrive(engine::SceneObject& place) override {
        constexpr float above = 0.9f;
        if (_arrow) return;
        for (auto* each : place.GetAllBelow<worldmap::SanctuaryEnterPlaceComponent>())
            if (const auto arrow = _resources.GetPrefab(app::ResourceFolders::Pickables, "Arrow");
                arrow && each->Uid() == "Enter") {
                _arrow = &engine::Instantiate(arrow->Object(), &each->Object());
                _arrow->GetTransform().MoveInWorld(engine::Vector3::Up() * above);
            }
    }
    app::ResourceManager& _resources;
    engine::Ref<engine::SceneObject> _arrow;
};

// --- The mountain ---

struct MainQuestsSearchMountainNeeds {
    using FromContainer = void;
    AExeInPlaceNeeds _place;
    FinderInteractionObjects& _signs;
    QuestTreasures& _treasures;
    enemies::MapLocationKilledEnemiesSaver& _killed;
    enemies::IndependentEnemyDyed& _dyed;
    engine::Later& _later;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsHappened& _happened;
};
class MainQuestsSearchMountain final : public AExeInPlace, MainQuestsSearchMountainNeeds {
public:
    static constexpr const char* SHOW_RELIC = "SearchMountain.show.strangeRelic1";

    explicit MainQuestsSearchMountain(MainQuestsSearchMountainNeeds needs)
        : AExeInPlace(needs._place, "SearchMountain", RIBFIELD), MainQuestsSearchMountainNeeds(needs) {
        const auto check = [this] { _later.In(this, 0, &MainQuestsSearchMountain::Check); };  // all is noted by then
        _happened.Listen(this, [check](const std::string& key, int) {
            if (key == "enter.skull.place") check();
        });
        _dyed.Listen(this, [check](creatures::IEnemyModel&, engine::SceneObject&) { check(); });
    }
    void StartQuest(const FullInfoQuest& quest) override {
        AExeInPlace::StartQuest(quest);
        _signs.SetMarkerWait("SkullPlace");
        if (IsStepOpen(Enter)) _signs.SetMarkerWait("Second");
        _treasures.LayOut(quest, Take, {"SearchMountain"});
    }
    void EndQuest() override {
        AExeInPlace::EndQuest();
        _signs.RemoveMarkerWait("SkullPlace");
        _signs.RemoveMarkerWait("Second");
    }

private:
    enum { Enter, Fight, Take };
    void Arrive(engine::SceneObject&) override { Check(); }
    // Tells that the relic can be taken, once he has come there and none of its guards is left.
    void Check() {
        if (!Place() || !Running() || IsStepOpen(Enter)) return;
        _signs.RemoveMarkerWait("Second");
        if (IsStepOpen(Fight) && !IsGuarded()) _statisticsAdd.Fire(SHOW_RELIC, 1);
    }
    bool IsGuarded() const {
        return std::ranges::any_of(Place()->GetAllBelow<enemies::EnemyPlace>(), [this](const auto* each) {
            const auto* mark = each->template Get<enemies::IndependentEnemyForQuest>();
            return mark && mark->QuestUid == Quest() &&
                   !_killed.IsEnemyKilled(RIBFIELD, each->GetTransform().Position());
        });
    }
};

// --- The relic ---

class MainQuestsStrangeRelic final : public AExeInPlace {
public:
    MainQuestsStrangeRelic(AExeInPlaceNeeds place, QuestTreasures& treasures, loot::ITreasureReceiver& receiver)
        : AExeInPlace(place, "StrangeRelic", YARD), _treasures(treasures), _receiver(receiver) {}
    void StartQuest(const FullInfoQuest& quest) override {
        _treasures.Bring(quest, Put);
        AExeInPlace::StartQuest(quest);
    }

private:
    enum { Return, Put, Prize };
    // Fills the sanctuary, so that only this last skull is missing. After its prize nothing is given any more.
    void Arrive(engine::SceneObject&) override {
        while (IsStepOpen(Put) && IsStepOpen(Prize) && _receiver.GetReceived() + 1 < _receiver.GetMax())
            _receiver.Add();
    }
    QuestTreasures& _treasures;
    loot::ITreasureReceiver& _receiver;
};

// --- Four more ---

struct MainQuestsSearchFourArtifactsNeeds {
    using FromContainer = void;
    QuestTreasures& _treasures;
    CollectorQuestPoints& _points;
    loot::TreasureResHit& _treasureResHit;
    engine::Later& _later;
    app::PlayerLookAt& _playerLookAt;
    app::StatisticsAdd& _statisticsAdd;
};
class MainQuestsSearchFourArtifacts final : public engine::Implements<ITutorialExe>,
                                            MainQuestsSearchFourArtifactsNeeds {
public:
    explicit MainQuestsSearchFourArtifacts(MainQuestsSearchFourArtifactsNeeds needs)
        : MainQuestsSearchFourArtifactsNeeds(needs) {
        _treasureResHit.Listen(this, [this](loot::TreasureComponentMarker&) {
            if (_running) _later.In(this, 0, &MainQuestsSearchFourArtifacts::TellOfNext);
        });
    }
    std::string Quest() const override { return "SearchFourArtefacts"; }
    void StartQuest(const FullInfoQuest& quest) override {
        _running = quest;
        _treasures.LayOut(quest, 0,
                          {"SearchArtifacts4.1", "SearchArtifacts4.2", "SearchArtifacts4.3", "SearchArtifacts4.4"});
    }
    void EndQuest() override { _running.reset(); }

private:
    // The next skull lies there by now. Turns him to its smoke.
    void TellOfNext() {
        const int left = _running ? _running->SaveValue->Remaining.front().Count : 0;
        if (left < 1 || left > 3) return;
        _statisticsAdd.Fire(engine::Format("SearchArtifacts4.Event{0}", 5 - left), 1);
        for (const QuestPoint* next : _points.GetAll(engine::Format("Skull.SearchArtifacts4.{0}", 5 - left)))
            _playerLookAt.Fire(next->GetTransform().Position(), 1.5f);
    }
    std::optional<FullInfoQuest> _running;
};

}  // namespace quests

SERVICE(quests::MainQuestsSearchHomeEnterHome)
SERVICE(quests::MainQuestsSearchHomeTakeTreasure)
SERVICE(quests::MainQuestsSearchHomeFindTreasures)
SERVICE(quests::MainQuestsSearchHomeReturnHome)
SERVICE(quests::MainQuestsFirstTreasurePutTreasure)
SERVICE(quests::MainQuestsSearchArtifacts)
SERVICE(quests::MainQuestsSearchMountain)
SERVICE(quests::MainQuestsStrangeRelic)
SERVICE(quests::MainQuestsSearchFourArtifacts)
