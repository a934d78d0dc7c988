// The raft becomes the player's own: pieces, by touches.

#include "engine/input/Keys.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/render/Window.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/Movement.h"
#include "game/building/pieces/IConstructionSource.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/places/ChangeModeBuilder.h"
#include "game/building/places/FindConstructionPlace.h"
#include "game/building/preview/INewBuildPreview.h"
#include "game/building/replace/INewBuildReplacer.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/craft/crafting/CraftService.h"
#include "game/craft/crafting/IncreasingIngredientsManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/StackContainer.h"
#include "game/money/coins/ICoins.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/flight/FlyView.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Carpenter.h"
#include "tests/support/Village.h"

#include <gtest/gtest.h>

using namespace engine;

// Crafts, places, turns, moves and removes pieces on the raft and checks where they end up, what
// they cost and what still stands after a restart. Carpenter plays the builder: a piece is held or
// crafted, a look finds its place, IsRight tells whether it fits, and the hammer sets it. Pieces
// that are mere scenery are put down directly through INewBuild. Positions are local to the raft,
// with floors 2 apart and storeys 3 apart; FlyView turns them into world points where the body has
// to look at one.
static constexpr auto Raft = building::NewBuildKey::Raft_Island;

// The tolerance is tight enough to prove snapping: a wall aimed at z -8.9 that stayed there would
// be 0.1 away from the expected -9 and fail.
static void ExpectAt(Vector3 place, const building::NewBuildValue& piece) {
    EXPECT_NEAR(0, Distance(place, piece.Position), 0.05f)
        << piece.Uid << " " << piece.Position.x << " " << piece.Position.y << " " << piece.Position.z;
}

TEST(Building, AFloorIsCraftedSeenHammeredInAndStandsThereAgain) {
    Carpenter player;
    Play& game = player.game;
    ASSERT_EQ(12u, player.Pieces("WoodenFoundation").size());
    game.Screenshot("building-first");
    player.game.Give("Log", 20);
    player.game.Give("Rope", 4);
    player.Craft("WoodenFoundation");
    game.Screenshot("building-found");
    EXPECT_TRUE(player.IsRight()) << "he is turned to where it fits";

    // The second number of Look is the pitch: -8 is nearly level and reaches beyond the raft, -45
    // meets the free place right behind the deck. The hammer must do nothing in the first case and
    // add the thirteenth floor in the second.
    player.Stand(0, -4.4f, 180);  // at the stern, where no railing stands
    player.Look(0, -8);
    game.Screenshot("building-wrong");  // far out
    EXPECT_FALSE(player.IsRight());
    player.Hammer();
    game.Screenshot("building-alert");
    EXPECT_EQ(12u, player.Pieces("WoodenFoundation").size());

    player.Look(0, -45);
    game.Screenshot("building-right");
    ASSERT_TRUE(player.IsRight());
    player.Hammer();
    game.Screenshot("building-built");
    ASSERT_EQ(13u, player.Pieces("WoodenFoundation").size());
    // Copied by value, because the pieces don't outlive the game that is killed next.
    const Vector3 place = player.Pieces("WoodenFoundation").back().Value->Position;
    EXPECT_NEAR(0, Distance({0, 0, -6}, place), 0.001f);

    game.Kill();
    game.Start();
    ASSERT_TRUE(game.Until([&] { return game.Find("UIControll/Crafting"); }));
    const auto floors = player.Pieces("WoodenFoundation");
    ASSERT_EQ(13u, floors.size());
    // Compares the object in the scene and not just the saved value, so the floor has really been
    // put up again.
    EXPECT_NEAR(0, Distance(place, floors.back().Object->GetTransform().LocalPosition()), 0.001f);
}

// He sets floor after floor, and his eyes go on to the next place with each press.
TEST(Building, WhoPressesAndLooksOnBuildsWhereHePressed) {
    Carpenter player;
    Play& game = player.game;
    // One order has to last for all the places below, since nothing is crafted again inside the
    // loop.
    player.Stand(0, -4.3f, 180);
    game.Get<craft::CraftBuildingService>().Craft(
        {.Thing = {"WoodenFoundation"}, .Item = game.Get<items::Items>().Get("WoodenFoundation"), .Amount = 1}, 5, "",
        false, {});
    game.Seconds(0.7);
    player.Tap("ReplacePanel/Finder");
    // The order matters: each place touches the deck or a floor set before it. {2, 0, -8} needs
    // {2, 0, -6}, and {0, 0, -8} comes when its neighbours stand.
    const std::vector<Vector3> places{{0, 0, -6}, {-2, 0, -6}, {2, 0, -6}, {2, 0, -8}, {0, 0, -8}};
    player.LookAt(places.front());
    for (std::size_t i = 0; i < places.size(); ++i) {
        EXPECT_TRUE(player.IsRight()) << i;
        game.Finger().Tap(game.At("ReplacePanel/Place"));
        game.Frames(2);
        // He looks on two frames after the press, while the hammer is still under way, so the
        // piece must keep the place it had when he pressed. After the last one he looks out to z
        // -20, where no floor could go.
        player.LookAt(i + 1 < places.size() ? places[i + 1] : Vector3{0, 0, -20});
        game.Seconds(0.4);
    }
    // Looks for every place among all floors, so neither the order of the pieces nor the twelve
    // floors of the first raft matter.
    for (const Vector3 place : places)
        EXPECT_TRUE(
            std::ranges::any_of(player.Pieces("WoodenFoundation"),
                                [&](const auto& floor) { return Distance(place, floor.Value->Position) < 0.05f; }))
            << place.x << " " << place.z;
}

// As he presses, his eyes have just left the deck.
TEST(Building, WhoPressesAMomentTooLateBuildsWhereItWasRight) {
    Carpenter player;
    player.Stand(0.5f, 0, 180);
    const auto& deck = player.game.Get<world::FlyView>().GetTransform();
    // Aims where the piece fits, looks away for nine frames until the preview is wrong, then
    // presses. The place that was right a moment ago must still be used. The body is turned
    // directly, because the number of frames between look and press is what counts here.
    const auto place = [&](Vector3 at) {
        player.LookAt(at);
        ASSERT_TRUE(player.IsRight());
        player.game.Get<actions::Movement>().ForceRotateTo(deck.PointToWorld({0, 0, -20}));
        player.game.Frames(9);
        ASSERT_FALSE(player.IsRight());
        player.Hammer();
        // One stool is also expected after the second round, which moves the first one: it must
        // not leave a copy behind.
        ASSERT_EQ(1u, player.Pieces("Stool").size());
        EXPECT_LT(Distance(at, player.Pieces("Stool").front().Value->Position), 0.3f);
    };
    player.Hold("Stool");
    place({-0.5f, 0, -2});
    // The same late press, now with a piece that already stood and is being moved.
    player.Tap("UIControll/Replace");
    player.LookAt({-0.5f, 0.3f, -2});
    player.Tap("ReplacePanel/Take");
    place({0.5f, 0, -3});
}

