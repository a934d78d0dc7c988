#pragma once
#include "engine/core/Signal.h"

namespace items {

struct InventoryTabChange : engine::Signal<int> {};

}  // namespace items
