// What the story says over the open world, as a new player sees it.

#include "engine/core/Find.h"
#include "engine/gui/Text.h"
#include "engine/render/Window.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/chains/engine/ChainsState.h"
#include "game/chains/hud/ScreenHintManager.h"
#include "game/chains/hud/ScreenHintSignals.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/save/ChainSaveService.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/MockDataService.h"
#include "game/markers/pointer/RoundPointerSignals.h"
#include "game/quests/core/IModernQuestManager.h"
#include "game/quests/core/ModernQuest.h"
#include "game/quests/tracking/QuestTrackManager.h"
#include "game/quests/tracking/TrackSignals.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/recall/RecallManager.h"
#include "game/worldmap/map/QuestMarkerSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <set>

using namespace chains;

namespace {

struct Hints : testing::Test {
    std::string Where() { return StepNow(game); }
    bool Reaches(const std::string& step) {
        return game.Until([&] { return Where() == step; }, 20);
    }
    void Drag(engine::Vector2 from, engine::Vector2 by, double seconds) {
        const int frames = static_cast<int>(seconds * 60);
        game.Finger().Down(from);
        for (int i = 0; i < frames; ++i) game.Finger().MoveBy(by / static_cast<float>(frames)), game.Frames(1);
        game.Finger().Up();
        game.Frames(1);
    }
    void Happens(const std::string& key) { game.Get<app::StatisticsAdd>().Fire(key, 1); }
    RaftPlay game{{.Scene = "Game"}};
};

}  // namespace

TEST_F(Hints, TeachToLookAndToWalk) {
    ASSERT_TRUE(Reaches("Wake.3"));
    game.Seconds(4);
    game.Screenshot("hint-look");
    EXPECT_EQ("Wake.3", Where()) << "he hasn't looked around yet";
    for (const int width : {960, 1280}) {  // on a tablet the bubble is narrower
        game.GetWorld().Get<engine::Window>().SetSize(width, 720);
        game.Frames(3);
        if (width == 960) game.Screenshot("hint-look-tablet");
    }
    const engine::Vector2 sky{900, 400};
    Drag(sky, {-260, 0}, 1);
    ASSERT_TRUE(Reaches("Wake.4"));
    game.Seconds(1);
    game.Screenshot("hint-move");
    const engine::Vector2 stick = engine::Finger::PlaceOf(game.At("UIControll/Stick/Rest"));
    Drag(stick, {0, 60}, 1);
    game.Seconds(3);
    Drag(stick, {0, -60}, 1.5);
    ASSERT_TRUE(Reaches("Wood.1"));
    game.Seconds(0.5);
    game.Screenshot("hint-near");
    game.Finger().Tap(game.At("UIControll/Backpack"));
    game.Seconds(1);
    game.Screenshot("hint-under-backpack");
    EXPECT_EQ("Wood.2", Where());
    EXPECT_FALSE(game.IsOpen("ScreenHint"));
}

TEST_F(Hints, HangUnderEveryWindowAndComeBack) {
    ASSERT_TRUE(Reaches("Wake.3"));
    game.Frames(2);
    EXPECT_TRUE(game.IsOpen("ScreenHint/Near"));
    game.Get<ui::WindowsController>().Window<ui::YesNoPopupManager, ui::YesNoPopupManagerData>().Fire({.Uid = "Exit"});
    game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("ScreenHint"));
    game.Finger().Tap(game.At("YesNoPopup/Main/Buttons/No"));
    game.Seconds(0.5);
    EXPECT_TRUE(game.IsOpen("ScreenHint/Near"));
    Happens("start.quest.EatCanned");
    game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("ScreenHint")) << "Mara asks him for something else just now";
    EXPECT_TRUE(game.Until([&] { return game.IsOpen("ScreenHint/Near"); }, 12));

    const auto words = [&] { return game.At("ScreenHint/Near").GetBelow<engine::Text>()->GetText(); };
    const std::string before = words();
    game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
    EXPECT_NE(before, words());
}

TEST_F(Hints, LeadToWhereItIsDoneAndRingOnlyAButtonThatIsThere) {
    ASSERT_TRUE(Reaches("Wake.3"));
    for (const char* key : {"movedCamera", "movedPlayer", "window.open.backpack", "craft.item.Rope"})
        Happens(key), game.Frames(3);
    ASSERT_TRUE(Reaches("Wood.3"));
    game.Frames(2);
    const auto words = [&] { return game.At("ScreenHint/Near").GetBelow<engine::Text>()->GetText(); };
    const std::string task = words();
    EXPECT_TRUE(game.IsOpen("ScreenHint/Crafting"));
    for (const bool isBelow : {true, false}) {
        world::RecallManager::OnSurface = isBelow;
        game.Frames(2);
        EXPECT_EQ(isBelow, words() != task) << words();
        EXPECT_EQ(!isBelow, game.IsOpen("ScreenHint/Crafting"));
    }
    game.At("UIControll/Crafting").SetActive(false);  // as while he builds
    game.Frames(2);
    EXPECT_FALSE(game.IsOpen("ScreenHint/Crafting"));
}

