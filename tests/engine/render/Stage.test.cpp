// What ends up on the picture, pixel by pixel: a window of 64 x 64, looked at along +z, 2 metres high and wide.

#include "engine/core/Log.h"
#include "engine/core/Signal.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/LevelsOfDetail.h"
#include "engine/render/Light.h"
#include "engine/render/Line.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Particles.h"
#include "engine/render/Shader.h"
#include "engine/render/Sheet.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/render/Window.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

// Black is also what a pixel shows where nothing was drawn.
constexpr Color Red{1, 0, 0}, Green{0, 1, 0}, Blue{0, 0, 1}, Black{0, 0, 0};

// The base for the tests below: a camera at the origin and a square mesh to put before it. One
// metre is 32 pixels and the middle is pixel 32, so column 48 shows x = 0.5. Rows count upwards:
// row 60 lies at y = 0.875.
struct Stage : testing::Test {
    Stage() {
        world->Get<Window>().SetSize(64, 64);
        camera = &AddCamera();
        camera->Object().SetTag("MainCamera");
        MeshData data;
        for (const Vector2 at : {Vector2{-1, -1}, {-1, 1}, {1, 1}, {1, -1}})
            data.Vertices.push_back({{at.x, at.y, 0}, {0, 0, -1}});
        data.Indices = {0, 1, 2, 0, 2, 3};
        square = std::make_shared<Mesh>(std::move(data));
    }
    Camera& AddCamera() {
        auto& added = world->Make("Eye").Add<Camera>();
        added.SetOrthographic(true);
        added.SetHalfHeight(1);
        added.SetClears(Camera::Background::Color);
        return added;
    }
    // Unlit, so the picture shows the very colour given, with no light in the world. Each call
    // makes a new material; pieces meant to be drawn together have to share one.
    static std::shared_ptr<Material> Paint(Color color) {
        auto paint = std::make_shared<Material>("Unlit");
        paint->SetColor(color);
        return paint;
    }
    // The size is in metres and the mesh is 2 wide, hence the halving. A size of 1 covers pixels
    // 16 to 48, and the default of 2 fills the picture.
    MeshRenderer& Add(Vector3 at, Color color, float size = 2) {
        auto& renderer = world->Make("Square").Add<MeshRenderer>();
        renderer.SetMesh(square);
        renderer.SetMaterial(Paint(color));
        renderer.GetTransform().SetPosition(at);
        renderer.GetTransform().SetLocalScale({size / 2, size / 2, 1});
        return renderer;
    }
    // The colour at a place of the picture, rounded to tenths.
    Color At(int x, int y) {
        // Each look runs a frame first, so it shows what was changed since the last one. It also
        // lets time pass, which matters where things move or age.
        world.Frame();
        return Rounded(world->Get<Graphics>().Picture()->Pixel(x, y));
    }
    // Takes out the error of 8-bit colours: a half is stored as 127 or 128 of 255, and both round
    // to 0.5.
    static Color Rounded(Color c) {
        auto tenth = [](float f) { return std::round(f * 10) / 10; };
        return {tenth(c.r), tenth(c.g), tenth(c.b), tenth(c.a)};
    }
    Color Middle() { return At(32, 32); }

    TestWorld world;
    Camera* camera;
    std::shared_ptr<Mesh> square;
};

}  // namespace

TEST_F(Stage, ASlotPastTheMeshsOwnDrawsItOnceMore) {
    MeshRenderer& piece = Add({0, 0, 5}, Red);
    const auto before = piece.Materials();
    auto slots = before;
    // The mesh has one part, so this slot is one too many. Empty, it must draw nothing; with the
    // half clear green below it gives an even mix with the red.
    slots.push_back(nullptr);
    piece.SetMaterials(slots);
    EXPECT_EQ(Red, Middle());
    slots[1] = Paint(Green.WithAlpha(0.5f));
    piece.SetMaterials(slots);
    EXPECT_EQ((Color{0.5f, 0.5f, 0}), Middle());
    piece.SetMaterials(before);
    EXPECT_EQ(Red, Middle());
}

