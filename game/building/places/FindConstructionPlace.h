#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace building {

// Looks for a free place for a piece, and turns the player to it.
struct FindConstructionPlace : engine::Signal<std::string /*uid*/> {};

}  // namespace building
