/*
 * Runs the stage of the big rocket, from a delay on the shared timers to the dark picture after
 * the explosion. The rocket reports back through two callbacks: when it is close the player is
 * held, and when it explodes the picture fades. Both a normal end and a stop from outside go
 * through Stop, which lets go of the player and the rocket.
 */
#include "game/enemies/encounters/BigRocketStage.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/creatures/components/FightPause.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/enemies/encounters/AirshipEncounterTimerService.h"
#include "game/enemies/encounters/BigRocket.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/widgets/Shading.h"

namespace enemies {

BigRocketStage::BigRocketStage(BigRocketStageNeeds needs) : BigRocketStageNeeds(std::move(needs)) {
    // The timers rest by themselves, but the rocket moves in its own Update and has to be told.
    _fightPause.Rests().OnChange(this, [this](bool rests) {
        if (_rocket) _rocket->Pause(rests);
    });
}
int BigRocketStage::Order() const { return _data.RocketStageValue().StartOrder; }
void BigRocketStage::Init(engine::SceneObject& place) { _launcher = place.GetBelow<BigRocketLauncher>(); }

void BigRocketStage::Start(engine::Callback<> onEnd) {
    _onEnd = std::move(onEnd);
    _timers.StartTimer({_data.RocketStageValue().RocketLaunchDelay, ""}, {this, &BigRocketStage::Launch});
}
void BigRocketStage::Launch() {
    engine::SceneObject* rocket =
        _launcher ? _enemies->Create(_launcher->RocketEnemyUid(), _launcher->GetTransform().Position(), false)
                  : nullptr;
    _rocket = rocket ? rocket->Get<AirshipEncounterBigRocketMover>() : nullptr;
    if (!_rocket) {
        engine::LogError("[BigRocketStage] there is no rocket");
        // Without a launcher or a rocket the stage ends at once, so that the encounter does not
        // hang here.
        return End();
    }
    // The target comes before Launch, which needs it to work out the flight time.
    _rocket->SetTarget(&_player->GetTransform());
    _rocket->Listen({this, &BigRocketStage::OnExplode}, {this, &BigRocketStage::OnCloseToTarget});
    _rocket->Launch();
}
void BigRocketStage::OnCloseToTarget() {
    _playerLookAt.Fire(_rocket->GetTransform().Position(), _data.RocketStageValue().PlayerLookTimeOnRocket);
    HoldPlayer(true);
}
void BigRocketStage::OnExplode() {
    const float fade = _data.RocketStageValue().FadeOutTime;
    _shading.ShowFromLight({this, &BigRocketStage::End}, fade);
    // With a fade of 2 seconds this comes after 2.5. If the shading calls End first, Stop clears
    // this timer.
    _timers.StartTimer({fade + 0.5f, ""}, {this, &BigRocketStage::End});  // something else may shade the picture
}
void BigRocketStage::End() {
    // Copied because Stop empties _onEnd. It is called last: the next stage may start timers at
    // once, and Stop would clear them if it came afterwards.
    const auto onEnd = _onEnd;
    Stop();
    onEnd();
}
// However the stage ends, the player can move again.
void BigRocketStage::Stop() {
    // Only a stage that is running clears the timers, because they are shared with the other
    // stages.
    if (std::exchange(_onEnd, {})) _timers.ClearTimers();
    HoldPlayer(false);
    // The weapons suffer only if a rocket was launched, and once, since _rocket is empty
    // afterwards.
    if (!_rocket) return;
    _rocket->Unlisten();
    _rocket = nullptr;
    WearWeapons();
}

void BigRocketStage::HoldPlayer(bool holds) {
    // Acts on a change only, so each block is matched by one unblock, and Stop may let go of a
    // player who was never held.
    if (std::exchange(_isHeld, holds) == holds) return;
    for (const app::EMechanic each : {app::EMechanic::Move, app::EMechanic::Look})
        holds ? _mechanics.BlockWithoutSave(each) : _mechanics.Unblock(each);
}
void BigRocketStage::WearWeapons() {
    const int most = _data.RocketStageValue().WeaponDurabilityOnEnd;
    for (items::IStorage* storage : {&_backpacks.GetInventoryWithBags().Storage(), &_backpacks.GetBeltStorage()}) {
        for (items::Cell& cell : storage->Cells()) {
            const bool isWeapon = cell.Thing && (cell.Thing->Kind == items::ThingClass::Weapon ||
                                                 cell.Thing->Kind == items::ThingClass::LongrangedWeapon);
            // Brings a weapon down to the limit: with a limit of 10, one at 35 is used by 25,
            // while one at 8 stays as it is.
            if (isWeapon && cell.Durability > most) cell.UseItem(_alertsShow, cell.Durability - most);
        }
        // Told once for the whole storage, after its cells have changed.
        storage->Fire();
    }
}

}  // namespace enemies

SERVICE(enemies::BigRocketStage)
