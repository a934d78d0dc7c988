#pragma once
#include "engine/scene/Component.h"

#include <vector>

namespace actions {
class Movement;
}
namespace engine {
class Collider;
class Renderer;
}  // namespace engine

namespace world {

class RecallPortalAnimator;

// A gate between raft and ground. When the player has come through it, he has to step out of it before he can use it
// again. While he stands in it, he sees no film that fills the gate, but what is around him.
class RecallPoint final : public engine::Component {
public:
    void Inject(actions::Movement& player) { _player = &player; }
    FIELDS(_interactionColliders, _solid, _insideCollider, _portalAnimator, _film, _around, _enabled)
    RecallPortalAnimator& Animator() const { return *_portalAnimator; }
    void SetInteraction(bool on);
    void Enable(bool on);
    bool IsEnabled() const { return _enabled; }
    bool IsAroundHim() const;  // he sees its swirls around him

private:
    void Awake() override { Enable(_enabled); }
    void LateUpdate() override;

    const actions::Movement* _player = nullptr;
    std::vector<engine::Ref<engine::Collider>> _interactionColliders, _solid;  // nobody runs through the latter
    engine::Ref<engine::Collider> _insideCollider;                             // a gate on the raft has none
    engine::Ref<RecallPortalAnimator> _portalAnimator;
    std::vector<engine::Ref<engine::Renderer>> _film;
    engine::Ref<engine::SceneObject> _around;
    bool _enabled = true;
};

// On the object where a place's portal stands at first.
class RecallSpawnPoint final : public engine::Component {};

}  // namespace world
