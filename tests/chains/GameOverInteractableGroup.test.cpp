#include "game/chains/guides/GameOverInteractableGroup.h"

#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "tests/support/TestFolder.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(GameOverInteractableGroup, LeadsThroughAWindowByItselfOrByTaps) {
    TestFolder folder;
    folder.Write("templates/Guide.json", R"({
        "components": [{ "type": "GameOverInteractableGroup", "_interactables": ["One", "Two"], "_tapButton": "Tap", "_tutorRect": "End" }],
        "children": { "One": { "components": [{ "type": "GameOverInteractable", "_text": "." }, "Text"] },
                      "Two": { "components": [{ "type": "GameOverInteractable", "_text": "." }, "Text"] },
                      "Tap": { "components": ["UISimpleButton"] }, "End": {} } })");
    TestWorld world;
    world->Get<Resources>().SetFolder(folder);
    SceneObject& guide = Instantiate(world->Get<Resources>().Get<Template>("Guide")->Object());
    auto shown = [&] {
        std::string names;
        for (const char* name : {"One", "Two", "Tap", "End"})
            if (guide.Child(name)->Active()) names += name;
        return names;
    };
    auto& group = *guide.Get<chains::GameOverInteractableGroup>();
    group.Show({});
    EXPECT_EQ("", shown());

    guide.SetActive(false);
    group.Show({{"Your score"}, {"Your bag"}});
    world.Seconds(6);
    EXPECT_EQ("Tap", shown()) << "the window isn't open yet";
    guide.SetActive(true);
    guide.Child("Tap")->Get<ui::UISimpleButton>()->Click();
    EXPECT_EQ("Tap", shown()) << "nobody has read anything yet";
    world.Seconds(4);
    guide.Child("Tap")->Get<ui::UISimpleButton>()->Click();
    EXPECT_EQ("OneTap", shown());
    world.Seconds(4.9);
    EXPECT_EQ("OneTap", shown());
    world.Seconds(0.2);
    EXPECT_EQ("TwoTap", shown());
    world.Seconds(12);
    EXPECT_EQ("TwoEnd", shown());
}
