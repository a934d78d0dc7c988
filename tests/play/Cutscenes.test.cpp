// The story's cutscenes as a player sees them, and what he has afterwards: all that he had before.

#include "engine/audio/Audio.h"
#include "engine/gui/Canvas.h"
#include "engine/render/Camera.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/save/ChainSaveService.h"
#include "game/chains/timelines/CutsceneStage.h"
#include "game/chains/timelines/TimelineSaveService.h"
#include "game/chains/timelines/TimelineSignals.h"
#include "game/framework/storage/MockDataService.h"
#include "game/player/figure/Player3dManager.h"
#include "game/player/figure/Player3dView.h"
#include "game/player/health/DamageSignals.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/WindowLayers.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace chains;
using app::EMechanic;

namespace {

struct Shown {
    const char *Uid, *Place;
    std::vector<double> Shots;  // a moment in each
    bool FadesBefore = true;
    const char* Key = "";  // plays it, in place of the story's chain
};
struct Viewer : AfterStory {
    using AfterStory::AfterStory;
    void Travel(const std::string& place, bool toGround = true) {
        Get<world::EnterZone>().Fire("", place, toGround);
        ASSERT_TRUE(Until(
            [&] {
                return *world::MapLocationManager::CurrentLocation == place &&
                       world::MapLocationManager::IsFullyLoaded && !world::MapLocationManager::IsLoading;
            },
            10));
        Seconds(1);
    }
    void Play(const std::string& uid) { Get<PlayTimeline>().Fire(uid); }
    void Play(const Shown& shown) { *shown.Key ? Get<app::StatisticsAdd>().Fire(shown.Key, 1) : Play(shown.Uid); }
    bool IsPlaying() { return GetWorld().Find<CutsceneStage>() != nullptr; }
    int Seen(const std::string& uid) { return Get<TimelineSaveService>().GetShowCounter(uid); }
    // Eyes, controls, way, light, sound and figure are his again.
    void ExpectAllBack() {
        EXPECT_FALSE(IsPlaying());
        EXPECT_TRUE(Camera::Main(GetWorld()));
        EXPECT_EQ(1, GetWorld().Find<ui::UIHudController>()->Object().GetOrAdd<Group>().Alpha());
        EXPECT_FALSE(Get<ui::Shading>().IsBlack());
        EXPECT_FALSE(app::BlockMechanicsService::IsBlocked(EMechanic::Move | EMechanic::Look | EMechanic::HudButtons));
        EXPECT_EQ(1, Get<ui::WindowsController>().OpenWindows());
        EXPECT_TRUE(Get<player::Player3dManager>().GetPlayer()->Parent()->Parent()->Get<player::Player3dView>());
        EXPECT_FALSE(GetWorld().Get<Audio>().Paused());
        auto& body = Get<actions::Movement>();
        const Vector3 before = body.LocalPosition();
        Finger().Down(Finger::PlaceOf(At("UIControll/Stick/Rest")));
        Finger().MoveBy({0, 60});
        Seconds(0.7);
        Finger().Up();
        Frames(2);
        EXPECT_LT(0.3f, (body.LocalPosition() - before).Length()) << "he can't walk";
    }
};
const Shown cutscenes[]{
    {"AirshipEncounterIntro", "AirshipEncounter", {2, 3.8, 5.5, 7.8}, false},
    {"CrashRaft", "AirshipEncounter", {1.7, 3.4, 5.2, 7.6, 8.9}, false},
    {"FightWithMonsters", "Loc_Start_Ballon", {1.6, 3, 4.5, 5.6, 7.2}},
    {"MonstersAppear", "Loc_Start_Ballon", {1.6, 4, 5, 5.6, 6.4}},
    {"Escape", "Loc_Start_Ballon", {1, 1.7, 2.8, 4.3, 5.1}},
    {"RaftFlyUp", "Loc_Start_Ballon", {2, 3.2, 5, 7.8}, false},
    {"LandingOnBase", "Loc_Base", {2.4, 3.9, 5, 6.3, 8}, false},
    {"SootWakes", "Loc_Base", {2.2, 4.6, 6.8, 8.8}, false, "end.quest.CureShadow"},
};

}  // namespace

