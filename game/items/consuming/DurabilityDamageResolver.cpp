/*
 * Picks a colour by scanning all thresholds, so their order needn't be sorted.
 */
#include "game/items/consuming/DurabilityDamageResolver.h"

#include "engine/scene/ComponentType.h"

namespace items {

engine::Color DurabilityDamageResolver::Evaluate(float durability) const {
    const DurabilityDamageThreshold* reached = nullptr;
    // With thresholds 0.2 and 0.5, a durability of 0.4 takes the colour of 0.2.
    for (const DurabilityDamageThreshold& each : _damageThresholds)
        if (each.Threshold <= durability && (!reached || each.Threshold > reached->Threshold)) reached = &each;
    return reached ? reached->Color : engine::Color::White();
}

}  // namespace items

COMPONENT(items::DurabilityDamageResolver)
