// Quests as the player meets them: the card, the journal with all its tabs, prizes, the board. Look at
// build/play/quests-*.png.

#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/chains/highlight/InteractableSelecter.h"
#include "game/chains/highlight/InteractableView.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/ContainersProxy.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/table/Ingredient.h"
#include "game/markers/pointer/RoundPointerSignals.h"
#include "game/markers/points/InteractivePointLongUnlocks.h"
#include "game/npc/spawning/NpcView.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/quests/boards/QuestBoard.h"
#include "game/quests/core/IModernQuestManager.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/quests/daily/IModernDailyQuests.h"
#include "game/quests/hints/ConditionQuestHintView.h"
#include "game/quests/hints/QuestsCounter.h"
#include "game/quests/points/IShowQuestPoint.h"
#include "game/quests/points/QuestPoint.h"
#include "game/quests/tracking/QuestTrackManager.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/windows/WindowsController.h"
#include "game/ui/windows/WindowsOpenSequencer.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/OpenGlobalMapSignal.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

using namespace engine;
using quests::QuestsChecker;

namespace {

struct Quests : AfterStory {
    explicit Quests(const std::string& place = "") : AfterStory({.Scene = "Game"}, {.Quests = true}) {
        WaitForRaft();
        if (!place.empty()) GoDown(place), Seconds(3);
    }
    void Begin(const std::string& quest) { Get<quests::ModernQuestRun>().Fire(quest, false), Seconds(0.5); }
    void CloseWindows() {  // talks, help
        Until([&] {
            Get<ui::WindowsController>().CloseAllWindows(), Seconds(1);
            return Get<ui::WindowsController>().OpenWindows() == 1;
        });
    }
    void Happen(const std::string& key, int times = 1) { Get<app::StatisticsAdd>().Fire(key, times), Frames(3); }
    void OpenJournal() { Tap("UIControll/Quest", 1); }
    void Tab(const std::string& tab) { Tap("ModernQuestsJournal/Main/Tabs/" + tab, 0.6); }
    void ScreenshotsInBoth(const std::string& name, const std::string& tab = "") {
        auto& language = Get<framework::ILocalizationLanguage>();
        Screenshots("quests-" + name);
        for (const auto next : {framework::Language::Russian, framework::Language::English}) {
            language.SetCurrentLanguage(next), Frames(3);
            if (!tab.empty()) Tab(tab);  // fills it anew
            if (next == framework::Language::Russian) Screenshots("quests-" + name + "-ru");
        }
    }
};

}  // namespace

TEST(Quests, HelpGoesOnceVideosHaveGivenAllThatIsMissing) {
    Quests game;
    game.Begin("CollectForWarehouse");
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("QuestDescriptionWindow"); }, 12));
    game.Seconds(8);  // until there is a video
    for (const std::string thing : {"1", "2", "3"}) {
        const std::string button = "QuestDescriptionWindow/Main/BuildStation/Things/" + thing;
        if (game.IsOpen(button)) game.Tap(button, 7);
    }
    EXPECT_FALSE(game.IsOpen("QuestDescriptionWindow"));
}