TEST_F(Hints, TellWhoeverCarriesAllPartsThatHeDoes) {
    ASSERT_TRUE(Reaches("Wake.3"));
    game.Get<ShowScreenHint>().Fire({.HintAnchorUid = "Aim",
                                     .TextLocalizationKey = "Chain.Down.4",
                                     .Recipe = "Workbench",
                                     .TextWithParts = "Chain.Down.Ready"});
    const auto says = [&](const char* text) {
        game.Frames(2);
        return game.At("ScreenHint/Aim").GetBelow<engine::Text>()->GetText() ==
               game.Get<framework::LocalizationManager>().Get(text);
    };
    game.Give("Log", 10), game.Give("Rope", 2);
    EXPECT_TRUE(says("Chain.Down.4"));
    EXPECT_FALSE(game.IsOpen("ScreenHint/Crafting"));
    game.Give("Stone", 4);
    EXPECT_TRUE(says("Chain.Down.Ready"));
    EXPECT_TRUE(game.IsOpen("ScreenHint/Crafting")) << "also for who reads nothing";

    game.Get<ShowScreenHint>().Fire({.HintAnchorUid = "Aim",
                                     .TextLocalizationKey = "Chain.Boats.Canvas",
                                     .Recipe = "Cloth",
                                     .TextWithParts = "Chain.Boats.Weave"});
    EXPECT_TRUE(says("Chain.Boats.Canvas"));
    const auto* loom = game.Get<stations::StationManager>().InitializeStationInBuilding("Loom", "Loom");
    loom->Text("MainRecipe")->Value = "Loom_Cloth";
    EXPECT_TRUE(says("Chain.Boats.Weave")) << "he needn't gather any more";
}

TEST_F(Hints, RingTheBackpackOnceSupperIsInIt) {
    ASSERT_TRUE(Reaches("Wake.3"));
    game.Get<ShowScreenHint>().Fire({.HintAnchorUid = "Near", .GraphicUid = "Backpack", .Carried = "MeatFried"});
    for (const bool isTaken : {false, true}) {
        if (isTaken) game.Give("MeatFried");
        game.Frames(2);
        EXPECT_EQ(isTaken, game.IsOpen("ScreenHint/Backpack"));
    }
}

TEST_F(Hints, SendNobodyUpWhoStillLacksWhatGoesIntoTheStation) {
    ASSERT_TRUE(Reaches("Wake.3"));
    world::RecallManager::OnSurface = true;
    game.Get<ShowScreenHint>().Fire(
        {.HintAnchorUid = "Near", .TextLocalizationKey = "Chain.Home.1", .Recipe = "Brick", .Place = "Raft"});
    for (const int clay : {0, 9, 1}) {
        if (clay) game.Give("Clay", clay);
        game.Frames(2);
        EXPECT_EQ(clay == 1, game.Get<ScreenHintManager>().AsksUp()) << clay;
    }
}

// A large one is sold to whose pockets are full, before he has woven the first.
TEST_F(Hints, AskForNoBagOfWhoBuysABackpackMeanwhile) {
    ASSERT_TRUE(Reaches("Wake.3"));
    for (const char* key :
         {"movedCamera", "movedPlayer", "window.open.backpack", "craft.item.Rope", "craft.item.ThatchFoundation",
          "craft.item.Campfire", "Campfire.cook.MeatFried", "craft.item.ReedWall", "eat.anything"})
        Happens(key), game.Frames(3);
    ASSERT_TRUE(Reaches("Down.Bag"));
    game.Give("BigBackpack");
    EXPECT_TRUE(Reaches("Down.1")) << Where();
}

