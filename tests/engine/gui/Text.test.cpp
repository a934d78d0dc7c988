/*
 * Checks how marked-up text is counted, measured, broken into lines and drawn. TextWorld puts a
 * text in the middle of the screen, and the tests then change its words or its rectangle and read
 * the sizes back without running a frame. Only the drawing test runs frames, because it counts the
 * pixels of the finished picture.
 */
#include "engine/gui/Text.h"

#include "engine/render/Graphics.h"
#include "tests/engine/gui/Elements.h"

using namespace engine;

namespace {

struct TextWorld : ScreenWorld {
    Text& Write(std::string_view words, Vector2 size = {400, 200}) {
        Text& text = Place(Screen, "words", {}, size).Object().Add<Text>();
        text.SetText(words);
        return text;
    }
};

}  // namespace

// The counts are of characters, not bytes: the first row has 8 characters in 16 bytes of UTF-8. In
// the fifth row the closing <i> counts as three letters, 14 + 3 = 17.
TEST(Text, TagsAreReadAsFarAsTheyGo) {
    const std::pair<const char*, int> all[] = {
        {"Жёлтый 木", 8},
        {"<color=#ff0000>red</color> <b>bold</b>", 8},
        {"<color=\"#ff000080\">half typ", 8},  // an open tag reaches to the end
        {"stray</color> end</b>", 9},
        {"a < b, <3 and <i>", 17},  // what starts no tag is letters
        {"half a tag <colo", 16},
        {"<link=wood>tree</link>", 4},
    };
    TextWorld world;
    for (const auto& [words, count] : all) EXPECT_EQ(count, world.Write(words).CharacterCount()) << words;
}

TEST(Text, SizesAreRightAtOnce) {
    TextWorld world;
    Text& text = world.Write("One line");
    const float width = text.PreferredWidth(), line = text.LineHeight();
    EXPECT_GT(width, 80);
    EXPECT_FLOAT_EQ(line, text.PreferredHeight());
    text.SetText("One line One line");
    EXPECT_GT(text.PreferredWidth(), 2 * width);
    // Room for the words once but not twice, so the line breaks at the middle space. That space
    // adds nothing to the drawn width.
    text.GetRectangle()->SetWidth(width + 20);
    EXPECT_FLOAT_EQ(2 * line, text.PreferredHeight());
    EXPECT_NEAR(width, text.DrawnSize().x, 0.1f);

    text.GetRectangle()->SetWidth(text.PreferredWidth());
    EXPECT_FLOAT_EQ(line, text.PreferredHeight()) << "it fits into its own preferred width";
    text.SetText("Onelinewithoutspaces");
    text.GetRectangle()->SetWidth(100);
    EXPECT_LE(text.DrawnSize().x, 100);
    // Three units too few push the last part to a second line, and the first line must then be as
    // wide as the first words alone. So a break may follow the hyphen of "half-" but not the one
    // in "из-за".
    for (const auto& [words, last] : {std::pair("Some what", " из-за"), {"Some half-", "finished"}}) {
        text.SetText(words);
        const float first = text.PreferredWidth();
        text.SetText(std::string(words) + last);
        text.GetRectangle()->SetWidth(text.PreferredWidth() - 3);
        EXPECT_NEAR(first, text.DrawnSize().x, 0.1f) << last;
    }
    text.GetRectangle()->SetWidth(100);
    text.SetText("这一行字没有空格，也会换行。");
    EXPECT_GT(text.PreferredHeight(), 2 * line);
    text.SetText("Much too long for such a little place");
    text.GetRectangle()->SetSize({150, 40});
    text.SetLeastSize(8);
    EXPECT_LE(text.DrawnSize().y, 40.1f);
    // The least size set above still holds here, which is why this word shrinks while the long one
    // before it was broken.
    text.SetText("Antidote");
    text.GetRectangle()->SetSize({60, 100});
    EXPECT_LT(text.DrawnSize().y, line) << "it rather shrinks than breaks a word";
}

TEST(Text, CharactersAndLinksHaveTheirPlaces) {
    TextWorld world;
    Text& text = world.Write("see <link=rope>the rope</link>\nthere");
    text.SetAlignment(Text::Align::TopLeft);
    EXPECT_EQ((Vector2{-200, 100}), text.CharacterPosition(0));
    // Tags have no index but the line break has one: "see " is 0 to 3, the link 4 to 11, the break
    // 12, and "there" begins at 13.
    const Vector2 start = text.CharacterPosition(4), end = text.CharacterPosition(12),
                  next = text.CharacterPosition(13);
    EXPECT_GT(start.x, -180);
    EXPECT_FLOAT_EQ(100, end.y);
    EXPECT_EQ((Vector2{-200, 100 - text.LineHeight()}), next);

    auto& interface = world->Get<Interface>();
    // Character positions lie on the upper edge of a line, so the point is taken 10 lower to fall
    // among the letters.
    auto link = [&](Vector2 at) { return text.LinkAt(interface.ToScreen({at.x, at.y - 10, 0})); };
    EXPECT_EQ("rope", link(start + Vector2{2, 0}));
    EXPECT_EQ("rope", link(end - Vector2{2, 0}));
    EXPECT_EQ("", link(start - Vector2{3, 0}));
    EXPECT_EQ("", link(next + Vector2{3, 0}));
}

TEST(Text, StandsOnWholePixelsAndTypesLetterByLetter) {
    TextWorld world;
    Text& text = world.Write("MMMM");
    text.SetColor({1, 0, 0, 1});
    auto ink = [&] {
        world.Frames(2);
        const auto picture = world->Get<Graphics>().Picture();
        int full = 0, half = 0;
        // A pixel raises at most one counter: red above 230 is full ink, 26 to 230 is an edge.
        for (const Color32 pixel : picture->Pixels()) full += pixel.r > 230, half += pixel.r > 25 && pixel.r <= 230;
        return std::pair(full, half);
    };
    const auto [all, blurred] = ink();
    EXPECT_GT(all, blurred / 2) << "stems are sharp";
    // Four equal letters make the expected ink easy: two of them have half of it, give or take an
    // eighth.
    text.SetShownCharacters(2);
    EXPECT_NEAR(all / 2, ink().first, all / 8);
    const float width = text.DrawnSize().x;
    text.SetShownCharacters(-1);
    EXPECT_EQ(width, text.DrawnSize().x) << "what isn't typed yet keeps its room";
}
