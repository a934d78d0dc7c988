#include "engine/gui/Button.h"
#include "engine/gui/ScrollView.h"
#include "engine/gui/Slider.h"
#include "engine/gui/TextInput.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "tests/engine/gui/Elements.h"

using namespace engine;

TEST(Controls, ReportEachRealChangeOnce) {
    ScreenWorld world;
    Slider& slider = world.Area(world.Screen, "slider", {}, {200, 40}).Add<Slider>();
    std::string told;
    slider.SetRange(0, 10);
    slider.Changed.Listen(&slider, [&](float value) {
        told += std::to_string(static_cast<int>(value)) + " ";
        if (value > 8) slider.SetValue(8);  // inside its own listener it is silent
    });
    slider.SetValue(3);
    slider.SetValue(3);
    slider.SetValue(9);
    Finger finger(*world);
    finger.Down(slider.Object()), finger.MoveBy({60, 0}), finger.Up();
    world.Frames(2);
    EXPECT_EQ("3 9 5 8 ", told);

    Button& row = world.Area(world.Screen, "row", {300, 0}, {90, 90}).Add<Button>();
    Toggle& toggle = world.Area(row.Object(), "toggle", {}, {50, 50}).Add<Toggle>();
    told.clear();
    row.Clicked.Listen(&row, [&] { told += "row "; });
    toggle.Changed.Listen(&toggle, [&](bool on) { told += on ? "on " : "off "; });
    toggle.SetOn(true);
    Finger(*world).Tap(toggle.Object());
    world.Frames(2);
    toggle.SetOnlyShows(true);
    Finger(*world).Tap(toggle.Object());
    world.Frames(2);
    EXPECT_EQ("on off row ", told) << "what only shows leaves the tap to its row";

    TextInput& input = world.Area(world.Screen, "input", {0, 200}, {200, 50}).Add<TextInput>();
    input.Changed.Listen(&input, [&](const std::string& text) {
        if (text.find('!') != text.npos) input.SetText("Ann");  // a name takes no such sign
    });
    input.Focus();
    input.Type("Ann!");
    EXPECT_EQ("Ann", input.GetText());
    EXPECT_TRUE(input.Focused());
}

TEST(Controls, AHandleIsHeldWhereItIsPressed) {
    ScreenWorld world;
    SceneObject& made =
        Instantiate(world->Get<Resources>().Get<Template>("Kit/Slider")->Object(), {.Parent = &world.Screen});
    Slider& slider = *made.Get<Slider>();
    slider.SetValue(0.5f);
    world.Frame();
    const SceneObject& handle = *made.Child("Room/Handle");
    Finger finger(*world);
    finger.Down(Finger::PlaceOf(handle) + Vector2{20, 0});
    world.Frame();
    EXPECT_EQ(0.5f, slider.Value());
    const float before = Finger::PlaceOf(handle).x;
    finger.MoveBy({60, 0});
    world.Frame();
    EXPECT_NEAR(60, Finger::PlaceOf(handle).x - before, 0.01f) << "it stays under the finger";
    finger.Up();
    finger.Tap(Finger::PlaceOf(*made.Child("Room")) - Vector2{80, 0});
    world.Frames(2);
    EXPECT_NEAR(560, Finger::PlaceOf(handle).x, 0.01f);
}

namespace {

struct ListWorld : ScreenWorld {
    SceneObject& View = Area(Screen, "view", {}, {200, 200});
    Rectangle& Content = Place(View, "content", {}, {200, 600});
    ScrollView& Scroll = View.Add<ScrollView>();
    int Told = 0;
    ListWorld() {
        Scroll.SetContent(&Content);
        Scroll.SetPosition({0, 1});
        Scroll.Scrolled.Listen(&Scroll, [this](Vector2) { ++Told; });
        Frame();
        Told = 0;
    }
};

}  // namespace

TEST(Scrolling, PositionsAreSharesAndChangesAreToldOnceAFrame) {
    ListWorld world;
    EXPECT_EQ((Vector2{0, 1}), world.Scroll.Position());
    world.Scroll.SetVerticalPosition(0.5f);
    world.Scroll.SetVerticalPosition(0.25f);
    world.Frame();
    EXPECT_EQ(1, world.Told);
    EXPECT_NEAR(-100, world.Content.AnchoredPosition().y * -1, 0.01f);
    world.Content.SetAnchoredPosition({0, 0});  // code moves it as well
    world.Frames(3);
    EXPECT_EQ(2, world.Told);
    EXPECT_NEAR(0.5f, world.Scroll.Position().y, 1e-5f);
    world.Content.SetHeight(100);
    EXPECT_EQ((Vector2{}), world.Scroll.Position()) << "what fits is at its end";
}