TEST_F(Hints, AndQuestsTurnHimToTheGateThatTheyMean) {
    ASSERT_TRUE(Reaches("Wake.3"));
    game.Seconds(1);
    auto& player = *game.GetWorld().Find<actions::Movement>();
    const engine::Vector3 gate = game.At("Raft/Gate_Loc_Start/Portal").GetTransform().Position();
    const auto isLed = [&](engine::Vector3 look) {
        player.ForceRotateTo(look);
        game.Seconds(0.3);
        return game.IsOpen("RoundPointer/Pointer");
    };
    const engine::Vector3 away = player.CameraPosition() * 2 - gate;
    EXPECT_FALSE(isLed(away));
    game.Get<ShowScreenHint>().Fire(
        {.HintAnchorUid = "Aim", .TextLocalizationKey = "Chain.Boats.1", .Gate = "Loc_Start"});
    EXPECT_TRUE(isLed(away));
    game.Screenshot("hint-gate-behind");
    EXPECT_FALSE(isLed(gate));
    game.Get<HideScreenHint>().Fire();
    EXPECT_FALSE(isLed(away));
    game.Get<quests::LocationTrackSignal>().Fire("Loc_Start");
    EXPECT_TRUE(isLed(away));
    game.Get<markers::RoundPointerStopFollow>().Fire();
    EXPECT_TRUE(isLed(away)) << "whatever else had led him and is gone";
    const auto taken = game.Hear<worldmap::RemovedQuestMarker>();
    game.GoDown("Loc_Base");
    EXPECT_EQ(1u, taken->size()) << "the gate isn't on the map of the place below";
    EXPECT_TRUE(isLed(away)) << "to the portal: he has to go back up first";
    game.Get<quests::LocationTrackSignal>().Fire("Loc_Base");
    EXPECT_FALSE(isLed(away)) << "he is there";
}

// Whoever does something else below isn't sent away by a mere suggestion.
TEST_F(Hints, OnlyALessonCallsHimFromWhereHeIs) {
    const auto show = [&](const char* place) {
        game.Get<ShowScreenHint>().Fire(
            {.HintAnchorUid = "Aim", .TextLocalizationKey = "Chain.Copper.Clay", .Place = place, .Gate = "Loc_Start"});
    };
    const auto isSeen = [&](bool isBelow) {
        world::RecallManager::OnSurface = isBelow;
        game.Frames(2);
        return game.IsOpen("ScreenHint/Aim");
    };
    const auto words = [&] { return game.At("ScreenHint/Aim").GetBelow<engine::Text>()->GetText(); };
    ASSERT_TRUE(Reaches("Wake.3"));
    world::RecallManager::OnSurface = true;
    const std::string task = game.Get<framework::ILocalization>().Get("Chain.Copper.Clay");
    show("Ground");
    EXPECT_TRUE(isSeen(true));
    EXPECT_NE(task, words());
    show("");
    EXPECT_FALSE(isSeen(true)) << "it waits until he is back";
    EXPECT_TRUE(isSeen(false));
    EXPECT_TRUE(isSeen(true)) << "he has read it above";
    EXPECT_EQ(task, words());
}

TEST_F(Hints, MakeWayForAQuestOnceTheyAreRead) {
    ASSERT_TRUE(Reaches("Wake.3"));
    game.Get<ShowScreenHint>().Fire({.HintAnchorUid = "Aim", .TextLocalizationKey = "Chain.Copper.1"});
    const auto isSeenAfter = [&](double seconds) {
        game.Seconds(seconds);
        return game.IsOpen("ScreenHint/Aim");
    };
    EXPECT_TRUE(isSeenAfter(25)) << "nothing else tells him what to do";
    game.Get<quests::IModernQuestManager>().ForcedStartQuest("SearchHome", quests::ModernQuestState::Run);
    EXPECT_FALSE(isSeenAfter(1));
    EXPECT_FALSE(isSeenAfter(100));
    world::RecallManager::OnSurface = true;
    EXPECT_FALSE(isSeenAfter(1));
    world::RecallManager::OnSurface = false;
    EXPECT_TRUE(isSeenAfter(1)) << "here he chooses what comes next";
    game.Get<quests::LocationTrackSignal>().Fire("Loc_Base");
    EXPECT_TRUE(isSeenAfter(1));
    game.Get<ShowScreenHint>().Fire({.HintAnchorUid = "Aim", .TextLocalizationKey = "Chain.Copper.1", .IsTrip = true});
    EXPECT_FALSE(isSeenAfter(1)) << "the quest leads him elsewhere";
    game.Get<quests::LocationTrackSignal>().Fire(""), quests::QuestTrackManager::CurrentTrack = "";
    EXPECT_TRUE(isSeenAfter(1));
    quests::QuestTrackManager::CurrentTrack = "Laboratory";
    EXPECT_FALSE(isSeenAfter(1)) << "it leads him to his still";
    game.Get<ShowScreenHint>().Fire({.HintAnchorUid = "Aim", .Gate = "Loc_Start"});
    EXPECT_EQ("", game.Get<ScreenHintManager>().AskedPlace()) << "nor does a gate call him away from it";
}

