#pragma once
#include "engine/core/Signal.h"

namespace ui {

struct ApplicationQuit : engine::Signal<> {};

}  // namespace ui
