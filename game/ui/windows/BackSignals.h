#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace ui {

struct OnBackWindow : engine::Signal<std::string> {};  // close the top window; a few windows tell their name
struct OnBackFull : engine::Signal<> {};               // close all but the bottom window

}  // namespace ui
