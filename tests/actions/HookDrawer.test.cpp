#include "game/actions/dormant/HookDrawer.h"

#include "engine/scene/Templates.h"
#include "game/loot/pickables/PickableComponent.h"
#include "tests/actions/Yard.h"

#include <gtest/gtest.h>

TEST(HookDrawer, FliesLandsAndBringsBackWhatDriftsThere) {
    Yard yard;
    engine::SceneObject& hook = yard.game.GetWorld().Make("Hook");
    auto& drawer = hook.Add<actions::HookDrawer>();
    engine::Inject(yard.game.GetProgram().GetSceneContainer(), hook);
    yard.game.Frames(2);
    ASSERT_FALSE(hook.Active());

    yard.Body().ForceRotateTo({300, Yard::Height, 306});
    yard.game.Frames(2);
    engine::SceneObject& crate = yard.Box("Crate", {300, Yard::Height + 0.2f, 306}, {0.6f, 0.4f, 0.6f});
    crate.SetLayer("Item"), crate.SetTag("Item");
    crate.Add<loot::PickableComponent>().Uid = "Plank";

    float landed = 0;
    drawer.Listen({&yard.game, [&](float distance) { landed = distance; }}, {});
    drawer.PressStart();
    EXPECT_EQ(1, drawer.Press());
    drawer.Drop();
    ASSERT_TRUE(yard.game.Until([&] { return !drawer.GetStatePress(); }, 3));
    EXPECT_GT(landed, 3);
    yard.game.Frames(3);
    drawer.PressStart(), drawer.PressStart();
    EXPECT_TRUE(yard.game.Until([&] { return drawer.HookDistanceAtCamInV2() < 0.5f; }, 5));
    EXPECT_EQ(std::vector<std::string>{"Plank"}, drawer.Take());
    EXPECT_FALSE(crate.Active());
}
