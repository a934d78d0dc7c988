#pragma once
// Somebody takes from what carries such a marker. AbstractResHit is fired; the others tell those who know that kind.

#include "engine/core/Signal.h"

namespace loot {

class AbstractResComponentMarker;
class FreeResComponentMarker;
class ResComponentMarker;
class TreasureComponentMarker;

struct AbstractResHit : engine::Signal<AbstractResComponentMarker&, int /*quantity*/> {};
struct ResHit : engine::Signal<ResComponentMarker&, int /*quantity*/> {};
struct FreeResHit : engine::Signal<FreeResComponentMarker&, int /*quantity*/> {};
struct TreasureResHit : engine::Signal<TreasureComponentMarker&> {};

}  // namespace loot
