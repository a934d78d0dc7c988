#include "engine/shapes/Solids.h"

#include <gtest/gtest.h>

#include <map>

using namespace engine;

namespace {

Solid Made(const char* text, bool rough = false) { return MakeSolid(Recipe::Parse(text, text), rough, 5); }

// Edges that aren't run through once in each direction.
int OpenEdges(const Polygons& mesh) {
    std::map<std::pair<int, int>, int> edges;
    for (const Polygons::Face& face : mesh.Faces)
        for (std::size_t i = 0; i < face.Corners.size(); ++i) {
            const int a = face.Corners[i], b = face.Corners[(i + 1) % face.Corners.size()];
            edges[std::minmax(a, b)] += a < b ? 1 : -1;
        }
    int open = 0;
    for (auto& [edge, balance] : edges) open += balance != 0;
    return open;
}

}  // namespace

TEST(Solids, AreClosedAndAsLargeAsTold) {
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
        {R"({"tube": [[0, 0, 0], [0, 0, 1]], "radius": 0.05, "strands": 3})", 0.004f},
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
            EXPECT_EQ(0, OpenEdges(solid.Mesh)) << text << rough;
            if (!rough) {
                EXPECT_NEAR(volume, solid.Mesh.Volume(), volume * 0.06f) << text;
            }
        }
    for (int seed = 1; seed < 40; ++seed) {
        const Solid rock = MakeSolid(Recipe::Parse(R"({"rock": [2, 1, 1]})", ""), false, seed);
        EXPECT_EQ(0, OpenEdges(rock.Mesh)) << seed;
        EXPECT_GT(rock.Mesh.Volume(), 0.6f) << seed;
    }
}
