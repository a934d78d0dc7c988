#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace app {

struct TimeOfferEnd : engine::Signal<std::string> {};

}  // namespace app
