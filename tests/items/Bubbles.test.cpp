// The small bubbles that tell about a thing.

#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/items/bubbles/ItemFindDescription.h"
#include "game/items/bubbles/ItemObjectFindDescription.h"
#include "game/ui/windows/WindowLayers.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Bubbles, StandTowardsTheMiddleOfTheScreen) {
    const Vector2 element{40, 40}, bubble{190, 125}, screen{640, 360};
    for (const Vector2 at : {Vector2{-500, -250}, {500, 250}, {-500, 0}, {500, -40}, {0, 300}, {30, -300}, {0, 0}}) {
        const Vector2 place = items::BesideOf(at, element, bubble, screen);
        const std::string where = Format("{0} {1}", at.x, at.y);
        EXPECT_LE(std::abs(place.x) + bubble.x, screen.x) << where;
        EXPECT_LE(std::abs(place.y) + bubble.y, screen.y) << where;
        const Vector2 apart = place - at;
        EXPECT_TRUE(std::abs(apart.x) >= bubble.x - 0.1f || std::abs(apart.y) >= bubble.y - 0.1f) << where;
        EXPECT_LT(place.Length(), at.Length() + 250) << where;
    }
}

TEST(Bubbles, TellWhatWasTappedAndLeadToWhereItIsMade) {
    AfterStory game;
    game.Seconds(1);
    SceneObject& slot = game.GetWorld().Find<ui::UIHudInterface>()->Object().AddChild("Slot");
    auto& thing = slot.Add<items::ItemObjectFindDescription>();
    thing.Inject(&game.Get<items::DescriptionClick>(), &game.Get<items::DescriptionHide>());
    PointerEvent tap;
    thing.OnPointerClick(tap);
    game.Frames(2);
    EXPECT_FALSE(game.IsOpen("ItemFindDescription")) << "there is nothing to tell";

    for (const Vector3 at : {Vector3{-380, 150, 0}, {300, -200, 0}}) {
        slot.GetTransform().SetLocalPosition(at);
        thing.SetItem("Plank", "Plank");
        thing.OnPointerClick(tap);
        game.Frames(3);
        game.Screenshot(at.x < 0 ? "bubble-left" : "bubble-right");
        EXPECT_TRUE(game.IsOpen("ItemFindDescription/Buttons/Make"));
    }
    game.Seconds(5.2);
    EXPECT_FALSE(game.IsOpen("ItemFindDescription"));

    thing.OnPointerClick(tap);
    game.Frames(2);
    slot.SetActive(false);
    EXPECT_FALSE(game.IsOpen("ItemFindDescription")) << "it goes with its element";

    slot.SetActive(true);
    thing.OnPointerClick(tap);
    game.Frames(3);
    game.Finger().Tap(game.At("ItemFindDescription/Buttons/Make"));
    game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("Craft/Main")) << "he has no workbench yet";
    game.Screenshot("bubble-make");
}
