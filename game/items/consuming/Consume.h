/*
 * Declares the signal that carries an item being consumed.
 */
#pragma once
#include "engine/core/Signal.h"

namespace items {
struct Item;
}

namespace app {

struct Consume : engine::Signal<const items::Item&> {};

}  // namespace app
