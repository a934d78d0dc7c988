#include "game/gunfight/hud/GunFightHudControlManager.h"

#include "engine/container/Service.h"
#include "engine/physics/Physics.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/app/startup/ApplicationProxy.h"
#include "game/creatures/noise/FillLine.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/gunfight/frame/GunFightPause.h"
#include "game/gunfight/hud/GunFightHudViews.h"
#include "game/gunfight/hud/IGunFightHealth.h"
#include "game/gunfight/player/GunFightPlayerShoot.h"
#include "game/gunfight/player/GunFightPlayerWeapon.h"
#include "game/gunfight/player/GunFightWeaponManager.h"
#include "game/gunfight/score/IGunFightScore.h"
#include "game/ui/windows/WindowSignals.h"

namespace gunfight {

GunFightHudControlManager::GunFightHudControlManager(GunFightHudControlView* view, GunFightHudNeeds needs)
    : WindowManager(view), GunFightHudNeeds(needs) {
    _health.ListenChangeHealth({this, [this](float now, float max) {
                                    _view->Health().Set(now / max);
                                    if (now <= 0) _view->SetPauseFire(true);
                                }});
    _health.ListenDamagePosition(
        {this, [this](float damage, engine::Vector3 from) { _view->Damage().ShowDamage(damage, from); }});
    _weaponManager.ListenChangeAmmo({this, [this](int now, int max) { _view->Ammo().ShowAmmo(now, max); }});
    _score.ListenChangeScore({this, [this](int score) { _view->Score().Show(score); }});
    _application.OnAppFoldWithoutAd().OnChange(this, &GunFightHudControlManager::OnAppPause);
}

void GunFightHudControlManager::Listen() {
    _view->Listen({this, &GunFightHudControlManager::OnFire}, {this, &GunFightHudControlManager::Reload},
                  {this, &GunFightHudControlManager::OnSettings});
    _view->SetPauseFire(IsFireHeld());
    _view->ShowReloadText(false);
    _view->Weapon().Set(_weaponManager.GetCurrentWeaponName(), _weaponManager.GetCurrentWeaponIcon());
    _view->Health().Set(_health.GetCurrentHealth() / _health.GetMaxHealth());
    _view->Ammo().ShowAmmo(_weaponManager.GetCurrentAmmo(), _weaponManager.GetMaxAmmo());
    _view->Score().Show(_score.GetScore());
}

void GunFightHudControlManager::OnSettings() {
    if (!_pause.IsPaused()) _transitions.Pause.Fire();
}
// Back from a fold the player gets a countdown. A level that was paused before stays paused.
void GunFightHudControlManager::OnAppPause(bool folded) {
    if (folded) {
        _wasPlaying = !_pause.IsPaused();
        if (_wasPlaying) _pauseSignal.Fire(true);
    } else if (std::exchange(_wasPlaying, false)) {
        _transitions.Countdown.Fire({ui::CountdownManagerPlace::Settings});
    }
}

// --- The gun ---

void GunFightHudControlManager::OnFire() {
    if (_pause.IsPaused()) return;
    if (_needReload) _playSound.Fire("misfire");
    if (IsFireHeld()) return;
    _playerWeapon.ShowShoot();
    if (const engine::Hit hit = _playerShoot.Shoot()) _playerWeapon.ShowCollisionFx(*hit.Object(), hit.Point);
    _needReload = !_weaponManager.ReduceAmmo();
    if (_needReload) return Reload();
    _view->ShowPauseAim(ShootPause);
    HoldFire(ShootPause);
}

void GunFightHudControlManager::Reload() {
    if (_pause.IsPaused() || _reloading.Alive() || _weaponManager.GetCurrentAmmo() == _weaponManager.GetMaxAmmo())
        return;
    _view->ShowPauseAim(ReloadTime);
    _playerWeapon.ShowReload(ReloadTime);
    HoldFire(ReloadTime);
    _reloading = _later.In(
        this, ReloadTime,
        [this] {
            if (_pause.IsOver()) return;
            _weaponManager.Reload();
            _needReload = false;
            _view->SetPauseFire(false);
        },
        engine::Timing::Real);
}

void GunFightHudControlManager::HoldFire(float seconds) {
    _fireHeldUntil = std::max(_fireHeldUntil, _clock.Real() + seconds);
    _view->SetPauseFire(true);
    _later.In(
        this, seconds, [this] { _view->SetPauseFire(IsFireHeld()); }, engine::Timing::Real);
}
bool GunFightHudControlManager::IsFireHeld() const {
    return _pause.IsOver() || _reloading.Alive() || _clock.Real() < _fireHeldUntil;
}

}  // namespace gunfight

SERVICE(gunfight::GunFightHudControlManagerTransitions)
SERVICE(gunfight::GunFightHudControlManager)
SERVICE(gunfight::GunFightHudControlStarter)
