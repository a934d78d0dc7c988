/*
 * Checks the solids that MakeSolid builds from recipes and the cutting of their polygon meshes.
 * Nearly all tests ask whether a mesh is closed, and most compare its volume with one worked out
 * by hand, since a wrong or missing face shows in one or the other. The first tests go from recipe
 * text to finished solid; the last two work directly on the polygons with Slice and Subtract.
 */
#include "engine/shapes/Solids.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

// The text serves also as the recipe's name, and the fixed last number is the seed, so each run
// builds the same solid.
Solid Made(const char* text, bool rough = false) { return MakeSolid(Recipe::Parse(text, text), rough, 5); }

}  // namespace

TEST(Solids, AreClosedAndAsLargeAsTold) {
    // The volumes follow from plain geometry. A box tapered to 0 is a pyramid with a third of its
    // volume, and bending and twisting keep 0.2 * 2 * 0.2 = 0.08. Of the two planes the first
    // leaves 0.5, and the slanted one takes a wedge of 0.5 * 0.5 / 2 = 0.125 more, which leaves
    // 0.375. The last cutter only reaches 0.25 into the corner, so it takes about 0.016.
    const struct {
        const char* Text;
        float Volume;
    } cases[] = {
        {R"({"box": [1, 2, 3], "bevel": 0})", 6},
        {R"({"box": [[0, 0, 0], [1, 1, 1]], "bevel": 0.01})", 1},
        {R"({"box": [1, 1, 1], "taper": 0, "bevel": 0})", 1 / 3.f},
        {R"({"box": [0.2, 2, 0.2], "bend": 60, "twist": 90, "bevel": 0})", 0.08f},
        {R"({"ball": 1, "sides": 32})", 4.19f},
        {R"({"tube": [[0, 0, 0], [0, 2, 0]], "radius": 0.5, "sides": 32, "bevel": 0})", 1.57f},
        {R"({"tube": [[0, 0, 0], [1, 1, 0], [2, 0, 1]], "radius": [0.1, 0.05], "smooth": true, "round": true})",
         0.053f},
        {R"({"tube": [[0, 0, 0], [0, 0, 1]], "radius": 0.05, "strands": 3})", 0.0054f},
        {R"({"ring": 1, "radius": 0.1, "sides": 16})", 0.19f},
        {R"({"turned": [[0.5, 0], [0.5, 1]], "sides": 32, "bevel": 0})", 0.785f},
        {R"({"turned": [[0, 0], [1, 1], [0, 2]], "lobes": [8, 0.05]})", 1.9f},
        {R"({"plate": [[0, 0], [0, 1], [1, 1], [1, 0]], "thick": 0.1, "bevel": 0})", 0.1f},
        {R"({"plate": [[0, 0], [1, 0], [1, 1], [0.5, 0.2], [0, 1]], "thick": [0.1, 0.01]})", 0.033f},
        {R"({"sheet": [[0, 0, 0], [2, 0, 0], [2, 0, 1], [0, 0, 1]], "thick": 0.1, "sag": 0})", 0.2f},
        {R"({"box": [1, 1, 1], "cut": {"plane": [0, 1, 0, 0]}, "bevel": 0})", 0.5f},
        {R"({"box": [1, 1, 1], "cut": [{"plane": [0, 1, 0, 0]}, {"plane": [1, 1, 0, 0]}], "bevel": 0})", 0.375f},
        {R"({"box": [1, 1, 1], "cut": {"box": [0.5, 2, 0.5]}, "bevel": 0})", 0.75f},
        {R"({"box": [1, 1, 1], "cut": {"box": [0.5, 0.5, 0.5], "at": [0.5, 0.5, 0.5]}})", 0.98f},
    };
    for (auto& [text, volume] : cases)
        for (const bool rough : {false, true}) {
            const Solid solid = Made(text, rough);
            EXPECT_TRUE(solid.Mesh.Closed()) << text << rough;
            // The rough form has to be closed too, but its volume is not held to the exact one.
            if (!rough) {
                // The 6 percent leave room for round forms made of flat sides, which hold a little
                // less than the true circle, and for bevels.
                EXPECT_NEAR(volume, solid.Mesh.Volume(), volume * 0.06f) << text;
            }
        }
    // A rock's form depends on its seed, so many are tried and only a lower limit is set for the
    // volume.
    for (int seed = 1; seed < 40; ++seed) {
        const Solid rock = MakeSolid(Recipe::Parse(R"({"rock": [2, 1, 1]})", ""), false, seed);
        EXPECT_TRUE(rock.Mesh.Closed()) << seed;
        EXPECT_GT(rock.Mesh.Volume(), 0.6f) << seed;
    }
}

