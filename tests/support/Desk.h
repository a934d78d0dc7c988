/*
 * Lets a test press a button as a player at a desk would: KeyOf finds the key that does the
 * button's work, and Press strikes it or, when it is given none, clicks the element with the
 * mouse. SitDown lets the mouse hover over the game.
 */
#pragma once
// A player at a desk: keys do what they can, and the mouse points at the rest.

#include "engine/input/Keys.h"
#include "engine/input/Touches.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace desk {

// An unknown button gives an empty text, which Press takes as a call for the mouse.
inline std::string_view KeyOf(std::string_view button) {
    constexpr std::pair<std::string_view, std::string_view> keys[]{
        {"UIControll/Interaction", "E"},     {"UIControll/Backpack", "Tab"},
        {"UIControll/Crafting", "Q"},        {"UIControll/Map", "M"},
        {"Craft/Main/Close", "Q"},           {"Backpack/Main/Close", "Tab"},
        {"CraftUpgradable/Main/Close", "E"}, {"ReplacePanel/Place", "Mouse Left"}};
    const auto found = std::ranges::find(keys, button, [](const auto& each) { return each.first; });
    return found == std::end(keys) ? "" : found->second;
}
inline void SitDown(engine::Play& game) { game.GetWorld().Get<engine::Touches>().Hover(engine::Vector2{640, 360}); }
inline void Press(engine::Play& game, const engine::SceneObject& element, std::string_view key = "") {
    auto& keys = game.GetWorld().Get<engine::Keys>();
    EXPECT_FALSE(key.empty() && keys.MouseCaptured()) << "the mouse can't point there";
    if (key.empty()) return game.Finger(engine::Touches::Mouse).Tap(element);
    // Three frames between down and up let the game see the key held.
    keys.Press(key), game.Frames(3), keys.Release(key);
}

}  // namespace desk
