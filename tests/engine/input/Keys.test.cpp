/*
 * Checks how keys, the mouse, the back key and fingers become touches and what the elements on the
 * screen hear of them. KeyWorld lays out a few pads and gives Keys a table that ties key names to
 * pads by path; a test presses keys, runs frames and reads what the pads have noted. Some tests
 * push SDL events instead, so that the way through the opened window is covered too. Input takes
 * effect in a later frame, so a press is followed by Frame, Frames or Seconds before anything is
 * expected.
 */
#include "engine/input/Keys.h"

#include "engine/gui/PointerEvents.h"
#include "engine/render/Window.h"
#include "engine/scene/ComponentType.h"
#include "tests/engine/gui/Elements.h"

#include <SDL.h>

using namespace engine;

namespace keys {

// Notes what reaches an element. The offset from the press is cleared when a drag ends, but the
// turned sum runs on over several drags until a test resets it.
struct Pad final : Component, IDragMove, IDragEnd, IDragAtOnce, IPointerClick {
    Vector2 from, turned;
    int ends = 0, clicks = 0;
    void OnDrag(PointerEvent& event) override {
        from = event.Position - event.PressPosition;
        turned += event.Delta;
    }
    void OnEndDrag(PointerEvent&) override { from = {}, ++ends; }
    void OnPointerClick(PointerEvent&) override { ++clicks; }
};

}  // namespace keys
COMPONENT(keys::Pad)

namespace {

struct KeyWorld : ScreenWorld {
    // Members are made in the order they stand here: the pads need Controls as their parent, and
    // the constructor fills the table when they exist. Inside this struct the name Pad means the
    // method, so the type is written keys::Pad.
    SceneObject& Controls = Place(Screen, "Controls", {}, {1280, 720}).Object();
    keys::Pad& Pad(const char* name, Vector2 at) { return Area(Controls, name, at, {200, 200}).Add<keys::Pad>(); }
    keys::Pad &Stick = Pad("Stick", {-400, -200}), &Look = Pad("Look", {400, 0}), &Jump = Pad("Jump", {500, -250});
    Keys& Board = (*this)->Get<Keys>();
    KeyWorld() {
        Board.SetTable({{"W", KeyAction::Drag, "Controls/Stick", {0, 70}},
                        {"D", KeyAction::Drag, "Controls/Stick", {70, 0}},
                        {"Space", KeyAction::Tap, "Controls/Jump", {}},
                        {"Mouse", KeyAction::Look, "Controls/Look", {}},
                        {"Mouse Left", KeyAction::Hold, "Controls/Jump", {}},
                        {"Left Alt", KeyAction::FreeMouse, "", {}}});
    }
};

}  // namespace

TEST(Keys, ActAsFingers) {
    KeyWorld world;
    world.Board.Press("W");
    world.Frames(2);
    EXPECT_EQ((Vector2{0, 70}), world.Stick.from);
    world.Board.Press("D");
    world.Board.Press("Space");
    world.Frames(2);
    // W gives (0, 70) and D gives (70, 0), and the pad hears their sum as one drag.
    EXPECT_EQ((Vector2{70, 70}), world.Stick.from) << "keys on one element add up";
    EXPECT_EQ(1, world.Jump.clicks);
    // W and D share one finger on the stick; the second one belongs to Space.
    EXPECT_EQ(2u, world->Get<Touches>().All().size());
    world.Board.Release("W");
    world.Frames(2);
    EXPECT_EQ((Vector2{70, 0}), world.Stick.from);
    world.Board.Release("D");
    world.Frames(2);
    // Letting go of W only moved the finger. The drag ends when the last key on the stick is
    // released.
    EXPECT_EQ(1, world.Stick.ends);
}

