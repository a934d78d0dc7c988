#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Animator;
}

namespace actions {

// Writes what the hands' controller "Arms" reads.
class HandsAnimator final : public engine::Component {
public:
    void SetReload(bool reloads);
    void ShowSquat(bool show);
    void SetWalk(bool walks);
    void SetWalkDir(float degrees);
    void ShowJump();
    void ShowLand();
    void ShowGetHit(float degrees);
    void ShakeCamera();
    void ShowDeath(bool isDead);

private:
    void Awake() override;
    engine::Ref<engine::Animator> _animator;
};

}  // namespace actions
