/*
 * Moves fingers, runs frames and compares which handlers were called and in what order. The small
 * components in pointers write the object's name and the event into the shared story through Note;
 * Told returns the story and empties it, so a check covers just what came since the last one. What
 * a Finger does takes effect in the next frames, so steps made before the same Frame can meet in
 * it. The story outlives a test, so a test must not leave anything in it.
 */
#include "engine/gui/PointerEvents.h"

#include "engine/gui/Button.h"
#include "engine/gui/ScrollView.h"
#include "engine/gui/TextInput.h"
#include "engine/scene/ComponentType.h"
#include "tests/engine/gui/Elements.h"

#include <functional>

using namespace engine;

namespace {

std::string story;  // "cell.down cell.click"
void Note(const Component& by, const char* what) {
    story += (story.empty() ? "" : " ") + by.Object().Name() + "." + what;
}
std::string Told() { return std::exchange(story, ""); }

}  // namespace

namespace pointers {

struct Press final : Component, IPointerDown, IPointerUp {
    void OnPointerDown(PointerEvent&) override { Note(*this, "down"); }
    void OnPointerUp(PointerEvent&) override { Note(*this, "up"); }
};
struct Click final : Component, IPointerClick {
    std::function<void(PointerEvent&)> then;
    void OnPointerClick(PointerEvent& event) override {
        Note(*this, "click");
        if (then) then(event);
    }
};
struct Visit final : Component, IPointerEnter, IPointerExit {
    void OnPointerEnter(PointerEvent&) override { Note(*this, "enter"); }
    void OnPointerExit(PointerEvent&) override { Note(*this, "exit"); }
};
// Notes nothing and calls then without asking, so it has to be set before a scroll arrives: an
// empty std::function throws.
struct Wheel final : Component, IPointerScroll {
    std::function<void()> then;
    void OnScroll(PointerEvent&) override { then(); }
};
// kept is a Ref because it outlasts the event: the first test expects it to be empty after the
// release. dropped is the name of what lay under the finger at the end, or empty if nothing did.
struct Drag : Component, IPotentialDrag, IDragBegin, IDragMove, IDragEnd {
    Ref<PointerEvent> kept;
    std::string dropped;
    void OnPotentialDrag(PointerEvent& event) override { kept = &event, Note(*this, "potential"); }
    void OnBeginDrag(PointerEvent&) override { Note(*this, "begin"); }
    void OnDrag(PointerEvent&) override { Note(*this, "drag"); }
    void OnEndDrag(PointerEvent& event) override {
        Note(*this, "end");
        dropped = event.Entered ? event.Entered->Name() : "";
    }
};
// Measures from the place of the press and not from the last frame, so moved is the whole way so
// far.
struct Stick final : Component, IDragMove, IDragAtOnce {
    Vector2 moved;
    void OnDrag(PointerEvent& event) override { moved = event.Position - event.PressPosition; }
};
// Beside a drag handler: hands all drags to it, and those it doesn't want to the list around.
struct Helper final : Component, IPotentialDrag, IDragBegin, IDragMove, IDragEnd {
    bool up = false;
    // Kind is the handler interface to call. The receiver is chosen anew at each step, so up
    // should change only between drags, or one would get the begin and another the end. While up
    // is false, a Drag must sit on the same object.
    template <class Kind>
    void Hand(PointerEvent& event) {
        if (up)
            PassUp<Kind>(event, Object());
        else
            Pass<Kind>(event, *Get<Drag>());
    }
    // The Drag beside gets this event by itself, so it is only told upwards, whatever up says.
    void OnPotentialDrag(PointerEvent& event) override { PassUp<IPotentialDrag>(event, Object()); }
    void OnBeginDrag(PointerEvent& event) override { Hand<IDragBegin>(event); }
    void OnDrag(PointerEvent& event) override { Hand<IDragMove>(event); }
    void OnEndDrag(PointerEvent& event) override { Hand<IDragEnd>(event); }
};

}  // namespace pointers