TEST(Quests, TheCardTellsTheStepAndOpensTheJournalThere) {
    Quests game;
    game.Place("ChestNormal", {0, 0, -3});
    game.Frames(2);
    ASSERT_TRUE(game.Get<items::PlayerBackpacksManager>().GetChests(false)->Put({"Log"}, 12));
    game.Begin("CollectForWarehouse");
    EXPECT_FALSE(game.IsOpen("QuestDescriptionWindow")) << "Mara speaks first";
    game.Give("Log", 2);
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("QuestDescriptionWindow"); }, 12));
    game.Seconds(0.5);
    std::string lacking;
    for (auto* text : game.At("QuestDescriptionWindow").GetAllBelow<Text>()) lacking += text->GetText() + " ";
    EXPECT_NE(lacking.find("+2 "), std::string::npos) << lacking << "he carries 18 of 20 logs by now";
    game.ScreenshotsInBoth("help");
    game.Tap("QuestDescriptionWindow/Main/Ok", 1);
    const std::string card = "ConditionQuestHintView/Card/Back";
    EXPECT_TRUE(game.IsOpen(card));
    game.Seconds(2);
    game.ScreenshotsInBoth("card");
    game.Tap(card + "/RollUp", 1.2);
    game.Screenshot("quests-card-rolled");
    game.Tap(card + "/RollUp", 1.2);
    game.Tap(card, 1);
    ASSERT_TRUE(game.IsOpen("ModernQuestsJournal/Main/Panel/ZarrowQuestPanel/Story"));
    game.ScreenshotsInBoth("story", "Story");
    game.Tap("ZarrowQuestPanel/Story/About/Quest/Buttons/Track");
    EXPECT_EQ("", *quests::QuestTrackManager::CurrentQuest);
    EXPECT_TRUE(game.IsOpen("ZarrowQuestPanel/Story/About/Quest")) << "he may think better of it";
    game.Tap("ModernQuestsJournal/Main/Close", 1);
    EXPECT_FALSE(game.IsOpen("ModernQuestsJournal"));
    EXPECT_FALSE(game.IsOpen(card)) << "until the next change";
    game.Restart(), game.Give("Log"), game.Frames(3);
    EXPECT_TRUE(game.IsOpen(card)) << "he wanted no arrow, but reads on";
    EXPECT_EQ("", *quests::QuestTrackManager::CurrentQuest);
}

// As when he eats the beans that were asked for: the backpack covers the card.
TEST(Quests, ACardThatChangesBehindAWindowIsWhole) {
    Quests game;
    auto& view = *game.GetWorld().Find<quests::ConditionQuestHintView>(Inactive::Include);
    view.Object().SetActive(false);
    view.DailyCard().Set("A reward waits in the journal", 0, 0, "");
    view.Object().SetActive(true);
    game.Frames(3);
    game.Screenshot("quests-card-reward");
    const SceneObject& back = *view.DailyCard().Object().Child("Back");
    EXPECT_GT(back.Child("Text")->GetRectangle()->OffsetMin().x, back.Child("Icon")->GetRectangle()->OffsetMax().x);
}

TEST(Quests, SideQuestsAndTheDiaryFillTheJournal) {
    Quests game;
    game.OpenJournal();
    game.Tab("Side");
    game.Screenshot("quests-side-none");
    game.Tap("ModernQuestsJournal/Main/Close", 1);
    for (const char* key :
         {"item.add.Canned", "Npc.RepairHouse", "Npc.RepairGrill", "end.quest.CollectForWarehouse",
          "Npc.UpgradeLandingZone", "location.enter.Loc_Start", "repair.Watchtower", "enemy.dead.group.Wolves",
          "end.quest.TakeOff", "enemy.dead.Snake", "repair.House", "repair.Grill"})
        game.Happen(key);
    game.OpenJournal();
    EXPECT_TRUE(game.IsOpen("ZarrowQuestPanel/Side")) << "a reward waits there";
    game.ScreenshotsInBoth("side", "Side");
    const auto take = [&] {
        for (SceneObject* line : game.At("ZarrowQuestPanel/Side/List/Content").Children())
            if (SceneObject* button = line->Child("Buttons/Take"); button->ActiveInScene()) {
                game.Finger().Tap(*button), game.Seconds(2);
                break;
            }
        ASSERT_TRUE(game.IsOpen("QuestRewardWindow"));
        game.Seconds(1);
    };
    int offers = 0;
    for (int i = 0; i < 2; ++i) game.Get<ui::WindowsOpenSequencer>().AddSoon([&](bool) { ++offers; });
    take();
    game.ScreenshotsInBoth("prize");
    const auto hunger = [&] { return game.Get<player::ICharacteristicManager>().GetCharacteristic("Hunger")->Value(); };
    const auto before = hunger();
    game.Seconds(40);
    EXPECT_EQ(before, hunger()) << "he may look at it as long as he likes";
    game.Tap("QuestRewardWindow/Main/Buttons/Take", 1.5);
    take();  // the journal is back, since there is another
    game.PressKey("E"), game.Seconds(1.5);
    EXPECT_TRUE(QuestsChecker::IsQuestRewarded("RepairHouse") && QuestsChecker::IsQuestRewarded("RepairGrill"));
    EXPECT_FALSE(game.IsOpen("ModernQuestsJournal"));
    EXPECT_EQ(0, offers) << "he has asked for his prizes only";

    game.OpenJournal();
    game.Tab("Diary");
    game.Screenshot("quests-diary-closed");
    for (const auto language : {framework::Language::English, framework::Language::Russian}) {
        game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(language), game.Tab("Diary");
        game.Finger().Tap(*game.At("ZarrowDiaryPanel/Diary/Themes/Content").Children()[0]), game.Seconds(1);
        game.Screenshots("quests-diary-" + ToText(language));
    }
}