TEST_F(Stage, HandsNeverSinkIntoAWall) {
    Add({0, 0, 1}, Blue);
    MeshRenderer& hand = Add({0, 0, 2}, Red, 1);
    hand.Object().SetLayer(7);
    EXPECT_EQ(Blue, Middle());
    camera->SetLayers(~(1u << 7));
    Camera& first = AddCamera();
    // Keeps the colours the first camera drew but forgets their depth, so the hand at z = 2 covers
    // the wall at z = 1. The order of 1 makes this camera draw second, and the layers see to it
    // that only it draws the hand.
    first.SetClears(Camera::Background::Depth);
    first.SetLayers(1u << 7);
    first.SetOrder(1);
    EXPECT_EQ(Red, Middle());
    EXPECT_EQ(Blue, At(4, 4));

    // With one camera alone, too. What they hold hides them where it lies before them.
    first.SetEnabled(false), camera->SetLayers(~0u);
    EXPECT_EQ(Blue, Middle());
    SceneObject& arms = world->Make("Arms");
    // Puts what hangs below it before the rest of the world. Among themselves these things still
    // go by depth: the tool at 1.5 hides the hand at 2, the one at 3 does not.
    arms.Add<Foremost>();
    hand.GetTransform().SetParent(&arms.GetTransform());
    for (const float z : {1.5f, 3.f}) {
        MeshRenderer& tool = Add({0, 0, z}, Green, 0.5f);
        tool.GetTransform().SetParent(&arms.GetTransform());
        EXPECT_EQ(z < 2 ? Green : Red, Middle());
        // The tool covers pixels 24 to 40 and the hand 16 to 48, so column 20 shows the hand, and
        // (4, 4) the wall.
        EXPECT_EQ(Red, At(20, 32));
        EXPECT_EQ(Blue, At(4, 4));
        // Otherwise the first tool, nearer than the hand, would still cover the middle in the
        // second round.
        tool.Object().Destroy();
    }
    hand.GetTransform().SetParent(nullptr);
    EXPECT_EQ(Blue, Middle()) << "what has left them";
}

TEST_F(Stage, ACameraWithATargetDrawsAtOnceWhatIsThereNow) {
    Camera& map = AddCamera();
    map.SetBackgroundColor(Color::Clear());
    map.SetTarget(Texture::Target(32, 32, 16));
    MeshRenderer& hidden = Add({0, 0, 3}, Blue);
    Add({0.5f, 0, 5}, Red, 1);
    // Switched off without a frame in between. RenderNow has to notice by itself, or the blue
    // square would cover the red one.
    hidden.Object().SetActive(false);
    map.RenderNow();
    Texture copy(16, 32);
    // Copies the right half of the target, so pixel (8, 16) here is (24, 16) there. The red square
    // spans columns 16 to 32 and rows 8 to 24, which leaves row 2 clear.
    copy.CopyFrom(*map.Target(), 16, 0, 16, 32);
    EXPECT_EQ(Red, copy.Pixel(8, 16));
    EXPECT_EQ(0, copy.Pixel(8, 2).a);
    copy.CopyFrom(*map.Target(), 0, 0, 16, 32);
    EXPECT_EQ(0, copy.Pixel(8, 16).a);

    // On an interface the figure lies before its ground, its half clear parts as bright as they were.
    Add({0.5f, 0, 4}, Color{0, 1, 0, 0.5f}, 1);
    // The main camera now draws no object, so only the sheet can bring colour into the window.
    camera->SetLayers(0);
    Sheet window(*world);
    window.Place = Matrix::Place({}, {}, {64, 64, 1});
    for (const Vector2 at : {Vector2{0, 0}, {0, 1}, {1, 1}, {1, 0}})
        window.Corners.push_back({{at.x, at.y, 0}, at, {}});
    window.Indices = {0, 1, 2, 0, 2, 3};
    window.Batches = {{.Picture = map.Target(), .Count = 6}};
    // Half green over red makes (0.5, 0.5, 0) in the target, and the sheet must not dim it again:
    // multiplied by an alpha of 0.75, it would come to 0.375 and round to 0.4.
    EXPECT_EQ((Color{0.5f, 0.5f, 0}), At(48, 32));
    EXPECT_EQ(Black, At(16, 32));
}

