#include "engine/animation/Animator.h"

#include "engine/animation/AnimatorController.h"
#include "engine/core/Log.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace animating {

// Stands for whatever carries an alpha, and for the game's code that clips call.
class Panel : public Component {
public:
    float Alpha = 1;
    std::string Heard;
    std::function<void()> OnHide;
    void Switch() { Heard += "S"; }
    void CanSwitch(int tool) { Heard += std::to_string(tool); }
    void EndHide() {
        Heard += "E";
        if (OnHide) OnHide();
    }
    FIELDS(Alpha)
    OPERATIONS(Switch, CanSwitch, EndHide)
};

class OpeningEnds : public StateBehaviour {
public:
    int Exits = 0;
    void OnExit() override { ++Exits; }
};
class Ends : public OpeningEnds {};
class NeverThere : public StateBehaviour {};

struct Scene : testing::Test {
    TestWorld world;
    SceneObject& object = world->Make("Window");
    Panel& panel = object.Add<Panel>();

    Animator& Play(const std::string& text) {
        Animator& animator = object.GetOrAdd<Animator>();
        animator.SetController(std::make_shared<AnimatorController>(text));
        return animator;
    }
};

TEST_F(Scene, ThePopupRaisesItsWindowAlsoWhenShownLate) {
    Panel& main = object.AddChild("Main").Add<Panel>();
    main.Alpha = 0;
    object.SetActive(false);
    world.Frame();
    // As the first showing of any window does it, here after the animators have run.
    struct Late : Trackable {
    } owner;
    world->Make("Manager").LateUpdated().Listen(&owner, [&] {
        if (object.Active()) return;
        object.SetActive(true);
        Animator& animator = object.Add<Animator>();
        animator.SetController("Popup");
        animator.Fire("Show");
        main.Alpha = 1;
    });
    world.Frame();
    EXPECT_EQ(0, main.Alpha) << "nothing appears for a frame as its template has it";
    EXPECT_NEAR(0.9f, main.GetTransform().LocalScale().x, 1e-5f);
    world.Seconds(0.1);
    EXPECT_GT(main.Alpha, 0.1f);
    EXPECT_LT(main.Alpha, 0.9f);
    world.Seconds(0.2);
    EXPECT_EQ(1, main.Alpha);
    EXPECT_EQ(Vector3::One(), main.GetTransform().LocalScale());
    main.Alpha = 0.3f;  // a state that ended writes on, one without clip doesn't
    object.Get<Animator>()->Play("Idle");
    world.Frame();
    EXPECT_EQ(0.3f, main.Alpha);
}

constexpr const char* arms = R"({
    "parameters": { "Tool": "int -1", "Swithing": "trigger", "Attack": "trigger", "Fall": "bool", "Speed": "float 1" },
    "layers": [{ "start": "Hold",
        "any": [{ "to": "Draw", "if": "Swithing" }, { "to": "Fall", "if": "Fall", "clear": "Fall" }],
        "states": {
            "Hold": { "next": [{ "to": "Strike", "if": "Attack" }] },
            "Draw": { "clip": "Draw", "next": [{ "to": "Hold" }] },
            "Strike": { "seconds": 0.4, "speedBy": "Speed", "tags": "busy", "next": [{ "to": "Hold" }] },
            "Fall": { "seconds": 1 } } }],
    "clips": { "Draw": { "seconds": 0.5, "events": [[0.2, "Switch"], [0.5, "CanSwitch", "$Tool"]] } }
})";

