// The story's fights, in earnest.

#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/quests/actors/EnemyGroup.h"
#include "game/quests/core/ModernQuestsDb.h"
#include "game/world/doors/WorldDoorComponent.h"
#include "tests/play/Fighter.h"

#include <gtest/gtest.h>

using engine::Vector3;

namespace {

struct Fight {
    std::string Quest;
    int Step;  // the one that counts who falls
    std::string Place;
    Vector3 From, Towards;  // none: he comes through the gate
    std::string Counted;
    int Count;
    Fighter::Kit Kit;
};

// He has come so far in the story, and those before whom he stands live.
struct InTheStory : AfterStory {
    InTheStory(const std::string& quest, std::uint64_t seed)
        : AfterStory({.Scene = "Game",
                      .Seed = seed,
                      .FrameRate = 30,
                      .Saved = [quest](engine::KeyValueStore& store) { TellStoryUntil(store, quest); }},
                     {.Enemies = true}) {
        WaitForRaft();
    }
    void Beat(engine::SceneObject& enemy) { Get<actions::PlayerDoesDamage>().Fire(&enemy, 2000); }
    void Reach(const Fight& fight) {
        GoDown(fight.Place);
        const auto& steps = Get<quests::ModernQuestsDb>().Get(fight.Quest)->EndConditions;
        for (int i = 0; i < fight.Step; ++i) Get<app::StatisticsAdd>().Fire(steps[i].Event, steps[i].Count), Frames(9);
        for (auto* door : GetWorld().FindAll<world::WorldDoorComponent>()) door->Open({});
        if (fight.Place == "Loc_Base") {  // the barricade has long been broken
            Get<app::StatisticsHappened>().Fire("create.gate.enemy", 1), Frames(2);
            Beat(At("GateEnemy1")), Seconds(2);
        }
        if (fight.Counted.starts_with("enemy.dead.group"))  // and so are those who stood before the camp
            for (const auto* each : Get<enemies::IndependentEnemyCollector>().GetEnemies())
                if (!each->SceneObject()->Get<quests::EnemyGroup>()) Beat(*each->SceneObject());
        if (fight.From == Vector3{}) return;
        const auto ground = GetWorld().Get<engine::Physics>().Ray({fight.From + Vector3::Up() * 30.f, -Vector3::Up()},
                                                                  {.Length = 80, .Triggers = false});
        Player().SetPosition(ground.Point + Vector3::Up()), Seconds(0.3);
        Player().ForceRotateTo(fight.Towards), Seconds(0.3);
    }
};

bool Wins(const Fight& fight, std::uint64_t seed) {
    InTheStory game(fight.Quest, seed);
    int fallen = 0;
    game.Get<app::StatisticsHappened>().Listen(&game, [&](const std::string& key, int) {
        fallen +=
            key.starts_with(fight.Counted) && key.starts_with("enemy.dead.group") == fight.Counted.ends_with("Toll");
    });
    game.Reach(fight);  // the quest in the yard counts the barricade, too
    Fighter fighter(game, fight.Kit, seed);
    const bool isWon = fighter.Until([&] { return fallen >= fight.Count; });
    EXPECT_LT(fighter.Worst(), fighter.Whole()) << "he had no time to do anything";
    return isWon;
}

}  // namespace

// With what the story has given him and asked for. Who loses tries again.
static void IsWon(const Fight& fight) { EXPECT_TRUE(Wins(fight, 1) || Wins(fight, 2)); }

TEST(Fights, OnTheMountain) {
    IsWon({"SearchMountain",
           1,
           "Loc_Quest1",
           {-64, 0, 10},
           {-81, 5, 25},
           "enemy.dead.",
           3,
           {5, "Hide", {"Bow", "CopperSpear"}, {{"Bandage", 4}}}});
}
TEST(Fights, InTheTollCamp) {
    IsWon({"BanditCamp1",
           4,
           "Loc_Quest2",
           {0, 0, 35},
           {0, 5, 44},
           "enemy.dead.group.Toll",
           3,
           {9, "Scout", {"Bow", "BigAxe2"}, {{"Bandage", 5}}}});
}
TEST(Fights, InMarasYard) {
    IsWon({"BaseAttack",
           0,
           "Loc_Base",
           {},
           {},
           "base.enemy.dead",
           5,
           {9, "Scout", {"Pistol", "BigAxe2"}, {{"Bandage", 5}}}});
}
TEST(Fights, AtTheWorks) {
    IsWon({"AttackHQ",
           1,
           "Loc_Quest3",
           {},
           {},
           "enemy.dead.",
           7,
           {10, "Scout", {"Rifle", "BigAxe2"}, {{"Bandage", 5}, {"MedKit", 2}}}});
}