TEST_F(Stage, FlatThingsReadRightAlongZAndAreMirroredFromBehind) {
    auto picture = std::make_shared<Texture>(2, 1, Texture::Filter::Pixels);
    picture->SetPixel(0, 0, Red);
    picture->SetPixel(1, 0, Blue);
    auto& sprite = world->Make("Sign").Add<SpriteRenderer>();
    sprite.SetSprite(Sprite::Whole(picture));
    // Without a size of its own a sprite takes 0.01 metres for each pixel of its picture.
    EXPECT_EQ((Vector2{0.02f, 0.01f}), sprite.Size());
    sprite.SetSize({2, 2});
    sprite.GetTransform().SetPosition({0, 0, 5});
    EXPECT_EQ(Red, At(16, 32));
    EXPECT_EQ(Blue, At(48, 32));
    sprite.GetTransform().SetEulerAngles({0, 180, 0});
    EXPECT_EQ(Blue, At(16, 32));
    // A stick grows without widening.
    sprite.SetSize({0.5f, 1.8f});
    // Half a metre covers columns 24 to 40, so 16 is empty. A height of 1.8 reaches up to row 60,
    // so row 56 is filled.
    EXPECT_EQ(Black, At(16, 32));
    EXPECT_EQ(Blue, At(28, 56));
}

TEST_F(Stage, LinesAndSticksPaleBeforeTheyBreak) {
    auto& line = world->Make("Line").Add<Line>();
    line.SetPoints({{-1, -0.3f, 5}, {1, 0.4f, 5}});
    line.SetColor(Red);
    auto& stick = world->Make("Stick", false).Add<SpriteRenderer>();
    stick.SetSprite(Sprite::Whole(std::make_shared<Texture>(1, 1)));
    stick.SetColor(Red);
    stick.GetTransform().SetPosition({0, 0, 5});
    stick.GetTransform().SetEulerAngles({0, 0, -70});
    // Takes the brightest red in each column. A line thinner than a pixel should show its share
    // everywhere, about 0.4 for 0.4 pixels, and not be full in some columns and gone in others.
    // The outer columns are left out, as the leaning stick reaches only from about 2 to 62.
    auto look = [&](float pixels) {
        world.Frame();
        const auto picture = world->Get<Graphics>().Picture();
        for (int x = 5; x < 59; ++x) {
            float most = 0;
            for (int y = 0; y < 64; ++y) most = std::max(most, picture->Pixel(x, y).r);
            EXPECT_NEAR(std::min(pixels, 1.f), most, 0.25f) << x;
        }
    };
    // A pixel is 2 / 64 metres, so 3 pixels make a width of 0.09375.
    for (const float pixels : {3.f, 0.4f}) line.SetWidth(pixels * 2 / 64), look(pixels);
    line.Object().SetActive(false);
    stick.Object().SetActive(true);
    for (const float pixels : {3.f, 0.4f}) stick.SetSize({pixels * 2 / 64, 2}), look(pixels);
}

TEST_F(Stage, WallsHideAllButWhatAlwaysShows) {
    Add({0, 0, 1}, Blue);
    auto& mark = world->Make("Mark").Add<SpriteRenderer>();
    mark.SetSprite(Sprite::Whole(std::make_shared<Texture>(1, 1)));
    mark.SetSize({1, 1});
    mark.SetColor(Red);
    mark.GetTransform().SetPosition({0, 0, 2});
    EXPECT_EQ(Blue, Middle());
    // A relative path: the test has to run from the folder that holds content.
    world->Get<Resources>().SetFolder("content");
    mark.SetMaterial(world->Get<Resources>().Get<Material>("Marks/ThroughWalls"));
    EXPECT_EQ(Red, Middle());
}

