#pragma once
#include "engine/container/Container.h"
#include "engine/core/Signal.h"

namespace shop {

// The shop's sections. There are none yet.
class RubricsState final : public engine::Implements<> {
public:
    int AttentionRequiredAmount() const { return 0; }  // wares that the player hasn't seen
    engine::Signal<> AttentionRequired;                // that number may have changed
};

}  // namespace shop
