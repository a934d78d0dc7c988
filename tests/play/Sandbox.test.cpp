// "Just build": all pieces for nothing, and nobody disturbs who builds. His real game knows nothing of it.

#include "engine/scene/Scenes.h"
#include "game/actions/body/Movement.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/craft/window/CraftRecipesPanel.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/PlayerStatus.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Builder : RaftPlay {
    explicit Builder(PlayOptions options = {.Scene = "Map"}) : RaftPlay(std::move(options)) {
        PassFirstScreens(*this);
        Until([&] { return IsOpen("PrivacyUpdateWindow"); });
        Seconds(0.5);
        Tap("PrivacyUpdateWindow/Main/Buttons/Accept", 3);
    }
    void Reach(const std::string& scene) {
        ASSERT_TRUE(Until([&] { return GetWorld().Get<Scenes>().Active().Name() == scene; }));
        WaitForRaft();
        Seconds(1);
    }
    void Enter() {
        Tap("MainScreen2/Panels/Sandbox");
        Tap("SandboxWindow/Main/Buttons/Play");
        Reach("Game");
    }
    void Leave() {
        Tap("UIControll/Settings");
        Tap("Pause/Main/Ways/Menu");
        Screenshot("sandbox-leave");
        Tap("YesNoPopup/Main/Buttons/Yes");
        Reach("Map");
    }
    std::size_t Pieces(const std::string& uid) {
        auto pieces = Get<building::INewBuild>().GetAllBuildings(building::NewBuildKey::Raft_Island);
        return std::erase_if(pieces, [&](auto& each) { return each.Value->Uid == uid && each.Object; });
    }
    void Choose(const std::string& recipe) {
        Tap("UIControll/Crafting", 0.7);
        auto& list = *GetWorld().Find<craft::CraftRecipesPanel>();
        list.ScrollToRecipe(recipe);
        Seconds(0.4);
        Finger().Tap(list.TryGetSlot(recipe)->Object());
        Seconds(0.4);
    }
};

}  // namespace

TEST(Sandbox, ANewPlayerBuildsForNothingAndInPeace) {
    Builder game;
    game.Enter();
    game.Screenshot("sandbox-first");
    const std::size_t floors = game.Pieces("WoodenSteelFoundation");
    game.Choose("WoodenSteelFoundation");  // the last that a survivor learns
    game.Screenshot("sandbox-craft");
    game.Tap("CraftStudiedInfoPanel/Buttons/Craft", 1);
    game.Tap("ReplacePanel/Place", 1.5);
    game.Screenshot("sandbox-built");
    EXPECT_EQ(floors + 1, game.Pieces("WoodenSteelFoundation"));
    game.Tap("ReplacePanel/Cancel");  // he could go on

    for (int i = 0; i < 4; ++i) {  // the rope never tears
        game.Player().SetLocalPosition({30, 0, 0});
        EXPECT_TRUE(game.Until([&] { return !game.Player().IsOutRaft(); }, 40));
        game.Seconds(2);
    }
    game.Seconds(600);
    game.Screenshot("sandbox-later");
    auto& scales = game.Get<player::PlayerStatus>();
    EXPECT_EQ(scales.Hunger().Start(), scales.Hunger().Value());
    EXPECT_EQ(game.Get<player::IHealth>().GetMax(), game.Get<player::IHealth>().GetCurrent());
    EXPECT_TRUE(game.IsOpen("UIControll/Crafting")) << "no window came by itself";
    EXPECT_EQ("", StepNow(game));
    for (const char* survival : {"StatusBar/Purse", "UIControll/Backpack", "UIControll/QuickAction"})
        EXPECT_FALSE(game.IsOpen(survival)) << survival;

    game.Tap("UIControll/Fly");  // the fire needs no fuel
    game.Seconds(2);
    EXPECT_TRUE(world::FlyManager::IsFly());
    game.Tap("UIControll/Fly");

    game.Get<world::EnterZone>().Fire("SecondZone", "", false);  // as the map does
    game.Seconds(2);
    EXPECT_EQ(floors + 1, game.Pieces("WoodenSteelFoundation"));
    game.PressBack();
    game.Seconds(0.7);
    game.Tap("Pause/Main/Ways/NewGame", 0.7);  // "Yes" lies in the same place
    game.Tap("YesNoPopup/Main/Buttons/Yes");
    ASSERT_TRUE(game.Until([&] { return game.Pieces("WoodenSteelFoundation") == floors; }));
    game.WaitForRaft();

    game.Leave();
    game.Tap("MainScreen2/Panels/Play", 2);
    game.Reach("Game");
    EXPECT_EQ("Wake", StepNow(game).substr(0, 4)) << "his own game is still to begin";
    EXPECT_EQ(floors, game.Pieces("WoodenSteelFoundation"));
}

TEST(Sandbox, GivesWayToOurOtherGameOnceThereIsOne) {
    OwnTables tables{{{"Links", R"({"Sandbox": "https://game.test/"})"}}};
    Builder game({.Scene = "Map", .Content = tables});
    game.Tap("MainScreen2/Panels/Sandbox");
    EXPECT_FALSE(game.IsOpen("SandboxWindow"));
    game.Tap("DownloadRaft/Main/Download");
    EXPECT_EQ("https://game.test/", game.GetOutside().GetDevice().Requests().back().Text);
}
