#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

namespace items {

// The colour of a tool's bar by what is left of it.
class DurabilityDamageResolver final : public engine::Implements<> {
public:
    engine::Color GetColor(float /*durability*/) const { return engine::Color::White(); }
};

}  // namespace items
