/*
 * Plays a builder through the game's own windows: he touches buttons by their path, crafts a
 * piece, looks at a spot on the raft, turns the piece and hammers, and the test reads back what
 * the game then holds. Build runs the whole way; Hold followed by Place does it for a piece that
 * isn't crafted in the window. The waits belong to the steps, since the game needs time to follow
 * a touch. Places are given in the raft's coordinates, so a test may Turn the raft between two
 * pieces.
 */
#pragma once
#include "game/actions/body/Movement.h"
#include "game/building/limits/LimitsManager.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/craft/crafting/CraftDelivery.h"
#include "game/craft/crafting/IncreasingIngredientsManager.h"
#include "game/craft/window/CraftRecipesPanel.h"
#include "game/items/table/Items.h"
#include "game/world/flight/FlyView.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <map>
#include <string>
#include <vector>

// A player who builds on his home raft.
struct Carpenter {
    AfterStory game;
    Carpenter() { game.Seconds(1); }

    void Tap(const char* path, double seconds = 0.5) {
        game.Finger().Tap(game.At(path));
        game.Seconds(seconds);
    }
    void OpenCraft() { Tap("UIControll/Crafting", 0.7); }
    craft::CraftRecipesPanel& Recipes() { return *game.GetWorld().Find<craft::CraftRecipesPanel>(); }
    // Scrolling comes first, and the slot is used without a check, so the recipe must be in the
    // open window's list.
    void Choose(const std::string& recipe) {
        Recipes().ScrollToRecipe(recipe);
        game.Seconds(0.4);
        game.Finger().Tap(Recipes().TryGetSlot(recipe)->Object());
        game.Seconds(0.3);
    }
    void Craft(const char* recipe) {
        OpenCraft();
        Choose(recipe);
        Tap("CraftStudiedInfoPanel/Buttons/Craft", 1);
    }
    void Stand(float x, float z, float yaw) {
        auto& body = game.Get<actions::Movement>();
        body.SetLocalPosition({x, body.LocalPosition().y, z});
        body.ForceRotateRaw({0, yaw, 0});
        game.Seconds(0.3);
    }
    void LookAt(engine::Vector3 place) {  // on the raft
        // The point is turned into the world's coordinates anew at each call, so a spot is found
        // again after the raft has moved.
        game.Get<actions::Movement>().ForceRotateTo(game.Get<world::FlyView>().GetTransform().PointToWorld(place));
        game.Seconds(0.3);
    }
    void Look(float aside, float up) {  // degrees, from where he stands
        auto& body = game.Get<actions::Movement>();
        body.Yaw(aside, 1000);
        // Pitch turns by a difference, which makes up absolute: at a pitch of 10, an up of 30
        // turns him by 20.
        body.Pitch(up - body.PitchValue(), 1000);
        game.Seconds(0.4);
    }
    void Turn() {  // the raft has flown elsewhere, and looks another way
        auto& raft = game.Get<world::FlyView>();
        raft.SetPosition(raft.Position() + engine::Vector3{23.4f, 3.3f, -11.7f});
        raft.SetAngle(raft.Angle() + 37);
        game.Frames(2);
    }
    // Builds a piece by touches alone, with what it costs in his pockets: he crafts it, looks where it goes, turns it
    // and strikes.
    building::NewBuildValue Build(const std::string& uid, engine::Vector3 where, int turns = 0) {
        // The recipe is used without a check: uid must be the result of one.
        for (const items::Ingredient& each : game.Get<items::Items>().GetRecipeWithResultItem(uid)->Ingredients())
            game.Give(each.Thing.Uid, each.Amount);
        Craft(uid.c_str());
        return Place(uid, where, turns);
    }
    void Hold(const std::string& uid) {  // what he couldn't craft yet
        // Goes to the service itself, past the window and its list; Place then puts the piece up.
        game.Get<craft::CraftBuildingService>().Craft(
            {.Thing = {uid}, .Item = game.Get<items::Items>().Get(uid), .Amount = 1}, 1, "", false, {});
        game.Seconds(0.7);
    }
    building::NewBuildValue Place(const std::string& uid, engine::Vector3 where, int turns = 0) {
        LookAt(where);
        for (int i = 0; i < turns; ++i) Tap("ReplacePanel/Rotate", 0.1);
        game.Seconds(0.1);
        // Asked before the hammer falls, while the preview still shows the place. A refused place
        // is struck all the same and then cancelled, and the caller gets an empty value.
        const bool isRight = IsRight();
        EXPECT_TRUE(isRight) << uid << " " << game.Get<building::LimitsManager>().GetLimitAlert();
        if (!isRight) game.Screenshot("building-refused-" + uid);
        Hammer();
        if (!isRight) Tap("ReplacePanel/Cancel");
        // The last of its kind in the game's list is taken for the new one.
        const auto built = Pieces(uid);
        return isRight && !built.empty() ? *built.back().Value : building::NewBuildValue();
    }
    void Hammer() { Tap("ReplacePanel/Place", 1.5); }
    bool IsRight() { return game.Get<building::NewBuildProxyBuilder>().IsPreviewRight(); }
    std::vector<building::NewBuildFullValue> Pieces(const std::string& uid) {
        auto pieces = game.Get<building::INewBuild>().GetAllBuildings(building::NewBuildKey::Raft_Island);
        // Values without an Object have nothing standing in the world, so they don't count.
        std::erase_if(pieces, [&](auto& each) { return each.Value->Uid != uid || !each.Object; });
        return pieces;
    }
    std::map<std::string, building::NewBuildValue> All() {  // by their Unique, which each keeps
        // emplace refuses a Unique that is there already, which is how a piece that stands twice
        // is found.
        std::map<std::string, building::NewBuildValue> all;
        for (const auto& each : game.Get<building::INewBuild>().GetAllBuildings(building::NewBuildKey::Raft_Island))
            if (each.Object && !all.emplace(each.Value->Unique, *each.Value).second)
                ADD_FAILURE() << "twice: " << each.Value->Uid;
        return all;
    }
    // The game is killed: tomorrow each piece stands there once, as it stood, and the next floor costs the same.
    void ExpectAllTomorrow() {
        // A function, because it is asked once before the kill and once after, and the second time
        // it must ask the new game.
        const auto price = [&] { return game.Get<craft::IncreasingIngredientsManager>().Count("WoodenFoundation"); };
        const int floors = price();
        const auto before = All();
        game.Frames(1);
        game.Kill();
        game.Start();
        // ASSERT leaves the function here: without a started game the comparisons below would tell
        // nothing.
        ASSERT_TRUE(game.Until([&] { return game.Find("UIControll/Crafting"); }));
        auto after = All();
        // The sizes are compared before the loop, because after[unique] adds an empty value for a
        // piece that is missing; that one then fails by its Uid.
        EXPECT_EQ(before.size(), after.size());
        for (const auto& [unique, old] : before) {
            const building::NewBuildValue& piece = after[unique];
            EXPECT_EQ(old.Uid, piece.Uid);
            EXPECT_EQ(old.Position, piece.Position) << old.Uid;
            EXPECT_EQ(old.Angle, piece.Angle) << old.Uid;
            EXPECT_EQ(old.Skin, piece.Skin) << old.Uid;
        }
        EXPECT_EQ(floors, price());
    }
};
