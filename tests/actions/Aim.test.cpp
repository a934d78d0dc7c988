// What lies under the crosshair, and what it says.

#include "engine/render/Camera.h"
#include "engine/render/Window.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/activities/ActivitySignals.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/aim/InteractionAimState.h"
#include "game/actions/aim/TargetedEnemyChanged.h"
#include "game/building/interaction/BuildingInteractionSettings.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/stations/model/UIStationComponent.h"
#include "tests/actions/Yard.h"

#include <gtest/gtest.h>

using namespace actions;

namespace {

// The player stands at x 300, z 300 and looks straight along z, with the aim point at the height
// of his eyes' view, so whatever Put places lies on the crosshair's line.
struct Range : Yard {
    Range() {
        Body().ForceRotateTo({300, Eyes + 0.72f, 310});
        game.Frames(5);
    }
    engine::SceneObject& Put(const char* name, const char* layer, float ahead) {
        engine::SceneObject& thing = Box(name, {300, Eyes + 0.72f, 300 + ahead}, {1, 1, 0.2f});
        thing.SetLayer(layer);
        return thing;
    }
    // Fills the first belt cell directly, then lets a few frames pass so that the hand and the aim
    // can follow.
    void Hold(const char* item) {
        items::Cell& hand = game.Get<items::PlayerBackpacksManager>().GetBeltStorage().At(0);
        hand.Set(game.Get<items::Items>().Get(item));
        game.Frames(5);
    }
};

}  // namespace

TEST(Aim, MarksAnEnemyInReachOfTheWeaponAndBehindNoWall) {
    Range range;
    const HelperRaycast& aim = range.game.Get<HelperRaycast>();
    auto changes = range.game.Hear<TargetedEnemyChanged>();
    engine::SceneObject& beast = range.Put("Beast", "Enemy", 6);
    beast.SetTag("Enemy");
    // The child lies on the enemy layer but carries another tag; the target is still expected to
    // be the tagged parent.
    engine::SceneObject& head = beast.AddChild("Head");
    head.SetLayer("Enemy"), head.SetTag("Part");
    range.game.Frames(5);
    EXPECT_FALSE(aim.IsEnemyTarget()) << "a fist doesn't reach so far";
    range.Hold("Rifle");
    EXPECT_EQ(&beast, aim.GetEnemyTarget());
    // Twenty more frames on the same target must add no message: the signal tells changes, not
    // states.
    range.game.Frames(20);
    ASSERT_EQ(1u, changes->size());
    EXPECT_EQ(beast.Id(), std::get<0>((*changes)[0]));

    engine::SceneObject& wall = range.Put("Wall", "Default", 4);
    range.game.Frames(5);
    EXPECT_FALSE(aim.GetEnemyTarget());
    // Losing the target is told as well, with 0 in place of an id.
    EXPECT_EQ(0, std::get<0>(changes->back()));
    wall.Destroy(), beast.Destroy();
    range.game.Frames(5);
    // The wall had already taken the target away, so destroying both objects changes nothing and
    // the count stays at two: one for gaining the beast, one for losing it.
    EXPECT_EQ(2u, changes->size());
}

TEST(Aim, APointShowsUntilSomethingStandsBeforeIt) {
    Range range;
    const HelperRaycast& aim = range.game.Get<HelperRaycast>();
    engine::SceneObject& button = range.Put("Button", "InteractivePointButton", 20);
    range.game.Frames(5);
    EXPECT_EQ(button.Id(), aim.InteractivePoint().InstanceId);
    // This wall stands 2 m behind the button, at 22 against 20, so it must not hide it. The next
    // one, at 2, stands in front and does.
    range.Put("Wall", "Default", 22);
    range.Hold("Rifle");
    EXPECT_EQ(button.Id(), aim.InteractivePoint().InstanceId) << "a long gun sees the wall behind it, too";
    range.Put("Wall", "Default", 2);
    range.game.Frames(5);
    // A default-constructed record holds the id that means no point.
    EXPECT_EQ(InteractivePointRaycastData().InstanceId, aim.InteractivePoint().InstanceId);
}

TEST(Aim, FollowsTheWindow) {
    Range range;
    engine::SceneObject& sign = range.Put("Sign", "Item", 3);
    // Shrunk across the view, so that a ray even a little off the centre would miss it.
    sign.GetTransform().SetLocalScale({0.1f, 0.1f, 1});
    const Caster& caster = range.game.Get<Caster>();
    // The two sizes differ in shape, 16:9 and 4:3, so the middle of the picture moves from 640 to
    // 480 and the ray has to move with it.
    for (const int width : {1280, 960}) {
        range.game.GetWorld().Get<engine::Window>().SetSize(width, 720);
        range.game.Frames(3);
        EXPECT_EQ(&sign, caster.CastHit(10, {"Item"}).Object()) << width;
    }
}

// Its component lies above what is hit, as with most pieces.
TEST(Aim, AStationIsOfferedSteadily) {
    Range range;
    auto& settings = range.game.Get<building::BuildingInteractionSettings>();
    // The station may be used from 3 m; the lid is put at 2.5 m, just within that.
    ASSERT_TRUE(engine::FromJson(
        R"({"_settings": {"Station": {"Distance": 3, "Icon": "Gear", "ActionTextForAim": "Act.Use"}}})", settings));
    engine::SceneObject& station = range.game.GetWorld().Make("Kettle");
    station.Add<stations::UIStationComponent>();
    engine::SceneObject& part = range.Put("Lid", "BuildingInteraction", 2.5f);
    part.GetTransform().SetParent(&station.GetTransform());

    auto refreshes = range.game.Hear<SpecialRefreshInteractionActivities>();
    auto looks = range.game.Hear<InteractionAimChanged>();
    range.game.Seconds(1);
    // The aim rests on one thing for a whole second, so one refresh is due and not one a frame.
    EXPECT_EQ(1u, refreshes->size());
    EXPECT_LE(looks->size(), 2u);
    ASSERT_TRUE(range.game.At("UIControll/Interaction").ActiveInScene());
    range.game.Screenshot("aim-station");
    int used = 0;
    range.game.Get<app::InteractWithBuilding>().Listen(&range.game, [&](building::IUiBuildingComponent&) { ++used; });
    range.game.Finger(1).Tap(range.game.At("UIControll/Interaction"));
    range.game.Seconds(0.5);
    // The middle of a 1280 by 720 picture, where the crosshair is. The half second before it keeps
    // the two taps apart.
    range.game.Finger(1).Tap(engine::Vector2{640, 360});
    range.game.Seconds(0.5);
    EXPECT_EQ(2, used) << "by the button, and by a tap on it";
}
