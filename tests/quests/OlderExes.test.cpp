// What stages quests that the story no longer tells.

#include "game/quests/dormant/OlderExes.h"
#include "engine/scene/Transform.h"
#include "game/actions/places/DoorController.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/quests/dormant/QuestDoors.h"
#include "game/quests/scenery/QuestScenery.h"
#include "game/ui/windows/WindowsController.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "tests/quests/OwnQuests.h"

using namespace quests;

namespace {

struct OlderExes : OwnQuests {
    OlderExes()
        : OwnQuests(
              R"({ "Uid": "GetLeather", "Kind": "Normal", "EndConditions": [{ "Event": "leather", "Count": 1 }] },
                 { "Uid": "GetMeat", "Kind": "Normal", "EndConditions": [{ "Event": "meat", "Count": 1 }] },
                 { "Uid": "CollectLog", "Kind": "Normal", "EndConditions": [{ "Event": "log", "Count": 1 }] })") {
        WaitForRaft();
    }
    template <class Exe>
    auto Make() {
        return GetProgram().GetSceneContainer().Make<Exe>();
    }
    int Living(const std::string& enemy) {
        int living = 0;
        for (const auto* each : Get<enemies::IndependentEnemyCollector>().GetEnemies())
            living += each->GetUid() == enemy && !each->IsDead();
        return living;
    }
};

}  // namespace

TEST(OlderExes, AnimalsComeAndGoWithTheirQuest) {
    OlderExes game;
    const auto leather = game.Make<MainQuestsGetLeather>();
    const auto meat = game.Make<MainQuestsGetMeat>();
    leather->StartQuest(game.Quest("GetLeather"));
    meat->StartQuest(game.Quest("GetMeat"));
    EXPECT_EQ(0, game.Living("Wolf"));
    game.GoDown("Loc_Quest1");
    EXPECT_EQ(1, game.Living("Wolf"));
    EXPECT_EQ(0, game.Living("Snake"));
    meat->Tick(), meat->Tick();
    EXPECT_EQ(1, game.Living("Snake"));
    leather->EndQuest(), meat->EndQuest();
    game.Frames(3);
    EXPECT_EQ(0, game.Living("Wolf") + game.Living("Snake"));
}

TEST(OlderExes, ArrowsHopOverTheNearestTrees) {
    OlderExes game;
    const auto exe = game.Make<MainQuestsCollectLog>();
    game.GoDown("Loc_Quest1");
    const auto arrows = [&] { return game.GetWorld().FindAll<JumpingArrow>().size(); };
    const auto before = arrows();
    exe->StartQuest(game.Quest("CollectLog"));
    EXPECT_GT(arrows(), before);
    EXPECT_LE(arrows(), before + 10);
}

TEST(OlderExes, KeysAreToldAgain) {
    OlderExes game;
    const auto told = game.Hear<app::StatisticsAdd>();
    const auto count = [&](const char* key) {
        return std::ranges::count_if(*told, [&](const auto& each) { return std::get<0>(each) == key; });
    };
    const auto mountain = game.Make<MainQuestsShootoutMountain>();
    game.Happen("enemy.dead.MountainBoss"), game.Happen("enemy.dead.Wolf");
    EXPECT_EQ(1, count("kill.mountain.bot"));

    const auto flight = game.Make<MainQuestsFlightStop>();
    flight->Tick();
    EXPECT_EQ(0, count("show.flight.button"));
    flight->StartQuest(game.Quest("GetMeat"));
    flight->Tick(), flight->Tick();
    EXPECT_EQ(1, count("show.flight.button"));
    game.Seconds(1.6), flight->Tick();
    EXPECT_EQ(2, count("show.flight.button"));
}

TEST(OlderExes, RubbishComesBackToBeSearched) {
    OlderExes game;
    const auto restored = game.Hear<worldmap::RestoreBaseBuilding>();
    const auto exe = game.Make<SearchTrash>();
    exe->StartStep(game.Quest("GetMeat"));
    EXPECT_EQ(3u, restored->size());
    exe->EndStep();
}

TEST(OlderExes, ACrateStandsOnTheRaftAsLongAsItIsAskedFor) {
    OlderExes game;
    const auto exe = game.Make<TutorialDropContainerExe>();
    exe->StartQuest(game.Quest("GetMeat"));
    game.Frames(3);
    const auto crates = game.GetWorld().FindAll<loot::DropContainerComponent>();
    ASSERT_EQ(1, std::ranges::count(crates, "Tutorial_Drop", &loot::DropContainerComponent::Uid));
    EXPECT_TRUE(game.Get<loot::DropContainerManager>().Holds(crates[0]->Object()));
    game.Seconds(2), game.Screenshot("quests-crate");
    exe->EndQuest(), game.Frames(2);
    EXPECT_TRUE(game.GetWorld().FindAll<loot::DropContainerComponent>().empty());
}

TEST(OlderExes, AFingerCarriesALogToTheBurner) {
    OlderExes game;
    game.Give("Log", 5);
    const auto told = game.Hear<app::StatisticsAdd>();
    const auto exe = game.Make<MainQuestsStartFindKidnappedBurnFuelExe>();
    exe->StartStep(game.Quest("GetMeat"));
    exe->Tick();
    game.Get<ui::WindowsController>().Window<items::BackpackManager, std::string>().Fire("Burner");
    game.Seconds(1), exe->Tick(), exe->Tick(), game.Seconds(0.5);
    EXPECT_EQ(1, std::ranges::count(*told, std::tuple(std::string("burner.empty"), 1.0)));
    EXPECT_TRUE(game.IsOpen("FlyingFinger"));
    game.Screenshot("quests-burner-finger");
    exe->EndStep(), game.Frames(2);
    EXPECT_FALSE(game.IsOpen("FlyingFinger"));
}

TEST(OlderExes, ADoorStaysShutUntilItsQuest) {
    OlderExes game;
    const auto action = game.Make<ActivateRegularDoorAction>();
    engine::SceneObject& door = game.GetWorld().Make("Door");
    EXPECT_FALSE(action->Init(door)) << "it has no leaf";
    door.Add<actions::TriggerPlayerDetect>();
    auto& leaf = door.Add<actions::DoorController>();
    EXPECT_TRUE(action->Init(door));
    EXPECT_TRUE(door.Active() && !leaf.Enabled());
    EXPECT_TRUE(action->Act(door));
    EXPECT_TRUE(leaf.Enabled());
}

TEST(OlderExes, AllCanBeMade) {
    OlderExes game;
    game.Make<TutorialCutTree>(), game.Make<TutorialGetStone>(), game.Make<MainQuestsBanditCamp2SecondCamp>();
    game.Make<MainQuestsStartFindKidnappedFlyUp>(), game.Make<TutorialFindRaftExe>(),
        game.Make<TutorialRepairRaftExe>();
    game.Make<TutorialRepairRaftQuestExe>(), game.Make<CraftBandage>(), game.Make<MainQuestsLearnEngine>();
    game.Make<MainQuestsSearchHome>();
    const auto exe = game.Make<TutorialBuildFoundationsExe>();
    exe->StartStep(game.Quest("GetMeat")), game.Seconds(0.5);
    exe->EndStep();
}
