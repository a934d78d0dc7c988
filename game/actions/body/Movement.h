#pragma once
// The player's body: a capsule that walks in the frame of what carries it, with the eyes on its first child. Others ask
// it where the player is and where he looks; MovementController moves it.

#include "engine/scene/Component.h"
#include "engine/time/Value.h"

#include <vector>

namespace app {
struct PlayerLookAt;
struct PlayerLookAtWithEndCallback;
struct PlayerStopLookAt;
}  // namespace app
namespace engine {
class Character;
class PathSeeker;
struct Hit;
struct Probe;
}  // namespace engine

namespace actions {

class PlayerSounds;
struct NoiseHappened;
struct StealthEnable;

class Movement final : public engine::Component {
public:
    void Inject(app::PlayerLookAt& lookAt, app::PlayerLookAtWithEndCallback& lookAtWithEnd,
                app::PlayerStopLookAt& stopLookAt, StealthEnable& stealthEnable, NoiseHappened& noiseHappened);
    FIELDS(_hardDamagePercent, _aStarMoveTimeOut, _yaw)  // _yaw: where he looks at first

    // Where it is.
    engine::Vector3 Position() const;
    engine::Vector3 LocalPosition() const;
    void SetLocalPosition(engine::Vector3 position);
    void SetPosition(engine::Vector3 position);  // puts it down there: no fall counts
    engine::Signal<float /*height*/> PutDown;
    engine::Vector3 CameraPosition() const;  // zero without eyes, like the next
    engine::Vector3 CameraForward() const;
    engine::Vector3 Level(engine::Vector3 place) const;  // as high there as he looks: turned to it, his view only turns
    engine::Vector3 PointAhead() const;                  // as high as his eyes
    engine::Vector3 Velocity() const;
    float PlayerHeight() const;
    bool Grounded() const { return _grounded; }
    float HangsFor() const { return _hangsFor; }  // seconds since he is stuck: he neither stands nor falls

    // Moves by metres a second, told in its own frame or in the world's.
    void Move(engine::Vector3 velocity);
    void MoveInWorld(engine::Vector3 velocity);

    // What is under it.
    bool IsOutRaft();  // looks anew
    bool IsOutRaftNow() const { return _isOutRaftNow; }
    float GetDistanceToEarth() const;                 // 20 m when there is none so near
    bool RayCast(float forward, float right) const;   // whether anything lies within 30 m below that place
    float FreeWay(float forward, float right) const;  // metres that way until a barrier holds him

    // Ladders.
    void EnterLadder(engine::SceneObject& ladder);
    void ExitLadder(engine::SceneObject& ladder);
    void OnTop(bool isTop) { _isTop = isTop && TouchesLadder(); }
    void LimitNow(bool isLimit) { _isLimit = isLimit; }
    bool LooksOffLadder() const { return _ladderAngle > 90; }  // and pushes ahead: he leaves it
    bool UseLadder() const;                                // at a ladder's foot only if he faces it: else he walks past
    bool IsAtFoot() const { return _groundDistance < 1; }  // there a ladder lets him go
    bool IsTop() const { return _isTop; }
    bool IsLimit() const { return _isLimit; }

    // Turns by degrees. Pitch is positive upwards.
    void Yaw(float delta, float clamp);
    void YawLimited(float delta, float min, float max);
    void Pitch(float delta, float clamp);
    float YawValue() const { return _yaw; }
    float PitchValue() const { return _pitch; }

    // Turns his eyes to a point within so many seconds, and then runs `onEnd`; if he looks elsewhere, it never runs.
    // While one turn runs, another one is ignored.
    void FocusOn(engine::Vector3 point, float seconds) { InitRotation(point, seconds, {}); }
    void FocusOnWithCallback(engine::Vector3 point, float seconds, engine::Callback<> onEnd) {
        InitRotation(point, seconds, std::move(onEnd));
    }
    void FocusOff() { _isRotation = false; }
    void ForceRotateTo(engine::Vector3 point);  // at once
    void ForceRotateRaw(engine::Vector3 eulerAngles);

    PlayerSounds* Sounds() const { return _sounds.Get(); }
    engine::PathSeeker& Seeker() const;
    float HardDamagePercent() const { return _hardDamagePercent; }
    float AStarMoveTimeOut() const { return _aStarMoveTimeOut; }

private:
    void Awake() override;
    void Update() override;
    void LateUpdate() override;
    void OnFocus(bool focused) override { _hasFocus = focused; }

    bool TouchesLadder() const { return !_usedLadder.empty(); }
    void OnStealth(bool on);
    void Crouch();
    void WatchLadder();
    void MakeNoise();
    void KeepView();
    engine::Vector3 AnglesTo(engine::Vector3 point) const;  // Euler angles, in the parent's frame
    void InitRotation(engine::Vector3 point, float seconds, engine::Callback<> onEnd);
    engine::Hit CastDown(const engine::Probe& probe, float length) const;

    float _hardDamagePercent = 0.4f;  // of health: at or under it a hit sounds hard
    float _aStarMoveTimeOut = 2;      // seconds for each point of a path

    NoiseHappened* _noiseHappened = nullptr;
    engine::Ref<engine::Character> _controller;
    engine::Ref<PlayerSounds> _sounds;
    engine::Ref<engine::Transform> _child;
    engine::Quaternion _rotation;                 // as authored: yaw and pitch come on top
    const engine::Transform* _carrier = nullptr;  // the parent for which they count; only compared
    float _yaw = 0, _pitch = 0;
    bool _grounded = false, _isOutRaftNow = false, _isStealth = false, _hasFocus = true;
    float _hangsFor = 0;
    engine::Vector3 _lastPlayerPosition;  // where the last noise was made

    std::vector<engine::SceneObject*> _usedLadder;  // each takes itself out when it goes
    bool _isTop = false, _isLimit = false;
    float _lookAngle = 0, _ladderAngle = 0, _groundDistance = 0;

    bool _isRotation = false;
    engine::Vector2 _rotateDelta;
    int _rotateCount = 0;
    float _neededYaw = 0, _neededPitch = 0;
    engine::Callback<> _onEndRotation;
};

}  // namespace actions