TEST(Keys, ACapturedMouseLooksAroundWhileNothingCoversThePad) {
    KeyWorld world;
    world->Get<Touches>().Hover(Vector2{100, 100});
    world.Frames(2);
    ASSERT_TRUE(world.Board.MouseCaptured());
    // 50 moves of 100 make 5000, far more than the 1280 units the pads' parent is wide.
    for (int i = 0; i < 50; ++i) world.Board.MoveMouse({100, 0}), world.Frame();
    EXPECT_EQ((Vector2{5000, 0}), world.Look.turned) << "it never meets the screen's edge";
    // The look pad is dragged, yet its drag does not appear among the touches.
    EXPECT_EQ(0u, world->Get<Touches>().All().size());
    world->Focus(false);
    // A frame has to run while the focus is away, or the loss and the return would fall between
    // the same two frames.
    world.Frame();
    world->Focus(true);
    // Losing the focus may have ended a drag. From here the count has to show just the one that
    // the window below ends.
    world.Look.ends = 0;
    world.Board.MoveMouse({0, 30});
    world.Frames(2);
    EXPECT_EQ((Vector2{5000, 30}), world.Look.turned) << "it looks on after the window was left";

    // Placed in the screen after Controls and as large as it, the window lies over all the pads.
    SceneObject& window = world.Area(world.Screen, "window", {}, {1280, 720});
    const auto& ground = window.Add<keys::Pad>();  // a tap beside a question closes it
    world.Frames(2);
    EXPECT_FALSE(world.Board.MouseCaptured());
    EXPECT_EQ(1, world.Look.ends);
    EXPECT_EQ(0, world.Look.clicks);
    world.Board.Press("Space");
    world.Frames(3);
    // The sum is zero only if neither the window nor the button beneath it was clicked.
    EXPECT_EQ(0, ground.clicks + world.Jump.clicks) << "a covered button has no key";
    window.SetActive(false);
    world.Frames(2);
    // Capture comes back without any mouse movement once the cover is gone.
    EXPECT_TRUE(world.Board.MouseCaptured());
    world.Board.Press("Left Alt");
    world.Frame();
    EXPECT_FALSE(world.Board.MouseCaptured());
}

TEST(Keys, AFingerFreesTheMouseUntilItMovesAgain) {
    KeyWorld world;
    world->Get<Window>().Open();
    world->Get<Touches>().Hover(Vector2{100, 100});
    world.Frames(3);
    ASSERT_TRUE(world.Board.MouseCaptured());
    SDL_Event event{};
    event.type = SDL_FINGERDOWN;
    SDL_PushEvent(&event);
    // SDL copies an event when it is pushed, so the same variable can carry the next one.
    event.type = SDL_FINGERUP;
    SDL_PushEvent(&event);
    world.Frames(3);
    EXPECT_FALSE(world.Board.MouseCaptured());
    // SDL_Event is a union, so it is cleared before another kind is filled in. Otherwise bytes of
    // the finger event would be read as window fields.
    event = {};
    event.type = SDL_WINDOWEVENT;
    event.window.event = SDL_WINDOWEVENT_LEAVE;
    SDL_PushEvent(&event);
    world.Frames(3);
    EXPECT_FALSE(world.Board.MouseCaptured()) << "nobody moved it";
    event = {};
    event.type = SDL_MOUSEMOTION;
    event.motion.x = event.motion.xrel = 50;
    SDL_PushEvent(&event);
    world.Frames(3);
    EXPECT_TRUE(world.Board.MouseCaptured());
}

