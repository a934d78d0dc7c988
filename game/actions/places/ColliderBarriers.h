#pragma once
// Invisible walls along the outer edge of the raft's floor. Nothing asks for them yet.

#include "engine/container/Container.h"
#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"

#include <string>
#include <utility>
#include <vector>

namespace building {
struct IConstructionSource;
struct NewBuildValue;
}  // namespace building

namespace actions {

// On a piece's barrier: only those of its colliders that have no floor below them become walls.
class ModernColliderBarrier final : public engine::Component {
public:
    void BuildColliders();
    bool IsFoundationUnder(engine::Vector3 position) const;
    void Enable(bool on);

private:
    void Awake() override { BuildColliders(); }
};

struct IColliderBarriers {
    using Pieces = std::vector<std::pair<const building::NewBuildValue*, engine::SceneObject*>>;
    virtual ~IColliderBarriers() = default;
    virtual void Enable(bool on) = 0;
    virtual void BuildColliders(const Pieces& pieces) = 0;
};

class ColliderBarriersManager final : public engine::Implements<IColliderBarriers, engine::IDisposable> {
public:
    explicit ColliderBarriersManager(building::IConstructionSource& constructionSource)
        : _constructionSource(constructionSource) {}
    void Enable(bool on) override;
    void BuildColliders(const Pieces& pieces) override;
    void Dispose() override { _barriers.clear(); }

private:
    void CreateBarrier(engine::SceneObject& piece, const std::string& uid);
    building::IConstructionSource& _constructionSource;
    std::vector<engine::Ref<ModernColliderBarrier>> _barriers;
    bool _isEnabled = false;
};

}  // namespace actions
