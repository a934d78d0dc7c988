#pragma once
#include "engine/core/Signal.h"

namespace ui {

struct PauseSettings : engine::Signal<bool> {};  // whether the top window wants the paused game's settings

}  // namespace ui
