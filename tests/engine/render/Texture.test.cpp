/*
 * Sends small pictures through PNG and JPEG and back, and packs many into an Atlas. The PNG test
 * compares pixels exactly, the JPEG test only roughly. Both also feed in cut-off bytes, which must
 * give no texture. The atlas test fills pages first and reads them back afterwards.
 */
#include "engine/render/Texture.h"

#include "engine/render/Atlas.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

// Row 0 is the lowest. The picture has no symmetry, so a flip along either axis changes its
// pixels.
std::shared_ptr<Texture> Corners() {  // red below left, half clear green above right, blue elsewhere
    auto picture = std::make_shared<Texture>(3, 2, std::vector<Color32>(6, Color32(0, 0, 255)));
    picture->SetPixel(0, 0, Color32(255, 0, 0));
    picture->SetPixel(2, 1, Color32(0, 255, 0, 128));
    return picture;
}

}  // namespace

TEST(Texture, PngKeepsEveryByteAndTheWayUp) {
    const auto picture = Corners();
    const std::string bytes = picture->ToPng();
    const auto back = Texture::FromBytes(bytes);
    ASSERT_TRUE(back);
    EXPECT_EQ(3, back->Width());
    EXPECT_EQ(picture->Pixels(), back->Pixels());
    EXPECT_FALSE(Texture::FromBytes(bytes.substr(0, bytes.size() / 2)));
    EXPECT_FALSE(Texture::FromBytes("no picture"));
    EXPECT_FALSE(Texture::FromFile("no/such/file.png"));
}

TEST(Texture, JpegKeepsTheWayUp) {
    Texture picture(16, 16, std::vector<Color32>(256, Color32(200, 30, 30)));
    for (int x = 0; x < 16; ++x)
        for (int y = 8; y < 16; ++y) picture.SetPixel(x, y, Color32(30, 30, 200));
    const std::string bytes = picture.ToJpeg(90);
    const auto back = Texture::FromBytes(bytes);
    ASSERT_TRUE(back);
    // JPEG is lossy, so 200 / 255, about 0.78, is held to 0.7 only, and both points lie well away
    // from the border at row 8.
    EXPECT_GT(back->Pixel(8, 2).r, 0.7f);
    EXPECT_GT(back->Pixel(8, 13).b, 0.7f);
    EXPECT_FALSE(Texture::FromBytes(bytes.substr(0, 100)));
}

TEST(Atlas, PicturesShareAPageAndNeverOverlap) {
    Atlas atlas(64);
    struct Placed {
        TextureSpot spot;
        int width, height;
        Color32 color;
    };
    std::vector<Placed> all;
    for (int i = 0; i < 60; ++i) {
        // Widths run from 3 to 13 and heights from 3 to 15. Alpha runs from 3 to 59 * 4 + 3 = 239,
        // so it fits a byte and differs for each picture.
        Placed placed{{}, 3 + i * 7 % 11, 3 + i * 5 % 13, Color32(255, 255, 255, static_cast<std::uint8_t>(i * 4 + 3))};
        const std::vector<Color32> pixels(static_cast<std::size_t>(placed.width * placed.height), placed.color);
        placed.spot = atlas.Add(placed.width, placed.height, pixels.data());
        all.push_back(placed);
    }
    EXPECT_EQ(all[0].spot.Page, all[1].spot.Page);
    EXPECT_NE(all[0].spot.Page, all[59].spot.Page);
    // Read back after the last of the sixty is added, so that a later picture written over an
    // earlier one shows.
    for (const Placed& each : all)
        for (int y = 0; y < each.height; ++y)
            for (int x = 0; x < each.width; ++x)
                ASSERT_EQ(each.color, Color32(each.spot.Page->Pixel(each.spot.X + x, each.spot.Y + y)));
    const std::vector<Color32> large(100 * 80);
    // A picture larger than the atlas's 64 still gets a page, two pixels wider than itself.
    EXPECT_EQ(102, atlas.Add(100, 80, large.data()).Page->Width());
}