// He presses the key for what comes next while the hammer still falls.
TEST(Building, WhoGoesOnAsTheHammerFallsHasBuilt) {
    Carpenter player;
    Play& game = player.game;
    player.Stand(0.5f, 0, 180);
    std::size_t built = 0;
    // Each pair is the key pressed after the hammer and the control that must be open afterwards.
    // The last pair is a second click, so pressing twice must not build twice.
    for (const auto& [key, next] :
         {std::pair{"B", "UIControll/Replace"}, {"Q", "Craft/Main/Close"}, {"Mouse Left", "UIControll/Replace"}}) {
        player.Hold("Stool");
        // The stools stand at x -0.5, 0.5 and 1.5, so an earlier one doesn't block the next.
        player.LookAt({static_cast<float>(built) - 0.5f, 0, -2});
        ASSERT_TRUE(player.IsRight()) << key;
        // The click starts the hammer and the other key follows six frames later, before the blow
        // is over.
        for (const char* each : {"Mouse Left", key}) {
            game.GetWorld().Get<Keys>().Press(each), game.Frames(4);
            game.GetWorld().Get<Keys>().Release(each), game.Frames(2);
        }
        // Until is expected to run out: for a whole second the arms must not strike once the
        // building mode has been left.
        EXPECT_FALSE(
            game.Until([] { return actions::ArmsDrawer::IsAnimate && !building::ReplaceSignals::IsReplace; }, 1))
            << "his own tool strikes, too";
        // Counted up before comparing, so the rounds expect 1, 2 and 3 stools.
        EXPECT_EQ(++built, player.Pieces("Stool").size()) << key;
        EXPECT_TRUE(game.IsOpen(next)) << key;
        // An open crafting window would take the input meant for the next round.
        if (game.IsOpen("Craft/Main/Close")) game.PressBack();
    }
    player.Tap("UIControll/Replace");  // and the same with one that stood
    player.LookAt({0.5f, 0.3f, -2});
    player.Tap("ReplacePanel/Take");
    player.LookAt({0.5f, 0, -3});
    // The short wait is the point: B has to arrive while the hammer still falls, as in the rounds
    // above.
    player.Tap("ReplacePanel/Place", 0.1);
    game.PressKey("B");
    EXPECT_TRUE(game.IsOpen("ReplacePanel/Take")) << "he looks for the next one";
}

TEST(Building, WhoTurnsAPieceReloadsNoGun) {
    Carpenter player;
    player.game.Hold("Pistol"), player.game.Seconds(0.5);
    items::Cell& gun = player.game.Get<items::PlayerBackpacksManager>().GetBeltStorage().At(0);
    // A number that a reload would change; R must turn the stool and leave the ammunition alone.
    gun.Ammo = 4;
    player.Hold("Stool");
    player.game.PressKey("R");
    EXPECT_EQ(4, gun.Ammo);
}

// The ghosts show where floors can lead to the islet. They are hidden until he starts to build,
// and a real floor at {4, 0, -6} replaces the near one while the far one stays.
TEST(Building, AFloorBesideAnIsletTakesThePlaceOfItsGhost) {
    Carpenter player;
    Play& game = player.game;
    engine::SceneObject& ghosts = game.At("Raft/Gate_Loc_Base/Floors");
    EXPECT_FALSE(ghosts.Active()) << "he doesn't build now";
    game.PressKey("B");
    ASSERT_TRUE(ghosts.Child("Near")->ActiveInScene());
    player.Stand(6, -2.2f, 180);
    player.LookAt({5, 0, -6});
    game.Screenshot("building-ghosts");
    game.Get<building::INewBuild>().Build({.Uid = "WoodenFoundation", .Position = {4, 0, -6}}, Raft);
    game.Frames(2);
    game.Screenshot("building-ghost-built");
    EXPECT_FALSE(ghosts.Child("Near")->Active());
    EXPECT_TRUE(ghosts.Child("Far")->Active());
}

TEST(Building, ADoorSwingsOpenBeforeHimAndClosesBehind) {
    Carpenter player;
    Play& game = player.game;
    // The door is at z -1. He stands at -4 when it must be closed and at -2.2 when it must have
    // opened.
    game.Get<building::INewBuild>().Build({.Uid = "DoorWall", .Position = {0, 0, -1}}, Raft);
    player.Stand(0, -4, 0);
    player.Hold("Trophy");
    player.Place("Trophy", {0, 2.5f, -1});  // not in his way
    game.Screenshot("building-door");
    const Transform& leaf = game.At("Door/Leaf").GetTransform();
    EXPECT_NEAR(0, leaf.LocalEulerAngles().y, 0.1f);
    player.Stand(0, -2.2f, 0);
    game.Seconds(0.5);
    game.Screenshot("building-door-open");
    // DeltaAngle gives the shortest signed turn, so it doesn't matter to which side the leaf
    // swings: a local angle of 275 counts as -85, and its size passes 80.
    EXPECT_GT(std::abs(DeltaAngle(0, leaf.LocalEulerAngles().y)), 80);
    game.Finger().Down(engine::Vector2{200, 200});
    // A frame lies between touching and dragging so that the finger is seen to go down before it
    // moves; the drag then walks him forward.
    game.Frames(1);
    game.Finger().MoveBy({0, 60});
    game.Seconds(1);
    game.Finger().Up();
    EXPECT_LT(-0.5f, game.Get<actions::Movement>().LocalPosition().z) << "he went through";
    player.Stand(0, -4, 0);
    game.Seconds(1.5);
    EXPECT_NEAR(0, DeltaAngle(0, leaf.LocalEulerAngles().y), 0.1f);

    // The trophy has to go first, since a wall with decoration on it can't be taken away, as
    // AWallIsDecoratedOnBothSides checks.
    for (const auto& piece : player.Pieces("Trophy"))
        game.Get<building::INewBuild>().Destroy(piece.Value->InstanceId, Raft);
    // He comes close once more so that the door is open when he takes it up; set down elsewhere it
    // must be closed and not keep the angle it was carried with.
    player.Stand(0, -2.2f, 0);
    player.Tap("UIControll/Replace");
    player.LookAt({0.4f, 2.6f, -1});
    player.Tap("ReplacePanel/Take");
    player.LookAt({-2.9f, 0, -2});
    game.Screenshot("building-door-carried");
    player.Tap("ReplacePanel/Place", 2.5);
    game.Screenshot("building-door-elsewhere");
    EXPECT_NEAR(0, DeltaAngle(0, leaf.LocalEulerAngles().y), 0.1f) << "nobody stands before it there";
}

