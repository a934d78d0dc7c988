#include "game/menus/name/PlayerName.h"

#include <gtest/gtest.h>

TEST(PlayerName, BeginsWithALetterInAnyScript) {
    for (const char* name : {"Ann", "_x", "Ann-Marie 2", "Ёж + кот", "Ärger", "美", "a"})
        EXPECT_TRUE(menus::IsName(name)) << name;
    for (const char* text : {"", "7up", " Ann", "-Ann", "Ann!", "Ann<b>", "Ann\n", "٣abc", "a.b"})
        EXPECT_FALSE(menus::IsName(text)) << text;
}
