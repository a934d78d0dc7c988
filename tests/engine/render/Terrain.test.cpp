/*
 * Measures a Terrain by its samples, heights, normals and the objects strewn over it. The fixture
 * gives one ground hills, dunes and a level spot before each test, and the first two tests query
 * it directly. The last copies that recipe, adds a rule for crates and puts it on a second ground,
 * against which the crates are then measured.
 */
#include "engine/render/Terrain.h"

#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct TerrainTest : testing::Test {
    TerrainTest() {
        TerrainRecipe recipe;
        // 128 at a step of 2 makes 64 cells, so 65 samples a side with 64 as the last index.
        recipe.Size = 128, recipe.Step = 2, recipe.Outskirts = 0;
        recipe.Layers = {{.Kind = GroundLayer::Form::Hills, .Height = 10, .Length = 40},
                         {.Kind = GroundLayer::Form::Dunes, .Height = 3, .Length = 20}};
        recipe.Spots = {{.Name = "Camp", .At = {20, -10}, .Radius = 8, .Fade = 6, .Height = 3}};
        ground.SetRecipe(recipe);
    }
    // Must stand before ground, whose initializer makes its object in this world.
    TestWorld world;
    Terrain& ground = world->Make("Ground").Add<Terrain>();
};

}  // namespace

TEST_F(TerrainTest, HeightsAreTheSamplesAndTwoFlatTrianglesBetweenThem) {
    const HeightSamples& samples = ground.Samples();
    EXPECT_EQ(65, samples.Side);
    const float left = samples.Origin.x + 7 * samples.Step, near = samples.Origin.y + 9 * samples.Step;
    EXPECT_FLOAT_EQ(samples.At(7, 9), ground.HeightAt({left, 0, near}));
    // a and b end the diagonal that splits the cell. At 3/4 along x and 1/4 along z, a weighs 1 -
    // 3/4, b 1/4 and right 3/4 - 1/4.
    const float a = samples.At(7, 9), b = samples.At(8, 10), right = samples.At(8, 9), far = samples.At(7, 10);
    const float quarter = samples.Step / 4;
    EXPECT_NEAR((a + b) / 2, ground.HeightAt({left + 2 * quarter, 0, near + 2 * quarter}), 1e-4f);
    EXPECT_NEAR(a / 4 + right / 2 + b / 4, ground.HeightAt({left + 3 * quarter, 0, near + quarter}), 1e-4f);
    EXPECT_NEAR(a / 4 + far / 2 + b / 4, ground.HeightAt({left + quarter, 0, near + 3 * quarter}), 1e-4f);
    // Beyond the edge the nearest sample counts, here the far corner.
    EXPECT_FLOAT_EQ(samples.At(64, 64), ground.HeightAt({1000, 0, 1000}));
}

TEST_F(TerrainTest, NamedSpotsAreLevel) {
    EXPECT_NEAR(3, ground.HeightAt({20, 0, -10}), 1e-4f);
    // 4 off along both axes is about 5.7 from the middle, within the radius of 8.
    EXPECT_NEAR(3, ground.HeightAt({24, 0, -14}), 1e-4f);
    EXPECT_GT(ground.NormalAt({20, 0, -10}).y, 0.9999f);
    // Places are taken relative to the object, so 120 - 100 finds the spot at 20, but the 5 isn't
    // added to the height.
    ground.GetTransform().SetPosition({100, 5, 0});
    EXPECT_NEAR(3, ground.HeightAt({120, 0, -10}), 1e-4f);  // over its own
}

TEST_F(TerrainTest, StrewnObjectsStandOnTheGroundWhereTheRuleLetsThem) {
    TerrainRecipe recipe = ground.Recipe();
    recipe.Strewn = {{.Shape = "Parts/Crate",
                      .Density = 0.02f,
                      .Slope = {0, 10},
                      .Spot = "Camp",
                      .Distance = {0, 40},
                      .Objects = true}};
    // Made inactive, so that the recipe is in place before the object comes to life.
    SceneObject& object = world->Make("Place", false);
    Terrain& place = object.Add<Terrain>();
    place.SetRecipe(recipe);
    object.SetActive(true);
    // Without crates the loop below would pass and check nothing.
    ASSERT_GT(object.ChildCount(), 5u);
    for (const SceneObject* crate : object.Children()) {
        const Vector3 at = crate->GetTransform().Position();
        EXPECT_NEAR(place.HeightAt(at), at.y, 1e-3f);
        EXPECT_GT(place.NormalAt(at).y, std::cos(10.1f * ToRadians));
        EXPECT_LE(Distance(at.xz(), {20, -10}), 40);
    }
}
