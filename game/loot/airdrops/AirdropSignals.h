#pragma once
#include "engine/core/Signal.h"

namespace loot {

struct BoxData;

struct AirdropsStarted : engine::Signal<> {};
struct AirdropsEnded : engine::Signal<> {};                      // the last box of the event has been dropped
struct AirdropBoxDestroyed : engine::Signal<const BoxData&> {};  // by the player

}  // namespace loot