TEST(Building, WhatCanNoLongerBePaidIsNotPlaced) {
    // Both ways of paying are tried. The preview is already right when the logs or the coins are
    // taken from him, so the price has to be checked again as the hammer falls.
    for (const bool forDublons : {false, true}) {
        Carpenter player;
        Play& game = player.game;
        const auto floors = [&] { return player.Pieces("WoodenFoundation").size(); };
        if (!forDublons) player.game.Give("Log", 20), player.game.Give("Rope", 4);
        player.OpenCraft();
        player.Choose("WoodenFoundation");
        player.Tap(forDublons ? "CraftStudiedInfoPanel/Buttons/Dublons" : "CraftStudiedInfoPanel/Buttons/Craft", 1);
        if (forDublons) player.Tap("YesNoPopup/Main/Buttons/Yes", 1);
        ASSERT_TRUE(player.IsRight());
        const std::size_t before = floors();
        if (forDublons)  // the safety line takes them
            game.Get<money::dublon::Subtract>().Fire(game.Get<money::ICoins>().GetRuby(), {}, {}, "test");
        else
            game.Get<app::RemoveItem>().Fire("Log", player.game.Has("Log"), "test");
        // The place still fits, so the missing payment is what must keep the number of floors the
        // same.
        player.Hammer();
        EXPECT_EQ(before, floors()) << forDublons;
    }
}

TEST(Building, WhoGivesUpKeepsWhatItCosts) {
    Carpenter player;
    Play& game = player.game;
    player.game.Give("Log", 20);
    player.game.Give("Rope", 4);
    // The back key is tried twice, since leaving once might spoil the next round. He is given
    // material a single time, so giving up must not use it.
    for (const bool byKey : {false, true, true}) {
        player.Craft("WoodenFoundation");
        if (byKey) {
            game.PressBack();
        } else {
            player.Tap("ReplacePanel/Finder");
            game.Screenshot("building-finder");  // and he wants to be shown each free place
            player.Tap("ReplacePanel/Cancel");
        }
        EXPECT_FALSE(player.IsRight());
        EXPECT_TRUE(game.Find("UIControll/Crafting"));
        EXPECT_FALSE(game.Find("ReplacePanel"));
        // The press that cancels the piece must not also reach the dialog for leaving the game.
        EXPECT_FALSE(game.Find("ExitFromGame"));
    }
    EXPECT_EQ(12u, player.Pieces("WoodenFoundation").size());
    EXPECT_TRUE(game.Get<building::ChangeModeBuilder>().IsAutoModeEnable());
}

// Each where he looks, on a deck of his own beside the raft.
TEST(Building, ARoomWithAllThatBelongsInIt) {
    Carpenter player;
    player.Turn();
    Play& game = player.game;
    auto& build = game.Get<building::INewBuild>();
    // Twelve floors in four columns and three rows, from x -4 to 2 and z -6 to -10, with a
    // thatched one beside them at x 4.
    for (const float x : {-4.f, -2.f, 0.f, 2.f})
        for (const float z : {-6.f, -8.f, -10.f}) build.Build({.Uid = "WoodenFoundation", .Position = {x, 0, z}}, Raft);
    build.Build({.Uid = "ThatchFoundation", .Position = {4, 0, -8}}, Raft);

    auto& builder = game.Get<building::NewBuildProxyBuilder>();
    builder.SetView(Raft);
    // Previews a piece, looks at the point and builds if it fits. He is put back to the same spot
    // before each piece, so every look starts from the same eyes. If nothing was built an empty
    // value is returned, and the test goes on to the other pieces after noting the failure.
    const auto place = [&](const std::string& uid, Vector3 where) {
        builder.PreviewShow(uid);
        auto& body = game.Get<actions::Movement>();
        body.SetLocalPosition({-0.9f, 0.9f, -7});
        game.Frames(2);
        body.ForceRotateTo(game.Get<world::FlyView>().GetTransform().PointToWorld(where));
        game.Seconds(0.3);
        EXPECT_TRUE(player.IsRight()) << uid;
        if (player.IsRight()) builder.BuildFromPreview(Raft);
        builder.PreviewHide();
        const auto built = player.Pieces(uid);
        EXPECT_FALSE(built.empty()) << uid;
        return built.empty() ? building::NewBuildValue() : *built.back().Value;
    };
    // A floor at z -10 ends at -11, so a wall aimed just inside that edge must snap onto it. At
    // the edge x 3 the door has to turn as well, to 270.
    EXPECT_NEAR(0, Distance({-2, 0, -11}, place("WoodenWall", {-2, 0, -10.9f}).Position), 0.01f);
    EXPECT_EQ(0, place("WindowWall", {0, 0, -10.9f}).Angle.y);
    EXPECT_EQ(270, place("DoorWall", {2.9f, 0, -8}).Angle.y);
    place("ReedWall", {2.9f, 0, -10});
    place("IronWall", {-4.9f, 0, -8});
    place("Post", {2.9f, 0, -6.9f});
    place("HalfFloor", {4, 0, -10});
    place("ChestNormal", {-2.2f, 0, -10.2f});
    place("Campfire", {1.5f, 0, -9.4f});
    place("Rug", {0, 0, -8.5f});
    place("Lantern", {-2, 0, -10.8f});

    auto& body = game.Get<actions::Movement>();
    body.SetLocalPosition({-3.8f, 0.9f, -5.6f});
    game.Frames(2);
    body.ForceRotateTo(game.Get<world::FlyView>().GetTransform().PointToWorld({0.5f, 0.9f, -9.5f}));
    game.Seconds(0.5);
    game.Screenshot("building-room");

    // The preview is aimed at the very point where the campfire was placed before.
    builder.PreviewShow("Stool");  // not where the fire burns
    body.ForceRotateTo(game.Get<world::FlyView>().GetTransform().PointToWorld({1.5f, 0, -9.4f}));
    game.Seconds(0.3);
    EXPECT_FALSE(player.IsRight());
}

TEST(Building, WallsRugsAndHammocksComeInColours) {
    Carpenter player;
    auto& build = player.game.Get<building::INewBuild>();
    float x = -2;
    // Each colour gets a strip of its own, two units wide, with x going from -2 to 4. The skin is
    // the uid and the colour joined, for example Rug.Sage.
    for (const char* colour : {"Plain", "Rust", "Sage", "Bone"}) {
        const auto put = [&](const std::string& uid, Vector3 place, float angle) {
            build.Build({.Uid = uid, .Position = place, .Angle = {0, angle, 0}, .Skin = uid + "." + colour}, Raft);
        };
        for (const float z : {-6.f, -8.f, -10.f}) build.Build({.Uid = "WoodenFoundation", .Position = {x, 0, z}}, Raft);
        put("WoodenWall", {x, 0, -11}, 0);
        put("Hammock", {x, 0, -9.5f}, 90);
        put("Rug", {x, 0, -7}, 90);
        x += 2;
    }
    player.Stand(1, -4.6f, 180);
    player.Look(0, -14);
    player.game.Screenshot("building-colours");
    // What is chosen is told apart from its colour.
    player.Tap("UIControll/Replace");
    player.LookAt({0, 1, -11});
    player.game.Screenshot("building-colours-choice");
}

