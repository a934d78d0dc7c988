// The hands and what they hold.

#include "engine/render/Camera.h"
#include "engine/render/Window.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/weapons/WeaponModels.h"
#include "tests/actions/Yard.h"

#include <gtest/gtest.h>

using namespace actions;

namespace {

// A second pair of hands in place of the player's: nobody else moves them.
struct Arms : testing::Test, engine::Trackable {
    // Has to stay the first member: arms is initialised by Twin(), which already needs the game.
    Yard yard{true};
    ArmsDrawer& arms = Twin();
    int ended = 0, over = 0;
    ArmsDrawer& Twin() {
        engine::SceneObject& own = yard.game.Get<ArmsDrawer>().Object();
        // The player's own hands are switched off, and the copy from the body's template is hung
        // under the same parent, so it sits where they did.
        own.SetActive(false);
        const auto body = yard.game.GetWorld().Get<engine::Resources>().Get<engine::Template>("Player/Body");
        return *engine::Instantiate(yard.game.GetProgram().GetSceneContainer(), *body->Object().Child("Head/Hands"),
                                    {.Parent = own.Parent()})
                    .Get<ArmsDrawer>();
    }
    Arms() {
        // Counts the ends of routines however they come about, while End() counts the ones that
        // reached their effect.
        arms.OnRoutineEndFallBack().Listen(this, [this] { ++over; });
    }
    engine::Callback<> End() {
        return {this, [this] { ++ended; }};
    }
    // Disable comes first because a Draw over a held tool waits for it. The 0.7 s let the new tool
    // come up fully.
    void Take(const char* tool) { arms.Disable(), arms.Draw(tool), yard.game.Seconds(0.7); }
    bool Shown() const { return arms.Current() && arms.Current()->ActiveInScene(); }
};

}  // namespace

TEST_F(Arms, HoldATool) {
    Take("BigAxe");
    EXPECT_TRUE(Shown());
    arms.Draw("PickAxe"), yard.game.Seconds(0.7);
    EXPECT_EQ("BigAxe", arms.CurrentName()) << "waits for Disable";
    Take("");
    EXPECT_FALSE(arms.Current()) << "what broke leaves the hand";
    int told = 0;
    const engine::Callback<int> up(this, [&](int) { ++told; });
    // The axe comes twice in a row, so that drawing the same tool again is tried too; its callback
    // must not be skipped.
    for (const char* tool : {"BigAxe", "BigAxe", "PickAxe"}) {
        arms.Disable(), arms.Draw(tool, up), yard.game.Seconds(0.7);
        EXPECT_TRUE(Shown());
    }
    EXPECT_EQ(3, told) << "also when he has held it before";
}

TEST_F(Arms, AUseTakesEffectWhenItStrikes) {
    Take("BigAxe");
    // The swing of 0.75 s is stretched to 1.5 s, so its strike at 0.33 s comes at 0.33 / 0.5 =
    // 0.66 s: not yet after 0.6 s, but done after 0.75 s.
    ASSERT_TRUE(arms.UseCurrent(End(), {}, 1.5f));
    yard.game.Seconds(0.6);
    EXPECT_EQ(0, ended);
    yard.game.Seconds(0.15);
    EXPECT_EQ(1, ended) << "0.33 s of 0.75, at half the speed";
    EXPECT_EQ(1, over);
    // The hands count as free from the strike on, not from the end of the stretched swing.
    EXPECT_FALSE(ArmsDrawer::IsAnimate);

    // The axe is still in the hand, so the callback needs the change of tools as well as the
    // swing, which takes more than 0.5 s and at most 1.3 s.
    ASSERT_TRUE(arms.Use("PickAxe", End()));
    yard.game.Seconds(0.5);
    EXPECT_EQ(1, ended) << "it has to be drawn first";
    yard.game.Seconds(0.8);
    EXPECT_EQ(2, ended);
}

