/*
 * Signals without arguments, fired by Loading before its cover appears and before it goes.
 */
#pragma once
#include "engine/core/Signal.h"

namespace app {

struct LoadingStart : engine::Signal<> {};
struct LoadingEnd : engine::Signal<> {};

}  // namespace app