TEST(Quests, WhatHeIsToDoOnHisRaftLeadsUpFirst) {
    Quests game("Loc_Base");
    EXPECT_FALSE(game.IsOpen("RoundPointer/Pointer"));
    game.Happen("Npc.LearnFlightMove");
    game.Seconds(1);
    EXPECT_EQ("LearnFlightMove", *quests::QuestTrackManager::CurrentQuest);
    EXPECT_TRUE(game.IsOpen("RoundPointer/Pointer"));
    game.Get<quests::IModernQuestManager>().ForcedStartQuest("AttackHQ", quests::ModernQuestState::Completed);
    game.OpenJournal();
    EXPECT_TRUE(game.IsOpen("ZarrowQuestPanel/Side")) << "the story asks nothing any more";
}

TEST(Quests, WhoAcceptsOneIsToldWhereItStands) {
    Quests game;
    game.Happen("Npc.LearnFlightMove");
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("AlertsWindow/First"); }, 3));
    game.Seconds(0.5);
    game.Screenshot("quests-accepted");
    const std::string name = game.Get<framework::ILocalization>().Get("Quest.LearnFlightMove");
    EXPECT_NE(std::string::npos, game.At("AlertsWindow/First").GetBelow<engine::Text>()->GetText().find(name));
}

// The journal leads to the recipe of what he is to build, and a hand points at it for a while.
TEST(Quests, TheJournalShowsHowARackIsBuilt) {
    Quests game;
    game.Happen("Npc.MeatDryer");
    game.CloseWindows();
    game.OpenJournal();
    game.Tab("Side");
    for (SceneObject* line : game.At("ZarrowQuestPanel/Side/List/Content").Children())
        if (SceneObject* show = line->Child("Buttons/Show"); line->Active() && show->ActiveInScene()) {
            game.Finger().Tap(*show);
            break;
        }
    game.Seconds(1.5);
    game.Screenshots("quests-recipe");
    ASSERT_TRUE(game.IsOpen("Craft"));
    EXPECT_EQ("MeatDryer", game.Get<craft::RecipesState>().SelectedRecipe()->Uid);
    auto& hand = game.Get<chains::InteractableView>().Selecter();
    EXPECT_TRUE(hand.IsShown());
    game.Seconds(10);
    EXPECT_FALSE(hand.IsShown());
}

