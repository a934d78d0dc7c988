// How a player dies and comes back, each of the three ways that somebody plays.

#include "engine/audio/AudioSource.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/render/Window.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/settings/AbTestManager.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/IStorage.h"
#include "game/items/table/Items.h"
#include "game/player/death/WatchManager.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/ERaftType.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace engine;

namespace {

struct Dying : AfterStory {
    explicit Dying(app::AbTestGroupName group, Visitors visitors = {}) : AfterStory({.Scene = "Game"}, visitors) {
        Seconds(1);
        auto& tests = Get<app::AbTestManager>();
        tests.Init();
        for (int i = 0; i < 3 && tests.GetGroupForTest("PlayerDeathTest") != group; ++i)
            tests.NextTest("PlayerDeathTest");
    }
    void Hurt(int amount = 1000) { Get<app::Damage>().Fire(false, "Wolf", amount); }
    void Tap(const char* what, double seconds = 1) { Finger().Tap(At(what)), Seconds(seconds); }
    bool IsAlive() { return !Get<app::PlayerManager>().GetPlayerJson()->IsDie; }
    void Pictures(const std::string& name) {
        for (const int width : {960, 1600, 1280}) {
            GetWorld().Get<Window>().SetSize(width, 720);
            Frames(3);
            Screenshot(name + "-" + std::to_string(width));
        }
    }
};

}  // namespace

TEST(Death, HasASceneOfItsOwnThatNothingLeadsTo) {
    Play game({.Scene = "GameOver"});
    game.Get<app::PlayerManager>().Create();
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("StatisticsWindow/Free/Go"); }, 10));
    game.Seconds(1);
    game.Screenshot("death-scene");
    game.Tap("StatisticsWindow/Free/Go", 2);
    const app::PlayerJson& player = *game.Get<app::PlayerManager>().GetPlayerJson();
    EXPECT_TRUE(player.IsDie);
    EXPECT_EQ(app::RespawnType::Free, player.RespawnType) << "the raft will know how he comes back";
}

TEST(Death, AWatchTurnsBackTime) {
    Dying game(app::AbTestGroupName::ClassicDeath);
    game.Give("CopperSpear", 1, 1), game.Give("HideHat", 1, 3);
    game.Hurt();
    game.Seconds(5);
    game.Pictures("death-watch");
    EXPECT_TRUE(game.At("StatisticsWindow").Get<AudioSource>()->IsPlaying());
    EXPECT_TRUE(game.At("Music/1").Get<AudioSource>()->Mute()) << "the dead hear one music";
    const int watches = game.Get<player::WatchManager>().Watch();
    ASSERT_LT(0, watches);
    game.Kill();
    game.Start();  // the window is back
    ASSERT_TRUE(game.Until([&] { return game.Find("StatisticsWindow/Paid/Go"); }));
    game.Seconds(2);
    EXPECT_TRUE(game.At("Music/1").Get<AudioSource>()->Mute());
    game.Tap("StatisticsWindow/Paid/Go", 2);
    EXPECT_TRUE(game.IsAlive());
    EXPECT_FALSE(game.At("Music/1").Get<AudioSource>()->Mute());
    EXPECT_EQ(watches - 1, game.Get<player::WatchManager>().Watch());
    EXPECT_EQ("15", game.At("StatusBar/Purse/Numbers/Dublons/Number").Get<Text>()->GetText())
        << "he is as rich as before";
    EXPECT_EQ(game.Get<player::IHealth>().GetMax(), game.Get<player::IHealth>().GetCurrent());

    game.Seconds(10);
    while (game.Get<player::WatchManager>().IsWatchEnough()) game.Get<player::WatchManager>().GetWatchForResurrection();
    game.Hurt();
    game.Seconds(5);
    game.Tap("StatisticsWindow/Paid/Go");
    game.Pictures("death-shop");
    game.Tap("WatchBuyWindow/Main/Offers/B/Buy", 3);
    EXPECT_LT(1, game.Get<player::WatchManager>().Watch());
    float promised = 0, left = 0;  // of the thing that is worn least
    for (const SceneObject* shown : game.At("StatisticsWindow/Free/Things/Scroll/Content").Children())
        promised = std::max(promised, shown->Child("Wear/Now")->Get<Image>()->FillAmount());
    game.Tap("StatisticsWindow/Free/Go", 0.1);
    game.Tap("StatisticsWindow/Free/Go", 2);  // twice is once
    EXPECT_TRUE(game.IsAlive());
    auto& bags = game.Get<items::PlayerBackpacksManager>();
    for (const items::CellRange& cells : {bags.GetBelt().Cells(), bags.GetLargeBackpack().Cells()})
        for (const items::Cell& cell : cells)
            if (cell.Thing && cell.Thing->Durability > 0)
                left = std::max(left, float(cell.Durability) / float(cell.Thing->Durability));
    EXPECT_NEAR(left, promised, 0.02f);
    game.Pictures("death-refill");
    EXPECT_GT(game.Get<player::IHealth>().GetMax(), game.Get<player::IHealth>().GetCurrent());
    game.Finger().Tap(Vector2{60, 400}), game.Seconds(1);  // beside it
    game.Tap("VideoToRefill/Main/Video", 6);
    EXPECT_EQ(game.Get<player::IHealth>().GetMax(), game.Get<player::IHealth>().GetCurrent());
    EXPECT_FALSE(game.Find("VideoToRefill"));
}