TEST(Building, ALadderLeadsToTheNextStoreyThroughWhateverFloorLiesThere) {
    for (const char* above : {"WoodenFoundation", "HalfFloor", "Platform"}) {
        Carpenter player;
        player.Turn();
        Play& game = player.game;
        auto& build = game.Get<building::INewBuild>();
        auto& body = game.Get<actions::Movement>();
        auto& builder = game.Get<building::NewBuildProxyBuilder>();
        // Six floors on each of two storeys, from z -6 to -16. The kind under test lies on the
        // upper one at z -10, right where the ladder will come through.
        for (int i = 3; i < 9; ++i) {
            const auto z = static_cast<float>(-2 * i);
            build.Build({.Uid = "WoodenFoundation", .Position = {0, 0, z}}, Raft);
            build.Build({.Uid = i == 5 ? above : "WoodenFoundation", .Position = {0, 3, z}}, Raft);
        }
        // One half leaves part of the square open, so a second one turned by 180 closes it; the
        // ladder has to open both.
        if (above == std::string("HalfFloor"))
            build.Build({.Uid = above, .Position = {0, 3, -10}, .Angle = {0, 180, 0}}, Raft);
        builder.SetView(Raft);
        builder.PreviewShow("Ladder");
        // Two quarter turns, as one press turns a piece by 90.
        for (int i = 0; i < 2; ++i) game.Get<building::INewBuildPreview>().Rotate();  // it rises to the stern
        body.SetLocalPosition({0, 0.9f, -6.3f});
        game.Frames(2);
        body.ForceRotateTo(game.Get<world::FlyView>().GetTransform().PointToWorld({0, 0, -10}));
        game.Seconds(0.4);
        game.Screenshot(std::string("building-ladder-preview-") + above);
        ASSERT_TRUE(player.IsRight());
        builder.BuildFromPreview(Raft);
        builder.PreviewHide();
        EXPECT_NEAR(0, Distance({0, 0, -10}, player.Pieces("Ladder").at(0).Value->Position), 0.01f);
        game.Screenshot(std::string("building-ladder-") + above);

        auto thumb = game.Finger(1);
        thumb.Down(Vector2{200, 200});
        game.Frames(1);
        thumb.MoveBy({0, 60});
        // Beyond -13.5 he has climbed through the opening at -10 and walked on over the upper
        // floor, so the way is free at both ends.
        EXPECT_TRUE(game.Until([&] { return body.LocalPosition().z < -13.5f; }, 8)) << body.LocalPosition().z << above;
        thumb.Up();
        game.Seconds(0.3);
        // He stands 0.9 above whatever floor carries him: 3 for the storey and 0.9 make 3.9.
        EXPECT_NEAR(3.9f, body.LocalPosition().y, 0.1f);
        game.Screenshot(std::string("building-upstairs-") + above);
    }
}

TEST(Building, WhatIsInTheTablesCanBeShownAndTakenAgain) {
    Carpenter player;
    auto& source = player.game.Get<building::IConstructionSource>();
    auto& rows = player.game.Get<building::NewConstructions>();
    for (const building::NewConstructionsValue& row : rows.All()) {
        // Forbidden zones are rows without a piece to show, so they are left out. The other rows
        // need a prefab with a collider on it or below it, active or not.
        if (row.Type == building::NewConstructionTypes::ForbiddenZone) continue;
        const SceneObject* prefab = source.GetConstructionPrefab(row.Uid);
        ASSERT_TRUE(prefab) << row.Uid;
        EXPECT_TRUE(prefab->GetBelow<Collider>(Inactive::Include)) << row.Uid;
    }
    using enum items::ThingClass;
    for (const items::Recipe& recipe : player.game.Get<items::Items>().Recipes) {
        const items::ThingClass kind = recipe.Result.Item->Kind;
        // Read it as an implication: if the recipe makes something of a building kind, the table
        // of constructions must have a row for it. Other results pass by the first part.
        EXPECT_TRUE((kind != Build && kind != ExtendedBuild && kind != ExtendedBuildExtractor) ||
                    rows.Find(recipe.Result.Thing.Uid))
            << recipe.Uid;
    }
}

// Each can be taken by what is seen of it.
TEST(Building, NoPieceEscapesTheCrosshair) {
    Carpenter player;
    Play& game = player.game;
    auto& build = game.Get<building::INewBuild>();
    auto& replacer = game.Get<building::INewBuildReplacer>();
    auto& body = game.Get<actions::Movement>();
    player.Stand(0, -4.6f, 180);
    for (const building::NewConstructionsValue& row : game.Get<building::NewConstructions>().All()) {
        using enum building::NewConstructionTypes;
        // These kinds are skipped; the remaining ones are built one at a time on the same spot.
        if (row.Type == ForbiddenZone || row.Type == Extended || row.Type == Extractor) continue;
        const Vector3 place{0, 0, -8};
        build.Build({.Uid = row.Uid, .Position = place}, Raft);
        // The new piece is taken from the end of the list, right after it was built.
        SceneObject* piece = build.GetAllBuildings(Raft).back().Object;
        game.Frames(2);
        replacer.Start();
        int seen = 0;
        // Looks at 25 points spread over the piece and scaled by its size: for one 2 wide, an
        // aside of 0.45 is 0.9 from the middle. Thin or open pieces may be missed at some points,
        // but at least three must select them.
        for (const float up : {0.05f, 0.3f, 0.5f, 0.7f, 0.95f})
            for (const float aside : {-0.45f, -0.2f, 0.f, 0.2f, 0.45f}) {
                const Vector3 to = place + Vector3{aside, up, 0} * row.Size;
                body.ForceRotateTo(game.Get<world::FlyView>().GetTransform().PointToWorld(to));
                game.Frames(1);
                // The comparison adds 1 when the selected piece is this one, and 0 otherwise.
                seen += replacer.Selected() == piece;
            }
        replacer.Stop();
        EXPECT_GT(seen, 2) << row.Uid;
        // Taken away again so that the next kind stands alone and can't be hidden by this one.
        build.Destroy(piece->Id(), Raft);
    }
}

TEST(Building, WhereHeComesBackNothingStands) {
    Carpenter player;
    player.Stand(0, -2.2f, 0);
    player.Hold("Stool");
    // The same stool is refused at x 1.5 and fits at 0.3, so it is the spot that is kept free and
    // not the piece that is wrong.
    player.LookAt({1.5f, 0, 0});
    EXPECT_FALSE(player.IsRight());
    player.LookAt({0.3f, 0, 0});
    EXPECT_TRUE(player.IsRight());
}