// From level 3 on: chosen one by one, paid in the journal, new ones on the next day.
TEST(Quests, TheDaysQuestsArePlayedToTheirPrize) {
    Quests game;
    game.Get<player::ExperienceManager>().SetPlayerLevel(3);
    game.OpenJournal();
    game.Tab("Daily");
    game.ScreenshotsInBoth("daily", "Daily");
    const auto press = [&](const char* button) {
        for (SceneObject* line : game.At("ZarrowQuestPanel/Daily/List/Content").Children())
            if (SceneObject* found = line->Child(button); found && found->ActiveInScene())
                return game.Finger().Tap(*found), game.Seconds(0.6), true;
        return false;
    };
    const auto doAll = [&](bool bringsCard) {
        for (int done = 0; done < 3; ++done) {
            ASSERT_TRUE(press("Buttons/Start"));
            EXPECT_EQ(0, game.Get<quests::QuestsCounter>().Count(quests::ModernQuestKind::Daily)) << "the others wait";
            const auto all = game.Get<quests::IModernQuestSaver>().GetFullInfo();
            const auto running = std::ranges::find_if(all, [](const quests::FullInfoQuest& quest) {
                return quest.Is(quests::ModernQuestKind::Daily) && quest.IsIn(quests::ModernQuestState::Run);
            });
            ASSERT_NE(all.end(), running);
            game.Happen(running->DbValue->EndConditions[0].Event, 100);
            if (!done) game.Screenshots("quests-daily-ready");
            ASSERT_TRUE(press("Buttons/Take"));
            game.Seconds(2);
            game.Tap("QuestRewardWindow/Main/Buttons/Take", 1.5);
            const bool isBack = game.IsOpen("ModernQuestsJournal");
            EXPECT_EQ(bringsCard || done < 2, isBack) << "it comes back while a task or another prize waits there";
            if (!isBack) game.OpenJournal();
            game.Tab("Daily");
        }
    };
    doAll(false);
    game.ScreenshotsInBoth("daily-wait", "Daily");
    game.MoveDate(21 * 3600);
    game.Seconds(1);
    doAll(true);
    game.Screenshots("quests-sequence");
    game.Tap("ZarrowQuestPanel/Daily/Prize/Take", 1);
    game.Screenshot("quests-sequence-taken");
    EXPECT_FALSE(game.IsOpen("ZarrowQuestPanel/Daily/Prize/Take")) << "six of them bring a card, once";
}

// The journal came to lie over his backpack: its cross led there, and no prize is shown over a backpack.
TEST(Quests, ATabLeavesNoWindowBelow) {
    Quests game;
    game.Tap("UIControll/Backpack", 1);
    game.Tap("Character/Skills", 1);
    game.Tap("RightPanel/Quest1", 1);
    EXPECT_EQ(2, game.Get<ui::WindowsController>().OpenWindows()) << "the HUD and the journal";
    game.Tap("ModernQuestsJournal/Main/Close", 1);
    EXPECT_TRUE(game.IsOpen("UIControll/Backpack"));
}

TEST(Quests, CraftingOpensOnWhatTheStepWants) {
    Quests game;
    game.Begin("MeatDryer"), game.CloseWindows();
    game.Tap("UIControll/Crafting", 1);
    const auto* chosen = game.Get<craft::RecipesState>().SelectedRecipe();
    ASSERT_TRUE(chosen);
    EXPECT_EQ("MeatDryer", chosen->Uid);
}

// The pointer leads there from wherever he looks.
TEST(Quests, ThePointerLeadsToTheStep) {
    Quests game("Loc_Base");
    auto& player = game.Get<actions::Movement>();
    game.Begin("RepairWorkbench");
    game.CloseWindows(), game.Seconds(3);  // it has turned him there
    const auto points = game.GetWorld().Get<quests::CollectorQuestPoints>().GetAll("Workbench1");
    ASSERT_EQ(1u, points.size());
    const Vector3 aim = points[0]->GetTransform().Position();
    const auto look = [&](float degrees, const std::string& picture) {
        const Vector3 from = player.Position();
        player.ForceRotateTo(from + Quaternion::Euler(0, degrees, 0) * (aim - from)), game.Seconds(1.5);
        game.Screenshots("quests-pointer-" + picture);
    };
    look(180, "behind");
    EXPECT_TRUE(game.IsOpen("RoundPointer/Pointer"));
    look(-80, "beside");
    EXPECT_TRUE(game.IsOpen("RoundPointer/Pointer"));
    look(6, "seen");
    EXPECT_FALSE(game.IsOpen("RoundPointer/Pointer"));
    look(-80, "beside");
    const Vector3 from = player.Position(), way = aim - from;
    player.ForceRotateTo(aim - Vector3{0, 0.27f * way.Length(), 0}), game.Seconds(1.5);
    EXPECT_FALSE(game.IsOpen("RoundPointer/Pointer")) << "it covers the very spot that it leads to";
}

