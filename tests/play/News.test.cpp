// What the player receives is told in the HUD, and he is called as he likes.

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/gui/TextInput.h"
#include "engine/input/Keys.h"
#include "engine/scene/Transform.h"
#include "game/app/save/PlayerManager.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Item.h"
#include "game/ui/windows/WindowSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

// What the console shows, from the top.
std::vector<std::string> Lines(Play& game) {
    std::map<float, std::string, std::greater<>> lines;
    for (const char* each : {"A", "B", "C", "D", "E"}) {
        SceneObject& line = game.At("UIConsoleInfo/" + std::string(each));
        if (line.Active()) lines[line.GetTransform().Position().y] = line.Child("Label")->Get<Text>()->GetText();
    }
    std::vector<std::string> texts;
    for (auto& [height, text] : lines) texts.push_back(text);
    return texts;
}

}  // namespace

TEST(News, TellsWhatComesInLineByLine) {
    AfterStory game;
    game.WaitForRaft();
    game.Seconds(2);
    auto& tell = game.Get<app::AddItemMessage>();
    for (const auto& [thing, amount] : {std::pair("Log", 3),
                                        {"Rope", 1},
                                        {"Log", 2},
                                        {"Stone", 5},
                                        {"nothing known", 1},
                                        {"Cloth", 2},
                                        {"CraftStamina", -4},
                                        {"Clay", 1}})
        tell.Fire(items::ThingType(thing), amount);
    game.Seconds(0.15);
    EXPECT_TRUE(Lines(game).empty()) << "after the burst";
    game.Seconds(1.2);
    game.Screenshots("news");
    const auto lines = Lines(game);
    ASSERT_EQ(5u, lines.size());
    EXPECT_EQ(" <color=white>5 × Log</color>", lines.front());
    EXPECT_EQ(0u, lines.back().find(" <color=#FB607F>-4"));
    const float top = game.At("UIConsoleInfo/1").GetTransform().Position().y;
    EXPECT_NEAR(top, game.At("UIConsoleInfo/A").GetTransform().Position().y, 1);
    game.Seconds(0.7);
    EXPECT_LT(Lines(game).size(), 5u);
    EXPECT_NEAR(top, game.At("UIConsoleInfo/B").GetTransform().Position().y, 40) << "the others move up";
    game.Seconds(3);
    EXPECT_TRUE(Lines(game).empty());

    tell.Fire(items::ThingType("Rope"), 1);
    game.Tap("UIControll/Backpack");
    tell.Fire(items::ThingType("Rope"), 1);
    game.Seconds(2);
    game.PressBack();
    game.Seconds(0.5);
    EXPECT_EQ(std::vector<std::string>{" <color=white>2 × Rope</color>"}, Lines(game)) << "not lost behind a window";
}

TEST(News, ThePlayerIsCalledAsHeLikes) {
    AfterStory game;
    game.WaitForRaft();
    game.Tap("UIControll/Backpack", 1);
    game.Tap("Character/Name");
    auto& input = *game.At("ChangeNamePopup/Main/Name").Get<TextInput>();
    auto name = [&] { return game.Get<app::PlayerManager>().GetPlayerJson()->Name; };
    const std::string before = name();
    EXPECT_EQ("", input.GetText()) << "he needn't delete the name that all begin with";
    auto write = [&](const std::string& text) {
        game.Finger().Tap(game.At("ChangeNamePopup/Main/Name")), game.Frames(2);
        while (!input.GetText().empty()) input.Press("Backspace");
        for (std::size_t at = 0; at < text.size();) {
            std::string letter;
            Append(letter, NextCharacter(text, at));
            game.GetWorld().Get<Keys>().Type(letter);
        }
    };
    write("7up");
    EXPECT_EQ("up", input.GetText());
    write("Мара!-2");
    EXPECT_EQ("Мара-2", input.GetText());
    write("Abcdefghij Klmnopqrst Uvw");
    EXPECT_EQ("Abcdefghij Klmnopqrst", input.GetText());
    write("");
    game.Tap("ChangeNamePopup/Main/Buttons/Accept");
    EXPECT_EQ(before, name()) << "nobody is without a name";
    if (!game.IsOpen("ChangeNamePopup")) game.Tap("Character/Name");
    while (!input.GetText().empty()) game.GetWorld().Get<Keys>().Press("Backspace");
    game.GetWorld().Get<Keys>().Type("Mira");  // without a click
    game.Screenshots("change-name");
    game.PressKey("Return");
    EXPECT_FALSE(game.IsOpen("ChangeNamePopup"));
    EXPECT_EQ("Mira", name());
    EXPECT_EQ("Mira", game.At("Character/Name/Text").Get<Text>()->GetText());
}