TEST_F(Stage, MirroredThingsShowTheirOuterSide) {
    MeshRenderer& piece = Add({0, 0, 5}, Red);
    // A negative scale reverses the winding of the triangles, so the choice of the side to draw
    // must be reversed with it. Turned by 180 degrees, the piece shows its back, which is not
    // drawn.
    piece.GetTransform().SetLocalScale({-1, 1, 1});
    EXPECT_EQ(Red, Middle());
    piece.GetTransform().SetEulerAngles({0, 180, 0});
    EXPECT_EQ(Black, Middle());
}

TEST_F(Stage, StretchedSlopesAreLitLikeSteepOnes) {
    auto& sun = world->Make("Sun").Add<Light>();
    sun.SetKind(Light::Kind::Sun);
    sun.GetTransform().SetEulerAngles({60, 0, 0});
    auto slope = [&](float deep, float stretch) {  // leans back by as many metres
        MeshData data = square->Data();
        for (Vertex& vertex : data.Vertices) {
            vertex.Position.z = vertex.Position.y * deep;
            // At right angles to the slope: its direction is (0, 1, deep), and the product with
            // (0, deep, -1) is 0.
            vertex.Normal = Vector3{0, deep, -1}.Normalized();
        }
        auto& renderer = world->Make("Slope").Add<MeshRenderer>();
        renderer.SetMesh(std::make_shared<Mesh>(std::move(data)));
        renderer.SetMaterial(std::make_shared<Material>());
        renderer.GetTransform().SetPosition({0, 0, 8});
        renderer.GetTransform().SetLocalScale({1, 1, stretch});
        world.Frame();
        const float seen = world->Get<Graphics>().Picture()->Pixel(32, 32).g;
        // Leaves the place free, so the next slope is seen alone.
        renderer.Object().SetActive(false);
        return seen;
    };
    // Both slopes have the same shape in the world. The stretch by 3 must divide the normal's z:
    // (0, 1, -1) becomes (0, 1, -1/3), which points along (0, 3, -1) like that of the steep one.
    // Multiplying would give (0, 1, -3).
    EXPECT_NEAR(slope(3, 1), slope(1, 3), 0.01f);
    // Shows that the light depends on the slope at all; without this the check above could pass on
    // two equal greys.
    EXPECT_GT(std::abs(slope(3, 1) - slope(0.1f, 1)), 0.05f);
}

TEST_F(Stage, AShadowFollowsAndLeavesNoTrace) {
    auto& sun = world->Make("Sun").Add<Light>();
    sun.SetKind(Light::Kind::Sun);
    sun.SetShadows(true);
    sun.GetTransform().SetEulerAngles({45, 0, 0});
    Add({0, 0, 8}, Color::White(), 8).SetMaterial(std::make_shared<Material>());
    // The light falls at 45 degrees, so from y = 2, z = 6 it meets the wall at z = 8 at y = 0. At
    // x = -0.8 the shadow lies on column 6, at 0.8 on column 57, the two places looked at.
    Transform& above = Add({-0.8f, 2, 6}, Color::White(), 0.6f).GetTransform();  // out of sight
    const auto left = [&] { return At(6, 32).g; };
    const auto right = [&] { return At(57, 32).g; };
    // Its result is dropped: it only runs one more frame before the measuring.
    right();
    const float lit = right(), dark = left();
    ASSERT_GT(lit, dark + 0.1f);
    // Ends at 0.8, so the shadow has changed sides: left must now be as bright as right was, and
    // right as dark as left was.
    for (const float x : {0.8f, -0.8f, 0.8f}) above.SetPosition({x, 2, 6}), right(), right();
    for (int look = 0; look < 40; ++look) {  // in the end it counts as a thing that stands still
        // Compared exactly, since even a faint rest of the old shadow would count as a trace.
        ASSERT_EQ(lit, left()) << look;
        ASSERT_EQ(dark, right()) << look;
    }
}

