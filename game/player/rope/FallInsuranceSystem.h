#pragma once
#include "engine/container/Requests.h"
#include "game/actions/body/IFallInsuranceSystem.h"
#include "game/player/rope/ClosestBuildService.h"

namespace actions {
class ArmsDrawer;
class Movement;
}  // namespace actions
namespace app {
class PlayerManager;
struct Damage;
struct PlayerLookAt;
struct PlayerOutRaft;
}  // namespace app
namespace building {
class TransformBinding;
}
namespace engine {
class Clock;
class Later;
class Tweens;
}  // namespace engine
namespace ui {
class Shading;
}
namespace world {
class FlyView;
class PlayerPositionOnRaft;
struct PlayerPlacedOnLocation;
}  // namespace world

namespace player {

class FallInsuranceChargeModel;
class FallInsuranceRope;
struct FallInsuranceSettings;
struct IHealth;
struct ShowFallInsuranceReloadOfferSignal;

struct FallInsuranceSystemNeeds {
    using FromContainer = void;
    FallInsuranceChargeModel& _chargeModel;
    FallInsuranceSettings& _settings;
    engine::Lazy<actions::Movement> _playerView;
    engine::Lazy<world::FlyView> _flyView;
    engine::Lazy<building::TransformBinding> _raft;
    engine::Lazy<ui::Shading> _shading;
    engine::Lazy<actions::ArmsDrawer> _armsDrawer;
    engine::Lazy<FallInsuranceRope> _rope;
    engine::Lazy<world::PlayerPositionOnRaft> _positionOnRaft;
    engine::Lazy<IHealth> _health;
    ClosestBuildService& _closestBuild;
    ShowFallInsuranceReloadOfferSignal& _showReloadOfferSignal;
    app::PlayerLookAt& _playerLookAtSignal;
    app::PlayerOutRaft& _playerOutRaftSignal;
    world::PlayerPlacedOnLocation& _playerPlacedOnLocation;
    app::PlayerManager& _playerManager;
    app::Damage& _damage;
    engine::Clock& _clock;
    engine::Later& _later;
    engine::Tweens& _tweens;
};

// When the player steps off the flying raft he hangs on a rope, climbs it, and stands on deck again: that costs one
// charge. If he falls without a rope, he is put back once he is far below; who has spent his charges is hurt by that. So
// it is when he doesn't fall, but is stuck.
class FallInsuranceSystem final : public engine::Implements<actions::IFallInsuranceSystem, engine::ITickable>,
                                  FallInsuranceSystemNeeds {
public:
    explicit FallInsuranceSystem(FallInsuranceSystemNeeds needs);
    bool IsInsured() const override;
    bool IsReturning() const override { return _state == State::Returning; }
    void Insure(bool on) override;
    void Tick() override;

private:
    enum class State { Idle, Catching, Returning };  // tied on, but not fallen far; on his way up
    void Catch();
    void Lift();
    void PullUp();
    void PutOnDeck();
    void Finish();
    void LetGo();
    void PutBack();
    bool IsElsewhere() const;
    bool IsStuck() const;
    bool IsLost() const;

    State _state = State::Idle;
    bool _isOut = false;   // nothing of the raft is below him
    double _nextLook = 0;  // for something to tie him to
    Hold _hold;
};

}  // namespace player
