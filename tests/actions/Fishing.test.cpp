#include "game/actions/fishing/Fishing.h"

#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/actions/fishing/FishingDrawer.h"
#include "game/actions/fishing/HudFishingBobber.h"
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
    HudFishingBobber bobber(nullptr);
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
