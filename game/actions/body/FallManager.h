#pragma once
// How far the player falls, and what the landing does: sounds, damage by bands of height, and a dip of his hands.

#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace app {
class PlayerManager;
struct Damage;
}  // namespace app
namespace building::replace {
struct Reset;
}
namespace engine {
class Clock;
class Scenes;
}  // namespace engine
namespace player {
class ExpData;
}

namespace actions {

class AnimationJump;
class ManAttacher;
class Movement;
class MovementControllerSettings;
struct FallInvulnerableSignal;
struct IFallInsuranceSystem;
struct MovementSettings;

struct FallManagerNeeds {
    using FromContainer = void;
    Movement& _movement;
    MovementControllerSettings& _table;
    AnimationJump& _animationJump;
    ManAttacher& _manAttacher;
    player::ExpData& _expData;
    app::PlayerManager& _player;
    IFallInsuranceSystem& _fallInsurance;
    building::replace::Reset& _resetReplace;
    app::Damage& _damage;
    FallInvulnerableSignal& _fallAddInvulnerable;
    engine::Scenes& _scenes;
    engine::Clock& _clock;
};

class FallManager final : public engine::Implements<engine::ILateTickable>, FallManagerNeeds {
public:
    explicit FallManager(FallManagerNeeds needs);
    static constexpr float INVULNERABLE_TIME = 2;  // seconds after a scene came or went
    static inline engine::Global<bool> IsFall{false, engine::Renew::WithScene};

    void LateTick() override;
    void SetPosition(float height);
    void SetInvulnerableTime(float seconds);

private:
    void Fall();
    void Land();
    void CheckFallSound();
    void Score();
    void DoDamage(int percent);

    MovementSettings& _settings;
    float _distance = 0, _oldPlace = 0;
    bool _playingSoundFall = false;
    double _endInvulnerableTime = 0;
};

}  // namespace actions
