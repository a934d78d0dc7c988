// He plays by two thumbs: they come down anywhere, slide, and are lifted late.

#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/quests/hints/ConditionQuestHintView.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using engine::Vector2, engine::Vector3;

namespace {

struct Thumbs : AfterStory {
    Thumbs() : AfterStory({.Scene = "Game"}, {.Quests = true}) {
        WaitForRaft();
        GoDown();
        Seconds(1);
        Cards().Card().Set("Bring Mara planks", 2, 12, "Plank");
        Cards().DailyCard().Set("New tasks for today", 0, 0, "");
        Seconds(1.5);
        _start = Player().Position();
    }
    quests::ConditionQuestHintView& Cards() { return *GetWorld().Find<quests::ConditionQuestHintView>(); }
    // How far he gets while the left thumb pushes, from his first place.
    float Push(Vector2 from, Vector2 by = {0, 70}) {
        Player().SetPosition(_start), Frames(2);
        Finger().Down(from), Frames(2);
        Finger().MoveBy(by / 2), Frames(1), Finger().MoveBy(by / 2);
        Seconds(0.4);
        return Gone();
    }
    float Gone() { return (Player().Position() - _start).xz().Length(); }

private:
    Vector3 _start;
};

}  // namespace

TEST(Thumbs, WalkFromWhereverTheLeftOneComesDown) {
    Thumbs game;
    game.Screenshot("thumbs");
    const char* card = "ConditionQuestHintView/Card/Back";
    ASSERT_TRUE(game.IsOpen(card));
    ASSERT_TRUE(game.IsOpen("MinimapPanel/Touch"));
    for (int x = 50; x < 640; x += 60)  // above lie his scales
        for (int y = 60; y < 640; y += 60) {
            EXPECT_LT(0.3f, game.Push({float(x), float(y)})) << x << ", " << y;
            game.Finger().Up(), game.Frames(2);
        }

    // Who has walked means no tap, wherever he lifts it.
    for (const char* button : {card, "MinimapPanel/Touch"}) {
        game.Push(engine::Finger::PlaceOf(game.At(button)));
        game.Finger().MoveBy({0, -70}), game.Frames(2);
        game.Finger().Up(), game.Seconds(1);
        EXPECT_TRUE(game.IsOpen(button));
    }
    // He walks, looks round, and reads what the game tells him of the card.
    game.Cards().ShowFirstHint(), game.Frames(5);
    game.Push({200, 200});
    game.Finger(1).Down(Vector2{760, 500}), game.Frames(2);
    game.Finger(1).MoveBy({30, 0}), game.Frames(2);
    game.Finger(1).Up(), game.Finger().Up(), game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("HintView"));
    game.Finger(1).Tap(game.At("UIControll/Jump")), game.Seconds(1);
    EXPECT_FALSE(game.IsOpen("HintView"));

    // A card may go while his thumb is on it.
    game.Push(engine::Finger::PlaceOf(game.At(card)));
    game.Cards().Card().Hide(), game.Frames(2);
    const float before = game.Gone();
    game.Seconds(0.4);
    EXPECT_LT(before + 0.3f, game.Gone());
    game.Finger().Up(), game.Frames(5);
    const float after = game.Gone();
    game.Seconds(0.4);
    EXPECT_NEAR(after, game.Gone(), 0.05f);
}
