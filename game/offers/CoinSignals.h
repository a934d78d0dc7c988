#pragma once
#include "engine/core/Signal.h"

namespace offers {

struct CoinsValue;
struct CoinsAdd : engine::Signal<CoinsValue&> {};

}  // namespace offers
