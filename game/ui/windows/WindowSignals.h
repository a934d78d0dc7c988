#pragma once
#include "engine/core/Signal.h"

namespace ui {

struct OnBack : engine::Signal<> {};     // close the top window
struct Pause : engine::Signal<bool> {};  // true: a window stands over the bottom one

}  // namespace ui
