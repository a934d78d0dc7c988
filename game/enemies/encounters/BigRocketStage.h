/*
 * Declares the stage in which the big rocket flies, and what it needs from the container. Init has
 * to come before Start, since it finds the launcher in the place. After that the stage is driven
 * by timers and by the callbacks of the rocket, and its fields tell how far it has come.
 */
#pragma once
#include "engine/container/Requests.h"
#include "game/enemies/encounters/IAirshipEncounterStage.h"

namespace actions {
class Movement;
}
namespace app {
class BlockMechanicsService;
struct PlayerLookAt;
}  // namespace app
namespace creatures {
class FightPause;
}
namespace items {
class PlayerBackpacksManager;
}
namespace ui {
class Shading;
struct AlertsShow;
}  // namespace ui

namespace enemies {

class AirshipEncounterBigRocketMover;
class AirshipEncounterData;
class AirshipEncounterTimerService;
class BigRocketLauncher;
struct IIndependentEnemyFabric;

struct BigRocketStageNeeds {
    using FromContainer = void;
    AirshipEncounterData& _data;
    AirshipEncounterTimerService& _timers;
    engine::Lazy<IIndependentEnemyFabric> _enemies;
    engine::Lazy<actions::Movement> _player;
    app::PlayerLookAt& _playerLookAt;
    app::BlockMechanicsService& _mechanics;
    ui::Shading& _shading;
    ui::AlertsShow& _alertsShow;
    items::PlayerBackpacksManager& _backpacks;
    creatures::FightPause& _fightPause;
};

// The last stage: the big rocket flies at the player. He can only look; then it is dark, and his weapons have suffered.
class BigRocketStage final : public engine::Implements<IAirshipEncounterStage>, BigRocketStageNeeds {
public:
    explicit BigRocketStage(BigRocketStageNeeds needs);
    int Order() const override;
    void Init(engine::SceneObject& place) override;
    void Start(engine::Callback<> onEnd) override;
    // May come at any moment, also when the stage was not started.
    void Stop() override;

private:
    void Launch();
    void OnCloseToTarget();
    void OnExplode();
    void End();
    void HoldPlayer(bool holds);
    void WearWeapons();

    // Empty if the place has no launcher; Launch then ends the stage.
    engine::Ref<BigRocketLauncher> _launcher;
    // Set from Launch until Stop, so it also tells whether a rocket was sent.
    engine::Ref<AirshipEncounterBigRocketMover> _rocket;
    // Set while the stage runs; Stop goes by it.
    engine::Callback<> _onEnd;
    bool _isHeld = false;
};

}  // namespace enemies
