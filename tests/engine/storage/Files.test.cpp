/*
 * Checks that Files writes, lists, copies, moves and deletes below the folders it was given, and
 * refuses what lies elsewhere or is read-only. The tests work on real files in a temporary folder
 * of their own. Refusals are checked twice where it matters: by the result and by what is on the
 * disk afterwards.
 */
#include "engine/storage/Files.h"

#include "tests/support/TestFolder.h"

#include <gtest/gtest.h>

using namespace engine;
using testing::Test;

namespace {

struct FilesTest : Test {
    TestFolder folder;
    // The folder is declared first because this and the path below are made from it.
    Files files{folder.Parts()};
    std::string save = folder.Path("saves/a/save.txt");
};

}  // namespace

TEST_F(FilesTest, WritesWholeFilesAndAppends) {
    EXPECT_EQ(std::nullopt, files.Read(save));
    // A missing file has no content and size -1, which tells it apart from an empty one with ""
    // and 0.
    EXPECT_EQ(-1, files.Size(save));
    // The length is given because the text begins with a zero byte, where a plain C string would
    // end.
    ASSERT_TRUE(files.Write(save, std::string_view("\0one", 4)));
    ASSERT_TRUE(files.Append(save, " two"));
    EXPECT_EQ(std::string("\0one two", 8), files.Read(save));
    ASSERT_TRUE(files.Write(save, ""));
    EXPECT_EQ("", files.Read(save));
    EXPECT_EQ(0, files.Size(save));
    EXPECT_EQ(std::vector<std::string>{"save.txt"},
              files.List(folder.Path("saves/a")));  // nothing half-written beside it
    // Neither a folder in the place of the file nor a file in the place of a folder is replaced;
    // the write just fails.
    EXPECT_FALSE(files.Write(folder.Path("saves/a"), "not over a folder"));
    EXPECT_EQ(std::vector<std::string>{"a"}, files.List(folder.Path("saves")));
    EXPECT_EQ(std::nullopt, files.Read(folder.Path("saves")));
    EXPECT_FALSE(files.Write(save + "/below a file", "x"));
    EXPECT_GT(files.FreeMegabytes(), 0);
}

TEST_F(FilesTest, CopiesMovesAndDeletesTrees) {
    files.Write(folder.Path("saves/a/b/1"), "1");
    files.Write(folder.Path("saves/a/2"), "2");
    ASSERT_TRUE(files.Copy(folder.Path("saves/a"), folder.Path("cache/copy")));
    files.Write(folder.Path("cache/moved/3"), "3");  // a move into a folder that is there joins the two
    ASSERT_TRUE(files.Move(folder.Path("cache/copy"), folder.Path("cache/moved")));
    // The paths are relative to the folder asked for and sorted, with those in subfolders
    // included.
    EXPECT_EQ((std::vector<std::string>{"2", "3", "b/1"}), files.ListBelow(folder.Path("cache/moved")));
    EXPECT_FALSE(files.FolderExists(folder.Path("cache/copy")));
    EXPECT_TRUE(files.Delete(folder.Path("cache")));
    // Deleting what is already gone counts as success.
    EXPECT_TRUE(files.Delete(folder.Path("cache")));
    EXPECT_EQ((std::vector<std::string>{"2", "b/1"}), files.ListBelow(folder.Path("saves/a")));
    EXPECT_FALSE(files.Copy(folder.Path("nowhere"), folder.Path("cache/x")));
    // A folder copied into itself would find its own copy again and again, so it is refused before
    // the target folder is made.
    EXPECT_FALSE(files.Copy(folder.Path("saves"), folder.Path("saves/a/backup")));
    EXPECT_FALSE(files.Move(folder.Path("saves"), folder.Path("saves/a/backup/deep")));
    EXPECT_FALSE(files.FolderExists(folder.Path("saves/a/backup")));
}

TEST_F(FilesTest, ContentIsReadOnlyAndOthersArentOwned) {
    // Made without Files, which would not write to content.
    std::filesystem::create_directories(folder.Path("content"));
    EXPECT_FALSE(files.Write(folder.Path("content/table.json"), "{}"));
    // The path is resolved before it is judged, so a detour through saves doesn't open content.
    EXPECT_FALSE(files.Delete(folder.Path("saves/../content")));
    EXPECT_TRUE(files.FolderExists(folder.Path("content")));

    files.MakeFolder(folder.Path("saves"));
    std::filesystem::create_symlink("/etc", folder.Path("saves/link"));
    // Owning is not the same as being allowed to write: content is owned but read-only. The link
    // is followed to its target outside, and "saves2" merely begins like "saves", so neither is
    // owned.
    const std::pair<std::string, bool> places[] = {{"saves/a", true},
                                                   {"content/x/y", true},
                                                   {"saves/../other", false},
                                                   {"saves/link/passwd", false},
                                                   {"saves2", false}};
    for (const auto& [place, owned] : places) EXPECT_EQ(owned, files.Owns(folder.Path(place))) << place;
}