TEST_F(Scene, TriggersWaitForTheirTransitionAndTheStateEnteredCountsAtOnce) {
    Animator& animator = Play(arms);
    EXPECT_TRUE(animator.State().Is("Hold"));
    EXPECT_EQ(-1, animator.Get<int>("Tool"));
    animator.Set("Tool", 7);
    animator.Fire("Swithing");
    animator.Fire("Attack");
    EXPECT_TRUE(animator.State().Is("Hold")) << "parameters act in the animator phase";
    world.Frame();
    EXPECT_TRUE(animator.State().Is("Draw"));
    EXPECT_EQ("Draw", animator.State().Clip);
    EXPECT_FALSE(animator.Get<bool>("Swithing"));
    EXPECT_TRUE(animator.Get<bool>("Attack"));
    world.Seconds(0.3);
    EXPECT_EQ("S", panel.Heard);
    animator.Fire("Swithing");  // leads back to its own state, which starts again
    world.Frame();
    EXPECT_EQ(0, animator.State().Time);
    world.Seconds(0.5);
    EXPECT_EQ("SS7", panel.Heard) << "the event at the very end runs too";
    world.Frame();
    EXPECT_TRUE(animator.State().Is("Strike"));
    EXPECT_TRUE(animator.State().HasTag("busy"));
    EXPECT_EQ("", animator.State().Clip);

    animator.Set("Speed", 2.f);
    EXPECT_FLOAT_EQ(0.2f, animator.State().Length);
    animator.Set("Fall", true);
    world.Frame();
    EXPECT_TRUE(animator.State().Is("Fall"));
    EXPECT_FALSE(animator.Get<bool>("Fall"));
    animator.SetSpeed(0);
    animator.Fire("Swithing");
    world.Seconds(2);
    world.Frame(0);
    EXPECT_TRUE(animator.State().Is("Fall")) << "frozen";
    ASSERT_EQ(1u, animator.Clips().size());
    EXPECT_FLOAT_EQ(0.5f, animator.Clips()[0].Seconds);
}

// A parameter set before a state's end acts before that end, and a state's own events go by its own seconds.
TEST_F(Scene, TransitionsAreTriedInTheOrderWritten) {
    Animator& animator = Play(R"({ "parameters": { "Again": "bool" }, "layers": [{ "states": {
        "Draw": { "clip": "Hold", "seconds": 0.4, "events": [[0.4, "Switch"]], "next": [{ "to": "Strike", "if": "Again" }, { "to": "Rest" }] },
        "Strike": {}, "Rest": {} } }], "clips": { "Hold": { "seconds": 2, "events": [[1, "CanSwitch", 1]] } } })");
    world.Frame();
    world.Frame(0.3);
    EXPECT_EQ("1", panel.Heard);
    animator.Set("Again", true);
    world.Frame(0.2);
    EXPECT_EQ("1S", panel.Heard);
    EXPECT_TRUE(animator.State().Is("Strike"));
}

TEST_F(Scene, ALongFrameSkipsNoEventAndOneMayEndTheAnimator) {
    Animator& animator = Play(R"({ "parameters": { "Go": "trigger" }, "layers": [{ "start": "A", "states": {
        "A": { "clip": "Spin", "next": [{ "to": "B", "if": "Go" }] },
        "B": { "seconds": 0.1, "events": [[0.05, "EndHide"], [0.1, "Switch"]], "next": [{ "to": "A" }] } } }],
        "clips": { "Spin": { "seconds": 0.1, "loop": true, "events": [[0, "Switch"], [0.05, "CanSwitch", 5]] } } })");
    world.Frame();
    EXPECT_EQ("S", panel.Heard);
    world.Frame(0.26);
    EXPECT_EQ("S5S5S5", panel.Heard);
    panel.Heard.clear();
    animator.Fire("Go");
    world.Frame(0.001);
    EXPECT_TRUE(animator.State().Is("B"));
    world.Frame(0.26);
    EXPECT_EQ("ESS5S5", panel.Heard) << "what is left of the frame belongs to the next state";

    panel.Heard.clear();
    panel.OnHide = [&] { object.SetActive(false); };
    animator.Fire("Go");
    world.Frame(0.001);
    world.Frame(0.2);
    EXPECT_EQ("E", panel.Heard);
    object.SetActive(true);
    EXPECT_TRUE(animator.State().Is("A"));
    panel.OnHide = [&] { object.DestroyNow(); };
    animator.Fire("Go");
    const Ref<Animator> alive = &animator;
    world.Frames(20);
    EXPECT_FALSE(alive);
}