// It was to follow his blow.
TEST(Death, ABandageThatComesTooLateIsLeft) {
    Dying game(app::AbTestGroupName::ClassicDeath);
    game.StrikeWhenPressed();
    items::IStorage& belt = game.Get<items::PlayerBackpacksManager>().GetBeltStorage();
    game.Hold("WoodenSpear");
    belt.At(1).Set(game.Get<items::Items>().Get("Bandage"), 1), belt.Fire();
    game.Seconds(1);
    game.Finger(1).Tap(game.At("UIControll/Action")), game.Seconds(0.1);
    game.Finger(1).Tap(game.At("UIControll/QuickAction")), game.Seconds(0.1);
    ASSERT_TRUE(belt.At(1).Thing);
    game.Hurt();
    game.Seconds(2);
    EXPECT_TRUE(belt.At(1).Thing);
}

TEST(Death, WhoDiesOnTheSafetyLineIsDeadAllTheSame) {
    Dying game(app::AbTestGroupName::DeathNewScreen);
    game.Hurt();
    game.Seconds(1);
    game.GetWorld().Find<ui::Shading>(Inactive::Include)->ShowFromDark({}, 0.5f);  // he is put on deck
    game.Seconds(4);
    game.Tap("StatisticsWindow2/Paid/Free", 2);
    EXPECT_TRUE(game.IsAlive());
}

TEST(Death, TheFirstReturnIsFree) {
    Dying game(app::AbTestGroupName::DeathNewScreen);
    game.Hurt();
    game.Seconds(5);
    game.Pictures("death-free");
    game.Seconds(10);  // the line that explains it is over
    game.Restart();
    game.Seconds(5);
    game.Tap("StatisticsWindow2/Paid/Free", 2);
    EXPECT_TRUE(game.IsAlive());
    EXPECT_NEAR(0, game.Player().PitchValue(), 5) << "still looks at the sky";
    game.Seconds(10);
    game.Hurt();
    game.Seconds(5);
    EXPECT_FALSE(game.At("StatisticsWindow2/Paid/Free").Active());
    auto& watches = game.Get<player::WatchManager>();
    const int had = watches.Watch();
    ASSERT_LT(0, had);
    game.Pictures("death-new-watch");
    game.Tap("StatisticsWindow2/Paid/Watch", 2);
    EXPECT_TRUE(game.IsAlive());
    EXPECT_EQ(had - 1, watches.Watch());
    while (watches.IsWatchEnough()) watches.GetWatchForResurrection();
    game.Seconds(10);
    game.Hurt();
    game.Seconds(5);
    game.Tap("StatisticsWindow2/Paid/Video", 6);
    EXPECT_TRUE(game.IsAlive());
}

TEST(Death, WhoCrouchedStandsUp) {
    Dying game(app::AbTestGroupName::ClassicDeath);
    const float height = game.Player().PlayerHeight();
    game.Tap("StealthButton");
    EXPECT_GT(height, game.Player().PlayerHeight());
    game.Hurt();
    game.Seconds(5);
    game.Tap("StatisticsWindow/Paid/Go", 2);
    EXPECT_EQ(height, game.Player().PlayerHeight());
}

TEST(Death, TheLastChanceAlwaysAnswers) {
    Dying game(app::AbTestGroupName::NearDeathShow);
    game.Hurt();
    game.Seconds(1);
    game.Pictures("death-chance");
    game.Tap("NearDeathPopup/Main/Ways/Hard");
    EXPECT_TRUE(game.IsAlive());
    EXPECT_EQ(game.Get<player::IHealth>().GetMax(), game.Get<player::IHealth>().GetCurrent());
    game.Seconds(10);
    game.Hurt();
    game.Seconds(1);
    game.Get<ui::WindowsController>().CloseAllWindows();  // by somebody else
    game.Seconds(5);
    EXPECT_FALSE(game.IsAlive());
    EXPECT_TRUE(game.Find("StatisticsWindow/Free/Go"));
}

