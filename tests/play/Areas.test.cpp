// What happens at certain objects of a place: build/play/areas-*.png.

#include "engine/render/Camera.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/activities/ActivityAimText.h"
#include "game/actions/body/Movement.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/loot/areas/InteractionManager.h"
#include "game/loot/areas/InteractionObjectComponent.h"
#include "game/loot/areas/InteractionObjectsModel.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>

using loot::InteractionManager, loot::InteractionObjectComponent;

namespace {

// Sends the player to gaps, idols and wells and checks what they take, give and report. Visitor
// records the statistics and can put an idol of its own before him; Thirsty adds a place to stand
// by the water and the point on the screen where its sign is seen. Most tests open the trade
// window by marker, finger or key, tap Take, and then count his things. The tests with the idol
// first load their own rows into the model.
struct Visitor : AfterStory {
    Visitor() { Seconds(1.5); }
    InteractionManager& Manager() { return Get<InteractionManager>(); }
    // Initialised before the constructor's body, so whatever is reported in the first 1.5 seconds
    // is heard too.
    const std::shared_ptr<std::vector<std::tuple<std::string, double>>> heard = Hear<app::StatisticsAdd>();
    // Counts entries with exactly this key and the value 1.
    long Told(const std::string& key) { return std::ranges::count(*heard, std::tuple(key, 1.0)); }

    // A wooden idol before him that carries a marker.
    InteractionObjectComponent& Meet(const std::string& uid) {
        auto& player = *GetWorld().Find<actions::Movement>();
        engine::SceneObject& idol =
            engine::Instantiate(GetProgram().GetSceneContainer(),
                                GetWorld().Get<engine::Resources>().Get<engine::Template>("Drops/Crate1")->Object(),
                                {.Position = player.GetTransform().PointToWorld({0, -1, 3})});
        // Added to a finished object, so it has to be injected and born by hand. Uid and
        // MarkerPosition are set before Born, and the marker is asked for last, when the component
        // is complete.
        auto& component = idol.Add<InteractionObjectComponent>();
        engine::Inject(GetProgram().GetSceneContainer(), idol);
        component.Uid = uid, component.MarkerPosition = &idol.GetTransform();
        component.Born();
        Manager().CreateMarker(uid, true);
        Frames(2);
        return component;
    }
};
// The frog has three steps, used up in this order: it takes 3 stones and a log, gives 2 ropes, and
// trades 2 stones for a rope. The amount stands after the slash; without one it is 1.
const char* const rows = R"({ "_objects": [
    { "Uid": "ShallowsGap", "Events": [{ "Rule": "EnterArea", "Event": "area.Test", "Repeat": 1 }] },
    { "Uid": "IdolFrog", "Marker": "Hand", "MarkerDistance": 20, "Events": [
        { "Rule": "Take", "Have": "Stone/3,Log", "Repeat": 3 }, { "Rule": "Give", "Event": "Rope/2", "ButtonKey": "Ok" },
        { "Rule": "Give", "Have": "Stone/2", "Event": "Rope" }] }] })";

}  // namespace

TEST(Areas, WhoGoesThroughTheGapIsHeardOnce) {
    Visitor game;
    game.GoDown();
    game.Seconds(1);
    auto& player = game.Player();
    const engine::Vector3 gap = game.At("OnFoot/Things/Gap").GetTransform().Position();
    EXPECT_EQ(0, game.Told("area.ShallowsGap"));
    // He enters twice from 8 away. The count must be 1 after the first time and still 1 after the
    // second.
    for (int i = 0; i < 2; ++i) {
        player.SetPosition(gap - engine::Vector3{0, 0.6f, 8});
        game.Seconds(0.3);
        player.SetPosition(gap - engine::Vector3::Up() * 0.6f);
        game.Seconds(0.3);
        EXPECT_EQ(1, game.Told("area.ShallowsGap"));
    }
}

