#pragma once
#include "engine/core/Maths.h"

namespace items {

enum class BubbleSide { Nearest, AboveOrBelow, LeftOrRight };

// Where a bubble's middle belongs: beyond the element, on the side that faces the middle of the screen, which is the
// origin. On the nearest side it stays on the screen, and never lies across the element's own middle. All but the
// places are half sizes.
engine::Vector2 BesideOf(engine::Vector2 element, engine::Vector2 elementHalf, engine::Vector2 bubbleHalf,
                         engine::Vector2 screenHalf, BubbleSide side = BubbleSide::Nearest);

}  // namespace items
