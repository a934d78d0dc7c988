#pragma once
#include "engine/core/Signal.h"

namespace ui {

struct TempBlockWindows : engine::Signal<bool> {};  // whether deferred windows wait

}  // namespace ui