TEST(Building, AWallIsDecoratedOnBothSides) {
    Carpenter player;
    auto& build = player.game.Get<building::INewBuild>();
    build.Build({.Uid = "WoodenWall", .Position = {0, 0, -1}}, Raft);
    const int wall = player.Pieces("WoodenWall").back().Value->InstanceId;
    for (const char* uid : {"Lantern", "Pennants", "Trophy"}) {
        for (const bool isFront : {true, false}) {
            // Both positions are 2.2 away from the wall at z -1, one on either side and facing it.
            player.Stand(0, isFront ? 1.2f : -3.2f, isFront ? 180.f : 0.f);
            player.Hold(uid);
            player.Place(uid, {0, 1.9f, -1});
        }
        ASSERT_EQ(2u, player.Pieces(uid).size()) << uid;
        // Both sides are taken now, so the same piece must find no place on this wall.
        player.Hold(uid);
        player.LookAt({0, 1.9f, -1});
        EXPECT_FALSE(player.IsRight()) << "a third " << uid;
        player.Tap("ReplacePanel/Cancel");
        EXPECT_FALSE(build.IsCanDestroy(wall, Raft));
        // The wall is bared again, so the next kind starts with both sides free and the last check
        // finds nothing that holds the wall.
        for (const auto& each : player.Pieces(uid)) build.Destroy(each.Value->InstanceId, Raft);
    }
    EXPECT_TRUE(build.IsCanDestroy(wall, Raft));
}

TEST(Building, AFloorStaysWhileANetHangsOnIt) {
    Carpenter player;
    auto& build = player.game.Get<building::INewBuild>();
    // Builds a piece and returns the id of the newest one of its kind, which the removal check
    // asks for.
    const auto put = [&](const char* uid, Vector3 at) {
        build.Build({.Uid = uid, .Position = at}, Raft);
        return player.Pieces(uid).back().Value->InstanceId;
    };
    const int floor = put("WoodenFoundation", {0, 0, -6});
    EXPECT_TRUE(build.IsCanDestroy(floor, Raft));
    put("WindNet", {0, 0, -8});
    EXPECT_FALSE(build.IsCanDestroy(floor, Raft));
    // The first of these joins the second to the deck, and the second borders on the net at {0, 0,
    // -8}. The net then no longer depends on the floor at {0, 0, -6}.
    put("WoodenFoundation", {2, 0, -6}), put("WoodenFoundation", {2, 0, -8});
    EXPECT_TRUE(build.IsCanDestroy(floor, Raft)) << "another one holds it now";
}

TEST(Building, ARailingOfTheFirstRaftCanBePutBack) {
    Carpenter player;
    player.Turn();
    auto& build = player.game.Get<building::INewBuild>();
    // Clears the railings along the stern edge at z -5, so those places are free to be filled
    // again.
    for (const auto& each : player.Pieces("Railing"))
        if (each.Value->Position.z < -4.9f) build.Destroy(each.Value->InstanceId, Raft);
    for (const Vector3 place : {Vector3{-2, 0, -5}, {0, 0, -5}, {2, 0, -5}, {3, 0, -4}}) {
        player.Stand(place.x * 0.6f, -2.2f, 180);
        player.Hold("Railing");
        // He aims slightly inside the edge: {2, 0, -5} becomes {1.98, 0, -4.95}. The railing has
        // to snap back onto the edge itself.
        ExpectAt(place, player.Place("Railing", place * 0.99f));
    }
}

// A double click, or an impatient finger: both buttons lie on the same spot.
TEST(Building, ASecondTapPutsNothingDownThatTheFirstTookUp) {
    Carpenter player;
    Play& game = player.game;
    game.Get<building::INewBuild>().Build({.Uid = "Stool", .Position = {0, 0, -2}}, Raft);
    player.Stand(0, 0, 180);
    player.Tap("UIControll/Replace");
    player.LookAt({0, 0.3f, -2});
    // The spot is taken once and used for all three taps, since the place button later lies where
    // the take button was.
    const Vector2 hand = Finger::PlaceOf(game.At("ReplacePanel/Take"));
    // The second tap comes 0.12 seconds after the first and must be ignored, so the stool is still
    // in his hand; the tap after the longer pause puts it down.
    for (const double then : {0.12, 0.5}) game.Finger().Tap(hand), game.Seconds(then);
    EXPECT_TRUE(game.IsOpen("ReplacePanel/Place"));
    game.Finger().Tap(hand);
    game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("ReplacePanel/Place"));
}

TEST(Building, ANewPieceLooksAtHimUntilHeTurnsIt) {
    Carpenter player;
    player.Turn();
    const auto angle = [&] { return player.game.Get<building::INewBuildPreview>().GetPreview().Angle.y; };
    // The last number is the angle expected when he looks along positive x; it differs because the
    // hammock lies across where the others face him.
    for (const auto& [uid, sideways] : {std::pair{"ChestNormal", 90.f}, {"Ladder", 90.f}, {"Hammock", 180.f}}) {
        player.Hold(uid);
        for (const auto& [to, expected] :
             {std::pair{Vector3{0, 0, -9}, 180.f}, {Vector3{9, 0, 0}, sideways}, {Vector3{0, 0, 9}, 0.f}}) {
            // Put back to the middle before each look, so the direction alone decides the angle.
            player.game.Player().SetLocalPosition({0, 0.9f, 0});
            player.LookAt(to);
            EXPECT_EQ(expected, angle()) << uid;
        }
        // Once he has turned it himself, looking another way must no longer change the angle.
        player.Tap("ReplacePanel/Rotate");
        const float turned = angle();
        player.LookAt({0, 0, -9});
        EXPECT_EQ(turned, angle()) << uid;
        player.Tap("ReplacePanel/Cancel");
    }
}

