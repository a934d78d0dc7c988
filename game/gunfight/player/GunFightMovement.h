#pragma once
#include "engine/scene/Component.h"
#include "game/gunfight/player/IGunFightEnemyTarget.h"
#include "game/gunfight/score/IGunFightScore.h"

#include <optional>
#include <tuple>

namespace actions {
class FootStepController;
}
namespace engine {
class Character;
}

namespace gunfight {

class GunFightArmsDrawer;
struct GunFightEventSignal;
class GunFightTrigger;

// The player's body walks by itself to the point that it is told. Triggers slow it and stop it; it goes on when the
// stop's time is over, or when enough enemies are down.
class GunFightMovement final : public engine::Component, public virtual IGunFightEnemyTarget {
public:
    using Interfaces = std::tuple<IGunFightEnemyTarget*>;
    void Inject(GunFightEventSignal& events, GunFightScoreEventSignal& scoreEvents, actions::FootStepController& steps);
    FIELDS(_normalMovementSpeed, _slowMovementSpeed, _acceleration, _rotateSpeed, _look)

    void LookAt(engine::Vector3 point, engine::Callback<> onReached);  // and walks there
    void StartMove(bool moves);
    void Pause(bool paused);
    bool IsStopped() const { return _stop.has_value(); }

    int Steps() const { return _steps; }  // seconds that he walked
    engine::Vector3 CameraForward() const;
    engine::Transform& Transform() const override { return GetTransform(); }
    GunFightArmsDrawer& GetArmsDrawer();

private:
    void Awake() override;
    void Update() override;
    void Turn(float seconds);
    void Walk(float seconds);
    void CountSteps();
    void OnEvent(GunFightTrigger& trigger);
    void OnScore(GunFightScoreEvent event, engine::Vector3);
    void Stop(const GunFightTrigger& trigger);
    void GoOn();

    struct Halt {
        engine::Vector3 WayPoint;  // where he was going
        double Ends = 0;           // game time; 0: by nothing
        int Kills = 0;             // that end it earlier
    };
    std::optional<Halt> _stop;

    float _normalMovementSpeed = 2.5f, _slowMovementSpeed = 1.2f;  // metres a second
    float _acceleration = 3, _rotateSpeed = 1.5f;                  // radians a second
    engine::Ref<engine::Transform> _look;
    engine::Ref<engine::Character> _character;
    engine::Ref<GunFightArmsDrawer> _armsDrawer;
    actions::FootStepController* _footSteps = nullptr;

    std::optional<engine::Vector3> _lookAtPoint;
    engine::Callback<> _onReachedPoint;
    bool _isLookAtNow = false, _isMoveNow = false;
    float _currentSpeed = 0, _newSpeed = 0;
    double _pauseStartTime = 0, _lastTimeIncSteps = 0;
    int _steps = 0;
};

}  // namespace gunfight
