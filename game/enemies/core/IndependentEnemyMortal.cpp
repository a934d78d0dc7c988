#include "game/enemies/core/IndependentEnemyMortal.h"

#include "engine/scene/ComponentType.h"

#include <algorithm>

namespace enemies {

bool IndependentEnemyMortal::Damage(float damage) {
    _health = std::max(0.f, _health - damage);
    return _health == 0;
}

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyMortal)
