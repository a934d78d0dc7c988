/*
 * Checks where a rectangle lies, given its JSON form, its anchors and its parent. Each test builds
 * a ScreenWorld of its own, places rectangles in it, changes a parent, a size or a transform, and
 * compares the numbers in the same call or after a single frame. World positions count from the
 * middle of the screen, while the table of text forms counts from the parent's lower left corner.
 */
#include "engine/gui/Rectangle.h"

#include "tests/engine/gui/Elements.h"

using namespace engine;

namespace engine {
// The definition below is qualified from outside the namespace, which C++ allows only after a
// declaration inside it. GoogleTest finds the function through the namespace of Rect.
void PrintTo(const Rect& r, std::ostream* to);
}

namespace {

struct Placed {
    std::string rect;
    Rect is;  // in a parent of 400 x 200 whose lower left corner is (0, 0)
};

}  // namespace

void engine::PrintTo(const Rect& r, std::ostream* to) { *to << r.x << " " << r.y << " " << r.width << " " << r.height; }

TEST(Rectangle, TextsHaveShortForms) {
    ScreenWorld world;
    Rectangle& parent = world.Place(world.Screen, "parent", {}, {400, 200});
    const Placed all[] = {
        {R"("fill")", {0, 0, 400, 200}},
        {R"({ "fill": 10 })", {10, 10, 380, 180}},
        {R"({ "fill": [1, 2, 3, 4] })", {1, 2, 396, 194}},
        {R"({ "center": [0, 40], "size": [100, 60] })", {150, 110, 100, 60}},
        {R"({ "topRight": [-20, -10], "size": [96, 50] })", {284, 140, 96, 50}},
        {R"({ "left": [5, 0], "size": [10, 20] })", {5, 90, 10, 20}},
        {R"({ "left": [5, 0], "size": [10, 20], "pivot": [0.5, 0.5] })", {0, 90, 10, 20}},
        {R"({ "top": 80 })", {0, 120, 400, 80}},
        {R"({ "fill": [8, 0, 8, 4], "top": 80 })", {8, 116, 384, 80}},
        {R"({ "right": 30 })", {370, 0, 30, 200}},
        {R"({ "anchors": [0, 0.5, 1, 1], "fill": 0 })", {0, 100, 400, 100}},
    };
    for (const Placed& each : all) {
        // The child starts with sevens for place and size, so a form that leaves one of them
        // standing gives a wrong rect.
        Rectangle& rectangle = world.Place(parent.Object(), "child", {7, 7}, {7, 7});
        struct Node {
            Rectangle& of;
            void Describe(Fields& fields) { of.Describe(fields); }
        } node{rectangle};
        ASSERT_TRUE(FromJson("{ \"rect\": " + each.rect + " }", node));
        const auto corners = rectangle.Corners();
        // Corner 0 is the lower left and corner 2 the upper right. In the topRight row the upper
        // right corner is (400 - 20, 200 - 10) = (380, 190), and less the size of 96 x 50 that
        // gives (284, 140).
        const Vector3 corner = corners[0] - parent.Corners()[0], size = corners[2] - corners[0];
        EXPECT_EQ(each.is, (Rect{corner.x, corner.y, size.x, size.y})) << each.rect;
    }
}

TEST(Rectangle, EverythingBelowFollowsInTheSameCall) {
    ScreenWorld world;
    SceneObject& parked = world.Place(world.Screen, "parked", {}, {400, 200}).Object();
    parked.SetActive(false);
    Rectangle& filled = world.Place(parked, "filled", {}, {});
    filled.Fill();
    Rectangle& corner = world.Place(filled.Object(), "corner", {}, {50, 50});
    corner.SetAnchors({1, 1}, {1, 1});
    corner.SetPivot({1, 1});
    corner.SetAnchoredPosition({-5, -5});

    parked.GetRectangle()->SetSize({600, 300});
    EXPECT_EQ((Vector2{600, 300}), filled.Size());
    // The parent's upper right corner is now (300, 150), and Position tells the pivot, 5 inside
    // it. The center lies another 25 in.
    EXPECT_EQ((Vector3{295, 145, 0}), corner.Position());
    EXPECT_EQ((Vector3{270, 120, 0}), corner.Center());

    corner.SetLocalPosition({0, 0, 3});  // as any transform is moved
    // The local place counts from the parent's middle, the anchored one from its corner at (300,
    // 150). The latter is kept when the parent shrinks: (200 - 300, 100 - 150) = (-100, -50).
    EXPECT_EQ((Vector2{-300, -150}), corner.AnchoredPosition());
    parked.GetRectangle()->SetSize({400, 200});
    EXPECT_EQ((Vector3{-100, -50, 3}), corner.LocalPosition());
}

TEST(Rectangle, ANewParentKeepsThePlaceOrTheNumbers) {
    ScreenWorld world;
    Rectangle& left = world.Place(world.Screen, "left", {-200, 0}, {300, 300});
    Rectangle& right = world.Place(world.Screen, "right", {200, 50}, {100, 100});
    Rectangle& child = world.Place(left.Object(), "child", {10, 10}, {20, 20});
    child.SetParent(&right, Keep::World);
    EXPECT_EQ((Vector3{-190, 10, 0}), child.Position());
    // The child stays at (-190, 10) while its new parent's middle is (200, 50), hence the
    // difference.
    EXPECT_EQ((Vector2{-390, -40}), child.AnchoredPosition());
    child.SetParent(&left, Keep::World);
    child.SetAnchors({0, 0}, {1, 1});
    child.SetOffsets({5, 5}, {-5, -5});
    child.SetParent(&right, Keep::Local);
    EXPECT_EQ((Vector2{90, 90}), child.Size());
    EXPECT_EQ((Vector3{200, 50, 0}), child.Center());
}

TEST(Rectangle, MirroredAndFlatOnesAreHitAndConverted) {
    ScreenWorld world;
    SceneObject& mirrored = world.Area(world.Screen, "mirrored", {300, 0}, {200, 100});
    mirrored.GetTransform().SetLocalScale({-1, 1, 1});
    SceneObject& cell = world.Area(mirrored, "cell", {50, 0}, {40, 40});
    cell.GetTransform().SetLocalScale({1, 1, 0});
    auto& interface = world->Get<Interface>();
    world.Frame();
    // The mirrored parent turns the cell's 50 to the right into 50 to the left: 300 - 50 = 250.
    EXPECT_EQ((Vector3{250, 0, 0}), cell.GetTransform().Position());
    EXPECT_EQ(&cell, interface.Hit(interface.ToScreen({250, 0, 0})));
    EXPECT_EQ(&mirrored, interface.Hit(interface.ToScreen({350, 0, 0})));
    EXPECT_EQ((Vector2{50, 10}), mirrored.GetRectangle()->PointFrom(cell.GetTransform(), {0, 10}));
}
