#pragma once
#include "engine/container/Container.h"

namespace worldmap {

class DummyMarker;
struct IPickablePool;
struct IToolTargetPool;

struct IPoolManager {
    virtual ~IPoolManager() = default;
    virtual void Add(DummyMarker& marker) = 0;
};

// Nodes come into the reach of the player's hands and tools, and leave it.
class PoolManager final : public engine::Implements<IPoolManager> {
public:
    PoolManager(IPickablePool& pickablePool, IToolTargetPool& toolTargetPool)
        : _pickablePool(pickablePool), _toolTargetPool(toolTargetPool) {}
    void Add(DummyMarker& marker) override;

private:
    IPickablePool& _pickablePool;
    IToolTargetPool& _toolTargetPool;
};

}  // namespace worldmap
