#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/core/IEnemyAnimator.h"

namespace engine {
class Animator;
}

namespace enemies {

class IndependentEnemyAnimatorEventListener;

// What all animators of enemies share.
class IndependentEnemyAnimator : public engine::Component, public IEnemyAnimator {
public:
    bool IsAttackStance() const override { return _isAttackStance; }
    void SetPause(bool isPause) override;
    // Shows a hit, for bodies without a fall of their own.
    void ShowKnockdown(int direction, engine::Callback<> onEnd) override;

protected:
    const engine::Ref<engine::Animator>& GetAnimator();  // the first one below
    const engine::Ref<IndependentEnemyAnimatorEventListener>& GetEventListener();
    void AfterMotion(engine::Callback<> onEnd);  // for motions that don't tell their end

    bool _isAttackStance = false;

private:
    engine::Ref<engine::Animator> _animator;
    engine::Ref<IndependentEnemyAnimatorEventListener> _eventListener;
};

}  // namespace enemies
