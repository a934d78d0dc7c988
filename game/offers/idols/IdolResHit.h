#pragma once
#include "engine/core/Signal.h"

namespace loot {
class IdolComponentMarker;
}

namespace offers {

struct IdolResHit : engine::Signal<loot::IdolComponentMarker&> {};  // the player takes this idol

}  // namespace offers
