#pragma once
#include "engine/core/Signal.h"

#include <functional>

namespace items {
struct Cell;
}

namespace app {

// Tells which pieces he may place; what runs for each placed one, and so pays for it; and whether he can pay. If he
// can't, that offers him what he lacks. Without it the pieces are free.
struct CraftBuilding : engine::Signal<items::Cell&, engine::Callback<>, std::function<bool()>> {};
struct ItemCrafted : engine::Signal<> {};

}  // namespace app