TEST(Keys, AMouseButtonIsLetGoWhereItWasPressed) {
    KeyWorld world;
    world->Get<Window>().Open();
    // Three frames follow each event, so the state asked for afterwards has settled.
    auto button = [&](Uint32 type) {
        SDL_Event event{};
        event.type = type;
        event.button.button = SDL_BUTTON_LEFT;
        SDL_PushEvent(&event);
        world.Frames(3);
    };
    world->Get<Touches>().Hover(Vector2{});
    // Left Alt frees the mouse, so the click that follows belongs to the pointer and not to the
    // key "Mouse Left".
    world.Board.Press("Left Alt");
    world.Frames(3);
    button(SDL_MOUSEBUTTONDOWN);
    EXPECT_TRUE(world->Get<Touches>().IsPressed(Touches::Mouse));
    world.Board.Release("Left Alt");
    world.Frames(3);
    EXPECT_TRUE(world.Board.MouseCaptured());
    // The mouse was captured again while the button was down. The release must still reach the
    // pointer's touch, or that would stay pressed for good.
    button(SDL_MOUSEBUTTONUP);
    EXPECT_FALSE(world->Get<Touches>().IsPressed(Touches::Mouse));

    button(SDL_MOUSEBUTTONDOWN);
    EXPECT_TRUE(world->Get<Touches>().All().empty()) << "a double click's second half is no key";
    button(SDL_MOUSEBUTTONUP);
    // Enough frames pass for the next press to count as a new one and not as half of a double
    // click.
    world.Frames(40);
    button(SDL_MOUSEBUTTONDOWN);
    EXPECT_EQ(1u, world->Get<Touches>().All().size()) << "the key's finger";
    // Now the other way round: the press belonged to the key, and the mouse is free when the
    // button comes up.
    world.Board.Press("Left Alt");
    world.Frames(3);
    SDL_Event moved{};
    moved.type = SDL_MOUSEMOTION;
    // The motion still reports the left button as held. It must not start a pointer touch that the
    // release in the same frame would leave behind.
    moved.motion.state = SDL_BUTTON_LMASK;
    SDL_PushEvent(&moved);  // in one frame with the release
    button(SDL_MOUSEBUTTONUP);
    EXPECT_TRUE(world->Get<Touches>().All().empty());
}

TEST(Keys, WhoComesALittleTooEarlyIsAnswered) {
    KeyWorld world;
    // A press finds its button hidden, and the button appears Late seconds after. Clicks is what
    // is expected soon after that, before a held key is let go.
    struct Case {
        const char *Key, *What;
        double Late;
        int Clicks;
        bool IsHeld = false;
        const char* Meanwhile = "";
    };
    for (const Case& each : {Case{"Space", "a tap", 0.4, 1},
                             {"Mouse Left", "a button that he still holds", 0.4, 0, true},
                             {"Mouse Left", "one that he has let go", 0.4, 1},
                             {"Space", "he steers meanwhile", 0.4, 1, false, "W"},
                             {"Space", "another key comes too early, too", 0.4, 1, false, "F"},
                             {"Space", "long ago", 0.8, 0}}) {
        SCOPED_TRACE(each.What);
        // The rows share one world, so the count starts anew for each of them.
        world.Jump.Object().SetActive(false), world.Jump.clicks = 0;
        world.Board.Press(each.Key);
        if (!each.IsHeld) world.Board.Release(each.Key);
        world.Frames(3);
        if (*each.Meanwhile) world.Board.Press(each.Meanwhile);
        world.Seconds(each.Late);
        world.Jump.Object().SetActive(true);
        world.Seconds(0.3);
        EXPECT_EQ(each.Clicks, world.Jump.clicks);
        world.Board.Release(each.Meanwhile), world.Board.Release(each.Key);
        world.Seconds(0.5);
        // A key that is still held clicks when it is released, so the flag adds one: 0 + 1 for the
        // second row, 1 + 0 for the third.
        EXPECT_EQ(each.Clicks + each.IsHeld, world.Jump.clicks);
    }
}

