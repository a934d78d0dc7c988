#include "game/actions/fishing/Fishing.h"

#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/actions/fishing/FishingDrawer.h"
#include "game/actions/fishing/HudFishingBobber.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/storage/Cell.h"
#include "game/ui/alerts/AlertSignals.h"
#include "tests/actions/Yard.h"

#include <gtest/gtest.h>

using namespace actions;

TEST(Fishing, TheFloatMustReachWater) {
    Yard yard;
    engine::Container& container = yard.game.GetProgram().GetSceneContainer();
    auto& line = yard.game.GetWorld().Make("Float").Add<FishingDrawer>();
    line.Object().SetActive(false);
    HudFishingBobber bobber(nullptr, yard.game.Get<ArmsDrawer>());
    app::PlayerOnIsland onIsland;
    const auto fishing = container.Make<Fishing>(line, bobber, onIsland);
    yard.Body().ForceRotateTo({300, Yard::Height, 304});
    ArmsDrawer& arms = yard.game.Get<ArmsDrawer>();
    auto alerts = yard.game.Hear<ui::AlertsShow>();
    items::Cell rod;
    engine::SceneObject& pond = yard.Box("Pond", {300, Yard::Height + 0.1f, 306}, {8, 0.2f, 10});

    for (const bool water : {false, true}) {
        pond.SetTag(water ? "Water" : "Stone");
        arms.Disable(), arms.Draw("ZarrowHook");
        fishing->Act(&rod);
        EXPECT_TRUE(fishing->IsUse());
        yard.game.Seconds(3);
        EXPECT_EQ(1u, alerts->size()) << "only once: on the stone";
        EXPECT_EQ(water, line.IsFishing());
    }
    fishing->Disable();
    EXPECT_FALSE(line.IsFishing() || fishing->IsUse());
}

// A ring shrinks over the float. Who presses in time pulls the rod, and then has a fish.
TEST(Fishing, WhoPressesInTimeCatches) {
    Yard yard;
    AfterStory& game = yard.game;
    engine::Container& container = game.GetProgram().GetSceneContainer();
    const auto show = [&](const char* name, engine::SceneObject* parent) -> engine::SceneObject& {
        const auto shown = game.GetWorld().Get<engine::Resources>().Get<engine::Template>(name);
        return engine::Instantiate(container, shown->Object(), {.Parent = parent});
    };
    engine::SceneObject& ring = show("Windows/FishingBobber", &game.At("Interface"));
    auto& line = *show("Helpers/FishingDrawer", nullptr).Get<FishingDrawer>();
    HudFishingBobber bobber(ring.Get<UIFishingBobber>(), game.Get<ArmsDrawer>());
    bobber.Listen();
    app::PlayerOnIsland onIsland;
    const auto fishing = container.Make<Fishing>(line, bobber, onIsland);
    yard.Body().ForceRotateTo({300, Yard::Height, 304});
    yard.Box("Pond", {300, Yard::Height + 0.1f, 306}, {8, 0.2f, 10}).SetTag("Water");
    auto caught = game.Hear<app::StatisticsInc>();
    const auto fish = [&] { return std::ranges::count(*caught, std::tuple<std::string>("player.fishCaught")); };
    items::Cell rod;
    game.Get<ArmsDrawer>().Disable(), game.Get<ArmsDrawer>().Draw("ZarrowHook");

    fishing->Act(&rod);
    game.Seconds(3);
    ASSERT_TRUE(ring.Active());
    game.Screenshot("fishing-ring");
    fishing->Act(&rod);
    game.Seconds(1.5);
    EXPECT_EQ(0, fish()) << "too early";
    EXPECT_FALSE(ring.Active() || line.IsFishing());

    fishing->Act(&rod);
    game.Seconds(6.5);
    game.Screenshot("fishing-now");
    fishing->Act(&rod);
    game.Seconds(0.5);
    EXPECT_EQ(0, fish()) << "he still pulls";
    game.Seconds(1);
    EXPECT_EQ(1, fish());
}
