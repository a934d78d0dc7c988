#pragma once
// Services of the backpack while nobody opens it.

#include "engine/container/Container.h"
#include "engine/time/Value.h"

namespace items {

class InventoryInfoManagerNEW final : public engine::Implements<> {
public:
    const engine::Stream<>& OnDragToBelt() const { return _onDragToBelt; }

private:
    engine::Stream<> _onDragToBelt;
};

class PutInPlayerManager final : public engine::Implements<> {
public:
    const engine::Stream<>& OnDistributionSuccess() const { return _onDistributionSuccess; }

private:
    engine::Stream<> _onDistributionSuccess;
};

}  // namespace items
