// Chains of a few rows in the real game: how they start, what they open, and where a kill leaves them.

#include "engine/core/Text.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/MovementController.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/engine/ChainSignals.h"
#include "game/chains/engine/ChainsState.h"
#include "game/chains/guides/FingerSignals.h"
#include "game/chains/points/ChainPoint.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/timelines/TimelineSignals.h"
#include "game/craft/recipes/BlockRecipesService.h"
#include "game/quests/core/ModernQuest.h"
#include "game/quests/core/QuestSignals.h"
#include "game/world/flight/FlyView.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <cmath>
#include <optional>

using namespace chains;
using app::EMechanic;

namespace {

// "Hint Key" waits for a key; "Open Mechanic" is done at once.
ChainStepValue Hint(const std::string& uid, const std::string& key) {
    return {.Uid = uid, .Type = EStep::ScreenHint, .Parameters = {"condition: " + key}};
}
ChainStepValue Open(const std::string& uid, EMechanic mechanic) {
    return {.Uid = uid, .Type = EStep::Empty, .UnblockedMechanics = mechanic};
}
ChainValue After(const std::string& previous, const std::string& uid, std::vector<ChainStepValue> steps) {
    return {
        .Uid = uid, .Start = {.PreviousChainUid = previous, .IsFirst = previous.empty()}, .Steps = std::move(steps)};
}

struct Game {
    explicit Game(std::vector<ChainValue> rows)
        : tables({{"ChainsData", Text(std::move(rows))}}), play({.Scene = "Game", .Content = tables}) {
        play.Frames(2);
    }
    static std::string Text(std::vector<ChainValue> rows) {
        ChainsData table;
        table.Chains = std::move(rows);
        return engine::ToJson(table);
    }
    void Happens(const std::string& key) { play.Get<app::StatisticsAdd>().Fire(key, 1); }
    void KillAndStart(std::optional<std::vector<ChainValue>> newRows = {}) {
        play.Frames(1), play.Kill();
        if (newRows) tables.Write("ChainsData", Text(std::move(*newRows)));
        play.Start(), play.Frames(3);
    }
    bool IsOpen(EMechanic mechanic) { return !app::BlockMechanicsService::IsBlocked(mechanic); }

    // "Wake.2" for the step at which the active chain is, and all others that run or wait for a moment.
    std::string Where() {
        std::string all;
        auto& state = play.Get<ChainsState>();
        for (const ChainPlace place :
             {ChainPlace::Active, ChainPlace::Background, ChainPlace::Interrupted, ChainPlace::Triggered})
            state.Find(place, [&](const IChain& chain) {
                all += (all.empty() ? "" : " ") + chain.Uid() +
                       (chain.CurrentStep() ? "." + chain.CurrentStep()->Uid() : "");
                return false;
            });
        return all;
    }
    engine::OwnTables tables;
    engine::Play play;
};

}  // namespace

TEST(Chains, OpenGatesOneAfterTheOther) {
    Game game({After("", "Wake", {Open("1", EMechanic::Look), Open("2", EMechanic::Move)}),
               After("Wake", "Wood", {Open("1", EMechanic::Radar)})});
    EXPECT_TRUE(game.IsOpen(EMechanic::Look | EMechanic::Move | EMechanic::Radar));
    EXPECT_FALSE(game.IsOpen(EMechanic::Mail));
    EXPECT_EQ("", game.Where());
    EXPECT_EQ(1, game.play.Get<app::StatisticsManager>().Get("chain.end.Wood"));
}

TEST(Chains, GoOnWhereAKillLeftThem) {
    Game game({After("", "Wake", {Open("1", EMechanic::Look), Hint("2", "looked"), Hint("3", "walked")}),
               After("Wake", "Wood", {Hint("1", "rope")})});
    for (const auto& [key, where] :
         {std::pair("", "Wake.2"), {"looked", "Wake.3"}, {"looked", "Wake.3"}, {"walked", "Wood.1"}, {"rope", ""}}) {
        game.Happens(key);
        game.play.Frames(1);
        EXPECT_EQ(where, game.Where());
        game.KillAndStart();
        EXPECT_EQ(where, game.Where()) << "after a kill";
    }
    EXPECT_TRUE(game.IsOpen(EMechanic::Look));
}

TEST(Chains, MakeThingsFreeWhileTheirStepRuns) {
    ChainStepValue rope = Hint("1", "rope");
    rope.FreeEntities = {"freeBuilding: Rope", "freeBuilding: Ladder"};
    Game game({After("", "Wood", {rope, Hint("2", "wall")})});
    using craft::BlockRecipesService;
    EXPECT_TRUE(BlockRecipesService::IsFree("Rope") && BlockRecipesService::IsFree("Ladder"));
    game.KillAndStart();
    EXPECT_TRUE(BlockRecipesService::IsFree("Rope"));
    int ended = 0;
    game.play.Get<ChainStepEnded>().Listen(&game.play, [&](IChainStep&) { ++ended; });
    game.Happens("rope");
    EXPECT_FALSE(BlockRecipesService::IsFree("Rope") || BlockRecipesService::IsFree("Ladder"));
    EXPECT_EQ(1, ended);
}