COMPONENT(pointers::Press)
COMPONENT(pointers::Click)
COMPONENT(pointers::Visit)
COMPONENT(pointers::Wheel)
COMPONENT(pointers::Drag)
COMPONENT(pointers::Stick)
COMPONENT(pointers::Helper)

using namespace pointers;

TEST(PointerEvents, APressTellsItsStoryInOrder) {
    ScreenWorld world;
    SceneObject& window = world.Area(world.Screen, "window", {}, {600, 600});
    SceneObject& cell = world.Area(window, "cell", {}, {100, 100});
    window.Add<Visit>(), cell.Add<Visit>(), cell.Add<Press>(), cell.Add<Click>();
    Drag& drag = cell.Add<Drag>();
    Finger finger(*world);

    finger.Down(cell);
    world.Frame();
    EXPECT_EQ("cell.enter window.enter cell.down cell.potential", Told());
    finger.MoveBy({10, 0});
    world.Frame();
    EXPECT_EQ("", Told()) << "ten pixels are no drag yet";
    // Two moves in one frame arrive as one. At 12 from the press the drag begins, and Delta is
    // just the 2 since the last frame.
    finger.MoveBy({1, 0});
    finger.MoveBy({1, 0});
    world.Frame();
    EXPECT_EQ("cell.begin cell.drag", Told());
    ASSERT_TRUE(drag.kept);
    EXPECT_EQ((Vector2{2, 0}), drag.kept->Delta);
    // A frame without movement calls no handler but still sets Delta back to zero, for those who
    // keep the event and read it later.
    world.Frame();
    EXPECT_EQ("", Told());
    EXPECT_EQ((Vector2{}), drag.kept->Delta) << "the kept event tells that the finger rests";
    finger.Up();
    world.Frame();
    EXPECT_EQ("cell.up cell.click cell.end cell.exit window.exit", Told()) << "what was dragged itself is clicked too";
    EXPECT_FALSE(drag.kept);
}

// A thumb on the view or on the stick taps what lies behind, unless it has steered, and be it back where it began.
TEST(PointerEvents, WhoSteersDoesntTap) {
    ScreenWorld world;
    SceneObject& view = world.Area(world.Screen, "view", {}, {600, 600});
    view.Add<Stick>(), view.Add<Click>();
    Finger thumb(*world);
    // The finger goes to farthest, then by the difference to lastly, which is -90 in the last
    // case. There it is let go where it came down and still no click follows: the greatest
    // distance counts, not the final one. Eight units still pass as a tap.
    for (const auto& [farthest, lastly, told] :
         {std::tuple{0.f, 0.f, "view.click"}, {8.f, 8.f, "view.click"}, {90.f, 90.f, ""}, {90.f, 0.f, ""}}) {
        thumb.Down(view), world.Frame();
        thumb.MoveBy({farthest, 0}), world.Frame();
        thumb.MoveBy({lastly - farthest, 0}), world.Frame();
        thumb.Up(), world.Frame();
        EXPECT_EQ(told, Told()) << farthest << ", then " << lastly;
    }
}

// Stick and view meet in the middle of the screen, where he aims.
TEST(PointerEvents, ATapThatRollsOverAnEdgeMeansWhatItCameDownOn) {
    ScreenWorld world;
    SceneObject& left = world.Area(world.Screen, "left", {-300, 0}, {600, 600});
    SceneObject& right = world.Area(world.Screen, "right", {300, 0}, {600, 600});
    for (SceneObject* half : {&left, &right}) half->Add<Stick>(), half->Add<Click>();
    // The halves meet at 640. 638 + 6 = 644 is let go over the right one yet clicks the left, and
    // 642 - 8 = 634 does the reverse. Rolling by 12 is steering, so nothing is clicked.
    for (const auto& [from, rolls, told] : {std::tuple{638.f, 6.f, "left.click"},
                                            {642.f, -8.f, "right.click"},
                                            {638.f, 12.f, ""},
                                            {630.f, -8.f, "left.click"}}) {
        // Each Finger made here goes on with the same touch, as its state is kept in the world and
        // not in this object.
        Finger(*world).Down(Vector2{from, 360}), world.Frame();
        Finger(*world).MoveBy({rolls, 0}), world.Frame();
        Finger(*world).Up(), world.Frame();
        EXPECT_EQ(told, Told()) << from << ", rolls by " << rolls;
    }
}