// Wherever he looks: nothing is set into what stands beside it.
TEST(Building, ANewPieceFindsRoomAsItWillStand) {
    Carpenter player;
    // The table gives the size of an unturned piece. At 90 or 270 its sides change places: {2, 1,
    // 1} counts as {1, 1, 2}.
    const auto size = [&](const building::NewBuildValue& piece) {
        Vector3 size = player.game.Get<building::NewConstructions>().Get(piece.Uid)->Size;
        if (std::fmod(piece.Angle.y, 180.f) != 0) std::swap(size.x, size.z);
        return size;
    };
    float yaw = 0;
    for (const char* uid : {"RaftTable", "Workbench", "Blacksmith", "Rug", "Sawmill", "Armory", "MapMaker"}) {
        // A quarter turn more for every piece, so the search for room starts from different views.
        player.Stand(0, 0, yaw += 90);
        player.Hold(uid);
        // Lets the game look for a place by itself, as it does for a first building, instead of
        // aiming at one.
        player.game.Get<building::ChangeModeBuilder>().IsFirstBuilding = true;
        player.game.Get<building::FindConstructionPlace>().Fire(uid), player.game.Seconds(0.6);
        EXPECT_TRUE(player.IsRight()) << uid;
        player.Hammer();
        ASSERT_FALSE(player.Pieces(uid).empty()) << uid;
        const building::NewBuildValue piece = *player.Pieces(uid).back().Value;
        for (const auto& [unique, other] : player.All()) {
            const auto* row = player.game.Get<building::NewConstructions>().Get(other.Uid);
            // Floors, walls and the like may touch the piece, so it is compared with ordinary ones
            // alone, and not with itself.
            if (row->Type != building::NewConstructionTypes::Ordinary || unique == piece.Unique) continue;
            // Two pieces are clear of each other if their middles are farther apart than half of
            // both sizes together, along x or along z. Widths of 2 and 1 need 1.5, of which 0.05
            // is forgiven; more than 1 in height also counts as apart.
            const Vector3 way = other.Position - piece.Position, room = (size(other) + size(piece)) * 0.5f;
            EXPECT_TRUE(std::abs(way.x) > room.x - 0.05f || std::abs(way.z) > room.z - 0.05f || std::abs(way.y) > 1)
                << uid << " stands in " << other.Uid;
        }
    }
    player.game.Screenshot("building-room");
}

// Where the game shows them: the fire before him on deck, the bench from the gates.
TEST(Building, HePassesBetweenHisFirstPieces) {
    Carpenter player;
    const auto build = [&](const char* uid, float x, float z) {
        // The angle turns him towards the middle of the raft, converted to degrees: from {5, -1}
        // it is about -79, which looks towards negative x.
        player.Stand(x, z, std::atan2(-x, -z) * 57.3f);
        player.Hold(uid);
        player.game.Get<building::ChangeModeBuilder>().IsFirstBuilding = true;
        player.game.Get<building::FindConstructionPlace>().Fire(uid), player.game.Seconds(0.8);
        player.Hammer();
        return player.Pieces(uid).at(0).Value->Position;
    };
    // The fire is declared first and so is built first; the workbench then has to leave room for
    // it.
    const Vector3 fire = build("Campfire", 0, -2), way = build("Workbench", 5, -1) - fire;
    player.game.Screenshot("building-way-between");
    EXPECT_TRUE(std::abs(way.x) > 2 || std::abs(way.z) > 2) << way.x << " " << way.z;
}

TEST(Building, ALongPressTurnsAPieceLikeATap) {
    Carpenter player;
    Play& game = player.game;
    const auto angle = [&] { return game.Get<building::INewBuildPreview>().GetPreview().Angle.y; };
    player.Stand(0, -2.2f, 0);
    player.Hold("Stool");
    // Short and long presses, by finger and by key, must give the same single quarter turn.
    // DeltaAngle keeps this true across the full circle, where 270 is followed by 0.
    for (const double seconds : {0.1, 0.3, 0.5, 1.5})
        for (const bool byKey : {false, true}) {
            const float before = angle();
            Keys& keys = game.GetWorld().Get<Keys>();
            byKey ? keys.Press("R") : game.Finger().Down(game.At("ReplacePanel/Rotate"));
            game.Seconds(seconds);
            byKey ? keys.Release("R") : game.Finger().Up();
            game.Seconds(0.4);
            EXPECT_NEAR(90, DeltaAngle(before, angle()), 0.1f) << seconds << (byKey ? " by key" : "");
        }
}

TEST(Building, WhatHeCantThrowAwayOutlivesItsChest) {
    Carpenter player;
    AfterStory& game = player.game;
    auto& build = game.Get<building::INewBuild>();
    build.Build({.Uid = "ChestNormal", .Position = {0, 0, 0}}, Raft);
    game.Frames(2);
    items::IStorage& things = *game.Get<stations::StationManager>().FindStations("ChestNormal").front()->StorageInput;
    // The two things lie in separate cells: one that can't be thrown away and one that can. After
    // the chest is destroyed the first must be in his mail and the second must not.
    for (int cell = 0; const char* thing : {"SteamGear", "Log"})
        things.At(cell++).Set(game.Get<items::Items>().Get(thing), 1);
    build.Destroy(player.Pieces("ChestNormal").front().Value->InstanceId, Raft);
    game.Frames(3);
    EXPECT_EQ(1, game.InMail("SteamGear"));
    EXPECT_EQ(0, game.InMail("Log"));
}

TEST(Building, AHouseIsBuiltByHandAndStandsThereTomorrow) {
    Carpenter player;
    Play& game = player.game;
    player.Stand(0, -4.3f, 180);
    // The floors are laid outwards from the deck, so each one has a neighbour to join when its
    // turn comes.
    ExpectAt({0, 0, -6}, player.Build("WoodenFoundation", {0, 0, -6}));
    player.Stand(0, -6, 180);
    ExpectAt({0, 0, -8}, player.Build("WoodenFoundation", {0, 0, -8}));
    ExpectAt({2, 0, -6}, player.Build("WoodenFoundation", {2, 0, -6}));
    ExpectAt({2, 0, -8}, player.Build("WoodenFoundation", {2, 0, -8}));
    ExpectAt({-2, 0, -8}, player.Build("HalfFloor", {-2, 0, -8}));
    game.Screenshot("house-floors");

    player.Stand(1, -6.2f, 180);
    ExpectAt({0, 0, -9}, player.Build("WoodenWall", {0, 0, -8.9f}));
    ExpectAt({2, 0, -9}, player.Build("WindowWall", {2, 0, -8.9f}));
    ExpectAt({3, 0, -8}, player.Build("DoorWall", {2.9f, 0, -8}));
    const auto slanting = player.Build("ReedWall", {-2, 0, -8});
    ExpectAt({-2, 0, -8}, slanting);
    // The half floor is open along its diagonal, so the wall there must stand at 45 degrees to the
    // others.
    EXPECT_EQ(45, std::fmod(slanting.Angle.y, 90.f));
    // A wall 2 long turned by 45 degrees would span about 1.41 along x and fail. Stretched to the
    // diagonal of a 2 by 2 floor, about 2.83, it spans 2.
    EXPECT_LT(1.9f, player.Pieces("ReedWall").back().Object->GetBelow<Collider>()->Bounds().Size.x)
        << "it is as long as its edge";
    player.Build("Lantern", {0, 0, -8.9f});
    ExpectAt({0, 0, -8.2f}, player.Build("ChestNormal", {0, 0, -8.2f}));
    player.Build("Campfire", {1.9f, 0, -8});
    player.Stand(0.6f, -4.8f, 190);
    player.Look(0, -8);
    game.Screenshot("house");

    // Twelve floors of the first raft and the four laid here; the half floor isn't counted among
    // them.
    EXPECT_EQ(16, game.Get<craft::IncreasingIngredientsManager>().Count("WoodenFoundation"));
    player.ExpectAllTomorrow();
}

