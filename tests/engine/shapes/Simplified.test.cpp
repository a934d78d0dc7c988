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
            if (!shape->Body().Near) continue;
            const MeshData& mesh = shape->Body().Near->Data();
            const float error = shape->GetBounds().Size.Length() * 0.03f;
            const MeshData plain = Simplified(mesh, error);
            first += mesh.Indices.size(), last += plain.Indices.size();
            const Bounds before = Mesh(mesh).GetBounds(), after = Mesh(plain).GetBounds();
            EXPECT_LT((before.Size - after.Size).Length(), 3 * error);
            ASSERT_EQ(mesh.Parts.size(), plain.Parts.size());
            for (std::size_t i = 0; i < mesh.Parts.size(); ++i) EXPECT_GT(plain.Parts[i].Count, 0u);
        }
    EXPECT_LT(last * 2, first);
}

}  // namespace
