#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

namespace items {

// Puts on what the player has picked, while nothing can be put on.
class PutInPlayerManager final : public engine::Implements<> {
public:
    const engine::Stream<>& OnDistributionSuccess() const { return _onDistributionSuccess; }

private:
    engine::Stream<> _onDistributionSuccess;
};

}  // namespace items
