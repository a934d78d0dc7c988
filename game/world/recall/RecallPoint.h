#pragma once
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"

#include <vector>

namespace world {

class RecallPortalAnimator;

// A gate between raft and ground. When the player has come through it, he has to step out of it before he can use it
// again. While he stands in it, he sees no film that fills the gate, but what is around him.
class RecallPoint final : public engine::Component, public engine::ITouch {
public:
    FIELDS(_interactionColliders, _solid, _insideCollider, _portalAnimator, _film, _around, _enabled)
    RecallPortalAnimator& Animator() const { return *_portalAnimator; }
    void SetInteraction(bool on);
    void LetOut();  // it has come to where he stands: nothing holds him until he has stepped out
    void Enable(bool on);
    bool IsEnabled() const { return _enabled; }
    bool IsAroundHim() const { return _isAroundHim; }  // he sees its swirls around him

private:
    void Awake() override;
    void OnEnter(engine::Collider& other) override;
    void OnLeave(engine::Collider& other) override;
    void ShowFilm(bool on);

    std::vector<engine::Ref<engine::Collider>> _interactionColliders, _solid;  // nobody runs through the latter
    engine::Ref<engine::Collider> _insideCollider;  // a trigger on this very object
    engine::Ref<RecallPortalAnimator> _portalAnimator;
    engine::Ref<engine::SceneObject> _film, _around;  // the latter in the former
    bool _enabled = true, _isAroundHim = false;
};

// On the object where a place's portal stands at first.
class RecallSpawnPoint final : public engine::Component {};

}  // namespace world
