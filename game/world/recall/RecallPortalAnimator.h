#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Animator;
}

namespace world {

// Lets a portal grow and vanish. Its controller knows the triggers "Recall", "Off" and "Restart"; the clip of "Off"
// calls OnDisappear at its end.
class RecallPortalAnimator final : public engine::Component {
public:
    FIELDS(_animator, _root, _disappearLength, _activateOnEnable)
    OPERATIONS(OnDisappear)
    void Appear();
    void DisappearFull(engine::Callback<> gone = {});  // slowly, when he is near enough to see it
    void DisappearFast(engine::Callback<> gone = {});  // when it is far away
    void SetEnableDisableReset(bool on);               // whether it begins anew each time it is shown
    void OnDisappear();
    engine::Transform& Root() const;
    engine::Vector3 Position() const;
    void Place(engine::Vector3 position, float turn);  // degrees

private:
    void OnEnable() override;
    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::Transform> _root;
    float _disappearLength = 0.8f;
    bool _activateOnEnable = false;
    engine::Callback<> _onDisappear;
};

}  // namespace world
