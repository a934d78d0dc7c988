#pragma once
#include "engine/core/Signal.h"

namespace player {

struct ShowFallInsuranceReloadOfferSignal : engine::Signal<> {};  // the rope held for the last time

}  // namespace player