TEST(Cutscenes, TellTheStoryInPictures) {
    for (const Shown& each : cutscenes) {
        SCOPED_TRACE(each.Uid);
        Viewer game;
        game.Travel(each.Place);
        game.Play(each);
        double now = each.FadesBefore ? -0.5 : 0;
        for (const double shot : each.Shots) {
            game.Seconds(shot - now);
            now = shot;
            EXPECT_FALSE(game.Get<ui::Shading>().IsBlack()) << shot;
            game.Screenshots("cutscene-" + std::string(each.Uid) + "-" + std::to_string(static_cast<int>(shot * 10)));
        }
    }
}

TEST(Cutscenes, GiveBackWhatTheyTook) {
    for (const Shown& each : cutscenes) {
        SCOPED_TRACE(each.Uid);
        Viewer game;
        game.Travel(each.Place);
        const auto ends = game.Hear<TimelineEnd>();
        const auto failures = game.Hear<TimelineFailed>();
        game.Play(each);
        game.Seconds(0.6);
        EXPECT_TRUE(game.IsPlaying());
        EXPECT_FALSE(game.IsOpen("TimelineSkipWindow/Main/Skip"));
        game.Play(each);  // it plays on
        ASSERT_TRUE(game.Until([&] { return !ends->empty(); }, 12));
        game.Seconds(2);
        EXPECT_EQ(1u, ends->size());
        EXPECT_EQ(1, game.Seen(each.Uid));
        game.ExpectAllBack();
        game.Play(each);
        EXPECT_EQ(1u, failures->size()) << "it shows once";
        game.Frames(1), game.Kill(), game.Start();
        EXPECT_EQ(1, game.Seen(each.Uid));
    }
}

TEST(Cutscenes, CanBeSkippedAtAnyTime) {
    for (const Shown& each : cutscenes)
        for (const double when : {1.2, each.Shots.back() + 0.9}) {
            SCOPED_TRACE(std::string(each.Uid) + " after " + std::to_string(when));
            Viewer game;
            game.Travel(each.Place);
            const auto ends = game.Hear<TimelineEnd>();
            const Vector2 backpack = Finger::PlaceOf(game.At("UIControll/Backpack"));
            game.Play(each);
            game.Seconds(when);
            if (game.IsOpen("TimelineSkipWindow/Main/Skip")) {
                game.Tap("TimelineSkipWindow/Main/Skip", 0.1);
                game.Finger().Tap(backpack);  // it can't be seen yet
            }
            EXPECT_TRUE(game.Until([&] { return !ends->empty(); }, 1.7));
            game.Seconds(1.5);
            EXPECT_EQ(1u, ends->size());
            game.ExpectAllBack();
        }
}

TEST(Cutscenes, CanBeSkippedByKeys) {
    for (const bool isBack : {false, true}) {
        SCOPED_TRACE(isBack);
        Viewer game;
        game.Travel("Loc_Start_Ballon");
        const auto ends = game.Hear<TimelineEnd>();
        const auto press = [&] { isBack ? game.PressBack() : game.PressKey("Space"); };
        game.Play("RaftFlyUp");
        game.Seconds(0.1), press();
        game.Seconds(1.2);
        EXPECT_TRUE(ends->empty()) << "meant for what was there before";
        press();
        EXPECT_TRUE(game.Until([&] { return !ends->empty(); }, 1.7));
    }
}

TEST(Cutscenes, EndWithTheirPlaceAndDontCount) {
    for (const char* uid : {"RaftFlyUp", "FightWithMonsters"}) {
        Viewer game;
        game.Travel("Loc_Start_Ballon");
        const auto ends = game.Hear<TimelineEnd>();
        game.Play(uid);
        game.Seconds(2);
        game.Travel("Loc_Start");
        EXPECT_EQ(1u, ends->size());
        EXPECT_EQ(0, game.Seen(uid));
        game.Seconds(1);
        game.ExpectAllBack();
    }
}

