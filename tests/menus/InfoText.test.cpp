#include "game/menus/links/InfoText.h"

#include "engine/gui/Text.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(InfoText, LeadsFromBracketsToThePages) {
    for (const auto& [text, linked] : {std::pair("Read the [terms] and the [policy].",
                                                 "Read the <link=0><color=dark rust>terms</color></link> and the "
                                                 "<link=1><color=dark rust>policy</color></link>."),
                                       {"no brackets", "no brackets"},
                                       {"[a] and [b", "<link=0><color=dark rust>a</color></link> and b"},
                                       {"", ""}})
        EXPECT_EQ(linked, menus::InfoText::WithLinks(text));

    Play game({.Scene = "Map"});
    PassFirstScreens(game);
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("PrivacyUpdateWindow"); }));
    game.Seconds(0.5);
    game.Screenshots("privacy-links");
    SceneObject& words = game.At("PrivacyUpdateWindow/Main/Words");
    auto& text = *words.Get<Text>();
    text.SetText("[Terms of use] and [privacy policy]");
    game.Frames(2);
    EXPECT_EQ(std::string::npos, text.GetText().find('['));
    auto tap = [&](int character) {
        const Vector2 place = text.CharacterPosition(character);
        const Vector3 at = words.GetTransform().PointToWorld({place.x + 3, place.y - text.LineHeight() / 2, 0});
        game.Finger().Tap({at.x + 640, at.y + 360});
        game.Seconds(0.3);
    };
    tap(2), tap(14), tap(22);
    const auto& asked = game.GetOutside().GetDevice().Requests();
    ASSERT_EQ(2u, asked.size()) << "the words between lead nowhere";
    EXPECT_EQ("https://raft.example/terms", asked[0].Text);
    EXPECT_EQ("https://raft.example/privacy", asked[1].Text);
}