// "Open" shows "Close" below the same key; "Other" lies where "Close" was.
TEST(Keys, TheSecondHalfOfADoublePressMeansNothingNew) {
    KeyWorld world;
    keys::Pad &open = world.Pad("Open", {-400, 200}), &close = world.Pad("Close", {400, 250});
    // E has three rows, and which of them answers depends on the pads that are shown. KeyWorld's
    // own table is replaced here.
    world.Board.SetTable({{"E", KeyAction::Tap, "Controls/Open", {}},
                          {"E", KeyAction::Tap, "Controls/Take", {}},
                          {"E", KeyAction::TapSeen, "Controls/Close", {}},
                          {"F", KeyAction::Tap, "Controls/Other", {}}});
    const auto press = [&](const char* key, double then) {
        world.Board.Press(key), world.Board.Release(key);
        world.Seconds(then);
    };
    const auto show = [&](bool isOpen) {
        // Exactly one of the two is active after each call, as when a window takes the place of
        // the button that opened it.
        open.Object().SetActive(!isOpen), close.Object().SetActive(isOpen);
        world->Get<Touches>().RestSpot(0.5);
    };
    show(false);
    press("E", 0.1), show(true);
    // With the first press at 0 s, these come at about 0.1 and 0.2 s and mean nothing. The next
    // one comes at about 0.55 s, 0.35 s after its predecessor, and counts.
    press("E", 0.1), press("E", 0.35);
    EXPECT_EQ(0, close.clicks);
    press("E", 0.1);
    EXPECT_EQ(1, close.clicks) << "a press of its own, however fast he pressed before";
    show(false);
    press("E", 0.1);
    EXPECT_EQ(1, open.clicks) << "what the first half has closed stays so";
    const keys::Pad& other = world.Pad("Other", {400, 250});
    press("F", 0.1);
    EXPECT_EQ(1, other.clicks) << "another key is no double click";
    other.Object().SetActive(false), show(true), world.Seconds(0.5);
    keys::Pad& take = world.Pad("Take", {0, 250});
    // Take and Close are both shown now, and Take gets the press. The TapSeen row yields to the
    // Tap row.
    press("E", 0.1);
    EXPECT_EQ(1, take.clicks);
    EXPECT_EQ(1, close.clicks) << "something may be left in there";
    take.Object().SetActive(false), show(false), world.Seconds(0.5);
    press("E", 0.1), open.Object().SetActive(false);
    // Open is hidden during this second press and shown again right after it. An early press would
    // normally wait for its button, as in the test above, but the second half of a double press
    // must not.
    press("E", 0.1), open.Object().SetActive(true), world.Seconds(0.3);
    EXPECT_EQ(2, open.clicks) << "nor does it wait for what comes next";
}

// As when he closes the photo mode, or leaves the helm.
TEST(Touches, TheSecondHalfOfADoubleTapMeansNothingNewWhereverAnotherThumbComesDown) {
    KeyWorld world;
    keys::Pad &open = world.Pad("Open", {400, 200}), &close = world.Pad("Close", {400, 200});
    close.Object().SetActive(false);
    Finger thumb(*world, 0), other(*world, 1);
    thumb.Tap(open.Object()), world.Seconds(0.05);
    // This finger stays down to the end of the test, so the thumb's second tap happens beside
    // another touch.
    other.Down(Vector2{100, 100}), world.Seconds(0.05);
    EXPECT_EQ(1, open.clicks);
    open.Object().SetActive(false), close.Object().SetActive(true);
    world->Get<Touches>().RestSpot(0.4);
    thumb.Tap(close.Object()), world.Seconds(0.1);
    EXPECT_EQ(0, close.clicks);
    // After the pause the same tap in the same place is a new one and clicks.
    world.Seconds(0.4);
    thumb.Tap(close.Object()), world.Seconds(0.1);
    EXPECT_EQ(1, close.clicks);
}