// Each step by one of the keys that end it, with a kill behind each chain.
TEST_F(Hints, LeadThroughTheWholeTable) {
    const std::vector<ChainValue> rows = game.Get<ChainsData>().Chains;
    for (const ChainValue& chain : rows) {
        if (IsAside(chain)) continue;
        if (!chain.Start.Trigger.empty()) Happens(chain.Start.Trigger);  // of a quest
        for (const ChainStepValue& step : chain.Steps) {
            if (step.Type == EStep::MotionSplash) {  // however the prologue goes, the story goes on
                ASSERT_TRUE(game.Until([&] { return game.IsOpen("MotionSplashWindow"); }, 10));
                game.Get<ui::WindowsController>().CloseAllWindows();
            }
            if (step.Type != EStep::ScreenHint) continue;
            ASSERT_TRUE(Reaches(chain.Uid + "." + step.Uid)) << chain.Uid << "." << step.Uid << ", not " << Where();
            game.Frames(2);
            if (chain.Uid == "Boats" || chain.Uid + step.Uid == "Sky3") game.Screenshot("hint-" + chain.Uid + step.Uid);
            for (const std::string& told : step.Parameters)
                if (told.starts_with("condition: ")) {
                    Happens(told.substr(11));
                    break;
                }
        }
        game.Frames(1), game.Kill(), game.Start(), game.Frames(3);
    }
    EXPECT_EQ("Shallows.MoveToPoint", Where()) << "only the story is left";
}

// Whoever goes his own ways has done much before a hint comes to it.
TEST(PassedHints, AskForNothingThatHeHasDone) {
    const auto save = [](engine::KeyValueStore& store) {
        TellStoryUntil(store, "");
        framework::MockDataService data(store);
        auto saved = *data.GetList<ChainSaveValue>(ChainSaveService::SAVE_KEY);
        const std::set<std::string> open{"Copper", "Yard2", "Green", "High"};
        std::erase_if(saved, [&](const ChainSaveValue& chain) { return open.contains(chain.Uid); });
        auto& sky = *engine::FindBy(saved, &ChainSaveValue::Uid, std::string("Sky"));
        sky.StepUid = "Prologue", sky.ChainStatus = EChainStatus::Active;
        data.SetList(ChainSaveService::SAVE_KEY, saved);
    };
    RaftPlay game({.Scene = "Game", .Saved = save});
    const auto happens = [&](const char* key) { game.Get<app::StatisticsAdd>().Fire(key, 1); };
    const auto leads = [&](std::initializer_list<std::pair<const char*, const char*>> steps) {
        for (const auto& [key, next] : steps) {
            game.Frames(3), happens(key);
            ASSERT_TRUE(game.Until([&] { return StepNow(game) == next; }, 5)) << next << ", not " << StepNow(game);
        }
    };
    game.WaitForRaft();
    game.Get<stations::BurnerManager>().AddPercentFuel(50);
    for (const auto& [station, z] : {std::pair("Furnace", -2.f), {"Blacksmith", 2.f}})
        game.Get<building::INewBuild>().Build({.Uid = station, .Position = {0, 0, z}},
                                              building::NewBuildKey::Raft_Island);
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("MotionSplashWindow"); }, 10));
    game.Get<ui::WindowsController>().CloseAllWindows();
    ASSERT_TRUE(game.Until([&] { return StepNow(game) == "Sky.2"; }, 5)) << "his burner burns, not " << StepNow(game);
    leads({{"fly.switcher.click", "Sky.3"},
           {"window.open.map", "Sky.4"},
           {"zone.enter.SecondZone", "Copper.1"},
           {"use.recall.down.Loc_Resources", "Copper.4"}});  // furnace and anvil stand
    happens("repair.Farm"), happens("use.recall.down.Loc_Quest2");
    leads({{"craft.item.Bow", "Green.Glass"},
           {"item.add.Quartz", "Green.Melt"},  // his furnace stands on deck: no gate leads him away
           {"craft.item.Laboratory", "Green.Bench"},
           {"craft.item.Workshop", "Green.Pipes"},
           {"craft.item.Laboratory", "Green.1"},
           {"craft.item.Laboratory", "Green.2"},
           {"craft.item.Armory", "Green.3"},
           {"craft.item.MapMaker", "High.2"},
           {"upgrade.Furnace.2", "High.Pistol"},
           {"craft.item.Pistol", "High.3"}});
}

TEST(AfterTheStory, AllIsOpen) {
    AfterStory game({.Scene = "Game"}, {.Burrower = true});
    game.Frames(2);
    EXPECT_EQ("", StepNow(game));
    EXPECT_FALSE(app::BlockMechanicsService::IsBlocked(app::EMechanic((1 << 27) - 1)));
}

// The gate opens anew with each start: the story has opened it.
TEST(AfterTheStory, TheSandIsDeafUnlessATestAsks) {
    for (const bool asks : {false, true}) {
        AfterStory game({.Scene = "Game"}, {.Burrower = asks});
        for (int start = 0; start < 2; ++start) {
            game.GoDown();
            EXPECT_EQ(!asks, app::BlockMechanicsService::IsBlocked(app::EMechanic::Noise)) << start;
            game.Restart();
        }
    }
}
