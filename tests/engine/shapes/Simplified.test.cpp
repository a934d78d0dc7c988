/*
 * Checks that meshes made plainer for a distant view keep their size, their parts and their
 * colours. One test runs the game's own shapes through Simplified and Thinned and compares bounds
 * and parts with the full mesh. The other builds a striped cloth by hand, where the right result
 * can be counted.
 */
#include "engine/shapes/Simplified.h"
#include "engine/shapes/Shape.h"
#include "engine/shapes/Workshop.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

// Of all shapes that the game has: what is seen from afar is plainer, yet as large, and nothing of it vanishes.
TEST(Simplified, KeepsSizeAndParts) {
    workshop::Use("content", "build/cache");
    std::size_t first = 0, last = 0;
    for (const char* folder : {"Props", "Raft", "Land", "Tools"})
        for (const std::string& name : workshop::List("shapes", folder)) {
            SCOPED_TRACE(name);
            const auto shape = Shape::Get(name);
            // A shape may have no mesh of its own, and then there is nothing to compare.
            if (!shape->Body().Near) continue;
            const MeshData mesh = shape->Body().Near->Read();
            // The allowed error grows with the shape: a diagonal of 2 gives 0.06, and the size may
            // then differ by less than 0.18.
            const float error = shape->GetBounds().Size.Length() * 0.03f;
            const MeshData plain = Simplified(mesh, error);
            first += mesh.Indices.size(), last += plain.Indices.size();
            const Bounds before = Mesh(mesh).GetBounds(), after = Mesh(plain).GetBounds();
            EXPECT_LT((before.Size - after.Size).Length(), 3 * error);
            // The loop below uses one index for both lists, so a difference has to end the test
            // here.
            ASSERT_EQ(mesh.Parts.size(), plain.Parts.size());
            const MeshData thin = Thinned(mesh);
            for (std::size_t i = 0; i < mesh.Parts.size(); ++i) {
                EXPECT_GT(plain.Parts[i].Count, 0u);
                EXPECT_GT(thin.Parts[i].Count, 0u);
            }
            EXPECT_LT((before.Size - Mesh(thin).GetBounds().Size).Length(), before.Size.Length() * 0.25f);
        }
    // Less than half of the corners may remain over all shapes together; a single simple shape may
    // keep more.
    EXPECT_LT(last * 2, first);
}

TEST(Simplified, StripesKeepTheirColours) {
    constexpr int Side = 12;
    MeshData cloth;
    for (int x = 0; x < Side; ++x)
        for (int y = 0; y < Side; ++y) {
            // Each square brings four vertices of its own, so neighbours share positions but no
            // indices, and the squares must be joined across that.
            const auto base = static_cast<std::uint32_t>(cloth.Vertices.size());
            for (const auto& [u, v] : {std::pair(0, 0), {0, 1}, {1, 1}, {1, 0}})
                cloth.Vertices.push_back({{static_cast<float>(x + u), static_cast<float>(y + v), 0},
                                          {0, 0, -1},
                                          x / 3 % 2 ? Color32(200, 40, 30) : Color32(230, 220, 200)});
            for (const std::uint32_t corner : {0, 1, 2, 0, 2, 3}) cloth.Indices.push_back(base + corner);
        }
    const MeshData plain = Simplified(cloth, 0.5f);
    // The cloth has 144 squares with 864 indices, so fewer than 216 may remain, which is less than
    // 72 triangles.
    EXPECT_LT(plain.Indices.size(), cloth.Indices.size() / 4);
    float red = 0;
    for (std::size_t i = 0; i < plain.Indices.size(); i += 3) {
        auto corner = [&](std::size_t c) -> const Vertex& { return plain.Vertices[plain.Indices[i + c]]; };
        EXPECT_EQ(corner(0).Color, corner(1).Color);
        EXPECT_EQ(corner(0).Color, corner(2).Color);
        const Vector3 a = corner(0).Position;
        // Only the red stripes have 200 here, the pale ones have 230. Half the length of the cross
        // product is the triangle's area.
        if (corner(0).Color.r == 200) red += Cross(corner(1).Position - a, corner(2).Position - a).Length() / 2;
    }
    // Columns 3 to 5 and 9 to 11 are red: 6 times 12 is 72, half of the cloth.
    EXPECT_NEAR(Side * Side / 2, red, 10);
}

}  // namespace
