// The story's fights, in earnest. Each tells what it cost him; with --gtest_repeat=20 each is fought in twenty ways.

#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/enemies/encounters/AirshipEncounterSystem.h"
#include "game/markers/pointer/RoundPointerSignals.h"
#include "game/quests/core/ModernQuestsDb.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/quests/points/QuestPoint.h"
#include "game/world/doors/WorldDoorComponent.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/play/Fighter.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <iostream>

using engine::Vector3, quests::QuestsChecker;

namespace {

struct Fight {
    std::string Quest;
    std::vector<int> Steps;  // that ask for it
    std::string Place;
    Vector3 From, Towards;  // none: he comes through the gate
    Fighter::Kit Kit;       // what the story has given him and asked for
};

// He has come so far in the story, and those before whom he stands live.
struct InTheStory : AfterStory {
    InTheStory(const Fight& fight, std::uint64_t seed)
        : AfterStory({.Scene = "Game",
                      .Seed = seed,
                      .FrameRate = 30,
                      .Saved = [&fight](engine::KeyValueStore& store) { TellStoryUntil(store, fight.Quest); }},
                     {.Enemies = true}) {
        WaitForRaft();
        GoDown(fight.Place);
        const auto& steps = Get<quests::ModernQuestsDb>().Get(fight.Quest)->EndConditions;
        for (int i = 0; i < fight.Steps.front(); ++i)
            Get<app::StatisticsAdd>().Fire(steps[i].Event, steps[i].Count), Frames(9);
        for (auto* door : GetWorld().FindAll<world::WorldDoorComponent>()) door->Open({});
        if (fight.From != Vector3{}) Stand(fight.From, fight.Towards);
    }
    // Whoever lived on his way there is gone.
    void Stand(Vector3 place, Vector3 towards) {
        const auto ground = GetWorld().Get<engine::Physics>().Ray({place + Vector3::Up() * 30.f, -Vector3::Up()},
                                                                  {.Length = 80, .Triggers = false});
        Player().SetPosition(ground.Point + Vector3::Up()), Seconds(0.3);
        Player().ForceRotateTo(towards), Seconds(0.3);
        constexpr float near = 18;
        for (const auto* each : Get<enemies::IndependentEnemyCollector>().GetEnemies())
            if (Distance(each->GetPosition(), towards) > near) each->SceneObject()->Destroy();
    }
};

bool Wins(const Fight& fight, std::uint64_t seed) {
    InTheStory game(fight, seed);
    Fighter fighter(game, fight.Kit, seed);
    const auto isOver = [&fight] {
        return std::ranges::none_of(fight.Steps,
                                    [&](int step) { return QuestsChecker::IsQuestStepRun(fight.Quest, step); });
    };
    EXPECT_FALSE(isOver()) << "nobody has asked him to fight";
    const bool isWon = fighter.Until(isOver);
    std::cout << fight.Quest << ' ' << seed << (isWon ? ": won" : ": lost") << ", cost " << fighter.Lost() << " of "
              << fighter.Whole() << " health, medicine " << fighter.Healed() << '\n';
    EXPECT_LT(fighter.Worst(), fighter.Whole()) << "he had no time to do anything";
    return isWon;
}

// Who loses tries again.
void IsWon(const Fight& fight) {
    static std::map<std::string, std::uint64_t> seeds;
    std::uint64_t& seed = seeds[fight.Quest];
    EXPECT_TRUE(Wins(fight, ++seed) || Wins(fight, ++seed));
}

}  // namespace

// Sharks are shot in flight, from a deck that flies itself, until he has rope for a net.
TEST(Fights, OnPellsBarge) {
    AfterStory game({.Scene = "Game", .FrameRate = 30}, {.Quests = true});
    game.WaitForRaft();
    game.Get<world::EnterZone>().Fire("", "AirshipEncounter", false);
    ASSERT_TRUE(
        game.Until([] { return world::MapLocationManager::IsFtueNow && !world::MapLocationManager::IsLoading; }));
    Fighter fighter(game, {.Weapons = {"Bow"}}, 1);
    game.Get<quests::ModernQuestRun>().Fire("SharkNets", false);
    game.Get<enemies::AirshipEncounterSystem>().Start({});
    game.Seconds(1);
    const auto isOver = [] { return !QuestsChecker::IsQuestStepRun("SharkNets", 0); };
    EXPECT_FALSE(isOver());
    EXPECT_TRUE(fighter.Until(isOver, 40)) << "later the net is given to him for nothing";
}
TEST(Fights, WithTheFence) { IsWon({"DestroyFence", {0}, "Loc_Base", {}, {}, {4, "Nomad", {"BigAxe"}, {}}}); }
TEST(Fights, OnTheMountain) {
    IsWon({"SearchMountain",
           {1},
           "Loc_Quest1",
           {-64, 0, 10},
           {-81, 5, 25},
           {5, "Hide", {"Bow", "CopperSpear"}, {{"Bandage", 4}}}});
}
TEST(Fights, HeIsLedToEachGuardOfTheMountainAndThenToTheRelic) {
    InTheStory game({"SearchMountain", {1}, "Loc_Quest1", {-64, 0, 10}, {-81, 5, 25}, {}}, 1);
    std::string followed;
    game.Get<markers::RoundPointerFollowWithClick>().Listen(
        &game, [&](engine::SceneObject& point, auto&&...) { followed = point.Get<quests::QuestPoint>()->Uid(); });
    const auto guards = [&] { return game.GetWorld().Get<quests::CollectorQuestPoints>().GetAll("Guards"); };
    for (std::size_t left = 3; left > 0; --left) {
        ASSERT_EQ(left, guards().size());
        game.Get<actions::PlayerDoesDamage>().Fire(guards().front()->Object().Parent(), 2000);
        game.Seconds(0.5);
        EXPECT_EQ(left > 1 ? "Guards" : "Skull.SearchMountain", followed);
    }
}
TEST(Fights, InTheTollCamp) {
    IsWon(
        {"BanditCamp1", {4}, "Loc_Quest2", {0, 0, 35}, {0, 5, 44}, {9, "Scout", {"Bow", "BigAxe2"}, {{"Bandage", 5}}}});
}
TEST(Fights, AtTheWells) {
    IsWon({"BanditCamp2",
           {0},
           "Loc_Quest2",
           {4, 0, 46},
           {10, 5, 57},
           {9, "Scout", {"Bow", "BigAxe2"}, {{"Bandage", 5}}}});
}
TEST(Fights, InMarasYard) {
    IsWon({"BaseAttack", {0}, "Loc_Base", {}, {}, {9, "Scout", {"Pistol", "BigAxe2"}, {{"Bandage", 5}}}});
}
TEST(Fights, AtTheWorks) {
    IsWon({"AttackHQ",
           {1, 2},
           "Loc_Quest3",
           {},
           {},
           {10, "Scout", {"Rifle", "BigAxe2"}, {{"Bandage", 5}, {"MedKit", 2}}}});
}
