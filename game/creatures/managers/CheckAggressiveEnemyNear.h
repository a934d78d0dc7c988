#pragma once
#include "engine/container/Container.h"

namespace creatures {

class CheckAggressiveEnemyNear final : public engine::Implements<> {
public:
    bool IsAggressiveEnemyNear() const { return false; }
};

}  // namespace creatures
