#pragma once
#include "engine/core/Signal.h"

namespace markers {

struct StationClose : engine::Signal<> {};  // a station's window has closed

}  // namespace markers
