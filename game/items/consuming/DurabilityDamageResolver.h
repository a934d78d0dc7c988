#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

#include <vector>

namespace items {

struct DurabilityDamageThreshold {
    float Threshold = 0;  // share of what a new one has
    engine::Color Color;
    FIELDS(Threshold, Color)
};

// The colour of a tool's bar by what is left of it.
class DurabilityDamageResolver final : public engine::Component {
public:
    FIELDS(_damageThresholds)
    engine::Color Evaluate(float durability) const;  // that of the highest threshold reached; white below all

private:
    std::vector<DurabilityDamageThreshold> _damageThresholds;
};

}  // namespace items