TEST(Quests, WhenTheYardIsAttackedHeSeesByWhom) {
    Quests game("Loc_Base");
    auto& player = game.Get<actions::Movement>();
    player.ForceRotateRaw({0, 180, 0});
    game.Begin("BaseAttack");
    game.CloseWindows(), game.Seconds(2);
    const auto& points = game.GetWorld().Get<quests::CollectorQuestPoints>();
    std::vector<Vector3> ways;
    for (const auto* attacker : points.GetAll("Attackers"))
        ways.push_back(attacker->GetTransform().Position() - player.CameraPosition());
    ASSERT_EQ(5u, ways.size());
    const Vector3 nearest = *std::ranges::min_element(ways, {}, &Vector3::Length);
    EXPECT_GT(Dot(player.CameraForward(), nearest) / nearest.Length(), 0.9f);

    player.SetPosition(player.Position() + Vector3{0, 12, -160});
    game.Seconds(2);
    EXPECT_EQ(5u, points.GetAll("Attackers").size()) << "also who has run away is led back to them";
}

TEST(Quests, WhenTheYardIsAttackedItsPeopleTakeCover) {
    Quests game("Loc_Base");
    const auto isAtWork = [&] {
        const auto* mara = game.At("OnFoot/People/Mara").GetBelow<npc::NpcView>(Inactive::Include);
        return mara->Object().Child("Body")->ActiveInScene();
    };
    game.Begin("BaseAttack");
    EXPECT_TRUE(game.IsOpen("Quests/Cover/Watch/Mara"));
    EXPECT_FALSE(isAtWork()) << "nobody talks amid shots";
    game.CloseWindows();
    game.Happen("base.enemy.dead", 5);
    game.Restart(), game.GoDown("Loc_Base");
    EXPECT_TRUE(game.IsOpen("Quests/Cover/Won")) << "they tend the wounded until he goes up";
    game.Happen("use.recall.up");
    game.Get<world::RecallManager>().ReturnToRaft(), game.Seconds(3);
    game.GoDown("Loc_Base");
    EXPECT_FALSE(game.IsOpen("Quests/Cover"));
    EXPECT_TRUE(isAtWork());
}

TEST(Quests, TheAttackOnTheYardLeavesHimTheRifleInHisHand) {
    Quests game("Loc_Quest2");
    game.Hold("Rifle");
    game.Begin("BaseAttack");
    EXPECT_TRUE(game.Get<items::PlayerBackpacksManager>().GetBeltStorage().At(0).Contains("Rifle"));
}

// Not by whom he beats on the way home.
TEST(Quests, TheAttackOnTheYardIsWonInTheYard) {
    Quests game("Loc_Quest2");
    const auto left = [&] {
        return game.Get<quests::IModernQuestSaver>().Get("BaseAttack")->SaveValue->Remaining.at(0).Count;
    };
    const auto beatAll = [&] {
        for (auto* each : game.Get<enemies::IndependentEnemyCollector>().GetEnemies())
            game.Get<actions::PlayerDoesDamage>().Fire(each->SceneObject(), 2000), game.Seconds(0.3);
    };
    game.FillBackpack();
    game.Get<items::PlayerBackpacksManager>().GetBeltStorage().Clear();
    game.Begin("BaseAttack"), game.CloseWindows();
    EXPECT_TRUE(game.Get<items::PlayerBackpacksManager>().GetBeltStorage().At(0).Contains("Pistol"));
    game.Get<enemies::IIndependentEnemyFabric>().Create("Bandit1", game.Player().Position() + Vector3{3, 0, 3}, {},
                                                        true);
    beatAll();
    game.Get<world::RecallManager>().ReturnToRaft(), game.Seconds(1);
    EXPECT_EQ(5, left());
    game.GoDown("Loc_Base"), beatAll();
    EXPECT_EQ(0, left());
    EXPECT_FALSE(QuestsChecker::IsQuestCompleted("BaseAttack")) << "he goes up first";
    game.Get<world::RecallManager>().ReturnToRaft(), game.Seconds(1);
    EXPECT_TRUE(QuestsChecker::IsQuestCompleted("BaseAttack"));
}