TEST(Scrolling, ABarFollowsAndLeads) {
    ScreenWorld world;
    SceneObject& list =
        Instantiate(world->Get<Resources>().Get<Template>("Kit/Grid")->Object(), {.Parent = &world.Screen});
    for (int i = 0; i < 200; ++i) list.Child("Content")->AddChild("cell");
    world.Frames(3);
    ScrollView& scroll = *list.Get<ScrollView>();
    ScrollBar& bar = *list.Child("Bar")->Get<ScrollBar>();
    scroll.SetVerticalPosition(0.99f);
    world.Frames(2);
    Finger finger(*world);
    finger.Down(list), finger.MoveBy({0, -200});
    world.Frames(2);
    EXPECT_GT(scroll.Position().y, 1.01f) << "it still gives at its edge";
    EXPECT_EQ(1, bar.Value());
    finger.Up();
    world.Seconds(1);
    bar.SetValue(0.5f);
    EXPECT_NEAR(0.5f, scroll.Position().y, 1e-3f);

    const auto cells = list.Child("Content")->Children();
    for (std::size_t i = 3; i < cells.size(); ++i) cells[i]->Destroy();
    world.Frame();
    EXPECT_EQ(list.GetRectangle()->Corners()[1].y, scroll.Content()->Corners()[1].y) << "few cells are seen at once";
    world.Frame();
    EXPECT_FALSE(bar.Object().Active()) << "there is nothing to scroll";
}

TEST(Scrolling, TheWheelRollsIt) {
    ListWorld world;
    auto& touches = world->Get<Touches>();
    touches.Hover(Vector2{640, 360});
    touches.Scroll({0, -2});
    world.Frame();
    const float first = world.Scroll.Position().y;
    EXPECT_GT(first, 0.7f + 0.01f);
    EXPECT_LT(first, 1);
    world.Seconds(1);
    EXPECT_NEAR(0.7f, world.Scroll.Position().y, 1e-3f);
    touches.Scroll({0, 9});
    world.Seconds(1);
    EXPECT_NEAR(1, world.Scroll.Position().y, 1e-4f);
}

TEST(Scrolling, ASecondFingerDoesntTearAtTheList) {
    ListWorld world;
    Finger one(*world, 1), two(*world, 2);
    one.Down(Vector2{600, 360}), two.Down(Vector2{680, 300});
    world.Frame();
    one.MoveBy({0, 50});
    world.Frame();
    two.MoveBy({0, 20});
    world.Frame();
    EXPECT_NEAR(0.875f, world.Scroll.Position().y, 1e-4f);
    one.MoveBy({0, 10});
    world.Frame();
    EXPECT_NEAR(0.85f, world.Scroll.Position().y, 1e-4f);
}

TEST(Scrolling, GlidesOnAndSpringsBack) {
    ListWorld world;
    Finger finger(*world);
    finger.Down(world.View);
    for (int i = 0; i < 5; ++i) finger.MoveBy({0, 10}), world.Frame();
    finger.Up();
    world.Frame();
    const float let = world.Scroll.Position().y;
    world.Frames(20);
    EXPECT_LT(world.Scroll.Position().y, let - 0.1f) << "momentum";
    finger.Down(world.View);
    world.Frame();
    const float held = world.Scroll.Position().y;
    world.Frames(5);
    EXPECT_EQ(held, world.Scroll.Position().y) << "a finger stops it";
    finger.Up();

    for (const auto edges : {ScrollView::Edges::Springy, ScrollView::Edges::Clamped}) {
        world.Scroll.SetEdges(edges);
        world.Scroll.SetPosition({0, 1});
        world.Frames(2);
        finger.Down(world.View), finger.MoveBy({0, -80});
        world.Frames(2);
        EXPECT_EQ(edges == ScrollView::Edges::Springy, world.Scroll.Position().y > 1.01f);
        finger.Up();
        world.Seconds(1);
        EXPECT_NEAR(1, world.Scroll.Position().y, 1e-4f);
    }
}
