#pragma once
#include "engine/container/Container.h"

#include <string>

namespace creatures {

// The present burrower, and what is left of its health until the next time.
class MonsterManager final : public engine::Implements<> {
public:
    static inline const std::string MonsterUID = "Monster";
    void RemoveMonster(float /*health*/) {}  // it goes, if there is one, and comes back with so much
};

}  // namespace creatures