// A countdown, say. A window's own touch is for the window, also the one that closes it.
TEST(PointerEvents, AThumbOnACoverSteersOnceThatIsGone) {
    // The cover catches touches in both cases, but only Press makes it handle them. Without it,
    // the stick takes over the touch once the cover is gone, counted from the original press: {0,
    // 40} at once, then {10, 40}. With it, the touch stays the cover's and the stick remains at
    // zero.
    for (const auto& [takesTouches, steered] : {std::pair{false, Vector2{0, 40}}, {true, Vector2{}}}) {
        ScreenWorld world;
        const Stick& stick = world.Area(world.Screen, "stick", {}, {600, 600}).Add<Stick>();
        SceneObject& cover = world.Area(world.Screen, "cover", {}, {600, 600});
        if (takesTouches) cover.Add<Press>();
        Finger thumb(*world);
        thumb.Down(cover), world.Frame();
        thumb.MoveBy({0, 40}), world.Frame();
        EXPECT_EQ(Vector2{}, stick.moved);
        cover.SetActive(false);
        world.Frames(2);
        EXPECT_EQ(steered, stick.moved) << "he has pushed it already";
        thumb.MoveBy({10, 0}), world.Frame();
        EXPECT_EQ(takesTouches ? Vector2{} : Vector2(10, 40), stick.moved);
        // Drops what Press has noted, so that it doesn't turn up in the next check.
        Told();
    }
}

// What one finger opens isn't pressed by another one in the same frame.
TEST(PointerEvents, EachFingerMeansWhatWasThere) {
    ScreenWorld world;
    SceneObject& button = world.Area(world.Screen, "button", {-200, 0}, {100, 100});
    SceneObject& other = world.Area(world.Screen, "other", {200, 0}, {100, 100});
    // Once open it covers both others, which reach out to 250 from the middle while the window
    // reaches 300.
    SceneObject& window = world.Area(world.Screen, "window", {}, {600, 600});
    window.SetActive(false);
    other.Add<Press>(), window.Add<Press>(), window.Add<Click>();
    button.Add<Click>().then = [&](PointerEvent&) { window.SetActive(true); };
    Finger thumb(*world), second(*world, 1);
    thumb.Down(button);
    world.Frame();
    // The click that opens the window and the second press fall into the same frame. The press
    // still means other, and so does its release a frame later, although the window lies above by
    // then.
    thumb.Up(), second.Down(other);
    world.Frame();
    EXPECT_EQ("button.click other.down", Told());
    second.Up();
    world.Frame();
    EXPECT_EQ("other.up", Told());
}

TEST(PointerEvents, AListScrolledFromItsButtonPressesNothing) {
    ScreenWorld world;
    SceneObject& list = world.Area(world.Screen, "list", {}, {300, 300});
    Rectangle& content = world.Place(list, "content", {}, {300, 900});
    SceneObject& button = world.Area(content.Object(), "button", {}, {200, 80});
    button.Add<Press>(), button.Add<Click>();
    ScrollView& scroll = list.Add<ScrollView>();
    scroll.SetContent(&content);
    // The content is 600 longer than the list, so a drag by 60 shifts the position by 60 / 600 =
    // 0.1, from 0.5 to 0.4.
    scroll.SetPosition({0, 0.5f});
    Finger finger(*world);

    finger.Down(button), finger.MoveBy({0, 60});
    world.Frames(2);
    EXPECT_EQ("button.down", Told()) << "up waits for the real release";
    EXPECT_NEAR(0.4f, scroll.Position().y, 1e-4f);
    finger.Up();
    world.Frame();
    // No click, because the list has taken the drag. The plain tap below shows that the button
    // works again afterwards.
    EXPECT_EQ("button.up", Told());
    finger.Tap(button);
    world.Frames(2);
    EXPECT_EQ("button.down button.up button.click", Told());
}

