/*
 * Checks reading of zip files, the limit on unpacked bundles, encryption and Base64. The archive
 * tests write their zip files with libzip and then read them with the engine's classes. The cipher
 * tests go there and back and also compare with a published example, since a mistake made alike in
 * both directions would otherwise not show.
 */
#include "engine/storage/Archive.h"

#include "engine/storage/AssetBundle.h"
#include "engine/storage/Cipher.h"
#include "tests/support/TestFolder.h"

#include <gtest/gtest.h>
#include <zip.h>

using namespace engine;

TEST(Archive, IsReadInChunksAndKeepsInsideItsFolder) {
    TestFolder folder;
    const std::string file = folder.Path("a.zip"), large(250'000, 'x');
    zip_t* zip = zip_open(file.c_str(), ZIP_CREATE, nullptr);
    // Only "large" gets the whole text, the others one byte. libzip reads the buffer when the file
    // is closed, so it must live until then.
    for (const char* name : {"../out", "large", "/etc/x", "a/../../x", "a\\..\\..\\x", "a/../b", "C:/x"})
        zip_file_add(zip, name, zip_source_buffer(zip, large.data(), *name == 'l' ? large.size() : 1, 0), 0);
    ASSERT_EQ(0, zip_close(zip));

    Archive archive(file);
    // Names that lead out of the folder, start at the root or carry a drive are left out. "a/../b"
    // stays, as it ends inside.
    ASSERT_EQ(2u, archive.Entries().size());
    EXPECT_EQ("large", archive.Entries()[0].Name);
    EXPECT_EQ(250'000, archive.Entries()[0].Size);
    EXPECT_EQ("a/../b", archive.Entries()[1].Name);
    ASSERT_TRUE(archive.Open(0));
    std::string read;
    int chunks = 0;
    // An empty chunk means the end, and no chunk at all a failure; both end the loop. 250,000
    // bytes come as 100,000, 100,000 and 50,000.
    for (; auto chunk = archive.Read(100'000); ++chunks) {
        if (chunk->empty()) break;
        read += *chunk;
    }
    EXPECT_EQ(3, chunks);
    EXPECT_EQ(large, read);
    EXPECT_FALSE(archive.Open(2));
    // After an Open that failed there is nothing to read from.
    EXPECT_EQ(std::nullopt, archive.Read(1));

    Files(folder.Parts()).Write(file, "not a zip");
    EXPECT_FALSE(Archive(file).Good());
    EXPECT_FALSE(Archive(folder.Path("absent")).Good());
}

// 300 KB that unpack to 600 MB.
TEST(Archive, ABundleStaysWithinWhatAGameNeeds) {
    TestFolder folder;
    // Six entries of 100 MB each, which pack so well because they hold a single letter.
    const std::string file = folder.Path("bomb.zip"), large(100 << 20, 'x');
    zip_t* zip = zip_open(file.c_str(), ZIP_CREATE, nullptr);
    for (const char* name : {"a", "b", "c", "d", "e", "f"})
        zip_file_add(zip, name, zip_source_buffer(zip, large.data(), large.size(), 0), 0);
    ASSERT_EQ(0, zip_close(zip));
    EXPECT_EQ(nullptr, AssetBundle::Load(file));
}

TEST(Cipher, ReadsWhatItWroteAndNothingElse) {
    const std::string key(32, 'k'), start(16, 's');
    for (std::size_t size : {0, 1, 15, 16, 17, 1000}) {
        const std::string text(size, 't');
        const auto secret = Encrypt(text, key, start);
        ASSERT_TRUE(secret);
        // Padding always adds 1 to 16 bytes: 15 become 16, but 16 become 32, and an empty text
        // still gives one block.
        EXPECT_EQ(size / 16 * 16 + 16, secret->size());
        EXPECT_EQ(text, Decrypt(*secret, key, start));
        // A wrong key may fail or give other bytes; it only must not give the text.
        EXPECT_NE(text, Decrypt(*secret, std::string(32, 'x'), start));
        // One byte less is no longer a multiple of 16.
        EXPECT_EQ(std::nullopt, Decrypt(secret->substr(1), key, start));
    }
    EXPECT_EQ(std::nullopt, Encrypt("x", "short", start));
    // NIST SP 800-38A, F.2.5: the first block
    const std::string nistKey = *FromBase64("YD3rEBXKcb4rc67whX13gR81LAc7YQjXLZgQowkU3/Q="),
                      nistStart = *FromBase64("AAECAwQFBgcICQoLDA0ODw==");
    // The example covers one block, so the block of padding that follows is cut off.
    EXPECT_EQ("9YxMBNbl8bp3nqv7X3v71g==",
              ToBase64(Encrypt(*FromBase64("a8G+4i5An5bpPX4Rc5MXKg=="), nistKey, nistStart)->substr(0, 16)));
}

TEST(Cipher, Base64) {
    const std::pair<std::string, std::string> cases[] = {
        {"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {"\xff\xfe", "//4="}};
    for (const auto& [bytes, text] : cases) {
        EXPECT_EQ(text, ToBase64(bytes));
        EXPECT_EQ(bytes, FromBase64(text));
    }
    // The padding must be there, must have the right length and must come only at the end.
    for (const char* bad : {"Zg", "Zg=", "Z===", "Z!==", "Zg==Zg==", "===="})
        EXPECT_EQ(std::nullopt, FromBase64(bad)) << bad;
}
