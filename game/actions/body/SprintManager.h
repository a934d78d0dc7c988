#pragma once
// The player sprints while he pushes the stick far enough forward. His speed takes a second to rise, and one to fall.

#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/time/Tween.h"

namespace framework {
class JoysPlayer;
class JoysPlayerSettings;
}  // namespace framework

namespace actions {

class Movement;
class MovementControllerSettings;
struct MovementSettings;
struct ToggleSprintSignal;

struct SprintSettings : engine::Trackable {
    float DistanceToActivate = 0.9f;                           // of the stick, 0 to 1
    float MinActivationAngle = 130, MaxActivationAngle = 230;  // 180 is forward, 90 left
    float SprintSpeedOnLand = 6.5f, SprintSpeedOnRaft = 3.5f;
    int MaxStamina = 100;  // nothing spends it
    FIELDS(DistanceToActivate, MinActivationAngle, MaxActivationAngle, SprintSpeedOnLand, SprintSpeedOnRaft, MaxStamina)
};

struct SprintManagerNeeds {
    using FromContainer = void;
    Movement& _movement;
    ToggleSprintSignal& _toggleSprintSignal;
    SprintSettings& _sprintSettings;
    MovementControllerSettings& _table;
    framework::JoysPlayerSettings& _joys;
    engine::Tweens& _tweens;
};

class SprintManager final : public engine::Implements<engine::ITickable, engine::IDisposable>, SprintManagerNeeds {
public:
    explicit SprintManager(SprintManagerNeeds needs);
    static inline engine::Global<bool> IsSprinting{false, engine::Renew::WithScene};
    static inline engine::Global<bool> BetweenStates{false, engine::Renew::WithScene};  // the speed rises or falls

    void Tick() override;
    void Dispose() override { _ramp.Kill(); }
    float GetLandSpeed() const;
    float GetRaftSpeed() const;

private:
    bool IsStickInZone() const;
    void StartRamp();

    MovementSettings& _movementSettings;
    framework::JoysPlayer& _joysPlayer;
    const float _raftDifference;
    bool _inZone = false, _isSpeedingUp = false, _tickPause = false;
    float _speedCoef = 0;
    engine::Tween _ramp;
};

}  // namespace actions