TEST_F(Stage, SheetsLieOverTheWorldClippedAndMasked) {
    Add({0, 0, 5}, Blue);
    // Appends four corners and two triangles, with indices counted from the corners already there.
    // The reference points into Batches, so a further rectangle on the same sheet may leave it
    // dangling.
    auto rectangle = [](Sheet& sheet, Rect area, Color color) -> Sheet::Batch& {
        const auto base = static_cast<std::uint32_t>(sheet.Corners.size());
        for (const Vector2 at : {area.Min(), Vector2{area.x, area.Max().y}, area.Max(), Vector2{area.Max().x, area.y}})
            sheet.Corners.push_back({{at.x, at.y, 0}, {}, color});
        const auto first = static_cast<std::uint32_t>(sheet.Indices.size());
        for (const std::uint32_t corner : {0, 1, 2, 0, 2, 3}) sheet.Indices.push_back(base + corner);
        sheet.Batches.push_back({.First = first, .Count = 6});
        return sheet.Batches.back();
    };
    Sheet below(*world), above(*world);
    // Pixel 40 is therefore unit 4 and pixel 24 is unit -4, and a rectangle from -16 to 16 fills
    // the window.
    below.Place = above.Place = Matrix::Place({32, 32, 0}, {}, {2, 2, 2});  // units of two pixels from the middle
    below.Order = 1, above.Order = 2;
    auto& masked = rectangle(above, {-16, -16, 32, 32}, Green);
    masked.Mask.Picture =
        std::make_shared<Texture>(2, 1, std::vector{Color32(255, 255, 255, 0), Color32()}, Texture::Filter::Pixels);
    // Spreads the mask over units -8 to 8: its clear left pixel hides the green at column 24, the
    // right one lets it through at column 40.
    masked.Mask.X = masked.Mask.Y = {-8, -8, 8, 8}, masked.Mask.U = masked.Mask.V = {0, 0, 1, 1};
    auto& clipped = rectangle(below, {-16, -16, 32, 32}, Red);
    // Only y from 0 to 16 remains, so the red is there at row 40 and cut away at row 24.
    clipped.Clipped = true, clipped.Clip = {-16, 0, 32, 16};
    EXPECT_EQ(Red, At(24, 40));
    EXPECT_EQ(Green, At(40, 40));
    EXPECT_EQ(Green, At(40, 24));
    EXPECT_EQ(Blue, At(24, 24));
    above.Visible = false;
    EXPECT_EQ(Red, At(40, 40));
    // In the world a sheet stands among other things.
    below.In = Sheet::Space::World;
    // At z = 7 the sheet stands behind the blue square at 5. Before lets it show all the same, and
    // at z = 2 it covers the square without that.
    below.Place = Matrix::Place({0, 0, 7}, {}, {0.1f, 0.1f, 0.1f});
    EXPECT_EQ(Blue, At(40, 40));
    below.Before = true;
    EXPECT_EQ(Red, At(40, 40)) << "he reads it";
    below.Before = false;
    below.Place = Matrix::Place({0, 0, 2}, {}, {0.1f, 0.1f, 0.1f});
    EXPECT_EQ(Red, At(40, 40));
}

TEST_F(Stage, EqualPiecesAreOneDraw) {
    const auto wood = Paint(Red);
    SceneObject& raft = world->Make("Raft");
    for (int i = 0; i < 300; ++i) {
        auto& piece = raft.AddChild("Piece").Add<MeshRenderer>();
        piece.SetMesh(square);
        piece.SetMaterial(wood);
        // Twenty columns and fifteen rows, 0.1 apart. At this scale a piece is 0.1 wide, so they
        // touch and one of them covers the middle.
        piece.GetTransform().SetLocalPosition(
            {static_cast<float>(i % 20) * 0.1f - 1, static_cast<float>(i / 20) * 0.1f - 1, 5});
        piece.GetTransform().SetLocalScale({0.05f, 0.05f, 0.05f});
    }
    EXPECT_EQ(Red, Middle());
    // Possible because the pieces share both mesh and material.
    EXPECT_EQ(1, world->Get<Graphics>().LastFrame().Draws);
    auto faded = std::make_shared<PropertyBlock>();
    faded->SetFloat("_Opacity", 0.5f);
    for (MeshRenderer* piece : raft.GetAllBelow<MeshRenderer>()) piece->SetProperties(faded);
    EXPECT_EQ((Color{0.5f, 0, 0}), Middle());
}

