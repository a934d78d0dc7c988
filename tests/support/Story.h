#pragma once
#include "tests/support/Play.h"

// A player who has the story behind him: all that it opens is open. Tests of what waits for the story begin so.
struct AfterStory : engine::Play {
    explicit AfterStory(engine::PlayOptions options = {.Scene = "Game"});
};