TEST(Quests, TheSluiceWaitsUntilAllAreBeatenOnce) {
    Quests game;
    game.Begin("AttackHQ"), game.CloseWindows();
    game.Happen("enemy.dead.Karsk"), game.Happen("enemy.dead.group.Works", 2);
    game.GoDown("Loc_Quest3");
    std::multiset<std::string> foes;
    for (auto* each : game.Get<enemies::IndependentEnemyCollector>().GetEnemies()) foes.insert(each->GetUid());
    EXPECT_EQ(4u, foes.size()) << "no more than are still to beat";
    EXPECT_FALSE(foes.contains("Karsk"));
    const std::string wheel = "Quests/Diggers/Dry/Handle/Wheel";
    EXPECT_FALSE(game.IsOpen(wheel));
    game.Happen("enemy.dead.group.Works", 4);
    EXPECT_TRUE(game.IsOpen(wheel));
    game.Happen("sluice.turned"), game.Seconds(1);
    EXPECT_FALSE(game.IsOpen(wheel)) << "once";
}

// His death shades the picture, too.
TEST(Quests, TheSkiffComesDownAlsoWithWhoDiesMeanwhile) {
    Quests game;
    game.Begin("Landing");
    game.Get<world::EnterZone>().Fire("", "FlyingLimbo", true);
    using Place = world::MapLocationManager;
    ASSERT_TRUE(game.Until([] { return *Place::CurrentLocation == "FlyingLimbo" && !Place::IsLoading; }, 10));
    game.Seconds(3);
    game.Get<app::Damage>().Fire(false, "Wolf", 1000);
    EXPECT_TRUE(game.Until([] { return QuestsChecker::IsQuestCompleted("Landing"); }, 10));
}

TEST(Quests, ABurnerThatBurnsTakesTheSkiffHome) {
    Quests game;
    game.Get<stations::BurnerManager>().AddPercentFuel(100);
    game.Begin("Escape");
    EXPECT_FALSE(QuestsChecker::IsQuestCompleted("Escape")) << "he looks at it first";
    game.Happen("window.open.Burner");
    EXPECT_TRUE(QuestsChecker::IsQuestCompleted("Escape")) << "full, it can't be lit once more";
}

// Not what he carried before a gate or a station took it.
TEST(Quests, AStepCountsWhatHeCarriesNow) {
    Quests game;
    game.Begin("JourneyBegins"), game.CloseWindows();
    const auto lacking = [&] {
        constexpr int planks = 2;
        return game.Get<quests::IModernQuestSaver>().Get("JourneyBegins")->SaveValue->Remaining.at(planks).Count;
    };
    game.Give("Plank", 8);
    EXPECT_EQ(2, lacking());
    game.Get<markers::InteractivePointLongUnlocks>().Fill("Mend_Loc_Resources", "FirstZoneGate");
    EXPECT_EQ(10, lacking());
    game.Give("Plank", 8);
    game.Get<items::ContainersProxy>().RemoveItems({{.Thing = {"Plank"}, .Amount = 5}},
                                                   game.Get<items::PlayerBackpacksManager>().GetForWork(), "", "");
    EXPECT_EQ(7, lacking());
}

