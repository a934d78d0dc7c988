/*
 * Carries a bag's cell by reference, so listeners work on the cell itself and can change it.
 */
#pragma once
#include "engine/core/Signal.h"

namespace items {

struct Cell;

struct OpenBag : engine::Signal<Cell&> {};

}  // namespace items
