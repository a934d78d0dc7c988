#pragma once
#include "game/chains/rows/ChainsData.h"

#include <utility>

// While it lives, games tell the story: the table's chains, or those given. It stands before the Play.
struct StoryTold {
    explicit StoryTold(std::vector<chains::ChainValue> instead = {}) {
        chains::StorySwitch::IsOn = true;
        chains::StorySwitch::Instead = std::move(instead);
    }
    ~StoryTold() {
        chains::StorySwitch::IsOn = false;
        chains::StorySwitch::Instead.clear();
    }
};
