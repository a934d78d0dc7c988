// Chains of a few rows in the real game: how they start, what they open, and where a kill leaves them.

#include "engine/core/Text.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/MovementController.h"
#include "game/actions/weapons/EAttackMode.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/chains/engine/ChainSignals.h"
#include "game/chains/engine/ChainsState.h"
#include "game/chains/guides/FingerSignals.h"
#include "game/chains/points/ChainPoint.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/timelines/TimelineSignals.h"
#include "game/craft/recipes/BlockRecipesService.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/enemies/detection/DetectionSignals.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/quests/core/ModernQuest.h"
#include "game/quests/core/QuestSignals.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"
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
    explicit Game(std::vector<ChainValue> rows, std::map<std::string, std::string> more = {})
        : tables((more["ChainsData"] = Text(std::move(rows)), more)), play({.Scene = "Game", .Content = tables}) {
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

TEST(Chains, WhatTwoStepsGiveForNothingStaysUntilBothHaveEnded) {
    const auto giving = [](const char* uid, const char* end) {
        ChainStepValue step = Hint(uid, end);
        step.FreeEntities = {"freeBuilding: Rope"};
        step.Parameters.push_back("background: true");
        return step;
    };
    Game game({After("", "A", {giving("1", "a"), Hint("2", "z")}), After("", "B", {giving("1", "b")})});
    game.play.Get<TriggerChain>().Fire("B", true);
    game.Happens("b");
    EXPECT_TRUE(craft::BlockRecipesService::IsFree("Rope"));
    game.Happens("a");
    EXPECT_FALSE(craft::BlockRecipesService::IsFree("Rope"));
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
        game.play.Get<building::replace::Reset>().Fire();
        ASSERT_EQ("A.3", game.Where()) << "no step asked to be broken off by that";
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
    second.BlockedMechanics = EMechanic::Look | EMechanic::Move;
    third.UnblockedMechanics = EMechanic::Mail;
    third.BlockedMechanics = EMechanic::Radar;
    third.UnblockedRecipes = {"Spyglass"};
    Game game({After("", "A", {Open("1", EMechanic::Look | EMechanic::Move | EMechanic::Radar), second, third}),
               After("A", "B", {Open("1", EMechanic::Look), Hint("2", "z")})});
    ASSERT_EQ("A.2", game.Where());
    ASSERT_FALSE(game.IsOpen(EMechanic::Look));
    game.play.Get<TriggerChain>().Fire("A", false);
    for (const char* when : {"at once", "after a kill"}) {
        EXPECT_EQ("B.2", game.Where());
        EXPECT_TRUE(game.IsOpen(EMechanic::Mail | EMechanic::Look)) << when;
        EXPECT_FALSE(game.IsOpen(EMechanic::Move) || game.IsOpen(EMechanic::Radar)) << when;
        EXPECT_TRUE(game.play.Get<craft::RecipesState>().GetRecipe("Spyglass")->IsAvailable) << when;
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
    const auto quest = [](const char* uid) {
        return ChainStepValue{.Uid = uid, .Type = EStep::Quest, .Parameters = {std::string("quest: ") + uid}};
    };
    Game game({After("", "A", {quest("FindWater"), quest("Dig"), Hint("End", "z")})});
    EXPECT_EQ("A.FindWater", game.Where());
    ModernQuest row{.Uid = "FindWater", .KindByReward = ModernQuestKindByReward::DoubleReward};
    const FullInfoQuest water{std::make_shared<ModernQuestSaveValue>(), &row};
    game.play.Get<ModernQuestComplete>().Fire(water);
    EXPECT_EQ("A.FindWater", game.Where());
    game.play.Get<ModernQuestEndAndRewarded>().Fire(water);
    EXPECT_EQ("A.Dig", game.Where());

    // This one was paid just before the kill, and will say nothing any more.
    game.KillAndStart();
    EXPECT_EQ("A.Dig", game.Where());
    row.Uid = "Dig";
    const auto paid =
        std::make_shared<ModernQuestSaveValue>("Dig", ModernQuestState::Completed, row.EndConditions, false, true);
    game.play.Get<ModernQuestsChange>().Fire({{paid, &row}});
    EXPECT_EQ("A.End", game.Where());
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

// What shows something waits until that has been seen, also when the player turns it away; the rest is done at once.
TEST(Chains, TellTheirStoryAndChooseHowOneFights) {
    Game game({After(
        "", "A",
        {{.Uid = "1", .Type = EStep::AttackMode, .Parameters = {"mode: Simplified"}},
         {.Uid = "2", .Type = EStep::NarrativeCard, .Parameters = {"titleLoc: Chapter.1", "loc: Chapter.1.Name"}},
         {.Uid = "3", .Type = EStep::Encounter, .Parameters = {"encounter: Nobody", "background: false"}},
         {.Uid = "4", .Type = EStep::FpsTutorial, .Parameters = {"type: Look"}},
         {.Uid = "5", .Type = EStep::MotionSplash},
         {.Uid = "6", .Type = EStep::MotionSplash},
         Hint("7", "z")})});
    EXPECT_EQ("A.2", game.Where());
    game.play.Seconds(5);
    EXPECT_EQ("A.4", game.Where());
    game.play.Tap("FPSTutor/Panel/Look/Next", 1);
    EXPECT_EQ("A.5", game.Where());
    game.play.Seconds(10);
    game.play.PressBack();
    game.play.Seconds(17);
    EXPECT_EQ("A.6", game.Where());
    game.KillAndStart();
    EXPECT_EQ("A.6", game.Where());
    EXPECT_EQ(actions::EAttackMode::Simplified, game.play.Get<app::GameSettings>().AttackMode());
    game.play.Seconds(26);
    EXPECT_EQ("A.7", game.Where());
    EXPECT_FALSE(game.play.IsOpen("MotionSplashWindow"));
}

TEST(Chains, WaitUntilThePlayerHasAMindForThem) {
    Game game(
        {{.Uid = "A", .Start = {.IsFirst = true}, .RequiredItem = "Rope", .Steps = {Hint("1", "a"), Hint("2", "z")}},
         After("", "Other", {Hint("1", "z")}),
         {.Uid = "B", .Start = {.Trigger = "begin"}, .Steps = {Hint("1", "b")}}});
    EXPECT_EQ("A", game.Where()) << "he has no rope";
    game.KillAndStart();
    EXPECT_EQ("A", game.Where()) << "a game that waits isn't a fresh one";

    struct Man final : creatures::AbstractEnemyTarget {
        creatures::EnemyTargetType MyType() const override { return creatures::EnemyTargetType::Player; }
        int Priority() const override { return 0; }
        bool IsDamageable() const override { return true; }
        void DoDamage(int, const std::string&, engine::Vector3, bool) override {}
        void DoEffectDamage(const std::string&, const std::string&) override {}
    } man;
    struct Wolf final : creatures::IEnemyModel {
        const std::shared_ptr<creatures::EnemyModel>& Model() const override { return model; }
        void SetModel(std::shared_ptr<creatures::EnemyModel>) override {}
        std::shared_ptr<creatures::EnemyModel> model;
    } wolf;
    engine::SceneObject& body = game.play.GetWorld().Make("Wolf");
    game.play.Get<enemies::EnemyDetectTarget>().Fire(wolf, &man, body.Id(), "");
    game.play.Get<TimelineStart>().Fire("Escape");
    game.Happens("begin");
    game.play.Frames(3);
    EXPECT_EQ("A B", game.Where());
    game.play.Get<enemies::IndependentEnemyDespawned>().Fire(wolf, body);
    game.play.Frames(3);
    EXPECT_EQ("A B", game.Where()) << "he watches a cutscene";
    game.play.Get<world::MapLocationDestroyed>().Fire("Loc_Start");
    game.play.Frames(3);
    EXPECT_EQ("B.1 A", game.Where());

    items::AddItemData rope{.Items = {"Rope", 1, 0, 0}};
    game.play.Get<app::AddItemGroup>().Fire(rope);
    game.Happens("b");
    game.play.Frames(3);
    EXPECT_EQ("A.1", game.Where()) << "also after a start it begins with its first step";
}

// A key opens a chain's time, another closes it: whether it runs or waits, and after a kill too.
TEST(Chains, HaveTheirTime) {
    const auto at = [](const char* uid, const char* time) {
        ChainStepValue hint = Hint("1", "z");
        hint.Parameters.push_back("background: false");  // each wants his whole attention
        return ChainValue{.Uid = uid, .Start = {.Trigger = time}, .Steps = {hint}};
    };
    Game game(
        {After("", "First", {Open("1", EMechanic::Look)}), at("Dusk", "dusk"), at("Fed", "fed"), at("Both", "both")},
        {{"TimeTriggersData", R"({
        "_statisticTriggers": [{ "_uid": "dusk", "_activateEvent": "sun.down", "_deactivateEffect": "sun.up" }],
        "_effectTriggers": [{ "_uid": "fed", "_activateEvent": "Stew.on", "_deactivateEffect": "Stew.off" }],
        "_combinedTriggers": [{ "_uid": "both", "_activateEvents": ["sun.down", "Pie.on"], "_deactivateEffects": ["Pie.off", "sun.noon"] }] })"}});
    const auto feels = [&](const char* key) { game.play.Get<app::CharacteristicChanged>().Fire(key); };
    game.Happens("sun.down");
    EXPECT_EQ("Dusk.1 Both", game.Where());
    feels("Stew.on");
    EXPECT_EQ("Dusk.1 Fed Both", game.Where());
    game.KillAndStart();
    feels("Stew.off"), feels("Pie.off");
    EXPECT_EQ("Dusk.1", game.Where());
    game.Happens("sun.up");
    EXPECT_EQ("", game.Where());
    game.Happens("sun.down");
    EXPECT_EQ("Both.1", game.Where()) << "the other is over";
    game.KillAndStart();
    game.Happens("sun.noon");
    feels("Stew.on");
    EXPECT_EQ("Fed.1", game.Where());
}

// Neither a place that isn't there nor one that can't come holds the story.
TEST(Chains, GoOnWithoutAPlace) {
    const auto to = [](const char* uid, const char* where) {
        return ChainStepValue{.Uid = uid, .Type = EStep::Teleport, .Parameters = {where}};
    };
    Game game({After(
        "", "A",
        {to("1", "zone: Nowhere"), to("2", "location: Loc_Nowhere"), to("3", "zone: FirstZone"), Hint("4", "z")})});
    EXPECT_EQ("A.1", game.Where());
    EXPECT_TRUE(game.play.Until([&] { return game.Where() == "A.4"; }, 30)) << game.Where();
    EXPECT_EQ("Loc_Base", *world::MapLocationManager::CurrentLocation);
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
