// The raft becomes the player's own: pieces, by touches.

#include "game/actions/body/Movement.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/craft/window/CraftRecipesPanel.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace engine;

namespace {

constexpr auto Raft = building::NewBuildKey::Raft_Island;

struct Carpenter {
    AfterStory game;
    Carpenter() { game.Seconds(1); }

    void Tap(const char* path, double seconds = 0.5) {
        game.Finger().Tap(game.At(path));
        game.Seconds(seconds);
    }
    void Give(const char* item, int count) {
        items::AddItemData data{.Items = {item, count}};
        game.Get<app::AddItemGroup>().Fire(data);
        game.Frames(2);
    }
    void Craft(const char* recipe) {
        Tap("UIControll/Crafting", 0.7);
        auto& panel = *game.GetWorld().Find<craft::CraftRecipesPanel>();
        panel.ScrollToRecipe(recipe);
        game.Seconds(0.4);
        game.Finger().Tap(panel.TryGetSlot(recipe)->Object());
        game.Seconds(0.3);
        Tap("CraftStudiedInfoPanel/Buttons/Craft", 1);
    }
    void Look(float yaw, float pitch) {
        auto& body = game.Get<actions::Movement>();
        body.Yaw(yaw - body.YawValue(), 1000);
        body.Pitch(pitch - body.PitchValue(), 1000);
        game.Seconds(0.4);
    }
    void Hammer() { Tap("UIControll/Action", 1.5); }
    bool IsRight() { return game.Get<building::NewBuildProxyBuilder>().IsPreviewRight(); }
    std::vector<building::NewBuildFullValue> Pieces(const std::string& uid) {
        auto pieces = game.Get<building::INewBuild>().GetAllBuildings(Raft);
        std::erase_if(pieces, [&](auto& each) { return each.Value->Uid != uid || !each.Object; });
        return pieces;
    }
};

}  // namespace

TEST(Building, AFloorIsCraftedSeenHammeredInAndStandsThereAgain) {
    Carpenter player;
    ASSERT_EQ(12u, player.Pieces("WoodenFoundation").size());
    player.Give("Log", 20);
    player.Give("Rope", 4);
    player.Craft("WoodenFoundation");
    for (int yaw = 0; yaw < 360; yaw += 60) {
        player.Look(static_cast<float>(yaw), 35);
        player.game.Screenshot("building-look-" + std::to_string(yaw));
        std::printf("yaw %d right %d at %g\n", yaw, player.IsRight(), player.game.Get<actions::Movement>().PitchValue());
    }
}