TEST(Areas, AnObjectTakesGivesAndTradesStepByStep) {
    Visitor game;
    // Loaded before the idol is met, as its marker and steps come from these rows.
    engine::FromJson(rows, game.Get<loot::InteractionObjectsModel>());
    game.GoDown();
    game.Seconds(1);
    InteractionObjectComponent& idol = game.Meet("IdolFrog");
    // An ASSERT in here leaves only the lambda: the test goes on, and its later checks fail as
    // well. Take is tapped once the window has had time to open.
    const auto open = [&](const char* picture) {
        game.Manager().OnMarkerClick(idol);
        ASSERT_TRUE(game.Until([&] { return game.Find("ItemTrade") != nullptr; }, 5));
        game.Seconds(0.6);
        game.Screenshot(picture);
        game.Finger().Tap(game.At("ItemTrade/Take"));
        game.Frames(1);
    };
    // Just enough for both steps that cost stones: 5 - 3 = 2 after the first, and 2 - 2 = 0 after
    // the trade.
    game.Give("Stone", 5);
    const int logs = game.Has("Log");
    open("areas-take");
    game.Seconds(1);
    EXPECT_FALSE(game.Find("ItemTrade"));
    EXPECT_EQ(2, game.Has("Stone"));
    EXPECT_EQ(logs - 1, game.Has("Log"));
    EXPECT_EQ(1, game.Told("Take.IdolFrog"));

    const int ropes = game.Has("Rope");
    open("areas-give");
    game.Seconds(1);
    EXPECT_EQ(ropes + 2, game.Has("Rope"));
    EXPECT_EQ(1, game.Told("Give.IdolFrog"));

    open("areas-exchange");
    game.Seconds(1);
    EXPECT_EQ(0, game.Has("Stone"));
    // 2 from the gift and 1 from the trade.
    EXPECT_EQ(ropes + 3, game.Has("Rope"));
    EXPECT_FALSE(std::ranges::any_of(game.Manager().MyComponents(), [&](const auto& each) {
        return each->Uid == "IdolFrog";
    })) << "it has nothing more to give";
}

TEST(Areas, FullBottlesWithoutRoomGoToTheMailAndHeIsTold) {
    Visitor game;
    game.GoDown("Loc_Base");
    game.FillBackpack();
    items::Cell& cell = game.Get<items::PlayerBackpacksManager>().GetBackpackStorage().At(0);
    // The six empty bottles sit in a backpack that is otherwise full. The well fills four, and the
    // two left over keep their cell, so the full ones find no room and all four go to the mail.
    cell.Reset(), cell.Set(game.Get<items::Items>().Get("EmptyBottle"), 6);
    const engine::Transform& well = game.At("Things/Well").GetTransform();
    game.Player().SetPosition(well.PointToWorld({0, 1.2f, -2}));
    game.Player().ForceRotateTo(well.Position());
    game.Seconds(0.5);
    // Goes over a copy, as a click may change the manager's own list.
    for (const auto& each : std::vector(game.Manager().MyComponents()))
        if (each->Uid == "YardWell") game.Manager().OnMarkerClick(*each);
    ASSERT_TRUE(game.Until([&] { return game.Find("ItemTrade") != nullptr; }, 5));
    game.Seconds(0.6);
    game.Tap("ItemTrade/Take", 1);
    EXPECT_FALSE(game.Find("ItemTrade"));
    EXPECT_TRUE(game.IsOpen("AdvancedShopPurchasePopup"));
    EXPECT_EQ(4, game.InMail("Bottle"));
}

TEST(Areas, WhoRunsUpToAWellUsesIt) {
    Visitor game;
    game.GoDown("Loc_Base");
    const engine::Transform& well = game.At("Things/Well").GetTransform();
    game.Player().SetPosition(well.PointToWorld({0, 1.2f, -1.6f}));
    game.Player().ForceRotateTo(well.Position());
    game.Player().ForceRotateRaw({0, game.Player().YawValue() + 12, 0});  // over its rim, and past its sign
    game.Seconds(1);
    game.Screenshot("areas-well");
    game.PressKey("E");
    EXPECT_TRUE(game.Until([&] { return game.Find("ItemTrade") != nullptr; }, 3));
}

