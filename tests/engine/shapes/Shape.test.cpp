/*
 * Checks the way of a shape from its JSON recipe through ShapeMaker to meshes, children and
 * colliders on a scene object, and its way to the disk and back. The first tests build shapes
 * directly from recipes; the later ones go through Shape::Get, which reads the folders that
 * workshop::Use has set. Those folders are shared by the whole process, so a test that changes
 * them points them back at the game's content when it ends. The palette is shared too and must be
 * loaded before the content folder is swapped for an empty one.
 */
#include "engine/shapes/Shape.h"

#include "engine/core/Log.h"
#include "engine/core/Signal.h"
#include "engine/physics/Colliders.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/shapes/Palette.h"
#include "engine/shapes/ShapeMaker.h"
#include "engine/shapes/Workshop.h"
#include "tests/support/TestFolder.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

#include <thread>

using namespace engine;

namespace {

std::shared_ptr<Shape> Cart() {
    // Being static, the recipe can be used by the lambda below without a capture and handed out by
    // reference.
    static const Recipe wheel =
        Recipe::Parse(R"({"solids": [{"turned": [[0.3, -0.05], [0.3, 0.05]], "colour": "wood"}]})", "wheel");
    // This gives one plain box, a wheel that is mirrored into two, and a lamp of two materials.
    // The wheel is made of wood, and the exchange of colours turns it to sky.
    static const Recipe cart = Recipe::Parse(R"({"solids": [
        {"box": [2, 0.1, 1], "at": [0, 0.5, 0]},
        {"name": "Wheel", "shape": "Wheel", "colours": {"wood": "sky"}, "at": [0.7, 0.3, 0.6], "turn": [90, 0, 0], "mirror": "x"},
        {"name": "Lamp", "at": [1, 1, 0], "solids": [{"ball": 0.1, "material": "glow"}, {"ball": 0.15, "material": "glass"}]}]})",
                                             "cart");
    ShapeMaker maker([](const std::string&) -> const Recipe& { return wheel; });
    return maker.Make("Cart", cart);
}

// How far the mesh's mean colour is from one of the palette.
float Off(const Mesh& mesh, const char* name) {
    // The name must be in the palette, as the result of Find is used without a check.
    const Color wanted = *Palette::Get().Find(name);
    Color sum{0, 0, 0, 0};
    for (const Vertex& vertex : mesh.Data().Vertices)
        sum = sum + Color(vertex.Color) * (1.f / static_cast<float>(mesh.Data().Vertices.size()));
    // The differences of red, green and blue are added up and alpha is left out. The mean is taken
    // over vertices, not over area, so callers allow some distance.
    return std::abs(sum.r - wanted.r) + std::abs(sum.g - wanted.g) + std::abs(sum.b - wanted.b);
}

}  // namespace

TEST(Shape, NamedSolidsBecomeChildrenThatCodeFinds) {
    TestWorld world;
    SceneObject& object = world->Make("Cart");
    // A child of this name is there before the shape comes. PutOn takes it over instead of adding
    // a second Lamp, so the count is 3: this one and two wheels.
    object.AddChild("Lamp").GetTransform().SetLocalPosition({5, 5, 5});
    Cart()->PutOn(object);

    EXPECT_EQ(3u, object.ChildCount());
    const auto wheels = object.Children();
    EXPECT_TRUE(About({0.7f, 0.3f, 0.6f}, wheels[1]->GetTransform().LocalPosition()));
    // The mirror in x turns 0.7 into -0.7 and leaves y and z as they are.
    EXPECT_TRUE(About({-0.7f, 0.3f, 0.6f}, wheels[2]->GetTransform().LocalPosition()));
    for (int i : {1, 2}) EXPECT_LT(Off(*wheels[i]->Get<MeshRenderer>()->Mesh(), "sky"), 0.2f);
    // The exchange of colours was given for the wheel alone, so the body stays wood.
    EXPECT_LT(Off(*object.Get<MeshRenderer>()->Mesh(), "wood"), 0.2f);
    EXPECT_TRUE(object.Get<BoxCollider>());
    // What the template had placed stays there, and each material has its part of the mesh.
    EXPECT_EQ(5, wheels[0]->GetTransform().LocalPosition().x);
    EXPECT_EQ(2u, wheels[0]->Get<MeshRenderer>()->Materials().size());
    EXPECT_EQ(2u, wheels[0]->Get<MeshRenderer>()->Mesh()->PartCount());
}

