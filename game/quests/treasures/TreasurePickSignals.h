#pragma once
#include "engine/container/Container.h"

namespace loot {
class AbstractResComponentMarker;
}

namespace quests {

// Tells the story when the player looks at a treasure and away again. Nobody listens yet.
class TreasurePickSignals final : public engine::Implements<> {
public:
    void CheckAndFire(const loot::AbstractResComponentMarker* /*seen*/) {}
};

}  // namespace quests
