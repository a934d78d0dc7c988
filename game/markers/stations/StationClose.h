#pragma once
#include "engine/core/Signal.h"

namespace markers {

struct StationClose : engine::Signal<> {};  // its window did

}  // namespace markers