TEST_F(Arms, TakeThingsWithoutTheTool) {
    Take("BigAxe");
    ASSERT_TRUE(arms.ShowPickUpAction(End()));
    EXPECT_FALSE(arms.ShowPickUpAction(End())) << "one at a time";
    // The tool is hidden for the gesture and comes back by itself afterwards.
    EXPECT_FALSE(Shown());
    yard.game.Seconds(1);
    EXPECT_EQ(1, ended);
    EXPECT_TRUE(Shown());

    // He has just changed his tool.
    arms.Disable(), arms.Draw("PickAxe"), yard.game.Seconds(0.05);
    // The gesture breaks into a draw that is 0.05 s old; the draw must be made up for afterwards,
    // with the new tool and not the axe.
    ASSERT_TRUE(arms.ShowPickUpAction(End()));
    yard.game.Seconds(2);
    EXPECT_EQ(2, ended);
    EXPECT_EQ("PickAxe", arms.CurrentName());
    EXPECT_TRUE(Shown());

    // He empties his hand meanwhile.
    over = 0;
    ASSERT_TRUE(arms.ShowPickUpAction(End()));
    // Taking the tool away breaks the gesture off. Its own callback stays silent, so ended keeps
    // its 2, but the end of the routine is still told.
    arms.Disable(), arms.DisableCurrentObject();
    yard.game.Seconds(1);
    EXPECT_EQ(2, ended);
    EXPECT_GE(over, 1) << "whoever waits for it is told";
    EXPECT_FALSE(arms.Current());

    ASSERT_TRUE(arms.ShowPickUpAction(End()));
    yard.game.Seconds(0.2);
    EXPECT_FALSE(arms.ShowPickUpAction(End())) << "nor with hands that held nothing";
    yard.game.Seconds(1);
    EXPECT_EQ(3, ended);
}

// A tool is still on its way up.
TEST_F(Arms, AFistIsEmpty) {
    Take("");
    arms.Disable(), arms.Draw("PickAxe"), yard.game.Seconds(0.05);
    // The draw is only 0.05 s old here. Dropping the object has to stop it too, or the pickaxe
    // would turn up in the hand during the second that follows.
    arms.ShowEmptyHandAttack(), arms.ResetAnimator(), arms.DisableCurrentObject();
    yard.game.Seconds(1);
    EXPECT_FALSE(arms.Current());
}

TEST_F(Arms, EveryWeaponCanBeHeld) {
    const ArmsData& data = yard.game.Get<ArmsData>();
    for (const Tools& tool : data.List) {
        EXPECT_FALSE(tool.IsInAssetBundle) << tool.Name;
        // The strike must lie inside the swing, or the use would be over before it took effect.
        EXPECT_GT(tool.AnimationTime, tool.DelayDamage) << tool.Name;
        // Idle entries have no tool to show, so only their numbers are checked.
        if (tool.Draw == TypeTools::Idle) continue;
        Take(tool.Name.c_str());
        EXPECT_TRUE(Shown()) << tool.Name;
        yard.game.Screenshot("hands-" + tool.Name);
        // Waits just until the strike, so that the picture shows that moment; the second after it
        // lets the swing finish before the next tool.
        arms.UseCurrent({}), yard.game.Seconds(tool.DelayDamage);
        yard.game.Screenshot("hands-" + tool.Name + "-use");
        yard.game.Seconds(1);
    }
}

TEST_F(Arms, FitATablet) {
    // The narrow 4:3 picture gets the wider angle. Going back to 960 at the end shows that the
    // angle follows each change and isn't set only once.
    for (const auto& [width, degrees] : {std::pair{960, 80}, {1280, 62}, {960, 80}}) {
        yard.game.GetWorld().Get<engine::Window>().SetSize(width, 720);
        yard.game.Frames(2);
        EXPECT_EQ(degrees, engine::Camera::Main(yard.game.GetWorld())->FieldOfView());
    }
    Take("BigAxe");
    yard.game.Screenshot("hands-tablet");
}
