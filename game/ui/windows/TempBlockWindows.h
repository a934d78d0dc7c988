#pragma once
#include "engine/core/Signal.h"

namespace ui {

struct TempBlockWindows : engine::Signal<bool> {};  // true: windows that open by themselves have to wait

}  // namespace ui
