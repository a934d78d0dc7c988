#pragma once
#include "engine/core/Signal.h"

#include <functional>

namespace items {
struct Cell;
}

namespace app {

// Pieces to place; what each placed one sets off, which is when it is paid; and whether that can be paid. One who can't
// is offered what he lacks. None: it is free.
struct CraftBuilding : engine::Signal<items::Cell&, engine::Callback<>, std::function<bool()>> {};
struct ItemCrafted : engine::Signal<> {};

}  // namespace app