TEST_F(Scene, AHiddenAnimatorForgetsUnlessItKeepsItsState) {
    Animator& animator = Play(arms);
    struct Owner : Trackable {
    } owner;
    auto hide = [&](bool hidden) { object.SetActive(!hidden); };
    for (const bool keeps : {false, true}) {
        SCOPED_TRACE(keeps);
        animator.SetKeepState(keeps);
        animator.Set("Tool", 3);
        animator.Play("Strike");
        hide(true);
        animator.Set("Speed", 4.f);  // harmless, and lost by default
        hide(false);
        EXPECT_EQ(keeps ? 3 : -1, animator.Get<int>("Tool"));
        EXPECT_EQ(keeps ? 4 : 1, animator.Get<float>("Speed"));
        EXPECT_TRUE(animator.State().Is(keeps ? "Strike" : "Hold"));
    }
    animator.SetKeepState(false);
    hide(true);
    object.Enabled().Listen(&owner, [&] { animator.Set("Tool", 9); });
    hide(false);
    world.Frame();
    EXPECT_EQ(9, animator.Get<int>("Tool")) << "what is written while it is being shown lasts";
    animator.SetEnabled(false);
    animator.Fire("Swithing");
    world.Seconds(1);
    EXPECT_TRUE(animator.State().Is("Hold"));
    animator.SetEnabled(true);
    EXPECT_EQ(9, animator.Get<int>("Tool")) << "switched off it only stands still";
    world.Frame();
    EXPECT_TRUE(animator.State().Is("Draw"));
    animator.SetEnabled(false);
    hide(true), hide(false);
    EXPECT_TRUE(animator.State().Is("Hold")) << "but being hidden it forgets even so";
}

TEST_F(Scene, BehavioursHearTheExitOfTheirState) {
    Animator& animator = Play(R"({ "layers": [{ "start": "Open", "states": {
        "Open": { "seconds": 0.3, "behaviour": "OpeningEnds", "next": [{ "to": "Idle" }] },
        "Idle": { "behaviour": "Ends" } } }] })");
    struct Owner : Trackable {
    } owner;
    int closes = 0, others = 0;
    ASSERT_TRUE(animator.Behaviour<OpeningEnds>());
    EXPECT_FALSE(animator.Behaviour<NeverThere>());
    animator.WhenLeft<OpeningEnds>({&owner, [&] { ++closes; }});
    animator.WhenLeft<NeverThere>({&owner, [&] { ++others; }});
    world.Seconds(0.25);
    EXPECT_EQ(0, closes + others);
    world.Seconds(0.1);
    EXPECT_EQ(1, closes);
    EXPECT_EQ(1, animator.Behaviour<OpeningEnds>()->Exits);
    EXPECT_EQ(0, others);
    world.Seconds(0.3);
    EXPECT_EQ(1, others) << "without such a state it doesn't wait for ever";
    EXPECT_EQ(0, animator.Behaviour<Ends>()->Exits) << "one name may end like another";
    animator.Play("Open"), animator.Play("Idle");
    EXPECT_EQ(1, closes);

    animator.Play("Open");
    animator.WhenLeft<OpeningEnds>({&owner, [&] { ++closes; }});
    object.SetActive(false);
    world.Seconds(1);
    EXPECT_EQ(1, closes);
    object.SetActive(true);
    animator.Play("Idle");
    world.Seconds(0.6);
    EXPECT_EQ(2, closes) << "what hiding cut off doesn't keep a window open for ever";
}

TEST_F(Scene, AControllerMayChangeWhatAnotherDoes) {
    Animator& animator =
        Play(R"({ "use": "Popup", "clips": { "Show": { "seconds": 1, "tracks": { ":Alpha": [[0, 0], [1, 1]] } } } })");
    animator.Fire("Show");
    world.Seconds(0.5);
    EXPECT_TRUE(animator.State().Is("Show"));
    EXPECT_FLOAT_EQ(1, animator.State().Length);
    EXPECT_NEAR(0.5f, panel.Alpha, 0.05f);
}

