#pragma once
#include "engine/core/Signal.h"

namespace chains {

struct ChainStepValue;

// Knows of an event that makes certain steps pointless.
struct IInterruptEventListener {
    virtual ~IInterruptEventListener() = default;
    virtual bool IsForStep(const ChainStepValue& row) const = 0;
    virtual engine::Signal<>& OnInterrupt() = 0;
};

}  // namespace chains
