#pragma once
#include "engine/core/Global.h"
#include "engine/scene/Component.h"
#include "engine/time/Value.h"
#include "game/actions/arms/ArmsData.h"

namespace actions {

class HandsAnimator;
struct IShooter;
struct IToolAnimator;
struct StealthEnable;

// The player's hands before his eyes. They are empty so far: whatever is done with a tool is done at once.
class ArmsDrawer final : public engine::Component {
public:
    void Inject(StealthEnable& stealthEnable);
    FIELDS(_animator, _fallHeightToLand)
    static inline engine::Global<bool> IsAnimate{false, engine::Renew::WithScene};  // a tool is in use

    // Takes a tool in hand, by its name in ArmsData; an empty one: none. Once a tool is being drawn, the next waits for
    // Disable. The pose is told as TypeTools when it is reached.
    void Draw(const std::string& uid, engine::Callback<int> onCanSwitch = {});
    void Disable();               // lets the next Draw pass, and hides nothing
    void DisableCurrentObject();  // puts away what is in hand
    void ClearLast();             // forgets it, and hides nothing

    // Both callbacks may be missing: at the start, and when the use takes effect. Seconds that all of it takes, 0: the
    // tool's own. False when there is nothing to use: then neither is called.
    bool Use(const std::string& uid, engine::Callback<> actionEnd, engine::Callback<> actionStart = {},
             float timeForAttack = 0, TypeArmsAnimation defineUse = TypeArmsAnimation::None);
    bool UseCurrent(engine::Callback<> actionEnd, engine::Callback<> actionStart = {}, float timeForAttack = 0,
                    TypeArmsAnimation defineUse = TypeArmsAnimation::None);
    bool ShowPickUpAction(engine::Callback<> actionEnd);  // with bare hands; then the tool is back
    bool TemporarilyDisable();                            // until the present use is over
    void ShowEmptyHandAttack();
    const engine::Stream<>& OnRoutineEndFallBack() const {
        return _onRoutineEndFallBack;
    }  // a use is over, or broken off

    bool IsCanSwitch() const { return true; }
    engine::SceneObject* Current() const { return nullptr; }  // the tool in hand
    std::string CurrentName() const { return {}; }
    IShooter* GetShooter() { return nullptr; }               // of the tool in hand
    IToolAnimator* TryGetToolAnimator() { return nullptr; }  // the same
    engine::Transform& HandRight() const { return GetTransform(); }
    engine::Transform& HandLeft() const { return GetTransform(); }

    // Who climbs a rope hears which hand holds it, or none.
    engine::Callback<engine::Transform*> OnRopeHandlerSwitch;
    void PlayRopeClimbAnimation() {}
    void PlayPullUpAnimation() {}

    float FallHeightToLand() const { return _fallHeightToLand; }  // metres from which a landing shows
    void ResetAnimator() {}
    void SetReload(bool reloads);
    void ShowJump();
    void ShowLand();
    void ShowSquat(bool show);
    void ShowGetHit(float degrees);
    void ShakeCamera();
    void ShowDeath(bool isDead);

private:
    engine::Ref<HandsAnimator> _animator;
    float _fallHeightToLand = 1;
    engine::Stream<> _onRoutineEndFallBack;
};

}  // namespace actions