TEST_F(Stage, ParticlesStayInTheWorldAndEndInTime) {
    auto& sparks = world->Make("Sparks", false).Add<Particles>();
    ParticleEffect effect;
    // All 40 appear at once and live for 2 seconds. After 1.5 the effect must still be playing;
    // 0.6 later, past 2, it must have ended.
    effect.Rate = 0, effect.Burst = 40, effect.Duration = 0.5f, effect.Loop = false;
    effect.Life = {2, 2}, effect.Speed = {0, 0}, effect.Size = {1, 1};
    effect.ColorOverLife = {Red}, effect.Glow = true;
    sparks.SetEffect(effect);
    sparks.GetTransform().SetPosition({0, 0, 5});
    sparks.Object().SetActive(true);
    EXPECT_GT(Middle().r, 0.9f);
    // Only the source moves away. Those already born stay where they are, in the middle of the
    // picture.
    sparks.GetTransform().SetPosition({30, 0, 5});
    EXPECT_GT(Middle().r, 0.9f);
    world.Seconds(1.5);
    EXPECT_TRUE(sparks.IsPlaying());
    world.Seconds(0.6);
    EXPECT_FALSE(sparks.IsPlaying());
    EXPECT_EQ(Black, Middle());

    sparks.GetTransform().SetPosition({0, 0, 5});
    sparks.Play();
    EXPECT_GT(Middle().r, 0.9f);
    // Stop lets the living ones go on, while Clear below takes them away at once.
    sparks.Stop();
    EXPECT_GT(Middle().r, 0.9f);
    sparks.Clear();
    EXPECT_EQ(Black, Middle());

    // The particles are at height 0: a roof at 1 hides them, one at -1 does not. The four pixels
    // are equal, so it does not matter which of them is read.
    auto roofs = std::make_shared<Texture>(2, 2, std::vector(4, Particles::RoofPixel(1)), Texture::Filter::Pixels);
    sparks.SetRoofs(roofs, 10);
    sparks.Play();
    EXPECT_EQ(Black, Middle()) << "it is under a roof";
    roofs->Pixels() = std::vector(4, Particles::RoofPixel(-1));
    roofs->Apply();
    EXPECT_GT(Middle().r, 0.9f) << "it is above one";

    effect.Shape = "Parts/Crate", effect.Glow = false;
    sparks.SetEffect(effect);
    sparks.Play();
    EXPECT_GT(Middle().r, 0.05f);
    EXPECT_LT(Middle().g, Middle().r);

    sparks.Object().SetActive(false);
    sparks.Play();
    EXPECT_FALSE(sparks.IsPlaying());  // who waits for its end would wait for ever
}

