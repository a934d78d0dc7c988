#pragma once
// The player's hands before his eyes, empty so far.

#include "engine/core/Global.h"
#include "engine/scene/Component.h"

namespace engine {
class Animator;
}

namespace actions {

struct StealthEnable;

// Writes what the hands' controller "Arms" reads.
class HandsAnimator final : public engine::Component {
public:
    void ShowSquat(bool show);
    void SetWalk(bool walks);
    void SetWalkDir(float degrees);
    void ShowJump();
    void ShowLand();

private:
    void Awake() override;
    engine::Ref<engine::Animator> _animator;
};

class ArmsDrawer final : public engine::Component {
public:
    void Inject(StealthEnable& stealthEnable);
    FIELDS(_animator, _fallHeightToLand)
    static inline engine::Global<bool> IsAnimate{false, engine::Renew::WithScene};  // a tool is in use

    float FallHeightToLand() const { return _fallHeightToLand; }  // metres from which a landing shows
    void ShowJump();
    void ShowLand();
    void ShowSquat(bool show);

private:
    engine::Ref<HandsAnimator> _animator;
    float _fallHeightToLand = 1;
};

}  // namespace actions
