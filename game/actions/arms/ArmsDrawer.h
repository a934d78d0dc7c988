#pragma once
#include "engine/core/Global.h"
#include "engine/scene/Component.h"
#include "engine/time/Routine.h"
#include "engine/time/Value.h"
#include "game/actions/arms/ArmsData.h"
#include "game/actions/arms/ArmsToolsPool.h"

#include <optional>

namespace app {
struct AssetsLoadingDone;
}
namespace engine {
class Camera;
class Container;
}  // namespace engine

namespace actions {

class HandsAnimator;
struct IShooter;
struct IToolAnimator;
struct StealthEnable;

// The player's hands before his eyes, and the tool in them. A use takes effect when its animation strikes.
class ArmsDrawer final : public engine::Component {
public:
    void Inject(StealthEnable& stealthEnable, const ArmsData& data, app::AssetsLoadingDone& assetsLoadingDone,
                engine::Container& container);
    FIELDS(_animator, _fallHeightToLand, _coordXFor4x3)
    OPERATIONS(CanSwitch, SwitchRopeHandler)
    static inline engine::Global<bool> IsAnimate{false, engine::Renew::WithScene};  // a tool is in use

    // Takes a tool in hand, by its name in ArmsData; with an empty name none. Once a tool is being drawn, Draw does
    // nothing until Disable. `onCanSwitch` hears the pose, as TypeTools, when it is reached.
    void Draw(const std::string& uid, engine::Callback<int> onCanSwitch = {});
    void Disable();               // lets the next Draw pass, and hides nothing
    void DisableCurrentObject();  // puts away what is in hand
    void ClearLast();             // forgets it, and hides nothing

    bool TakeInHand(const std::string& uid);  // false: it isn't up yet

    // `actionStart` runs at once, `actionEnd` when the use takes effect; both may be missing. The whole use takes
    // `timeForAttack` seconds, 0: the tool's own. False when there is nothing to use: then neither runs.
    bool Use(const std::string& uid, engine::Callback<> actionEnd, engine::Callback<> actionStart = {},
             float timeForAttack = 0, TypeArmsAnimation defineUse = TypeArmsAnimation::None);
    bool UseCurrent(engine::Callback<> actionEnd, engine::Callback<> actionStart = {}, float timeForAttack = 0,
                    TypeArmsAnimation defineUse = TypeArmsAnimation::None);
    bool ShowPickUpAction(engine::Callback<> actionEnd);  // with bare hands; then the tool is back. One at a time
    bool TemporarilyDisable();                            // until the present use is over
    void ShowEmptyHandAttack();
    // A use is over, or broken off.
    const engine::Stream<>& OnRoutineEndFallBack() const { return _onRoutineEndFallBack; }

    engine::SceneObject* Current() const;  // the tool in hand
    std::string CurrentName() const;
    IShooter* GetShooter() const;               // of the tool in hand
    IToolAnimator* TryGetToolAnimator() const;  // the same
    engine::Transform& HandRight() const { return Hand("GripR"); }
    engine::Transform& HandLeft() const { return Hand("GripL"); }

    // Tells which hand holds the rope that he climbs, or none.
    engine::Callback<engine::Transform*> OnRopeHandlerSwitch;
    void PlayRopeClimbAnimation();  // with both hands: the tool is back after EndClimb
    void PlayPullUpAnimation();
    void EndClimb();
    void SwitchRopeHandler(int hand);  // this and the next are called by the animation
    void CanSwitch(int pose) { _onCanSwitch(pose); }

    float FallHeightToLand() const { return _fallHeightToLand; }  // metres from which a landing shows
    void ResetAnimator();
    void SetReload(bool reloads);
    void ShowJump();
    void ShowLand();
    void ShowSquat(bool show);
    void ShowGetHit(float degrees);
    void ShakeCamera();
    void ShowDeath(bool isDead);

private:
    void Awake() override;
    void FitScreen();
    engine::Transform& Hand(const char* bone) const;
    void StopRoutine();
    engine::Routine CompleteAction(engine::Callback<> actionEnd, float delay, float rest);

    engine::Ref<HandsAnimator> _animator;
    float _fallHeightToLand = 1, _coordXFor4x3 = 0;
    engine::Ref<engine::Camera> _eyes;
    float _coordX = 0, _fieldOfView = 0;  // on a wide screen
    const ArmsData* _data = nullptr;
    engine::Container* _container = nullptr;

    ArmsToolsPool _tools;
    std::string _last;               // the tool last drawn, shown or still to come
    std::string _lastBeforeDisable;  // put away for the length of a use
    bool _isDrawing = false, _isPickingUp = false, _isClimbing = false;
    engine::Callback<int> _onCanSwitch;

    struct Uses final : engine::Trackable {};  // owns the routines of uses: they go on while the hands are hidden
    Uses _uses;
    std::optional<engine::Handle> _routine;  // the latest use, until somebody stops it
    engine::Stream<> _onRoutineEndFallBack;
};

}  // namespace actions
