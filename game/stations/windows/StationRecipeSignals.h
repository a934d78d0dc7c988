/*
 * Declares the signals for choosing a station's recipe and dropping that choice.
 */
#pragma once
#include "engine/core/Signal.h"

namespace stations {
struct StationRecipe;
}

namespace app {

struct StationRecipeSelect : engine::Signal<const stations::StationRecipe&> {};
struct StationRecipeReset : engine::Signal<> {};

}  // namespace app
