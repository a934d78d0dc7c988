#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace building {

struct FindConstructionPlace : engine::Signal<std::string /*item uid*/> {};

}  // namespace building
