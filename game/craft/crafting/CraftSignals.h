#pragma once
#include "engine/core/Signal.h"

namespace items {
struct Cell;
}

namespace app {

struct CraftBuilding : engine::Signal<items::Cell&, engine::Callback<>> {};
struct ItemCrafted : engine::Signal<> {};

}  // namespace app
