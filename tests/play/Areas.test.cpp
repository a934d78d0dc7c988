// What happens at certain objects of a place: build/play/areas-*.png.

#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/loot/areas/InteractionManager.h"
#include "game/loot/areas/InteractionObjectComponent.h"
#include "game/loot/areas/InteractionObjectsModel.h"
#include "game/loot/areas/InteractionWithItemsManager.h"
#include "game/loot/areas/SomebodyGiveYouItemManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>

using loot::InteractionManager, loot::InteractionObjectComponent;

namespace {

struct Visitor : AfterStory {
    Visitor() { Seconds(1.5); }
    InteractionManager& Manager() { return Get<InteractionManager>(); }
    const std::shared_ptr<std::vector<std::tuple<std::string, double>>> heard = Hear<app::StatisticsAdd>();
    long Told(const std::string& key) { return std::ranges::count(*heard, std::tuple(key, 1.0)); }

    // A wooden idol before him that carries a marker.
    InteractionObjectComponent& Meet(const std::string& uid) {
        auto& player = *GetWorld().Find<actions::Movement>();
        engine::SceneObject& idol =
            engine::Instantiate(GetProgram().GetSceneContainer(),
                                GetWorld().Get<engine::Resources>().Get<engine::Template>("Drops/Crate1")->Object(),
                                {.Position = player.GetTransform().PointToWorld({0, -1, 3})});
        auto& component = idol.Add<InteractionObjectComponent>();
        engine::Inject(GetProgram().GetSceneContainer(), idol);
        component.Uid = uid, component.MarkerPosition = &idol.GetTransform();
        component.Born();
        Manager().CreateMarker(uid, true);
        Frames(2);
        return component;
    }
};
const char* const rows = R"({ "_objects": [
    { "Uid": "ShallowsGap", "Events": [{ "Rule": "EnterArea", "Event": "area.Test", "Repeat": 1 }] },
    { "Uid": "Idol", "Marker": "Hand", "MarkerDistance": 20, "Events": [
        { "Rule": "Take", "Have": "Stone/3,Log", "Repeat": 3 }, { "Rule": "Give", "Event": "Rope/2", "ButtonKey": "Ok" },
        { "Rule": "Give", "Have": "Stone/2", "Event": "Rope" }] }] })";

}  // namespace

TEST(Areas, WhoGoesThroughTheGapIsHeardOnce) {
    Visitor game;
    game.GoDown();
    game.Seconds(1);
    auto& player = *game.GetWorld().Find<actions::Movement>();
    const engine::Vector3 gap = game.At("OnFoot/Things/Gap").GetTransform().Position();
    EXPECT_EQ(0, game.Told("area.ShallowsGap"));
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
    engine::FromJson(rows, game.Get<loot::InteractionObjectsModel>());
    game.GoDown();
    game.Seconds(1);
    InteractionObjectComponent& idol = game.Meet("Idol");
    const auto open = [&](const char* picture) {
        game.Manager().OnMarkerClick(idol);
        ASSERT_TRUE(game.Until([&] { return game.Find("ItemTrade") != nullptr; }, 5));
        game.Seconds(0.6);
        game.Screenshot(picture);
        game.Finger().Tap(game.At("ItemTrade/Take"));
        game.Frames(1);
    };
    game.Give("Stone", 5);
    const int logs = game.Has("Log");
    open("areas-take");
    game.Seconds(1);
    EXPECT_FALSE(game.Find("ItemTrade"));
    EXPECT_EQ(2, game.Has("Stone"));
    EXPECT_EQ(logs - 1, game.Has("Log"));
    EXPECT_EQ(1, game.Told("Take.Idol"));

    const int ropes = game.Has("Rope");
    open("areas-give");
    game.Seconds(1);
    EXPECT_EQ(ropes + 2, game.Has("Rope"));
    EXPECT_EQ(1, game.Told("Give.Idol"));

    // Nobody binds this one: it stands in a window of its own.
    game.Manager().OnMarkerClick(idol);
    const auto exchange = game.GetProgram().GetSceneContainer().Make<loot::UnknownContainerManager>();
    exchange->Attach(game.At("PlayerScreen").GetTransform());
    exchange->Listen();
    game.Frames(2);
    game.Screenshot("areas-exchange");
    game.Finger().Tap(game.At("ItemTrade/Take"));
    game.Seconds(0.5);
    EXPECT_EQ(0, game.Has("Stone"));
    EXPECT_EQ(ropes + 3, game.Has("Rope"));
    EXPECT_FALSE(std::ranges::any_of(game.Manager().MyComponents(), [&](const auto& each) {
        return each->Uid == "Idol";
    })) << "it has nothing more to give";
}

TEST(Areas, WhatIsWantedIsLaidDownPieceByPiece) {
    Visitor game;
    engine::FromJson(rows, game.Get<loot::InteractionObjectsModel>());
    game.GoDown();
    InteractionObjectComponent& idol = game.Meet("Idol");
    engine::Container& container = game.GetProgram().GetSceneContainer();
    const auto view = [&]<class View>(const char* path) -> View& {
        return *engine::Instantiate(container,
                                    game.GetWorld().Get<engine::Resources>().Get<engine::Template>(path)->Object(),
                                    {.Parent = &game.At("PlayerScreen")})
                    .template Get<View>();
    };
    game.Manager().OnMarkerClick(idol);
    auto& panel = view.operator()<loot::UIInteractionWithItem>("Windows/NpcBackpack");
    const auto manager = container.Make<loot::InteractionWithItemsManager>(panel);
    manager->Attach(game.At("PlayerScreen").GetTransform());
    manager->Listen();

    auto& selection = game.Get<items::SelectionManager>();
    items::IStorage& pocket = game.Get<items::ContainersFactory>().Container("Pocket", 2);
    items::IStorage& wanted = *game.Get<items::ContainersFactory>().GetSavedContainer("NpcBackpack_Idol");
    selection.Register({&pocket});
    pocket.At(0).Put(*game.Get<items::Items>().Get("Stone"), 5);
    pocket.At(1).Put(*game.Get<items::Items>().Get("Log"), 1);
    const auto drop = [&](std::size_t index) {
        selection.OnClick(static_cast<int>(index), pocket);
        static_cast<items::IEndDrag&>(*panel.Object().GetBelow<items::UIDragContainerDisplay>()->Cells()[index])
            .EndDrag();
        game.Frames(2);
    };
    drop(0);
    EXPECT_EQ(5, wanted.At(0).Quantity);
    game.Screenshot("areas-wanted");
    const int stones = game.Has("Stone");
    drop(1);
    EXPECT_EQ(stones + 2, game.Has("Stone")) << "he gets back what was too much";
    EXPECT_EQ(1, game.Told("Take.Idol"));
    manager->Unlisten(), manager->Detach();

    const auto missing =
        container.Make<loot::NoHaveItemManager>(view.operator()<loot::NoHaveItemView>("Windows/NoHaveItem"));
    missing->Open({{.Uid = "Stone", .Quantity = 3}, {.Uid = "Log", .Quantity = 1}});
    missing->Listen();
    game.Frames(2);
    game.Screenshot("areas-missing");
}
