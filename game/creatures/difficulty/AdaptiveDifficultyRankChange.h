#pragma once
#include "engine/core/Signal.h"

namespace creatures {

struct AdaptiveDifficultyRankChange : engine::Signal<> {};  // enemies are weaker or stronger from now on

}  // namespace creatures
