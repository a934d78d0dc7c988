/*
 * Builds one tile three times in a folder of its own and expects the same mesh each time: made
 * anew, built again, and built after its file was cut to half its length.
 */
#include "engine/navigation/WalkTile.h"

#include "engine/shapes/Workshop.h"
#include "tests/support/TestFolder.h"

#include <gtest/gtest.h>

#include <filesystem>

using namespace engine;

TEST(WalkTile, IsKeptAndMadeAnewWhereTheDiskHasSpoiltIt) {
    const TestFolder folder;
    workshop::Use("content", folder.Path());
    WalkTile tile;
    tile.Triangles = {{4, 0, 4}, {4, 0, 30}, {30, 0, 4}};
    tile.Build();
    const std::vector<unsigned char> made = tile.Mesh;
    ASSERT_FALSE(made.empty());
    tile.Build();
    EXPECT_EQ(made, tile.Mesh);

    int kept = 0;
    for (const auto& file : std::filesystem::directory_iterator(folder.Path() + "/ways"))
        std::filesystem::resize_file(file, file.file_size() / 2), ++kept;
    // One file after two builds: the second added none.
    EXPECT_EQ(1, kept);
    tile.Build();
    EXPECT_EQ(made, tile.Mesh);
    workshop::Use("content", "");
}
