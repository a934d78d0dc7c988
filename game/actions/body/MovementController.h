#pragma once
// Turns stick and look pad into the walk of the player's body, once a frame: speed, jumps, gravity, ladders and edges.
// Chains and taps can lead it, straight to a target or along a path, until the player touches the controls.

#include "engine/container/Container.h"
#include "engine/core/Maths.h"
#include "game/actions/body/AStarMovementControllerState.h"
#include "game/actions/body/Coming.h"
#include "game/framework/routines/Stepables.h"

namespace app {
struct AutoMove;
struct AutoMoveToPosition;
struct AutoMoveValue;
struct CharacteristicChanged;
struct Die;
struct PlayerAStarMoveSignal;
struct PlayerLookAt;
struct PlayerOutRaft;
struct PlayerStopLookAt;
struct ScreenStateChange;
}  // namespace app
namespace building {
class NewBuildData;
namespace replace {
struct Reset;
}
}  // namespace building
namespace engine {
class Clock;
class Transform;
}  // namespace engine
namespace framework {
class JoysPlayer;
class JoysPlayerSettings;
}  // namespace framework

namespace actions {

enum class ScreenState;
class AnimationJump;
class AnimationWalk;
class FootStepController;
class Movement;
class MovementControllerSettings;
class SprintManager;
struct IFallInsuranceSystem;
struct MovementSettings;
struct NoiseHappened;

struct MovementControllerNeeds {
    using FromContainer = void;
    Movement& _view;
    MovementControllerSettings& _table;
    framework::JoysPlayerSettings& _joys;
    engine::Clock& _clock;
    SprintManager& _sprintManager;
    FootStepController& _footStepController;
    AnimationWalk& _animationWalk;
    AnimationJump& _animationJump;
    building::NewBuildData& _newBuildData;
    IFallInsuranceSystem& _fallInsurance;
    building::replace::Reset& _resetReplace;
    app::PlayerOutRaft& _onPlayerOutRaft;
    app::PlayerLookAt& _playerLookAt;
    app::PlayerStopLookAt& _playerStopLookAt;
    app::CharacteristicChanged& _characteristicChanged;
    NoiseHappened& _noiseHappened;
    app::ScreenStateChange& _screenStateChange;
    app::AutoMove& _autoMove;
    app::AutoMoveToPosition& _autoMoveToPosition;
    app::PlayerAStarMoveSignal& _aStarMove;
    app::Die& _die;
};

class MovementController final : public engine::Implements<framework::ILateStepable>, MovementControllerNeeds {
public:
    explicit MovementController(MovementControllerNeeds needs);

    static constexpr float LOOK_TOLERANCE = 0.5f;  // a hand that lies on the mouse is no wish

    bool IsPaused() const override { return false; }
    void LateStep() override;
    bool Jump();  // false: too soon after the last one

    // Holds the body where it is; the view still turns a little.
    void StopMoving(bool stop);
    void EnableAutoLadder(bool on) { _autoLadder = on; }  // he steps to the ladder by himself

    void SetPosition(engine::Vector3 position);
    void SetLocalPosition(engine::Vector3 position);
    engine::Vector3 GetPosition() const;
    void AttachPlayer(engine::Transform& parent);
    void ForceRotateTo(engine::Vector3 point);
    bool IsOutRaftNow() const;
    float Pitch() const;

    void CancelAutoMove();

private:
    void MoveStep();
    void Climb(float speed, float forward, float sideways);
    float GetSpeed() const;
    void StayOnRaft();
    bool NearFall(engine::Vector3 way) const;
    float FreeWay(engine::Vector3 way) const;
    void Look();
    void LookLimited();
    void CheckOutRaft();
    void OnScreenStateChange(ScreenState state);
    void OnAutoMoveToTarget(engine::Transform* target, float minDistance, float turningTime,
                            engine::Callback<> moveFinish);
    void OnAutoMoveToPosition(const app::AutoMoveValue& move);
    void InitAutoMove(float minDistance, float turningTime, engine::Callback<> finish, engine::Callback<> cancel);
    void AutoMovement(float speed);
    void MoveToTarget(float speed);

    MovementSettings& _settings;
    framework::JoysPlayer& _player;
    AStarMovementControllerState _aStarState;

    engine::Vector3 _velocity;  // in the body's frame, kept from frame to frame
    engine::Vector3 _place;     // where he stood a frame ago
    bool _isOutRaft = false, _isFirst = true, _disableMove = false, _autoLadder = false, _isJump = false;
    ScreenState _opened{};
    float _yawLimit = 0;
    double _nextCheck = 0, _timeJump = 0, _timeBlockJump = 0;

    bool _isAutoTargetNow = false;
    engine::Ref<engine::Transform> _autoTargetTransform;
    engine::Vector3 _autoTargetPosition;
    float _minDistance = 0;
    float _nearest = 0, _inVain = 0;  // metres to the target at best, and seconds since he last came nearer
    double _startingTime = 0;
    engine::Callback<> _moveFinish, _moveCancel;
    Coming _coming;
};

}  // namespace actions
