#pragma once
#include "engine/scene/Component.h"
#include "game/loot/effects/IResHit.h"

#include <vector>

namespace engine {
class MeshRenderer;
}

namespace loot {

// For a node in pieces: each blow takes the one that lies nearest to the player.
class StonesHitAnimator final : public engine::Component, public IResHit {
public:
    FIELDS(_disableElement, _enableElement)
    void Hit() override;
    void Show(int left, int whole) override;

private:
    void Break();
    engine::Ref<engine::SceneObject> _disableElement, _enableElement;  // whole, and in pieces
    std::vector<engine::Ref<engine::MeshRenderer>> _stones;
};

}  // namespace loot
