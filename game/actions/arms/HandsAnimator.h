#pragma once
#include "engine/core/Life.h"
#include "engine/scene/Component.h"
#include "game/actions/arms/ArmsData.h"

namespace engine {
class Animator;
}

namespace actions {

// Writes what the hands' controller "Arms" reads.
class HandsAnimator final : public engine::Component {
public:
    OPERATIONS(Switch)

    // Takes the hands down and up again with another tool. `onSwitch` runs while they are out of sight. False when they
    // hold it so already: then nothing moves.
    bool PlayIdle(TypeTools pose, engine::Callback<> onSwitch, const std::string& uid);
    void PlayUse(TypeArmsAnimation animation, float speed);
    void ShowEmptyHandAttack();
    bool IsDrawing() const;  // a use that is asked for now begins only after it
    void Switch();           // the animation calls it
    void Reset();            // the next tool is drawn, whatever it is

    void SetReload(bool reloads);
    void SetReading(bool reads);  // a tool is lowered, so that it covers no panel before him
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
    TypeTools _last = TypeTools::Idle, _current = TypeTools::Hook;
    std::string _lastUid;
    engine::Callback<> _onSwitch;
};

}  // namespace actions