TEST(Chains, SeveralStepsOfAKindRunBesideEachOther) {
    auto beside = [](ChainStepValue step) {
        step.Parameters.push_back("background: true");
        return step;
    };
    Game game({After("", "A", {beside(Hint("1", "a")), Hint("2", "z")}), After("", "B", {beside(Hint("1", "b"))}),
               After("", "C", {beside(Hint("1", "c"))})});
    for (const char* uid : {"B", "C"}) game.play.Get<TriggerChain>().Fire(uid, true);
    EXPECT_EQ("A.1 B.1 C.1", game.Where());
    game.KillAndStart();
    EXPECT_EQ("A.1 B.1 C.1", game.Where());
    game.Happens("b");
    EXPECT_EQ("A.1 C.1", game.Where());
    game.play.Get<TriggerChain>().Fire("C", false);
    EXPECT_EQ("A.1", game.Where());
    game.Happens("a");
    EXPECT_EQ("A.2", game.Where());
}

// What becomes of a chain that is broken off at its third step, at once, after a kill, and when its key comes again.
TEST(Chains, BrokenOffDoAsTheirStepSays) {
    struct Case {
        EInterruptBehaviour behaviour;
        const char *then, *later;
    };
    for (const Case& each : {Case{EInterruptBehaviour::None, "A.3", "A.3"},
                             {EInterruptBehaviour::Skip, "", "A.4"},
                             {EInterruptBehaviour::Finish, "", ""},
                             {EInterruptBehaviour::Checkpoint, "A.3", "A.3"},
                             {EInterruptBehaviour::Rollback, "A.2", "A.2"},
                             {EInterruptBehaviour::Restart, "A.1", "A.1"}}) {
        SCOPED_TRACE(engine::ToText(each.behaviour));
        ChainStepValue second = Hint("2", "b"), third = Hint("3", "c"), fourth = Hint("4", "d");
        second.interruptBehaviourType = EInterruptBehaviour::Checkpoint;
        third.interruptBehaviourType = each.behaviour;
        fourth.UnblockedMechanics = EMechanic::Radar;
        ChainValue chain = After("", "A", {Hint("1", "a"), second, third, fourth});
        chain.Start = {.Trigger = "begin"};
        Game game({After("", "Other", {Open("1", EMechanic::Look)}), chain});
        for (const char* key : {"begin", "a", "b"}) game.Happens(key);
        ASSERT_EQ("A.3", game.Where());
        game.play.Fold(1);
        game.play.Frames(2);
        EXPECT_EQ(each.then, game.Where());
        game.KillAndStart();
        EXPECT_EQ(each.then, game.Where());
        game.Happens("begin");
        EXPECT_EQ(each.later, game.Where());
        EXPECT_EQ(each.behaviour == EInterruptBehaviour::Finish || each.behaviour == EInterruptBehaviour::Skip,
                  game.IsOpen(EMechanic::Radar));
    }
}

// A chain that ends early leaves the gates of one that was played, at once and after the next start.
TEST(Chains, EndEarlyWithTheSameGates) {
    ChainStepValue second = Hint("2", "a"), third = Hint("3", "b");
    second.BlockedMechanics = EMechanic::Look;
    third.UnblockedMechanics = EMechanic::Mail;
    third.BlockedMechanics = EMechanic::Radar;
    Game game({After("", "A", {Open("1", EMechanic::Look | EMechanic::Radar), second, third})});
    ASSERT_EQ("A.2", game.Where());
    game.play.Get<TriggerChain>().Fire("A", false);
    for (const char* when : {"at once", "after a kill"}) {
        EXPECT_EQ("", game.Where());
        EXPECT_TRUE(game.IsOpen(EMechanic::Mail)) << when;
        EXPECT_FALSE(game.IsOpen(EMechanic::Look) || game.IsOpen(EMechanic::Radar)) << when;
        game.KillAndStart();
    }
}

TEST(Chains, BeginWithTheFirstFrame) {
    Game game({After("", "A", {Open("1", EMechanic::Look)}),
               {.Uid = "B", .Start = {.Trigger = "b"}, .Steps = {Hint("1", "c")}}});
    game.play.Kill(), game.play.Start();
    game.Happens("b");
    EXPECT_EQ("B", game.Where()) << "the rest of the game may not be there yet";
    game.play.Frames(1);
    EXPECT_EQ("B.1", game.Where());
}

