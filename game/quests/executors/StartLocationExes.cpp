// The far shore: from the axe in the stump to Pell's mooring.

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"
#include "game/actions/body/LookSignals.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/quests/core/ConditionCheckerUtil.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/executors/ExecutorBases.h"
#include "game/quests/points/IShowQuestPoint.h"
#include "game/quests/points/QuestPoint.h"
#include "game/quests/support/HandOver.h"

namespace quests {

static constexpr const char* NAME = "MoveToPoint";

struct TutorialGetAxeExeNeeds {
    using FromContainer = void;
    IShowQuestPoint& _points;
    engine::World& _world;
    app::PlayerLookAt& _playerLookAt;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsHappened& _happened;
    loot::FreeResHit& _freeResHit;
};
class TutorialGetAxeExe final : public engine::Implements<ITutorialExeBySteps>, TutorialGetAxeExeNeeds {
public:
    static constexpr const char* AXE = "Tutorial_BigAxe_d100";

    explicit TutorialGetAxeExe(TutorialGetAxeExeNeeds needs) : TutorialGetAxeExeNeeds(needs) {
        _happened.Listen(this, [this](const std::string& key, int) {
            if (key == "enemy.dead.GateEnemyLoc_Start") _statisticsAdd.Fire("item.add.BigAxe", 1);
        });
    }
    std::string Quest() const override { return NAME; }
    int StartStepIndex() const override { return 0; }
    int EndStepIndex() const override { return 1; }
    void StartStep(const FullInfoQuest& quest) override {
        FinderQuestPointValue value{
            .Uid = "TutorialGetAxe", .Quest = NAME, .OnMarkerClick = {this, &TutorialGetAxeExe::Take}};
        if (quest.DbValue->ForceLookToMarker)
            value.Answer = {this,
                            [this](QuestPoint& point) { _playerLookAt.Fire(point.GetTransform().Position(), 1.5f); }};
        _points.FindAndShowPointer(std::move(value));
    }
    void EndStep() override { _points.StopShow(NAME); }

private:
    void Take() {
        for (auto* thing : _world.FindAll<loot::FreeResComponentMarker>())
            if (thing->Uid == AXE) return _freeResHit.Fire(*thing, 1);
    }
};

class TutorialBreakGate final : public APointerExe {
public:
    explicit TutorialBreakGate(IShowQuestPoint& points) : APointerExe(points, NAME, 2, 3, "MoveToPoint.BreakGate") {}

private:
    bool IsTapped() const override { return false; }
};

// A pickaxe that he has just made goes into his hand, and the axe behind it.
class TutorialGetPickAxe final : public engine::Implements<ITutorialExeBySteps> {
public:
    explicit TutorialGetPickAxe(items::PlayerBackpacksManager& things) : _things(things) {}
    std::string Quest() const override { return NAME; }
    int StartStepIndex() const override { return 3; }
    int EndStepIndex() const override { return 4; }
    void StartStep(const FullInfoQuest&) override {}
    void EndStep() override {
        items::IStorage& belt = _things.GetBeltStorage();
        if (!belt.At(0).Contains("BigAxe") || !belt.At(1).Contains("PickAxe")) return;
        belt.At(0).Swap(belt.At(1));
        belt.Fire();
    }

private:
    items::PlayerBackpacksManager& _things;
};

// Puts the spear into his hand for the rest of the way.
class TutorialMoveToPointExe final : public engine::Implements<ITutorialExeBySteps> {
public:
    explicit TutorialMoveToPointExe(items::PlayerBackpacksManager& things) : _things(things) {}
    std::string Quest() const override { return NAME; }
    int StartStepIndex() const override { return 6; }
    int EndStepIndex() const override { return 7; }
    void StartStep(const FullInfoQuest& quest) override {
        if (!quest.IsAnnouncedAgain && !_things.GetBelt().GetFirstCellWithItem("WoodenSpear"))
            TakeIntoHand(_things, _things.GetLargeBackpack(), "WoodenSpear");
    }
    void EndStep() override {}

private:
    items::PlayerBackpacksManager& _things;
};

// Once he has come to the mooring this quest is done, whatever he left out.
class TutorialMoveToPointHelper final : public engine::Implements<> {
public:
    TutorialMoveToPointHelper(app::StatisticsHappened& happened, IModernQuestSaver& saver,
                              ConditionCheckerUtil& conditions) {
        happened.Listen(this, [&](const std::string& key, int) {
            const auto quest = key == "locStartPointReached" ? saver.Get(NAME) : std::nullopt;
            if (!quest) return;
            const int steps = static_cast<int>(quest->SaveValue->Remaining.size());
            for (int i = 0; i < steps; ++i) conditions.CompleteStep(NAME, i);
        });
    }
};

}  // namespace quests

SERVICE(quests::TutorialGetAxeExe)
SERVICE(quests::TutorialBreakGate)
SERVICE(quests::TutorialGetPickAxe)
SERVICE(quests::TutorialMoveToPointExe)
SERVICE(quests::TutorialMoveToPointHelper)