TEST(Shape, TwoMirrorsMakeFour) {
    // Each mirrored axis doubles the count: the foot at (1, 0, 2) also stands at (-1, 0, 2), (1,
    // 0, -2) and (-1, 0, -2).
    const Recipe recipe =
        Recipe::Parse(R"({"solids": [{"name": "Foot", "mirror": "xz", "box": 0.1, "at": [1, 0, 2]}]})", "");
    const auto shape = ShapeMaker([&](const std::string&) -> const Recipe& { return recipe; }).Make("", recipe);
    ASSERT_EQ(4u, shape->Body().Children.size());
    for (const float x : {-1.f, 1.f})
        for (const float z : {-2.f, 2.f})
            EXPECT_EQ(1, std::count_if(shape->Body().Children.begin(), shape->Body().Children.end(),
                                       [&](const ShapePart& foot) {
                                           return About({x, 0, z}, foot.At);
                                       }));
}

TEST(Shape, CollidersLeaveDoorwaysOpen) {
    // A plain box or ball gets the collider of its form, and a turned solid gets a box. The wall
    // in the third case reaches from y = -1.5 to 1.5 and its cut from -1.5 to 0.5, which is a
    // doorway that a box would close, so it needs a mesh. The wall of two boxes keeps its gap from
    // x = -0.5 to 0.5 because each box has a collider of its own.
    const struct {
        const char* Text;
        std::vector<ShapeCollider::Kind> Kinds;
    } cases[] = {
        {R"({"box": [4, 3, 0.2]})", {ShapeCollider::Box}},
        {R"({"turned": [[0.3, 0], [0.3, 1]]})", {ShapeCollider::Box}},
        {R"({"box": [4, 3, 0.2], "cut": {"box": [1, 2, 1], "at": [0, -0.5, 0]}})", {ShapeCollider::Mesh}},
        {R"({"box": [[-2, 0, 0], [-0.5, 3, 0.2]]}, {"box": [[0.5, 0, 0], [2, 3, 0.2]]})",
         {ShapeCollider::Box, ShapeCollider::Box}},
        {R"({"ball": 1})", {ShapeCollider::Sphere}},
    };
    for (auto& [text, kinds] : cases) {
        // The brackets of the list are added here, so one case can hold several solids.
        const Recipe recipe = Recipe::Parse(std::string(R"({"solids": [)") + text + "]}", text);
        const auto shape = ShapeMaker([&](const std::string&) -> const Recipe& { return recipe; }).Make("", recipe);
        std::vector<ShapeCollider::Kind> made;
        for (const ShapeCollider& collider : shape->Body().Colliders) made.push_back(collider.Is);
        EXPECT_EQ(kinds, made) << text;
        // The ball of radius 1 is the deepest case with 2; the box that cuts the doorway is deeper
        // than the wall but adds nothing to the bounds.
        EXPECT_LT(shape->GetBounds().Size.z, 2.1f) << text;
    }
}

TEST(Shape, IsKeptWholeOrNotAtAll) {
    const std::string bytes = ShapeMaker::Pack(*Cart());
    const auto back = ShapeMaker::Unpack("Cart", bytes);
    ASSERT_TRUE(back);
    // Packing again must give the same bytes, which compares everything that is stored without
    // naming the fields.
    EXPECT_EQ(bytes, ShapeMaker::Pack(*back));
    // Cuts the data short at each of the first 50 lengths and then in growing steps, at length
    // 1000 for example by 21, so that long data doesn't take long.
    for (std::size_t length = 0; length < bytes.size(); length += 1 + length / 50)
        EXPECT_FALSE(ShapeMaker::Unpack("Cart", bytes.substr(0, length))) << length;
}

TEST(Shape, AnUnknownNameShowsACrate) {
    EXPECT_EQ(Shape::Get("Parts/Crate")->GetBounds(), Shape::Get("No/Such")->GetBounds());
    // A name that climbs out of the folder gives a shape with triangles too, so callers get
    // something to show.
    EXPECT_TRUE(Shape::Get("../../secret")->Body().Near->Corners());
}