TEST_F(Stage, BonesBendAMeshAndItsOutlineAlike) {
    MeshData data = square->Data();
    // One entry for each corner in the mesh's order: lower left, upper left, upper right, lower
    // right. A weight of 255 is the whole.
    data.Weights = {
        {{0}, {255}}, {{1}, {255}}, {{1}, {255}}, {{0}, {255}}};  // the upper corners follow the second bone
    // Leads from the mesh to each bone at rest. The second rests at y = 1, so an upper corner
    // becomes 0 there, and the bone's own place lifts it to 1 again.
    data.Rest = {Matrix(), Matrix::Place({0, -1, 0}, {}, {1, 1, 1})};
    const auto skin = std::make_shared<Mesh>(std::move(data));
    SceneObject& body = world->Make("Body");
    body.GetTransform().SetPosition({0, 0, 5});
    SceneObject &hip = body.AddChild("Hip"), &head = body.AddChild("Head");
    head.GetTransform().SetLocalPosition({0, 1, 0});
    const std::vector<Ref<Transform>> bones{&hip.GetTransform(), &head.GetTransform()};
    auto add = [&](Color color) -> SkinnedRenderer& {
        auto& renderer = body.AddChild("Skin").Add<SkinnedRenderer>();
        renderer.SetMesh(skin);
        renderer.SetBones(bones);
        renderer.SetMaterial(Paint(color));
        return renderer;
    };
    SkinnedRenderer& first = add(Red);
    EXPECT_EQ(Red, At(32, 60));
    // Takes the upper corners down to y = 0, so the square fills only the lower half, rows 0 to
    // 32.
    head.GetTransform().SetLocalPosition({0, 0, 0});
    EXPECT_EQ(Black, At(32, 60));
    EXPECT_EQ(Red, At(32, 10));
    first.Destroy();
    SkinnedRenderer& second = add(Green);
    second.GetTransform().SetLocalPosition({9, 9, 9});  // only the bones' places count
    EXPECT_EQ(Black, At(32, 60));
    EXPECT_EQ(Green, At(32, 10));
    second.SetRootBone(&body.GetTransform());
    // The corners land at y = 8 and 9, while the root bone stays in view. No draw at all means
    // that the bounds went by the bent shape.
    for (SceneObject* bone : {&hip, &head}) bone->GetTransform().SetLocalPosition({0, 9, 0});
    EXPECT_EQ(Black, Middle());
    EXPECT_EQ(0, world->Get<Graphics>().LastFrame().Draws) << "it is bent out of the picture";
}

TEST_F(Stage, SmallerThingsShowTheirSimplerLevel) {
    MeshRenderer &fine = Add({0, 0, 5}, Red), &rough = Add({0, 0, 5}, Blue);
    SceneObject& object = world->Make("Group");
    // The numbers are shares of the picture's height. The square is 2 metres high: at half height
    // 1 its share is 1, at 3 it is 0.33, and at 30 it is 0.03, below the last level, so nothing
    // shows.
    object.Add<LevelsOfDetail>().SetLevels({{0.9f, {&fine}}, {0.2f, {&rough}}});
    EXPECT_EQ(Red, Middle());
    camera->SetHalfHeight(3);
    EXPECT_EQ(Blue, Middle());
    camera->SetHalfHeight(30);
    EXPECT_EQ(Black, Middle());
    object.Destroy();
    camera->SetHalfHeight(1);
    // Without the group both renderers draw again at the same depth, so either colour may win.
    EXPECT_NE(Black, Middle());
}

TEST_F(Stage, AToolInTheHandKeepsItsFullShape) {
    MeshData half = square->Data();
    // Keeps one triangle of two, so the count of triangles tells which mesh was drawn.
    half.Indices.resize(3);
    square->SetSimpler(std::make_shared<Mesh>(std::move(half)));
    world->Get<Graphics>().SetQuality(0);
    // Only in perspective does a thing get smaller with distance, and so reach its simpler mesh.
    camera->SetOrthographic(false);
    const MeshRenderer& tool = Add({0, 0, 0.7f}, Red, 0.4f);
    const auto triangles = [&](float metresAway) {
        tool.GetTransform().SetPosition({0, 0, metresAway});
        // Called for its frame alone, as the count belongs to the last frame drawn.
        Middle();
        return world->Get<Graphics>().LastFrame().Triangles;
    };
    EXPECT_EQ(2, triangles(0.7f));
    EXPECT_EQ(1, triangles(3));
}

TEST_F(Stage, EveryShaderBuildsInEveryForm) {
    gl::Open();
    int faults = 0;
    // A fault in a shader is counted through the log, so the listening has to begin before the
    // first one is built.
    Logged().Listen(camera, [&](const LogMessage& message) { faults += message.Kind == LogKind::Error; });
    for (const ShaderText& text : ShaderTexts())
        for (unsigned variant = 0; variant < Shader::Variants; ++variant) Shader::Get(text.Name).Use(variant);
    EXPECT_EQ(0, faults);
}