// Nothing in the game opens this panel.
TEST(Areas, WhatIsWantedIsLaidDownPieceByPiece) {
    Visitor game;
    engine::FromJson(rows, game.Get<loot::InteractionObjectsModel>());
    game.GoDown();
    // The click makes the frog the one he deals with. Its trade window is closed again before the
    // panel is opened by name.
    game.Manager().OnMarkerClick(game.Meet("IdolFrog"));
    game.Seconds(3), game.PressBack();
    game.Get<ui::WindowsController>().Window<items::BackpackManager, std::string>().Fire("NpcBackpack");
    game.Seconds(1);

    auto& selection = game.Get<items::SelectionManager>();
    items::IStorage& pocket = game.Get<items::ContainersFactory>().Container("Pocket", 3);
    // Holds a cell for each thing wanted, in the order of the row: stones in 0, the log in 1. Its
    // name is made of the panel and the idol.
    items::IStorage& wanted = *game.Get<items::ContainersFactory>().GetSavedContainer("NpcBackpack_IdolFrog");
    // The pocket isn't part of any window, so the selection has to be told of it before a click in
    // it can count.
    selection.Register({&pocket});
    pocket.At(0).Put(*game.Get<items::Items>().Get("Stone"), 5);
    pocket.At(1).Put(*game.Get<items::Items>().Get("Rope"), 1);
    pocket.At(2).Put(*game.Get<items::Items>().Get("Log"), 1);
    // Picks a thing up by a click in the pocket and lets it go over a cell of the panel, without
    // any finger.
    const auto drop = [&](int from, int to) {
        selection.OnClick(from, pocket);
        static_cast<items::IEndDrag&>(*game.At("NpcBackpack").GetBelow<items::UIDragContainerDisplay>()->Cells().at(to))
            .EndDrag();
        game.Seconds(0.5);
    };
    // All 5 stones are laid down although 3 are wanted; what is too much stays there until the
    // trade is complete.
    drop(0, 0);
    EXPECT_EQ(5, wanted.At(0).Quantity);
    game.Screenshot("areas-wanted");
    // A rope on the log's cell: it is refused and a popup tells him so, which has to be closed
    // before the next drop.
    drop(1, 1);
    ASSERT_TRUE(game.IsOpen("NoHaveItem")) << "that isn't what was asked for";
    game.Screenshot("areas-missing");
    game.Tap("NoHaveItem/Main/Close");

    const int stones = game.Has("Stone");
    // The log completes the demand. The step is then reported, the panel closes by itself, and 5 -
    // 3 = 2 stones come back.
    drop(2, 1);
    game.Seconds(0.5);
    EXPECT_EQ(stones + 2, game.Has("Stone")) << "he gets back what was too much";
    EXPECT_EQ(1, game.Told("Take.IdolFrog"));
    EXPECT_FALSE(game.IsOpen("NpcBackpack"));
}

namespace {

struct Thirsty : Visitor {
    // far stretches the distance over the ground but not the height: 1 puts him about 2.7 from the
    // water, 3 about 8.2. He looks at a point half a unit above its origin.
    void StandAt(const std::string& water, float far = 1) {
        const engine::Vector3 place = At("OnFoot/Things/" + water).GetTransform().Position();
        auto& player = *GetWorld().Find<actions::Movement>();
        player.SetPosition(place + engine::Vector3{-1.6f * far, 1.2f, -2.2f * far});
        player.ForceRotateTo(place + engine::Vector3::Up() * 0.5f);
        Seconds(1.5);
    }
    // Depends on where the camera looks now, so it has to be asked for after he has been placed
    // and turned.
    engine::Vector2 Sign(const std::string& water) {  // where it is seen
        const engine::Vector3 at = At("OnFoot/Things/" + water + "/Sign").GetTransform().Position();
        return engine::Camera::Main(GetWorld())->ToScreen(at).xy();
    }
};

}  // namespace

