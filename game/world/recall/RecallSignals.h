#pragma once
#include "engine/core/Signal.h"

namespace world::recall {

struct Enable : engine::Signal<> {};                 // the hook is wanted
struct Use : engine::Signal<bool /*on ground*/> {};  // he went through the portal

}  // namespace world::recall