TEST(Shape, EachFaultOfATextIsOneLineAndWhatNobodyCanReadIsACrate) {
    // This must come before the folders are changed below, because the palette would otherwise be
    // looked for in the test's own folder.
    workshop::Use("content", "build/cache");
    Palette::Get();  // the game's own, which is read once
    const TestFolder folder;
    workshop::Use(folder.Path("content"), folder.Path("cache"));
    const float crate = 0.8f;
    // Line is a part of the one message that is expected, or empty when there should be none.
    // Width tells what is shown: 1 where the good solids are kept, the crate's width where nothing
    // usable is left. A fault that occurs twice, like the colour "woood", is still told once. In
    // Circle the reference to itself is dropped, so nothing stands at x = 3 and the width stays 1.
    const struct {
        const char *Name, *Text, *Line;
        float Width;
    } cases[] = {
        {"Whole", R"({"solids": [{"box": 1}]})", "", 1},
        {"Broken", R"({"solids": [{"box": 1])", "Missing", crate},
        {"Empty", "{}", "no solids", crate},
        {"Word", R"({"solids": [{"box": 1, "bevvel": 0.1, "row": 3, "step": 0}]})", "bevvel", 1},
        {"Color", R"({"solids": [{"box": 1, "colour": "woood"}, {"box": 1, "colour": "woood"}]})", "woood", 1},
        {"Axis", R"({"solids": [{"box": 1, "bend": 0.01, "along": "up"}]})", "\"up\" is none of x, y, z", 1},
        {"Using", R"({"solids": [{"shape": "Gone", "row": 2, "step": 0}]})", "no shape \"Gone\"", crate},
        {"Circle", R"({"solids": [{"box": 1}, {"shape": "Circle", "at": [3, 0, 0]}]})", "made of itself", 1},
    };
    std::vector<std::string> lines;
    struct : Trackable {
    } listener;
    Logged().Listen(&listener, [&](const LogMessage& message) { lines.push_back(message.Text); });
    for (auto& [name, text, line, width] : cases) {
        lines.clear();
        folder.Write(std::string("content/shapes/") + name + ".json", text);
        // Get makes the shape and logs its faults during the call, so it has to run before the
        // lines are counted.
        EXPECT_NEAR(width, Shape::Get(name)->GetBounds().Size.x, 0.02f) << name;
        // It stops the test here when the count is wrong, because lines[0] is read next.
        ASSERT_EQ(*line ? 1u : 0u, lines.size()) << name;
        if (*line) {
            EXPECT_NE(std::string::npos, lines[0].find(line)) << lines[0];
        }
    }
    // What has faults is made anew in the next run, so that they are told again.
    const std::filesystem::directory_iterator kept(folder.Path("cache/shapes"));
    // Only Whole had no fault, so its file is the only one kept.
    EXPECT_EQ(1, std::distance(begin(kept), end(kept)));
    workshop::Use("content", "");
}

TEST(Shape, ItsTrianglesWaitOnTheDiskAndAreMadeAnewWhenTheyAreGone) {
    workshop::Use("content", "build/cache");
    Palette::Get();
    const TestFolder folder;
    workshop::Use(folder.Path("content"), folder.Path("cache"));
    folder.Write("content/shapes/Pot.json",
                 R"({"solids": [{"box": 1}, {"name": "Lid", "ball": 0.3, "at": [0, 2, 0]}]})");
    const auto shape = Shape::Get("Pot");
    const Mesh& lid = *shape->Body().Children.at(0).Near;
    // After Get the triangles are not in memory; Read fetches them when they are needed.
    EXPECT_TRUE(lid.Data().Vertices.empty());
    const MeshData kept = lid.Read();
    EXPECT_EQ(lid.GetBounds(), Mesh(kept).GetBounds());
    // With the stored file gone, the next Read has to build the lid from its recipe again and must
    // come to the same triangles.
    std::filesystem::remove_all(folder.Path("cache"));
    const MeshData anew = lid.Read();
    // The number of corners is known without the triangles being loaded.
    EXPECT_EQ(lid.Corners(), anew.Indices.size());
    EXPECT_EQ(kept.Indices, anew.Indices);
    EXPECT_EQ(lid.GetBounds(), Mesh(anew).GetBounds());
    workshop::Use("content", "");
}

TEST(Workshop, KeepsWhatIsUsedAndForgetsTheRest) {
    const TestFolder folder;
    const std::string cache = folder.Path("cache");
    workshop::Use("content", cache);
    for (const int hash : {1, 2, 3}) workshop::Keep("shapes", static_cast<std::uint64_t>(hash), "made");
    // The zeros are padding for a hash of one digit; a longer hash would give a wrong name.
    auto file = [&](int hash) { return cache + "/shapes/000000000000000" + std::to_string(hash); };
    const auto now = std::filesystem::file_time_type::clock::now();
    std::filesystem::last_write_time(file(1), now - std::chrono::hours(24 * 50));
    std::filesystem::last_write_time(file(2), now - std::chrono::hours(24 * 70));
    // Reading a kept file renews its time, so hash 1 is fresh again despite its 50 days. Hash 2
    // must not be asked for before the cleaning, or it would be renewed as well.
    EXPECT_EQ("made", workshop::Kept("shapes", 1));
    EXPECT_GT(std::filesystem::last_write_time(file(1)), now - std::chrono::hours(1)) << "it is in use";
    // The folder's own time decides whether cleaning is due, so it is set back by more than a day.
    std::filesystem::last_write_time(cache, now - std::chrono::hours(25));
    workshop::Use("content", cache);  // the next day
    // The old file may go a little after Use has returned, so this waits for it, at most 500 times
    // 10 ms, or 5 seconds.
    for (int tries = 0; tries < 500 && std::filesystem::exists(file(2)); ++tries)
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    EXPECT_FALSE(workshop::Kept("shapes", 2));
    EXPECT_TRUE(workshop::Kept("shapes", 1) && workshop::Kept("shapes", 3));
    workshop::Use("content", "");
}
