#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

namespace items {

// The character sheet beside the backpack, while nobody opens it.
class InventoryInfoManagerNEW final : public engine::Implements<> {
public:
    const engine::Stream<>& OnDragToBelt() const { return _onDragToBelt; }

private:
    engine::Stream<> _onDragToBelt;
};

}  // namespace items