// By fingers. He fills all that he has at once.
TEST(Areas, AWellFillsEmptyBottlesUntilItMustRest) {
    Thirsty game;
    game.GoDown("Loc_Base");
    const int full = game.Has("Bottle");
    game.StandAt("Well");
    game.Screenshot("wells-yard");
    const engine::Vector3 sign = game.At("OnFoot/Things/Well/Sign").GetTransform().Position();
    // Twice his own position less the sign's is the point opposite the sign, so he turns his back
    // on it. Turning round again makes the aim find the well anew.
    game.Player().ForceRotateTo(game.Player().Position() * 2 - sign), game.Seconds(0.5);
    game.Player().ForceRotateTo(sign), game.Seconds(0.5);
    EXPECT_EQ("USE", *actions::ActivityAimText::AIM_TEXT);
    game.Finger().Tap(game.Sign("Well"));
    game.Seconds(1);
    game.Screenshot("wells-no-bottle");
    game.Tap("ItemTrade/Take", 1);
    game.Screenshot("wells-missing");
    EXPECT_EQ(full, game.Has("Bottle")) << "he has none to fill";
    // Back is pressed twice, with a pause for each window to close, so that the next tap reaches
    // the world again.
    game.PressBack(), game.Seconds(0.5), game.PressBack(), game.Seconds(0.5);

    game.Give("EmptyBottle", 6);
    game.Finger().Tap(game.Sign("Well"));
    game.Seconds(1);
    game.Screenshot("wells-fill");
    game.Tap("ItemTrade/Take", 1);
    // One visit fills at most four: of 6 empty bottles 2 are left.
    EXPECT_EQ(full + 4, game.Has("Bottle"));
    EXPECT_EQ(2, game.Has("EmptyBottle"));
    game.Screenshot("wells-rests");

    // It rests over a restart.
    game.Restart();
    game.GoDown("Loc_Base");
    game.StandAt("Well");
    game.Finger().Tap(engine::Vector2{640, 360});
    game.Seconds(0.5);
    game.Screenshot("wells-rests-on");
    EXPECT_FALSE(game.Find("ItemTrade"));
    // Just over ten minutes later the well can be used again.
    game.MoveDate(601);
    game.StandAt("Well", 3);
    game.Screenshot("wells-afar");
    game.Finger().Tap(engine::Vector2{640, 360});
    EXPECT_TRUE(game.Until([&] { return game.IsOpen("ItemTrade"); }, 4)) << "he walks up to it";
    game.Seconds(0.5);
    game.Tap("ItemTrade/Take", 1);
    // The 4 from before the restart and the 2 that were still empty.
    EXPECT_EQ(full + 6, game.Has("Bottle"));
}

// By keys. E does all of it.
TEST(Areas, EFillsABottleAtAPond) {
    Thirsty game;
    game.Give("EmptyBottle");
    const int full = game.Has("Bottle");
    game.GoDown("Loc_SweetWater");
    for (const char* water : {"Well", "Shore"}) {
        game.StandAt(water);
        game.Screenshot(std::string("wells-hollow-") + water);
        // The first press opens the trade, the second takes. The bottle given at the end of a
        // round is for the next water, so the last one stays empty and the sum is two.
        game.PressKey("E");
        game.Seconds(1);
        ASSERT_TRUE(game.IsOpen("ItemTrade")) << water;
        game.Screenshot(std::string("wells-hollow-fill-") + water);
        game.PressKey("E");
        game.Seconds(1);
        game.Give("EmptyBottle");
    }
    EXPECT_EQ(full + 2, game.Has("Bottle"));
}

TEST(Areas, WhoDrinksAtAWellFillsThatBottleToo) {
    Thirsty game;
    game.GoDown("Loc_Base");
    game.StandAt("Well");
    const int full = game.Has("Bottle");
    // Opened while he has no empty bottle. The trade must notice those he empties while it is
    // open, or Take would fill nothing.
    game.PressKey("E"), game.Seconds(1);
    game.Finger().Tap(*game.At("InventoryExtendable/Cells/Content/Pockets").Children().front()), game.Seconds(0.5);
    // Drinks all that he has, one tap for each bottle; the tap above has to have chosen the cell
    // that holds them.
    for (int i = 0; i < full; ++i) game.Tap("InventoryExtendable/Actions/Use");
    EXPECT_EQ(full, game.Has("EmptyBottle"));
    game.Tap("ItemTrade/Take", 1);
    EXPECT_EQ(full, game.Has("Bottle"));
}
