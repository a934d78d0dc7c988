#include "game/chains/guides/TutorialPointers.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestFolder.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(TutorialPointers, StandAtAnEdgeAndLightOneElementUp) {
    const TestFolder folder;
    folder.Write("templates/Lesson.json", R"({ "rect": { "center": [0, 0], "size": [800, 600] }, "components": [
        { "type": "UITutorialView", "_blockScreen": "Block", "_buttons": "Buttons", "_tutorial": ["Element"] }], "children": {
        "Element": { "rect": { "center": [0, 0] }, "components": [{ "type": "UITutorialElement", "_uid": "Take", "_element": "Light", "_background": "Dark",
            "_elementTouch": "Light" }], "children": { "Light": { "rect": { "center": [0, 0] }, "active": false }, "Dark": { "active": false } } },
        "Arrow": { "rect": { "center": [0, 0] }, "components": [{ "type": "Arrow", "_parent": "../Take", "_orientation": "Up", "_refresh": true }] },
        "Take": { "rect": { "center": [40, 10], "size": [100, 60] } },
        "Mark": { "components": [{ "type": "TutorialObject", "_arrow": "Sign" }], "children": { "Sign": {} } },
        "Block": { "active": false }, "Buttons": { "rect": { "center": [0, 0] } } } })");
    TestWorld world;
    world->Get<Resources>().SetFolder(folder);
    SceneObject& lesson = Instantiate(world->Get<Resources>().Get<Template>("Lesson")->Object());
    world.Frames(2);
    const Vector3 from = lesson.Child("Take")->GetTransform().Position();
    const Vector3 to = lesson.Child("Arrow")->GetTransform().Position();
    EXPECT_NEAR(0, to.x - from.x, 0.01f);
    EXPECT_NEAR(30, to.y - from.y, 0.01f);

    SceneObject& sign = *lesson.Child("Mark")->Child("Sign");
    EXPECT_FALSE(sign.Active());
    lesson.Child("Mark")->Get<chains::TutorialObject>()->ShowArrow(true);
    EXPECT_TRUE(sign.Active());

    auto& view = *lesson.Get<chains::UITutorialView>();
    const auto isLit = [&] {
        return lesson.Child("Element")->Child("Light")->Active() && lesson.Child("Block")->Active();
    };
    view.StartTutorial(5);
    EXPECT_FALSE(isLit()) << "there is no such element";
    view.StartTutorial(0);
    EXPECT_TRUE(isLit());
    view.HideTutorial(0);
    EXPECT_FALSE(isLit());
}
