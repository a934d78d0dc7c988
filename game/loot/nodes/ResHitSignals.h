#pragma once
// Something is taken from a thing with such a marker. Whoever takes it fires AbstractResHit; ResDrop answers with the
// signal for that kind of thing.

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