TEST(Solids, StayClosedWhateverIsDoneToThem) {
    // These are pieces of JSON without the outer braces, so that forms can be joined to them
    // below.
    const char* solids[] = {R"("box": [0.4, 1, 0.3])",
                            R"("ball": [0.5, 0.2, 0.3])",
                            R"("tube": [[0, 0, 0], [0.3, 0.5, 0], [0.6, 0.6, 0.4]], "radius": [0.1, 0.04])",
                            R"("ring": 0.5, "radius": 0.08, "strands": 3)",
                            R"("coil": [0.2, 0.6, 3], "radius": 0.04)",
                            R"("turned": [[0.3, 0], [0.35, 0.5], [0.31, 0.5], [0.26, 0.05], [0, 0.05]])",
                            R"("plate": [[0, 0], [0.5, 0.1], [1, 0], [0.6, 0.3], [0.5, 0.8], [0.4, 0.3]])",
                            R"("plate": [[-0.3, -0.3], [-0.4, 0.3], [0, 0.1], [0.4, 0.4], [0.3, -0.4]], "thick": 0.1)",
                            R"("sheet": [[0, 0, 0], [1, 0, 0], [1, 0, 1], [0, 0, 1]])",
                            R"("rock": [1, 0.7, 0.8])"};
    const char* forms[] = {R"("taper": [1, 1.5, 0])",
                           R"("bend": [60, 90])",
                           R"("twist": 90)",
                           R"("dent": 0.05)",
                           R"("cut": {"plane": [1, 1, 0.3, 0.2]})",
                           R"("cut": {"ball": 0.25, "at": [0.1, 0.4, -0.1]})",
                           R"("bevel": 0.03)"};
    for (const char* solid : solids)
        for (const char* form : forms)
            for (const char* other : forms) {
                const std::string text = std::string("{") + solid + ", " + form + ", " + other + "}";
                const Solid made = Made(text.c_str());
                EXPECT_TRUE(made.Mesh.Closed()) << text;
                // A mesh with nothing left in it should not pass, so some volume is asked for as
                // well.
                EXPECT_GT(made.Mesh.Volume(), 0) << text;
                // Cuts and bends split faces, and this limit keeps two of them together from
                // multiplying the count.
                EXPECT_LT(made.Mesh.Faces.size(), 3000u) << text;
            }
}

TEST(Solids, SlicesKeepFacesThatLieInThePlane) {
    Polygons cube = Made(R"({"box": [1, 1, 1], "bevel": 0})").Mesh;
    // Slices across y at three heights. The outer two lie in the bottom and the top face and
    // change nothing; the middle one halves the four sides, so there are 4 * 2 + 2 = 10 faces.
    cube.Slice(1, {-0.5f, 0, 0.5f});
    EXPECT_EQ(10u, cube.Faces.size());
    EXPECT_TRUE(cube.Closed());
}

TEST(Solids, AreCutExactlyAlsoWhereSurfacesTouch) {
    // The pot is hollow from above, so unlike the cube it isn't convex.
    const Polygons cube = Made(R"({"box": [1, 1, 1], "bevel": 0})").Mesh,
                   pot =
                       Made(R"({"turned": [[0.5, 0], [0.5, 1], [0.3, 1], [0.3, 0.25]], "sides": 8, "bevel": 0})").Mesh;
    // The place counts through a grid of 5 * 5 * 5 shifts, from -0.5 to 0.5 in steps of 0.25.
    // Place 62 gives (2, 2, 2) and so no shift, where the cube lies exactly on itself; in others
    // faces, edges or corners meet.
    for (const Polygons& other : {cube, pot})
        for (int place = 0; place < 125; ++place) {
            Polygons moved = other;
            const Vector3 at =
                Vector3{float(place % 5), float(place / 5 % 5), float(place / 25)} * 0.25f - Vector3::One() * 0.5f;
            for (Vector3& point : moved.Points) point += at;
            // Subtract changes the polygons it is called on, so both are copied and each is cut by
            // the other as it was before.
            Polygons left = cube, rest = moved;
            left.Subtract(moved);
            rest.Subtract(cube);
            ASSERT_TRUE(left.Closed() && rest.Closed()) << place;
            // What both have in common is missing in both.
            ASSERT_NEAR(cube.Volume() - moved.Volume(), left.Volume() - rest.Volume(), 1e-3f) << place;
            // Cutting can only take away, so neither the volume nor the bounds may exceed the
            // cube's, apart from rounding.
            ASSERT_LT(left.Volume(), 1.001f);
            ASSERT_LE(left.GetBounds().Size.SqrLength(), cube.GetBounds().Size.SqrLength() + 1e-4f);
        }
}
