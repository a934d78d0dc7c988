#include "engine/gui/Canvas.h"

#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Window.h"
#include "tests/engine/gui/Elements.h"

using namespace engine;

namespace {

struct SeenWorld : ScreenWorld {
    SceneObject& Paint(SceneObject& parent, const char* name, Vector2 at, Vector2 size, Color color) {
        SceneObject& made = Area(parent, name, at, size);
        made.Get<Image>()->SetColor(color);
        return made;
    }
    Color At(Vector2 point) {
        Frames(2);
        const Vector2 pixel = (*this)->Get<Interface>().ToScreen({point.x, point.y, 0});
        return (*this)->Get<Graphics>().Picture()->Pixel(static_cast<int>(pixel.x), static_cast<int>(pixel.y));
    }
    std::string HitAt(Vector2 point) {
        auto& interface = (*this)->Get<Interface>();
        const SceneObject* hit = interface.Hit(interface.ToScreen({point.x, point.y, 0}));
        return hit ? hit->Name() : "";
    }
};
constexpr Color Red{1, 0, 0, 1}, Blue{0, 0, 1, 1};

}  // namespace

TEST(Canvas, IsNeverSmallerThanItsReference) {
    ScreenWorld world;
    auto& interface = world->Get<Interface>();
    const struct {
        int width, height;
        Vector2 size;
        float scale;
    } all[] = {{1280, 720, {1280, 720}, 1},
               {2560, 1440, {1280, 720}, 2},
               {1024, 768, {1280, 960}, 0.8f},
               {2340, 1080, {1560, 720}, 1.5f}};
    for (const auto& each : all) {
        world->Get<Window>().SetSize(each.width, each.height);
        world.Frame();
        EXPECT_NEAR(each.scale, world.Screen.Get<Canvas>()->ScaleFactor(), 1e-5f);
        EXPECT_NEAR(each.size.x, world.Screen.GetRectangle()->Width(), 0.01f);
        EXPECT_NEAR(each.size.y, world.Screen.GetRectangle()->Height(), 0.01f);
        EXPECT_EQ((Vector3{}), world.Screen.GetTransform().Position());
        EXPECT_EQ((Vector2{0, 0}), interface.ToScreen(world.Screen.GetRectangle()->Corners()[0]));
    }
}

TEST(Canvas, ARectangleCanBeReadOnWholePixels) {
    ScreenWorld world;
    world->Get<Window>().SetSize(1920, 1080);  // one and a half pixels in a unit
    world.Frame();
    const Rectangle& cell = world.Place(world.Screen, "cell", {0.2f, 0}, {101, 40});
    const Rect rect = world->Get<Interface>().OnWholePixels(cell);
    EXPECT_NEAR(151 / 1.5f, rect.width, 1e-3f);  // from 884.55 to 1036.05
    EXPECT_NEAR(40, rect.height, 1e-3f);
}

TEST(Canvas, OrderDecidesWhatIsSeenAndHit) {
    SeenWorld world;
    SceneObject& back = world.Paint(world.Screen, "back", {}, {200, 200}, Red);
    SceneObject& front = world.Paint(world.Screen, "front", {50, 0}, {200, 200}, Blue);
    EXPECT_EQ(Blue, world.At({0, 0}));
    EXPECT_EQ("front", world.HitAt({0, 0}));
    back.GetTransform().SetLastSibling();
    EXPECT_EQ(Red, world.At({0, 0}));
    EXPECT_EQ("back", world.HitAt({0, 0}));

    SceneObject& nested = world.Screen.AddChild("nested");
    nested.GetRectangle()->Fill();
    nested.Add<Canvas>().SetDrawingOrder(5);
    nested.GetTransform().SetFirstSibling();
    front.GetTransform().SetParent(&nested.GetTransform());
    EXPECT_EQ(Blue, world.At({0, 0}));
    EXPECT_EQ("front", world.HitAt({0, 0}));
    nested.Get<HitTester>()->SetEnabled(false);
    EXPECT_EQ("back", world.HitAt({0, 0}));
    EXPECT_EQ(1u, nested.Get<HitTester>()->Hits({640, 360}).size()) << "who asks is answered";
}

TEST(Canvas, GroupsFadeAndMasksClip) {
    SeenWorld world;
    SceneObject& outer = world.Place(world.Screen, "outer", {}, {100, 100}).Object();
    SceneObject& inner = world.Place(outer, "inner", {}, {300, 300}).Object();
    world.Paint(inner, "cell", {}, {300, 300}, Red);
    outer.Add<Group>().SetAlpha(0.5f);
    inner.Add<Group>().SetAlpha(0.5f);
    const Color before = Color::Black();
    EXPECT_NEAR(before.r + 0.25f, world.At({120, 0}).r, 0.02f);
    outer.Get<Group>()->SetAlpha(0);
    EXPECT_EQ(0, world.At({120, 0}).r);
    EXPECT_EQ("cell", world.HitAt({120, 0})) << "what is hidden so is still touched";
    inner.Add<Canvas>().SetDrawingOrder(5);
    EXPECT_EQ(0, world.At({120, 0}).r) << "also on a canvas with an order of its own";
    inner.Get<Canvas>()->SetEnabled(false);

    outer.Get<Group>()->SetAlpha(1), inner.Get<Group>()->SetAlpha(1);
    outer.Add<RectangleMask>();
    EXPECT_EQ(Red, world.At({40, 0}));
    EXPECT_EQ(0, world.At({60, 0}).r);
    EXPECT_EQ("cell", world.HitAt({40, 0}));
    EXPECT_EQ("", world.HitAt({60, 0}));
    outer.Get<RectangleMask>()->SetEnabled(false);
    EXPECT_EQ(Red, world.At({60, 0}));
}

