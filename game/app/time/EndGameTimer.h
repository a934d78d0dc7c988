#pragma once
#include "engine/core/Signal.h"

namespace app {

struct EndGameTimer : engine::Signal<int> {};  // the timer's id: whoever started one compares

}  // namespace app