TEST(Quests, NothingLeadsHimToMoreGrassThanHisRopesTake) {
    Quests game("Loc_Base");
    const auto isLed = [&] { return game.Frames(1), game.Get<quests::IShowMultipleQuestPoints>().HasTrack(); };
    game.Begin("CraftRope"), game.CloseWindows();
    game.Give("Fiber", 19 - game.Has("Fiber"));
    EXPECT_TRUE(isLed());
    game.Give("Fiber");
    EXPECT_FALSE(isLed());
    game.Happen("craft.item.Rope");
    game.Get<items::ContainersProxy>().RemoveItems({{.Thing = {"Fiber"}, .Amount = 8}},
                                                   game.Get<items::PlayerBackpacksManager>().GetForWork(), "", "");
    EXPECT_TRUE(isLed()) << "four ropes still take 16";
}

TEST(Quests, WhoHasWoodForHisPlanksIsLedToAWorkbench) {
    for (const std::string place : {"", "Loc_Base"}) {
        Quests game(place);
        if (place.empty()) game.Place("Workbench", {0, 0, -3});
        std::string followed;
        game.Get<markers::RoundPointerFollowWithClick>().Listen(
            &game, [&](SceneObject& point, auto&&...) { followed = point.Get<quests::QuestPoint>()->Uid(); });
        game.Get<markers::RoundPointerFollow>().Listen(&game, [&](auto&&...) { followed = "gate"; });
        game.Begin("JourneyBegins"), game.CloseWindows();
        game.Happen("window.open.map"), game.Happen("location.enter.Loc_Resources");
        game.Give("Log", 17 - game.Has("Log")), game.Seconds(0.5);
        EXPECT_EQ(place.empty() ? "gate" : "YardWood", followed);
        game.Give("Log"), game.Seconds(0.5);
        EXPECT_EQ("Workbench", followed) << place;
    }
}

TEST(Quests, WhileHisOreSmeltsHeIsntLedToMore) {
    Quests game;
    game.Get<player::ExperienceManager>().SetPlayerLevel(4);
    stations::UIStationComponent& furnace = game.Place("Furnace", {0, 0.8f, 3});
    std::string followed;
    game.Get<markers::RoundPointerFollowWithClick>().Listen(
        &game, [&](SceneObject& point, auto&&...) { followed = point.Get<quests::QuestPoint>()->Uid(); });
    game.Get<markers::RoundPointerFollow>().Listen(&game, [&](auto&&...) { followed = "gate"; });
    game.Begin("FirstTreasure"), game.CloseWindows();
    for (const char* deed : {"put.treasures", "open.window.treasure", "get.prize.for.treasure"}) game.Happen(deed);
    game.Give("CopperOre", 24), game.Give("Charcoal", 8), game.Seconds(0.5);
    EXPECT_EQ("Furnace", followed);
    game.Get<app::InteractWithBuilding>().Fire(furnace), game.Seconds(0.6);
    game.Tap("StationUpgradableRecipes/List/Content/Level/Recipes/1", 0.5);
    for (int run : {1, 2}) {
        game.Tap("SequenceStation/Recipe/Buttons/Cook", 1);
        EXPECT_EQ(24 - 12 * run, game.Has("CopperOre"));
        EXPECT_EQ("Furnace", followed) << run;
    }
}

// On top of the mesas there is copper, too.
TEST(Quests, HeIsLedToTheCopperThatHeCanGetTo) {
    Quests game("Loc_Resources");
    Ref<SceneObject> followed;
    game.Get<markers::RoundPointerFollowWithClick>().Listen(&game,
                                                            [&](SceneObject& point, auto&&...) { followed = &point; });
    game.Begin("FirstTreasure"), game.CloseWindows();
    for (const char* deed : {"put.treasures", "open.window.treasure", "get.prize.for.treasure"}) game.Happen(deed);
    for (int i = 0; i < 8; ++i) {
        ASSERT_TRUE(followed);
        ASSERT_EQ("Copper", followed->Get<quests::QuestPoint>()->Uid());
        const Vector3 vein = followed->GetTransform().Position();
        EXPECT_GT(10, vein.y);
        game.Player().SetPosition(vein + Vector3{0, 1.5f, -2});
        followed->Parent()->SetActive(false);
        game.Seconds(0.5);
    }
    game.Give("CopperOre", 24), game.Seconds(0.5);
    EXPECT_EQ("Portal", followed->Get<quests::QuestPoint>()->Uid()) << "his furnace stands on the raft";
}

