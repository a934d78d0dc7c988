#pragma once
#include "engine/core/Signal.h"

namespace creatures {

struct AnxietyChange : engine::Signal<float /*anxiety*/, bool /*up*/> {};
struct AnxietyMax : engine::Signal<bool /*isMax*/> {};  // true holds it at its top, whoever says so
// Silence: both meters are empty, and stay so for as many seconds. 0 lets a calm that runs go on.
struct AnxietyDrop : engine::Signal<float /*blockTime*/> {};

}  // namespace creatures
