#pragma once
#include "engine/container/Container.h"

namespace creatures {

// Calls the burrower when it has heard enough. MonsterSummon tells each time that one comes up.
class MonsterSummoner final : public engine::Implements<> {
public:
    void DecreaseHp(int /*remaining*/) {}  // leaves the present one so much health, and never adds any
};

}  // namespace creatures