// They lead from the window below to others, and would close what asks him.
TEST(Death, NoTabAnswersTheLastChance) {
    Dying game(app::AbTestGroupName::NearDeathShow);
    game.Tap("UIControll/Backpack");
    game.Hurt();
    game.Seconds(1);
    game.Tap("RightPanel/Craft");
    EXPECT_TRUE(game.IsAlive());
    EXPECT_TRUE(game.IsOpen("NearDeathPopup"));
}

// Neither the wolf that he has angered nor the burrower waits for him to get up, whichever way he does.
TEST(Death, NobodyStandsOverWhoGetsUp) {
    for (const char* way : {"StatisticsWindow/Free/Go", "StatisticsWindow/Paid/Go"}) {
        SCOPED_TRACE(way);
        Dying game(app::AbTestGroupName::ClassicDeath, {.Burrower = true, .Enemies = true});
        game.GoDown("Loc_Resources");
        game.Seconds(1);
        const auto& player = game.Player();
        engine::SceneObject* wolf = nullptr;
        for (auto* each : game.Get<enemies::IndependentEnemyCollector>().GetEnemies())
            if (each->GetUid() == "Wolf") wolf = each->SceneObject();
        ASSERT_TRUE(wolf);
        const auto away = [&] { return Distance(wolf->GetTransform().Position(), player.Position()); };
        game.Get<actions::PlayerDoesDamage>().Fire(wolf, 1);
        ASSERT_TRUE(game.Until([&] { return away() < 4; }, 15));
        game.Get<creatures::AnxietyMax>().Fire(true);
        game.Get<creatures::EnemyFabric>().Create("Monster", player.Position() + Vector3{4, -0.9f, 0}, {});
        game.Hurt();
        game.Seconds(5);
        game.Tap(way, 1);
        ASSERT_TRUE(game.IsAlive());
        const auto hurt = game.Hear<app::Damage>();
        game.Seconds(12);
        EXPECT_TRUE(hurt->empty());
        EXPECT_LT(15, away());
        EXPECT_FALSE(game.Get<creatures::EnemyFabric>().GetEnemy("Monster"));
    }
}

// The raft above him has no deck until he is up again.
TEST(Death, WhoDiedElsewhereLiesThereAfterARestart) {
    for (const bool isAirship : {false, true}) {
        Dying game(app::AbTestGroupName::ClassicDeath);
        if (isAirship)
            game.Get<world::EnterZone>().Fire("", "AirshipEncounter", false), game.Seconds(3);
        else
            game.GoDown();
        const auto place = [&] { return game.Player().LocalPosition(); };
        const Vector3 before = place();  // the airship flies on
        game.Hurt();
        game.Seconds(5);
        game.Kill();
        game.Start();
        ASSERT_TRUE(game.Until([&] { return game.Find("StatisticsWindow/Free/Go"); }));
        game.Seconds(5);
        game.Tap("StatisticsWindow/Free/Go", 2);
        EXPECT_TRUE(game.IsAlive());
        EXPECT_LT(Distance(before, place()), 0.5f);
    }
}

TEST(Death, WhoFellBesideTheSkiffFindsItThere) {
    Dying game(app::AbTestGroupName::ClassicDeath);
    const auto skiff = [&] {
        const auto all = game.Get<building::INewBuild>().GetAllBuildings(building::NewBuildKey::Raft_Balloon, true);
        return std::ranges::count_if(all, [](auto& each) { return each.Object && each.Object->ActiveInScene(); });
    };
    game.Get<world::EnterZone>().Fire("", "Loc_Start_Ballon", false), game.Seconds(3);
    const auto pieces = skiff();
    ASSERT_LT(0, pieces);
    game.Hurt();
    game.Seconds(5);
    game.Kill();
    game.Start();
    ASSERT_TRUE(game.Until([&] { return game.Find("StatisticsWindow/Free/Go"); }));
    game.Seconds(5);
    game.Tap("StatisticsWindow/Free/Go", 2);
    EXPECT_EQ(world::ERaftType::Balloon, game.Get<world::FlyView>().ActiveRaft());
    EXPECT_EQ(pieces, skiff());
}
