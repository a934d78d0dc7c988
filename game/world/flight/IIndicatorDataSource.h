#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

namespace world {

ENUM(IndicatorType, FlightEnergy, Fuel)

// What a gauge on the raft shows, 0 to 1.
struct IIndicatorDataSource {
    virtual ~IIndicatorDataSource() = default;
    virtual IndicatorType Type() const = 0;
    virtual float GetNormalize() = 0;
    virtual void ListenChangeNormalizeValue(engine::Callback<float> onChange) = 0;
    virtual void UnListenChangeNormalizeValue(const engine::Callback<float>& onChange) = 0;
};

}  // namespace world