TEST(Quests, WhatTheTowerHasTakenIsntAskedForAgain) {
    for (const auto& [quest, deed, step] :
         {std::tuple("JourneyBegins", "repair.Watchtower", 2), {"FirstTreasure", "upgrade.Watchtower.2", 3}}) {
        Quests game;
        game.Begin(quest), game.CloseWindows();
        game.Happen(deed);
        EXPECT_TRUE(game.Get<quests::IModernQuestSaver>().Get(quest)->SaveValue->Remaining.at(step).IsDone()) << quest;
    }
}

// A key opens it on any visit.
TEST(Quests, WhoHasOpenedTheTollDoorFetchesNoKeyForIt) {
    Quests game;
    game.Happen("open.BanditCamp1");
    game.Begin("BanditCamp1"), game.CloseWindows();
    game.Happen("location.enter.Loc_Quest2"), game.Happen("toll.door.seen");
    constexpr int fight = 4;
    EXPECT_EQ(fight, game.Get<quests::IModernQuestSaver>().Get("BanditCamp1")->CurrentStep());
}

// Who has been there before the quest, too.
TEST(Quests, TheLoudspeakerIsHeardOnlyAtTheWorks) {
    Quests game;
    game.Happen("location.enter.Loc_Quest3");
    game.Begin("AttackHQ"), game.Seconds(3);
    EXPECT_FALSE(game.IsOpen("ModernDialogWindowSmall"));
    game.CloseWindows();
    game.GoDown("Loc_Quest3");
    EXPECT_TRUE(game.Until([&] { return game.IsOpen("ModernDialogWindowSmall"); }, 3));
    game.Screenshot("quests-loudspeaker");
}

TEST(Quests, TheMapShowsTheCard) {
    Quests game;
    game.Begin("JourneyBegins"), game.CloseWindows();
    game.Get<app::BlockMechanicsService>().Unblock(app::EMechanic::GlobalMap);
    game.Get<world::OpenGlobalMapSignal>().Fire();
    game.Seconds(1.5);
    game.Screenshots("quests-map");
    EXPECT_TRUE(game.IsOpen("AreasMapWindow/Quest/ConditionQuestHintView/Card"));
    game.PressBack(), game.CloseWindows();
    EXPECT_TRUE(game.IsOpen("ConditionQuestHintView/Card"));
}

TEST(Quests, TheYardsBoardOpensTheDaysQuests) {
    Quests game("Loc_Base");
    game.Get<player::ExperienceManager>().SetPlayerLevel(3);
    game.Get<quests::IModernDailyQuests>().Init(3);
    game.Seconds(7);  // the new level has its moment
    auto& sheets = *game.GetWorld().Find<quests::QuestBoardComponent>();
    SceneObject& board = *sheets.Object().Parent();
    EXPECT_TRUE(board.Child("Paper3")->Active());
    auto& player = game.Get<actions::Movement>();
    player.SetPosition(board.GetTransform().PointToWorld({0.4f, 1.2f, 2.6f})), game.Frames(2);
    player.ForceRotateTo(board.GetTransform().PointToWorld({0, 1.3f, 0})), game.Seconds(2);
    game.Screenshots("quests-board");
    game.PressKey("E"), game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("ZarrowQuestPanel/Daily"));
    game.PressKey("E"), game.Seconds(1);
    EXPECT_FALSE(game.IsOpen("ZarrowQuestPanel"));
}

TEST(Quests, PellIsMetAlsoBehindHisMast) {
    Quests game("Loc_Start");
    game.Begin("MoveToPoint");
    const Vector3 mast = game.At("Quests/Mast").GetTransform().Position();
    game.GetWorld().Find<actions::Movement>()->SetPosition(mast + Vector3{1, 1, 2});
    game.Seconds(1);
    EXPECT_EQ(1, game.Get<app::StatisticsManager>().Get("locStartPointReached"));
}