TEST_F(Scene, WithoutControllerItTakesAllAndStaysInOneState) {
    Animator& animator = object.Add<Animator>();
    animator.SetController("NoSuchThing");
    animator.Set("Walk", true);
    animator.Fire("Jump");
    world.Seconds(1);
    EXPECT_TRUE(animator.Get<bool>("Walk"));
    EXPECT_TRUE(animator.Clips().empty());
    EXPECT_FALSE(animator.State().Is("Walk"));
    EXPECT_EQ(0.5f, animator.State().Length);
    EXPECT_GE(animator.State().Time, 1) << "so that nobody waits for its end in vain";
    animator.Play("Walk", 6);
    animator.SetController("Popup");
    EXPECT_FALSE(animator.Get<bool>("Walk"));
    EXPECT_TRUE(animator.State().Is("Idle"));
}

TEST_F(Scene, EachUnknownNameLeavesOneLine) {
    Animator& animator = Play(R"({ "parameters": { "Walk": "bool" }, "layers": [{ "states": {
        "Idle": { "seconds": 0.1, "events": [[0.05, "NobodyKnowsThis"]], "next": [{ "to": "Idle" }] } } }] })");
    struct Reader : Trackable {
    } reader;
    int lines = 0;
    Logged().Listen(&reader, [&](const LogMessage&) { ++lines; });
    for (int i = 0; i < 5; ++i) {
        animator.Set("Wlak", true), animator.Fire("Wlak"), animator.Play("Run");
        animator.Play("Idle", 3), animator.SetLayerWeight(3, 1);
        EXPECT_FALSE(animator.State(3).Is("Idle"));
        world.Seconds(0.2);
    }
    EXPECT_EQ(4, lines) << "a parameter, a state, a layer and an operation";
}

TEST_F(Scene, AStateAsLongAsAClipThatIsMissingStillEnds) {
    Animator& animator = Play(R"({ "layers": [{ "states": {
        "Draw": { "clip": "NoSuchClip", "seconds": 0, "events": [[1, "EndHide"]], "next": [{ "to": "Idle" }] },
        "Idle": {} } }] })");
    world.Seconds(1);
    EXPECT_EQ("E", panel.Heard);
    EXPECT_TRUE(animator.State().Is("Idle"));
}

TEST_F(Scene, InterfaceObjectsMoveLikeOthers) {
    SceneObject& screen = world->Make("Screen");
    screen.Add<Canvas>();
    SceneObject& window = screen.AddChild("Window");
    SceneObject& icon = window.AddChild("Icon");
    Image& image = icon.Add<Image>();
    Group& group = icon.Add<Group>();
    Animator& animator = window.Add<Animator>();
    animator.SetController(
        std::make_shared<AnimatorController>(R"({ "layers": [{ "states": { "In": { "clip": "In" } } }],
        "clips": { "In": { "tracks": {
            "Icon:At": [[0, [0, -50]], [0.5, [0, 20], "OutCubic"]], "Icon:Size": [[0, 10], [0.5, [64, 48]]], "Icon:Alpha": [[0, 0], [0.5, 0.8]],
            "Icon:Color": [[0, "white"], [0.5, "#ff000080"]], "Icon:Fill": [[0, 0], [0.5, 0.25]], "Icon:Turn": [[0, 0], [0.5, 90]],
            "Gone:Alpha": [[0, 0], [0.5, 1]] } } } })"));
    world.Seconds(0.6);
    EXPECT_EQ((Vector2{0, 20}), icon.GetRectangle()->AnchoredPosition());
    EXPECT_LT(Distance(Vector2{64, 48}, icon.GetRectangle()->Size()), 1e-3f);
    EXPECT_FLOAT_EQ(0.8f, group.Alpha());
    EXPECT_NEAR(0.5f, image.Color().a, 0.01f);
    EXPECT_EQ(0, image.Color().g);
    EXPECT_FLOAT_EQ(0.25f, image.FillAmount());
    EXPECT_NEAR(90, icon.GetTransform().LocalEulerAngles().z, 0.01f);
}

}  // namespace animating

COMPONENT(animating::Panel)
COMPONENT(animating::OpeningEnds)
COMPONENT(animating::Ends)
COMPONENT(animating::NeverThere)