TEST(PointerEvents, ACellIsDraggedOutOfItsListOnce) {
    ScreenWorld world;
    SceneObject& list = world.Area(world.Screen, "list", {-300, 0}, {300, 300});
    Rectangle& content = world.Place(list, "content", {}, {300, 900});
    SceneObject& cell = world.Area(content.Object(), "cell", {}, {100, 100});
    SceneObject& target = world.Area(world.Screen, "target", {300, 0}, {100, 100});
    world.Place(target, "icon", {}, {80, 80}).Object().Add<Image>();  // decoration isn't hit
    ScrollView& scroll = list.Add<ScrollView>();
    scroll.SetContent(&content);
    // Drag is called directly and is also passed the same events by Helper; the story below has
    // each step just once.
    Helper& helper = cell.Add<Helper>();
    Drag& drag = cell.Add<Drag>();
    Finger finger(*world);

    // The whole gesture is made before a frame runs, and still no step of it is lost.
    finger.Down(cell), finger.Move(target), finger.Up();
    world.Frames(2);
    EXPECT_EQ("cell.potential cell.begin cell.drag cell.end", Told()) << "though it was handed on beside";
    EXPECT_EQ("target", drag.dropped);
    const float before = scroll.Position().y;

    helper.up = true;  // an empty cell lets the list scroll
    drag.SetEnabled(false);
    finger.Down(cell), finger.MoveBy({0, 60}), finger.Up();
    world.Frames(2);
    // A disabled Drag notes nothing, so a list that moved and an empty story together tell who got
    // the drag.
    EXPECT_NE(before, scroll.Position().y);
    EXPECT_EQ("", Told());
}

TEST(PointerEvents, EachFingerIsItsOwn) {
    ScreenWorld world;
    Stick& stick = world.Area(world.Screen, "stick", {-400, 0}, {200, 200}).Add<Stick>();
    Stick& look = world.Area(world.Screen, "look", {400, 0}, {200, 200}).Add<Stick>();
    SceneObject& jump = world.Area(world.Screen, "jump", {0, 0}, {90, 90});
    Vector2 read;  // as buttons do, to see how far a finger moved
    jump.Add<Click>().then = [&](PointerEvent&) { read = world->Get<Touches>().PointerPosition(); };
    Finger left(*world, 1), right(*world, 2), third(*world, 3);

    left.Down(stick.Object()), right.Down(look.Object());
    world.Frame();
    // One and two units are enough, since Stick is an IDragAtOnce. The tap between them reads
    // PointerPosition during its click, when it is the place of the tapping finger.
    left.MoveBy({1, 0}), third.Tap(jump), right.MoveBy({0, -2});
    world.Frames(2);
    EXPECT_EQ((Vector2{640, 360}), read) << "other fingers don't spoil a tap";
    EXPECT_EQ((Vector2{1, 0}), stick.moved) << "they know no dead zone";
    EXPECT_EQ((Vector2{0, -2}), look.moved);
    EXPECT_EQ("jump.click", Told());
    EXPECT_EQ(3u, world->Get<Touches>().All().size()) << "an ended touch is listed in its last frame";
    world.Frame();
    EXPECT_EQ(2u, world->Get<Touches>().All().size());

    // The first two fingers are still down. jump reaches 45 to each side of {640, 360}, so both
    // places of the mouse lie on it, and each differs from what read held before, which proves a
    // new call.
    jump.Add<Wheel>().then = [&] { read = world->Get<Touches>().PointerPosition(); };
    world->Get<Touches>().Hover(Vector2{630, 350});
    world->Get<Touches>().Scroll({0, 1});
    world.Frame();
    EXPECT_EQ((Vector2{630, 350}), read) << "nor does one spoil the mouse's wheel";
    Finger(*world, Touches::Mouse).Down(Vector2{635, 355});
    world->Get<Touches>().Scroll({0, 1});
    world.Frame();
    EXPECT_EQ((Vector2{635, 355}), read) << "it turns also while he carries something";
}