TEST(Cutscenes, DontBeginInAPlaceThatGoes) {
    Viewer game;
    game.Travel("Loc_Start_Ballon");
    game.Get<TimelineEnd>().Listen(&game, [&](const std::string& uid) {
        if (uid == "RaftFlyUp") game.Play("Escape"), game.Play("FightWithMonsters");
    });
    game.Play("RaftFlyUp");
    game.Seconds(2);
    game.Travel("Loc_Start");
    game.Seconds(1);
    game.ExpectAllBack();
}

// His window lies above, and is his to close.
TEST(Cutscenes, LeaveWhoDiesMeanwhileHisChoice) {
    Viewer game;
    game.Travel("Loc_Start_Ballon");
    game.Play("MonstersAppear");
    game.Seconds(2);
    game.Get<app::Damage>().Fire(false, "Wolf", 1000);
    game.Seconds(9);
    EXPECT_FALSE(game.IsPlaying());
    game.Screenshot("cutscene-death");
    EXPECT_LT(1, game.Get<ui::WindowsController>().OpenWindows());
}

// The story's chain asks for it again, as if he had only closed his eyes.
TEST(Cutscenes, BeginAnewAfterAKill) {
    std::vector<ChainSaveValue> behind;
    const std::vector<ChainValue> rows = engine::Play({.Scene = "Game"}).Get<ChainsData>().Chains;
    for (const ChainValue& chain : rows) {
        if (chain.Uid == "Barge") break;
        behind.push_back({.Uid = chain.Uid, .ChainStatus = EChainStatus::Finished});
    }
    Viewer game({.Scene = "Game", .Saved = [&](KeyValueStore& store) {
                     framework::MockDataService(store).SetList(ChainSaveService::SAVE_KEY, behind);
                 }});
    for (int i = 0; i < 2; ++i) {
        ASSERT_TRUE(game.Until([&] { return game.IsPlaying(); }, 20)) << StepNow(game);
        game.Seconds(3);
        EXPECT_EQ("Barge.AirshipEncounterIntro", StepNow(game));
        game.Kill(), game.Start();
    }
    ASSERT_TRUE(game.Until([&] { return game.IsPlaying(); }, 20));
    ASSERT_TRUE(game.Until([&] { return !game.IsPlaying(); }, 12));
    EXPECT_EQ(1, game.Seen("AirshipEncounterIntro"));
    game.Frames(2), game.Kill(), game.Start();
    game.Seconds(5);
    EXPECT_FALSE(game.IsPlaying()) << "he has seen it";
}

// Soot gets up as soon as the quest is done, and again for whoever was killed meanwhile.
TEST(Cutscenes, CanBeMissedAndSeenLater) {
    for (const bool dies : {false, true}) {
        SCOPED_TRACE(dies);
        Viewer game({.Scene = "Game", .Saved = [](KeyValueStore& store) { TellStoryUntil(store, "CureShadow"); }});
        game.Travel("Loc_Base");
        game.Give("Herb", 2), game.Give("Rag");
        game.Seconds(2);
        game.Get<app::StatisticsAdd>().Fire("soot.visited", 1);
        ASSERT_TRUE(game.Until([&] { return game.IsPlaying(); }, 3));
        game.Seconds(2);
        if (dies) {
            game.Get<app::Damage>().Fire(false, "Wolf", 1000);
            game.Seconds(12);
            game.Tap("StatisticsWindow2/Free/Go", 3);
        } else {
            game.Kill(), game.Start();
        }
        const auto isPlaying = [&] {  // an offer and the prize come first
            if (!game.IsPlaying()) game.Get<ui::OnBackFull>().Fire(), game.Seconds(0.5);
            return game.IsPlaying();
        };
        ASSERT_TRUE(game.Until(isPlaying, 10));
        ASSERT_TRUE(game.Until([&] { return !game.IsPlaying(); }, 12));
        EXPECT_EQ(1, game.Seen("SootWakes"));
        game.Seconds(1);
        EXPECT_TRUE(game.IsOpen("NarrativeCard")) << "the story goes on";
    }
}

TEST(Cutscenes, FailWhereNobodyCanPlayThem) {
    Viewer game;
    game.Travel("Loc_Start");
    const auto failures = game.Hear<TimelineFailed>();
    game.Play("Escape"), game.Play("Nothing");
    EXPECT_EQ(2u, failures->size());
    game.ExpectAllBack();
}
