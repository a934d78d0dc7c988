#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace creatures {

struct MortalEnemyDead : engine::Signal<std::string /*uid*/> {};

}  // namespace creatures