TEST(PointerEvents, TransparentLayersPassATapOnWithoutEnd) {
    ScreenWorld world;
    SceneObject& under = world.Area(world.Screen, "under", {}, {100, 100});
    under.Add<Press>();
    for (const char* name : {"one", "two"}) {
        SceneObject& layer = world.Area(world.Screen, name, {}, {1280, 720});
        // Each layer passes its click to everything under the point, itself included, and two
        // reaches under again after one has already done so. The story has each entry once, so
        // Pass doesn't hand a handler the same event again; otherwise the layers would call each
        // other forever. under hears of down and up only this way, as the finger meets the topmost
        // layer.
        layer.Add<Click>().then = [&](PointerEvent& event) {
            for (SceneObject* hit : world.Screen.Get<HitTester>()->Hits(event.Position)) {
                event.Entered = hit;
                Pass<IPointerClick>(event, *hit);
                Pass<IPointerDown>(event, *hit);
                Pass<IPointerUp>(event, *hit);
            }
        };
    }
    Finger(*world).Tap(under);
    world.Frames(2);
    EXPECT_EQ("two.click one.click under.down under.up", Told());
}

TEST(PointerEvents, LostFocusEndsADragFarOutside) {
    ScreenWorld world;
    SceneObject& cell = world.Area(world.Screen, "cell", {}, {100, 100});
    cell.Add<Press>(), cell.Add<Click>();
    Drag& drag = cell.Add<Drag>();
    Finger finger(*world);
    finger.Down(cell), finger.MoveBy({30, 0});
    world.Frames(2);
    Told();
    // A cancelled touch still finishes what it began, with up and end but no click. The pointer is
    // moved far off the screen, so nothing lies under it and dropped stays empty.
    world->Get<Touches>().CancelAll();
    world.Frame();
    EXPECT_EQ("cell.up cell.end", Told());
    EXPECT_EQ("", drag.dropped);
    EXPECT_EQ((Vector2{-10000, -10000}), world->Get<Touches>().PointerPosition());
    EXPECT_EQ(TouchPhase::Cancelled, world->Get<Touches>().All().front().Phase);
}

TEST(PointerEvents, WhoIsSwitchedOffMeanwhileGetsNothingMore) {
    ScreenWorld world;
    SceneObject& parent = world.Area(world.Screen, "parent", {}, {300, 300});
    parent.Add<Click>();
    SceneObject& button = world.Area(parent, "button", {}, {100, 100});
    button.Add<Press>(), button.Add<Drag>();
    // Destroys its own object in the middle of a release. The end that otherwise follows a click
    // is no longer told, and parent isn't clicked in its place.
    button.Add<Click>().then = [&](PointerEvent&) { button.Destroy(); };
    Finger finger(*world);
    finger.Down(button), finger.MoveBy({20, 0}), finger.Up();
    world.Frames(2);
    EXPECT_EQ("button.down button.potential button.begin button.drag button.up button.click", Told());
    // Taps the middle of parent, where the button was.
    finger.Tap(parent);
    world.Frames(2);
    EXPECT_EQ("parent.click", Told());
}

TEST(PointerEvents, WritingEndsBeforeThePressThatEndsIt) {
    ScreenWorld world;
    TextInput& input = world.Area(world.Screen, "input", {-200, 0}, {200, 60}).Add<TextInput>();
    SceneObject& button = world.Area(world.Screen, "button", {200, 0}, {200, 60});
    button.Add<Press>();
    input.SetLimit(4);
    input.Ended.Listen(&input, [&](const std::string& text) { story += text; });
    Finger(*world).Tap(input.Object());
    world.Frames(2);
    ASSERT_TRUE(input.Focused());
    // The limit counts letters and not bytes: four of the five remain, though each takes two bytes
    // in UTF-8.
    input.Type("Жанна");
    Finger(*world).Tap(button);
    // After one frame the tap has only got as far as its press, so no up is told. The text is
    // handed over before the button hears of that press.
    world.Frame();
    EXPECT_EQ("Жанн button.down", Told());
    EXPECT_FALSE(input.Focused());
}
