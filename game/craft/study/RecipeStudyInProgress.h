/*
 * A bool signal with a type of its own, distinct from other Signal<bool> types.
 */
#pragma once
#include "engine/core/Signal.h"

namespace app {

struct RecipeStudyInProgress : engine::Signal<bool> {};

}  // namespace app
