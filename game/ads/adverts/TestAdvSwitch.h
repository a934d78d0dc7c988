/*
 * Declares a signal that carries a bool under its own type.
 */
#pragma once
#include "engine/core/Signal.h"

namespace app {

struct TestAdvSwitch : engine::Signal<bool> {};

}  // namespace app
