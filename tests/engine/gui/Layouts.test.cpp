/*
 * Checks where grids, rows and columns put their children and how a Fitter sizes the parent around
 * them. PlacesIn turns the children's rectangles into one line of text, so a single comparison
 * covers all positions and sizes. Layout is brought up to date by a frame or, where none may pass,
 * through Interface with Rebuild or RefreshAll.
 */
#include "engine/gui/Layouts.h"

#include "engine/gui/Text.h"
#include "tests/engine/gui/Elements.h"

using namespace engine;

namespace {

std::string PlacesIn(const Rectangle& parent) {  // of each child: its upper left corner and size
    std::string all;
    for (SceneObject* child : parent.Object().Children()) {
        const Vector3 corner = child->GetRectangle()->Corners()[1] - parent.Corners()[1];
        const Vector2 size = child->GetRectangle()->Size();
        char one[80];
        // y grows upwards, so it is negated to count down from the parent's top. Adding 0 turns a
        // negative zero into a plain one, which %g would otherwise print as -0.
        std::snprintf(one, sizeof one, "%s%g,%g %gx%g", all.empty() ? "" : "  ", corner.x, -corner.y + 0, size.x,
                      size.y);
        all += one;
    }
    return all;
}

}  // namespace

TEST(Layouts, ListsAreEmptiedAndRefilledInOneCall) {
    ScreenWorld world;
    Rectangle& list = world.Place(world.Screen, "list", {}, {250, 400});
    GridLayout& grid = list.Object().Add<GridLayout>();
    grid.SetCellSize({100, 50});
    grid.SetSpacing({10, 5});
    grid.SetPadding({4, 0, 0, 6});
    list.Object().Add<Fitter>();
    for (int i = 0; i < 5; ++i) list.Object().AddChild("old");
    world.Frame();
    // Two cells fit a line: 4 + 100 + 10 + 100 = 214, and a third would need 324 of the 250. Five
    // children make three lines.
    EXPECT_EQ(3 * 50 + 2 * 5 + 6, list.Height());

    for (SceneObject* child : list.Object().Children()) child->Destroy();
    for (int i = 0; i < 4; ++i) list.Object().AddChild("new");
    list.Object().Children()[1]->SetActive(false);
    world->Get<Interface>().Rebuild(list);
    // PlacesIn lists inactive children too, so the one that was given no cell has to be gone
    // first. The other three fill two lines, the second at 6 + 50 + 5 = 61.
    list.Object().Children()[1]->DestroyNow();
    EXPECT_EQ("4,6 100x50  114,6 100x50  4,61 100x50", PlacesIn(list));
    EXPECT_EQ(2 * 50 + 5 + 6, list.Height());
}

TEST(Layouts, LinesShareAndStretch) {
    ScreenWorld world;
    Rectangle& row = world.Place(world.Screen, "row", {}, {400, 100});
    RowLayout& layout = row.Object().Add<RowLayout>();
    layout.SetSpacing(10);
    for (float width : {50.f, 100.f}) world.Place(row.Object(), "child", {}, {width, 40});
    auto now = [&] {
        world.Frame();
        return PlacesIn(row);
    };
    EXPECT_EQ("0,0 50x40  60,0 100x40", now());
    layout.SetAlignment(Layout::Align::Center);
    EXPECT_EQ("120,30 50x40  180,30 100x40", now());
    layout.SetStretches(true);
    layout.SetShares(true);
    // 50 + 10 + 100 of the 400 are taken; the 240 left are split evenly, 120 to each child
    // whatever its width.
    EXPECT_EQ("0,0 170x100  180,0 220x100", now());
    row.Object().Children()[0]->Add<PreferredSize>().SetWidth(90);
    row.Object().Children()[0]->GetRectangle()->SetWidth(1);
    layout.SetShares(false);
    // PreferredSize wins over the rectangle's own width of 1, while the second child keeps the 220
    // it was last given. Still centred: (400 - 90 - 10 - 220) / 2 = 40.
    EXPECT_EQ("40,0 90x100  140,0 220x100", now());
}

TEST(Layouts, TextsGiveTheirColumnItsHeight) {
    ScreenWorld world;
    Rectangle& column = world.Place(world.Screen, "column", {}, {200, 10});
    column.Object().Add<ColumnLayout>().SetStretches(true);
    column.Object().Add<Fitter>();
    Text& text = column.Object().AddChild("text").Add<Text>();
    text.Object().Add<Fitter>();
    column.Object().AddChild("line").GetRectangle()->SetSize({10, 8});
    text.SetText("short");
    world.Frame();
    EXPECT_FLOAT_EQ(text.LineHeight() + 8, column.Height());
    text.SetText("so long that it needs three lines or more");
    world->Get<Interface>().RefreshAll();
    EXPECT_FLOAT_EQ(text.PreferredHeight() + 8, column.Height());
    // The height includes the 8 of the line, so exactly three lines of text pass as well.
    EXPECT_GT(column.Height(), 3 * text.LineHeight());
}