// No pieces are kept beside the wrecked skiff.
TEST(Building, NoFireIsPaidWhereNobodyWouldSeeIt) {
    AfterStory game;
    game.WaitForRaft();
    game.Get<world::EnterZone>().Fire("", "Loc_Start_Ballon", false);
    game.Seconds(4);
    // Listening begins before the order, so an alert raised at once is heard too.
    const auto alerts = game.Hear<ui::AlertsShow>();
    game.Get<craft::CraftService>().CraftForIngredients(*game.Get<items::Items>().GetRecipeWithResultItem("Bonfire"),
                                                        {}, {});
    game.Seconds(0.5);
    ASSERT_EQ(1u, alerts->size());
    EXPECT_EQ("CantBuildHere", std::get<0>(alerts->front()));
    EXPECT_FALSE(game.Find("ReplacePanel/Place"));
}

// The raft has flown, and looks another way.
TEST(Building, StairsToAStoreyOfHisOwn) {
    Carpenter player;
    player.Turn();
    Play& game = player.game;
    player.Stand(0, -4.3f, 180);
    player.Build("WoodenFoundation", {0, 0, -6});
    player.Stand(0, -5.6f, 180);
    player.Build("WoodenFoundation", {0, 0, -8});
    player.Stand(0, -1.5f, 180);
    ExpectAt({0, 0, -6}, player.Build("Ladder", {0, 0, -6}));  // they lead away from him
    player.Stand(0, -3.6f, 180);
    // The upper floor is placed beyond the ladder, at the end where he will step off; there is
    // nothing else on that storey yet.
    ExpectAt({0, 3, -8}, player.Build("WoodenFoundation", {0, 3, -8}));
    game.Screenshot("storey-below");

    auto& body = game.Get<actions::Movement>();
    player.Look(0, 0);
    auto thumb = game.Finger(1);
    thumb.Down(Vector2{200, 200});
    game.Frames(1);
    thumb.MoveBy({0, 60});
    // At -7.6 he has left the ladder at -6 and stands on the single upper floor, where the height
    // of 3.9 is checked.
    EXPECT_TRUE(game.Until([&] { return body.LocalPosition().z < -7.6f; }, 8)) << body.LocalPosition().z;
    thumb.Up();
    game.Seconds(0.3);
    EXPECT_NEAR(3.9f, body.LocalPosition().y, 0.1f);
    ExpectAt({2, 3, -8}, player.Build("WoodenFoundation", {2, 3, -8}));
    ExpectAt({0, 3, -9}, player.Build("Railing", {0, 3, -8.9f}));
    ExpectAt({2, 3, -9}, player.Build("Railing", {2, 3, -8.9f}));
    ExpectAt({3, 3, -8}, player.Build("Railing", {2.9f, 3, -8}));
    player.Stand(0, -7.6f, 100);
    player.Look(0, -12);
    game.Screenshot("storey");
    player.ExpectAllTomorrow();
}

// Walls on those below, railings around, and a lantern on the storey where he is.
TEST(Building, WhatStairsOpenCanBeClosedAround) {
    Carpenter player;
    player.Turn();
    auto& build = player.game.Get<building::INewBuild>();
    for (const float x : {-2.f, 0.f, 2.f})
        for (const float z : {-6.f, -8.f, -10.f}) {
            build.Build({.Uid = "WoodenFoundation", .Position = {x, 0, z}}, Raft);
            // The upper storey leaves out the square at {0, -10}, where the ladder comes up.
            if (x != 0 || z != -10) build.Build({.Uid = "WoodenFoundation", .Position = {x, 3, z}}, Raft);
        }
    for (const float y : {0.f, 3.f})
        build.Build({.Uid = "WoodenWall", .Position = {3, y, -8}, .Angle = {0, 270, 0}}, Raft);
    build.Build({.Uid = "WoodenWall", .Position = {0, 0, -11}}, Raft);
    build.Build({.Uid = "Ladder", .Position = {0, 0, -10}}, Raft);
    player.game.Get<actions::Movement>().SetLocalPosition({0, 3.9f, -5.6f});
    player.game.Seconds(0.3);
    const auto place = [&](const char* uid, Vector3 where) {
        player.Hold(uid);
        return player.Place(uid, where);
    };
    ExpectAt({0, 3, -11}, place("WoodenWall", {0, 3, -10.9f}));
    // The opening is 2 wide around x 0, so its sides are at -1 and 1.
    for (const float x : {-1.f, 1.f}) ExpectAt({x, 3, -10}, place("Railing", {x, 3, -10}));
    // He looks at floor height in the open stairwell, yet the lantern must find the wall behind it
    // and hang 1.9 above the storey.
    ExpectAt({0, 4.9f, -10.9f}, place("Lantern", {0, 3, -10}));
    ExpectAt({2.9f, 4.9f, -8}, place("Lantern", {2.9f, 4.9f, -8}));
    player.LookAt({0, 3.5f, -10});
    player.game.Screenshot("building-stairwell");
}

TEST(Building, BelowTheDeckALadderAndAHangingFloor) {
    Carpenter player;
    Play& game = player.game;
    for (const Vector3 place : {Vector3{0, 0, -6}, {0, 0, -8}, {2, 0, -8}})
        game.Get<building::INewBuild>().Build({.Uid = "WoodenFoundation", .Position = place}, Raft);
    player.Stand(1.5f, -8.5f, 180);
    player.Build("Ladder", {0.2f, 0, -8.4f});  // who looks steeply down hangs it below, and it opens the deck
    ASSERT_EQ(1u, player.Pieces("Ladder").size());
    EXPECT_NEAR(0, Distance({0, -3, -8}, player.Pieces("Ladder")[0].Value->Position), 0.01f);
    EXPECT_EQ(90, player.Pieces("Ladder")[0].Value->Angle.y) << "it leads down away from him";
    // Twelve floors and the three added make fifteen; the ladder takes away the one at {0, 0, -8}
    // that it passes through.
    EXPECT_EQ(14u, player.Pieces("WoodenFoundation").size());
    game.Screenshot("below-ladder");
    auto& body = game.Get<actions::Movement>();
    game.Get<building::INewBuild>().Build({.Uid = "WoodenFoundation", .Position = {2, -3, -2}}, Raft);
    player.Stand(0, -1.4f, 180);
    player.Hold("Platform");
    // The look goes to the deck, but the platform has to hang one storey below that point, at y
    // -3.
    const auto hanging = player.Place("Platform", {0, 0, -2});
    EXPECT_NEAR(0, Distance({0, -3, -2}, hanging.Position), 0.05f);
    // Standing height again, this time on the floor below the deck: -3 and 0.9 make -2.1.
    body.SetLocalPosition({2, -2.1f, -2});
    game.Seconds(0.3);
    player.LookAt({0, -2, -7});
    game.Screenshot("below");
    player.ExpectAllTomorrow();
}

