#pragma once
#include "engine/core/Signal.h"

namespace app {

struct EndGameTimer : engine::Signal<int> {};  // the id: everybody looks whether it is one of his own

}  // namespace app
