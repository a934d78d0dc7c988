#pragma once
#include "engine/container/Container.h"

namespace player {

// Takes away what a dead player had. It doesn't yet.
class ScoreItemsForGameOver final : public engine::Implements<> {
public:
    void ClearAllThingsInventory() {}
    void ClearAllThingsChest() {}
};

}  // namespace player