TEST(Building, WhoMayNotIsToldWhy) {
    Carpenter player;
    Play& game = player.game;
    // Tries a piece where it is forbidden: the reason must be the expected one, and the hammer
    // must leave the number of pieces as it was.
    const auto expect = [&](const char* uid, Vector3 where, const std::string& why) {
        const std::size_t before = player.Pieces(uid).size();
        player.Hold(uid);
        player.LookAt(where);
        EXPECT_FALSE(player.IsRight());
        EXPECT_EQ(why, game.Get<building::LimitsManager>().GetLimitAlert());
        player.Hammer();
        game.Screenshot("building-alert-" + why);
        player.Tap("ReplacePanel/Cancel");
        EXPECT_EQ(before, player.Pieces(uid).size());
    };
    // A cube tagged as sand fills the place behind the stern where a floor would otherwise fit, so
    // the tag gives the reason for the refusal.
    SceneObject& dune = game.GetWorld().Make("Dune");
    dune.SetTag("Sand");
    dune.Add<BoxCollider>().SetSize(Vector3::One());
    dune.GetTransform().SetPosition(game.Get<world::FlyView>().GetTransform().PointToWorld({0, 0, -6}));
    // These floors are two storeys down already, at y -6. A ladder that leads on from there would
    // go one storey too deep.
    for (const float z : {-6.f, -8.f})
        game.Get<building::INewBuild>().Build({.Uid = "WoodenFoundation", .Position = {-2, -6, z}}, Raft);
    player.Stand(0, -4.3f, 180);
    expect("WoodenFoundation", {0, 0, -6}, "Sand.Limit");

    game.Get<actions::Movement>().SetLocalPosition({-2, -5.1f, -8});
    game.Seconds(0.2);
    expect("Ladder", {-2, -6, -8.7f}, "Max.Floors");
}

TEST(Building, TheRaftComesBackClearOfTheLandUnderAllItsPieces) {
    Carpenter player;
    auto& game = player.game;
    game.Get<building::INewBuild>().Build({.Uid = "WoodenFoundation", .Position = {0, 0, -12}}, Raft);
    SceneObject& rock = game.GetWorld().Make("Rock");
    rock.SetTag("Rock");
    // The box is 16 high around y 0, so its top is at 8. Turned by 180, the raft brings the floor
    // from local z -12 to world z 12, exactly above the rock.
    rock.Add<BoxCollider>().SetSize({1, 16, 1});
    rock.GetTransform().SetPosition({5000, 0, 12});
    auto& raft = game.Get<world::FlyView>();
    raft.SetPosition({5000, 50, 0});
    raft.SetAngle(180);
    game.Get<building::NewBuildProxyBuilder>().AltCorrection();
    // The top at 8 and a clearance of 50 make 58. Without the far floor in the reckoning the rock
    // wouldn't lie under the raft at all.
    EXPECT_NEAR(58, raft.Position().y, 0.01f);
}

// No key would press it.
TEST(Building, AGatesCardOpensOnlyForWhoHoldsNoPiece) {
    Carpenter player;
    const engine::Vector3 gate = player.game.At("Raft/Gate_Loc_Base/Portal").GetTransform().Position();
    player.game.Player().SetPosition(gate + engine::Vector3{-2.2f, 0.5f, 0});
    player.Hold("ReedWall");
    // The same gate and the same look, first with a wall in hand and then without, so the piece
    // alone decides whether the card shows.
    for (const bool builds : {true, false}) {
        if (!builds) player.Tap("ReplacePanel/Cancel");
        player.game.Player().ForceRotateTo(gate + engine::Vector3{0, 0.5f, 0}), player.game.Seconds(1.5);
        const engine::SceneObject* card = player.game.Find("Teleport/Go");
        // The card may be absent or merely inactive while he builds; both count as closed.
        EXPECT_EQ(!builds, card && card->ActiveInScene());
    }
}

TEST(Building, WhoRunsOutOfLogsIsOfferedMore) {
    Carpenter player;
    AfterStory& game = player.game;
    for (const float x : {-2.f, 0.f, 2.f})
        game.Get<building::INewBuild>().Build({.Uid = "WoodenFoundation", .Position = {x, 0, -6}}, Raft);
    // Leaves him exactly six logs, which the two posts must use up.
    game.Get<items::PlayerBackpacksManager>().GetBackpack().Remove("Log", game.Has("Log") - 6);
    player.Craft("Post");
    for (const float x : {2.9f, -2.9f}) {
        game.Get<actions::Movement>().SetLocalPosition({0, 0.9f, -6});
        game.Frames(2);
        player.Place("Post", {x, 0, -6.9f});
    }
    game.Screenshot("building-no-logs");
    EXPECT_EQ(0, game.Has("Log"));
    EXPECT_TRUE(game.IsOpen("UsefulHints/Log"));
}

TEST(Building, TheButtonsFitATablet) {
    Carpenter player;
    Play& game = player.game;
    // A screen of 4 to 3 instead of a wide one. The taps below also show that the buttons can
    // still be reached there.
    game.GetWorld().Get<Window>().SetSize(960, 720);
    game.Seconds(0.2);
    game.Get<building::INewBuild>().Build({.Uid = "Stool", .Position = {0, 0, -2}}, Raft);
    player.Stand(0, 0, 180);
    player.Tap("UIControll/Replace");
    player.LookAt({0, 0.3f, -2});
    game.Screenshot("building-tablet-choice");
    player.Tap("ReplacePanel/Take");
    game.Screenshot("building-tablet");
}

TEST(Building, ARaftThatSomebodyLoves) {
    Carpenter player;
    Play& game = player.game;
    Village(game.Get<building::INewBuild>());
    EXPECT_GE(game.Get<building::INewBuild>().GetAll(Raft).size(), 300u);
    // The view changes from the player's camera to the flying one, with the interface switched
    // off, so the pictures show the raft from outside.
    game.GetWorld().FindTagged("MainCamera")->Get<Camera>()->SetEnabled(false);
    game.GetWorld().Find("Screen")->SetActive(false);
    auto* eye = game.GetWorld().FindTagged("FlyCamera");
    eye->Get<Camera>()->SetEnabled(true);
    eye->GetTransform().SetLocalPosition({16, 8, -24});
    eye->GetTransform().SetLocalEulerAngles({9, -45, 0});
    game.Seconds(0.5);
    game.Screenshot("building-village");
    eye->GetTransform().SetLocalPosition({13, 6, 12});
    eye->GetTransform().SetLocalEulerAngles({11, 215, 0});
    game.Seconds(0.2);
    game.Screenshot("building-village-front");
}
