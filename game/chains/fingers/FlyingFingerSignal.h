#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace chains {

// Shows a finger that flies along the chain of targets with this uid, or takes it away.
struct FlyingFingerSignal : engine::Signal<std::string /*chain*/, bool /*on*/> {};

}  // namespace chains