// A table that has changed under a save.
TEST(Chains, GoOnWithAnotherTable) {
    Game game({After("", "A", {Open("1", EMechanic::Look), Hint("2", "a")})});
    ASSERT_EQ("A.2", game.Where());
    game.KillAndStart({{After("", "A", {Open("1", EMechanic::Look), Hint("new", "a")})}});
    EXPECT_EQ("A.new", game.Where()) << "an unknown step begins with the first";
    game.Happens("a");
    game.KillAndStart({{After("", "A", {Open("1", EMechanic::Mail)}), After("A", "B", {Hint("1", "b")})}});
    EXPECT_TRUE(game.IsOpen(EMechanic::Mail)) << "what a newer table opens is open for who has been there";
    EXPECT_EQ("B.1", game.Where()) << "a chain that came after a finished one";
}

TEST(Chains, AQuestEndsItsStepWhenItsRewardIsTaken) {
    using namespace quests;
    Game game({After("", "A",
                     {{.Uid = "1", .Type = EStep::Quest, .Parameters = {"quest: FindWater", "background: false"}},
                      Hint("2", "z")})});
    EXPECT_EQ("A.1", game.Where());
    ModernQuest row{.Uid = "FindWater", .KindByReward = ModernQuestKindByReward::DoubleReward};
    const FullInfoQuest quest{std::make_shared<ModernQuestSaveValue>(), &row};
    game.play.Get<ModernQuestComplete>().Fire(quest);
    EXPECT_EQ("A.1", game.Where());
    game.play.Get<ModernQuestEndAndRewarded>().Fire(quest);
    EXPECT_EQ("A.2", game.Where());
}

TEST(Chains, ACutsceneThatFailsLeavesNothingFree) {
    ChainStepValue film{.Uid = "1", .Type = EStep::Cutscene, .Parameters = {"timeline: Escape"}};
    film.FreeEntities = {"freeBuilding: Rope"};
    film.UnblockedMechanics = EMechanic::Look;
    Game game({After("", "A", {film, Hint("2", "z")})});
    EXPECT_EQ("A.2", game.Where());
    EXPECT_TRUE(game.IsOpen(EMechanic::Look));
    EXPECT_FALSE(craft::BlockRecipesService::IsFree("Rope"));
}

TEST(Chains, WaitUntilThePlayerHasAMindForThem) {
    Game game({After("", "A", {Open("1", EMechanic::Look)}),
               {.Uid = "B", .Start = {.Trigger = "begin"}, .RequiredItem = "Rope", .Steps = {Hint("1", "b")}},
               {.Uid = "C", .Start = {.Trigger = "film"}, .Steps = {Hint("1", "c")}}});
    game.Happens("begin");
    game.play.Frames(3);
    EXPECT_EQ("B", game.Where()) << "he has no rope";
    game.play.Get<TimelineStart>().Fire("Escape");
    game.Happens("film");
    game.play.Frames(3);
    EXPECT_EQ("B C", game.Where());
    game.play.Get<TimelineEnd>().Fire("Escape");
    game.play.Frames(1);
    EXPECT_EQ("C.1 B", game.Where());
}

// Points of the raft are known wherever it hangs; a walk that can't be begun holds nobody up.
TEST(Chains, LeadThePlayerToAPointAndPointAtAButton) {
    const auto to = [](const char* uid, EStep type, const char* more) {
        return ChainStepValue{
            .Uid = uid, .Type = type, .Parameters = {"point: Bow", "block: true", "background: false", more}};
    };
    Game game({{.Uid = "A",
                .Start = {.Trigger = "begin"},
                .Steps = {to("1", EStep::LookAt, ""),
                          to("2", EStep::MoveTo, "isTeleport: true"),
                          to("3", EStep::MoveTo, ""),
                          {.Uid = "4", .Type = EStep::UiGuide, .Parameters = {"element: Build"}},
                          {.Uid = "5", .Type = EStep::UiGuide, .Parameters = {"element: Take"}}}}});
    game.Happens("begin");
    game.play.Seconds(1.5);
    EXPECT_EQ("A.1", game.Where()) << "nobody knows the point yet";

    auto& raft = game.play.Get<world::FlyView>().Object();
    auto& bow = game.play.GetWorld().Make("Bow");
    bow.GetTransform().SetParent(&raft.GetTransform());
    bow.GetTransform().SetLocalPosition({1, 0.2f, 1});
    ASSERT_TRUE(engine::FromJson(R"({"_uid":"Bow"})", bow.Add<ChainPoint>()));
    game.play.Get<ChainPointsInitialized>().Fire();
    EXPECT_EQ("A.1", game.Where());
    game.play.Seconds(1.2);
    EXPECT_EQ("A.4", game.Where()) << "he looked, was taken there, and didn't have to walk";
    const auto now = game.play.Get<actions::MovementController>().GetPosition();
    EXPECT_LT(std::hypot(now.x - bow.GetTransform().Position().x, now.z - bow.GetTransform().Position().z), 1.5f);

    game.play.Get<FingerClicked>().Fire("Build");
    EXPECT_EQ("A.4", game.Where()) << "it can't stand there";
    game.play.Get<ChainsState>().EndChain("A");
    EXPECT_EQ("", game.Where());
}
