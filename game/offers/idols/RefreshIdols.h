#pragma once
#include "engine/core/Signal.h"

namespace offers {

struct RefreshIdols : engine::Signal<> {};  // lays other idols on other spots

}  // namespace offers
