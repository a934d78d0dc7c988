#pragma once
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"

#include <vector>

namespace world {

class RecallPortalAnimator;

// A gate between raft and ground. When the player has come through it, he has to step out of it before he can use it
// again. The film that fills the gate is hidden while he stands in it.
class RecallPoint final : public engine::Component, public engine::ITouch {
public:
    FIELDS(_interactionColliders, _insideCollider, _portalAnimator, _film, _enabled)
    RecallPortalAnimator& Animator() const { return *_portalAnimator; }
    void SetInteraction(bool on);
    void Enable(bool on);
    bool IsEnabled() const { return _enabled; }

private:
    void Awake() override { Enable(_enabled); }
    void OnEnter(engine::Collider& other) override;
    void OnLeave(engine::Collider& other) override;
    void ShowFilm(bool on);

    std::vector<engine::Ref<engine::Collider>> _interactionColliders;
    engine::Ref<engine::Collider> _insideCollider;  // a trigger on this very object
    engine::Ref<RecallPortalAnimator> _portalAnimator;
    engine::Ref<engine::SceneObject> _film;
    bool _enabled = true, _needsReset = false;
};

// On the object where a place's portal stands at first.
class RecallSpawnPoint final : public engine::Component {};

}  // namespace world