TEST(Canvas, TheWorldShowsWhereverNothingClosedLiesBeforeIt) {
    SeenWorld world;
    world->Make("Eye").Add<Camera>().SetOrthographic(true);
    MeshData data;
    for (const Vector2 at : {Vector2{-99, -99}, {-99, 99}, {99, 99}, {99, -99}})
        data.Vertices.push_back({{at.x, at.y, 0}, {0, 0, -1}});
    data.Indices = {0, 1, 2, 0, 2, 3};
    auto& wall = world->Make("Wall").Add<MeshRenderer>();
    wall.SetMesh(std::make_shared<Mesh>(std::move(data)));
    wall.SetMaterial(std::make_shared<Material>("Unlit"));
    wall.OwnMaterial().SetColor(Red);
    wall.GetTransform().SetPosition({0, 0, 5});

    SceneObject& window = world.Place(world.Screen, "window", {}, {800, 600}).Object();
    world.Paint(window, "panel", {}, {800, 600}, Blue);
    EXPECT_EQ(Blue, world.At({390, 0}));
    EXPECT_EQ(Red, world.At({410, 0}));
    auto& group = window.Add<Group>();
    group.SetAlpha(0.5f);
    EXPECT_NEAR(0.5f, world.At({}).r, 0.01f);
    group.SetAlpha(1);
    window.Add<RectangleMask>();
    window.GetRectangle()->SetSize({400, 600});
    EXPECT_EQ(Blue, world.At({190, 0}));
    EXPECT_EQ(Red, world.At({210, 0}));
    window.SetActive(false);
    EXPECT_EQ(Red, world.At({}));
}

TEST(Canvas, PicturesMaskAsTheyAreDrawn) {
    SeenWorld world;
    const Color32 full{255, 255, 255, 255}, clear{255, 255, 255, 0};
    const auto sprite =
        Sprite::Whole(std::make_shared<Texture>(4, 1, std::vector<Color32>{clear, full, full, full}), "");
    sprite->Border = {1, 0, 0, 0};
    SceneObject& mask = world.Place(world.Screen, "mask", {}, {400, 100}).Object();
    Image& image = mask.Add<Image>();
    image.SetSprite(sprite), image.SetAlpha(0);
    mask.Add<PictureMask>();
    world.Paint(mask, "cell", {}, {400, 100}, Red);
    const struct {
        Image::Drawing drawing;
        float scale;
        bool left, right;
    } all[] = {{Image::Drawing::Simple, 1, false, true},
               {Image::Drawing::Simple, -1, true, false},
               {Image::Drawing::Sliced, 1, true, true}};
    for (const auto& each : all) {
        image.SetDrawing(each.drawing);
        mask.GetTransform().SetLocalScale({each.scale, 1, 1});
        for (const auto& [at, seen] : {std::pair(-120.f, each.left), {120.f, each.right}}) {
            EXPECT_EQ(seen, world.At({at, 0}).r > 0.9f) << at << " x " << each.scale;
            EXPECT_EQ(seen ? "cell" : "", world.HitAt({at, 0}));
        }
    }
}

TEST(Canvas, APerspectiveOneLiesFlatUntilSomethingTurns) {
    SeenWorld world;
    world.Screen.Get<Canvas>()->SetKind(Canvas::Kind::Perspective);
    SceneObject& door = world.Paint(world.Screen, "door", {300, 100}, {200, 200}, Red);
    EXPECT_EQ(Red, world.At({395, 195}));
    EXPECT_EQ(0, world.At({405, 195}).r);
    door.GetTransform().SetLocalPosition({300, 100, 623});  // twice as far from the eye
    EXPECT_EQ(Red, world.At({195, 95}));
    EXPECT_EQ("door", world.HitAt({195, 95}));
    EXPECT_EQ("", world.HitAt({205, 95}));
    door.GetTransform().SetLocalEulerAngles({0, 89.9f, 0});
    EXPECT_EQ("", world.HitAt({100, 50}));
}

TEST(Image, OnlySpritePixelsAreHitWhereAsked) {
    SeenWorld world;
    auto texture = std::make_shared<Texture>(2, 1, std::vector<Color32>{{255, 255, 255, 255}, {255, 255, 255, 20}});
    SceneObject& area = world.Area(world.Screen, "area", {}, {200, 100});
    Image& image = *area.Get<Image>();
    image.SetSprite(Sprite::Whole(texture, "half"));
    image.SetAlpha(0);  // doesn't count
    for (const auto& [threshold, right] : {std::pair(0.f, "area"), {0.001f, "area"}, {0.5f, ""}}) {
        image.SetHitAlpha(threshold);
        EXPECT_EQ("area", world.HitAt({-50, 0}));
        EXPECT_EQ(right, world.HitAt({50, 0})) << threshold;
    }
    image.SetCatchesTouches(false);
    EXPECT_EQ("", world.HitAt({-50, 0}));
    image.SetNativeSize();
    EXPECT_EQ((Vector2{2, 1}), area.GetRectangle()->Size());
}
