#pragma once
#include "engine/container/Container.h"

namespace offers {

enum class PerkNames;

// The player's perk cards, and what was made of them.
class PerksSaver final : public engine::Implements<> {
public:
    int GetCards() const { return 0; }
    void AddCards(int) {}
    bool IsEnoughCards(PerkNames) const { return false; }  // for its next level
    bool NextLevel(PerkNames) { return false; }            // pays for it; false when it can't
};

}  // namespace offers
