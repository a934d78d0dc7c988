/*
 * Checks the colours that recipes name, the drawing of pictures from recipes, and the atlas that
 * holds sprites under names. The palette test uses its own small palette and at its end the
 * game's; the atlas test loads the game's pictures.
 */
#include "engine/shapes/Sprites.h"

#include "engine/shapes/Drawing.h"
#include "engine/shapes/Palette.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Palette, ReadsNamesShadesAndNumbers) {
    // The three values are the plain, the light and the dark shade, in this order.
    const Palette palette(R"({"rust": ["#c86432", "#e08050", "#804020"]})");
    const struct {
        const char *Text, *Same;
    } cases[] = {{"rust", "#c86432"}, {"light rust", "#e08050"}, {"dark rust", "#804020"}, {"#c8643280", "#c8643280"}};
    for (auto& [text, same] : cases) EXPECT_EQ(palette.Find(same), palette.Find(text)) << text;
    // Names depend on upper and lower case, and a shade needs a name that exists.
    for (const char* unknown : {"", "Rust", "light", "light gold", "#12", "#zz0000"})
        EXPECT_FALSE(palette.Find(unknown)) << unknown;

    const Palette::Exchange exchange{{"wood", "sky"}, {"rust", "#c86432"}};
    // The shade goes over to the new name, but a colour given as a number has no shades, so there
    // it is dropped.
    EXPECT_EQ("dark sky", Palette::Exchanged("dark wood", exchange));
    EXPECT_EQ("#c86432", Palette::Exchanged("light rust", exchange));
    EXPECT_EQ("light gold", Palette::Exchanged("light gold", exchange));

    Color color;
    EXPECT_TRUE(color.FromText("dark rust"));  // as any text may say it
    EXPECT_EQ(Palette::Get().Find("dark rust"), color);
}

TEST(Sprites, AreDrawnWithSmoothEdgesInTheirPlace) {
    const Recipe recipe = Recipe::Parse(R"({"size": [20, 10], "layers": [
        {"box": [10, 10], "at": [5, 0], "fill": "white"},
        {"circle": 2.5, "at": [-5, 0], "fill": "#ff0000"}]})",
                                        "");
    // Two pixels for each unit make 40 by 20, with the recipe's origin in the middle: pixel (30,
    // 10) is (5, 0), the middle of the box, and (10, 10) is (-5, 0), the middle of the circle.
    const auto picture = Drawing::Draw(recipe, 2, [&](const std::string&) -> const Recipe& { return recipe; });
    ASSERT_EQ(40, picture->Width());
    EXPECT_EQ(Color::White(), picture->Pixel(30, 10));
    EXPECT_EQ(0, picture->Pixel(1, 10).a);
    EXPECT_EQ(Color(Color32(255, 0, 0)), picture->Pixel(10, 10));
    float area = 0;  // in pixels of the recipe: what the smooth edge covers adds up to the true circle
    // Only the left half is added up, as the box fills the right. Four pixels make one unit of
    // area, hence the division.
    for (int y = 0; y < 20; ++y)
        for (int x = 0; x < 20; ++x) area += picture->Pixel(x, y).a / 4;
    EXPECT_NEAR(Pi * 2.5f * 2.5f, area, 0.3f);
}

TEST(Sprites, InAnAtlasTheFirstOfANameWins) {
    const SpriteAtlas atlas({{"b", "Tools/PickAxe"}, {"a", "Tools/BigAxe"}, {"b", "Tools/BigAxe"}});
    ASSERT_TRUE(atlas.First());
    EXPECT_EQ("b", atlas.First()->Name);
    // The second "b" is ignored, and the same picture loaded by its path lies at the same place as
    // in the atlas.
    EXPECT_EQ(LoadSprite("Tools/PickAxe")->Uv(), atlas.Find("b")->Uv()) << "one place for each picture";
    EXPECT_FALSE(atlas.Find("B"));

    const auto icon = LoadSprite("Tools/BigAxe");  // a shape without a drawing is photographed
    ASSERT_TRUE(icon);
    EXPECT_EQ("BigAxe", icon->Name);
    EXPECT_EQ(128, icon->Size.x);
    EXPECT_FALSE(LoadSprite("No/Such"));
}