TEST(Keys, AMouseTurnsTheViewThatFollowsAnother) {
    KeyWorld world;
    keys::Pad& photo = world.Pad("Photo", {400, 0});
    // Both rows name the mouse. While Photo is shown it gets the movement, and once it is hidden
    // the same mouse drags Look.
    world.Board.SetTable(
        {{"Mouse", KeyAction::Look, "Controls/Photo", {}}, {"Mouse", KeyAction::Look, "Controls/Look", {}}});
    world->Get<Touches>().Hover(Vector2{100, 100});
    world.Frames(2);
    const auto move = [&] { world.Board.MoveMouse({50, 0}), world.Frames(2); };
    move();
    EXPECT_EQ(50, photo.turned.x);
    photo.Object().SetActive(false), world.Frames(2);
    move();
    EXPECT_EQ(50, world.Look.turned.x);
}

TEST(Keys, AMouseTurnsTheViewAsFarInAWindowOfAnySize) {
    KeyWorld world;
    world->Get<Touches>().Hover(Vector2{100, 100});
    auto& window = world->Get<Window>();
    for (const int width : {1280, 640, 2560}) {
        SCOPED_TRACE(width);
        window.SetSize(width, width * 9 / 16);
        world.Frames(2);
        world.Look.turned = {};
        world.Board.MoveMouse({50, 0});
        world.Frames(2);
        // What the pad hears grows with the scale factor: at a factor of 2 it must have heard 100
        // for the same 50, so the division gives 50 at each width.
        EXPECT_EQ(50, world.Look.turned.x / world->Get<Interface>().ScaleFactor());
        world->Focus(false), world.Frame(), world->Focus(true);
    }
}

TEST(Keys, AreNamedAsHisKeyboardHasThem) {
    KeyWorld world;
    // The first pair names its type so that the braces after it can be read as pairs too.
    for (const auto& [key, print] : {std::pair('Q', 'A'), {'A', 'Q'}, {'W', 'Z'}, {'Z', 'W'}, {'M', ','}})
        world.Board.SetPrint(key, print);
    for (const auto& [key, printed] : {std::pair("Q", "A"), {"E", "E"}, {"Tab", "Tab"}, {"1", "1"}, {"", ""}})
        EXPECT_EQ(printed, world.Board.AsPrinted(key));
    // Letters are exchanged one by one, and only inside brackets: (WASD) becomes (ZQSD), while the
    // A that opens the first text stays.
    for (const auto& [text, printed] : {std::pair("A floor (Q) (E", "A floor (A) (E"),
                                        {"Walk (WASD), eat (Tab)", "Walk (ZQSD), eat (Tab)"},
                                        {"Карта (M)", "Карта (,)"}})
        EXPECT_EQ(printed, world.Board.TextAsPrinted(text));
}

TEST(Keys, OneBackPressHasOneTaker) {
    TestWorld world;
    auto& back = world->Get<BackKey>();
    back.Press();
    world.Frames(3);
    EXPECT_TRUE(back.Held());
    EXPECT_FALSE(back.Released());
    back.Release();
    world.Frame();
    EXPECT_TRUE(back.Released());
    // The first taker uses the release up, so a second one in the same frame gets nothing and
    // Released turns false.
    EXPECT_TRUE(back.Take());
    EXPECT_FALSE(back.Take());
    EXPECT_FALSE(back.Released());
    world.Frame();
    EXPECT_FALSE(back.Held());
}

TEST(Touches, EachPhaseHasItsFrame) {
    TestWorld world;
    auto& touches = world->Get<Touches>();
    std::string story;
    auto frame = [&] {
        world.Frame();
        for (const Touch& touch : touches.All()) story += std::to_string(touch.Id) + ToText(touch.Phase) + " ";
        story += "| ";
    };
    Finger finger(*world, 4);
    // Both taps are queued before any frame runs. They must come out one phase a frame, four
    // frames in all, with the fifth empty.
    finger.Tap(Vector2{10, 10});
    finger.Tap(Vector2{50, 50});
    for (int i = 0; i < 5; ++i) frame();
    EXPECT_EQ("4Began | 4Ended | 4Began | 4Ended | | ", story);
    EXPECT_EQ((Vector2{50, 50}), touches.PointerPosition()) << "it stays where the touch ended";
}
