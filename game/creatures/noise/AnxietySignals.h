#pragma once
#include "engine/core/Signal.h"

namespace creatures {

struct AnxietyChange : engine::Signal<float /*anxiety*/, bool /*up*/> {};
struct AnxietyMax : engine::Signal<bool /*isMax*/> {};  // true puts anxiety at its top
// Both meters, noise and anxiety, are emptied, and stay so for `blockTime` seconds. 0 doesn't shorten a rest that runs.
struct AnxietyDrop : engine::Signal<float /*blockTime*/> {};

}  // namespace creatures
