#pragma once
#include "engine/core/Life.h"
#include "game/gunfight/hud/GunFightHudControlView.h"
#include "game/ui/popups/Countdown.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

namespace app {
class ApplicationProxy;
}
namespace engine {
class Clock;
class Later;
}  // namespace engine
namespace framework {
struct PlaySoundSignal;
}

namespace gunfight {

class GunFightPause;
class GunFightPauseManager;
class GunFightPlayerShoot;
class GunFightPlayerWeapon;
class GunFightWeaponManager;
struct IGunFightHealth;
struct IGunFightScore;

class GunFightHudControlManagerTransitions final : public engine::Implements<> {
public:
    explicit GunFightHudControlManagerTransitions(ui::WindowsController& windows)
        : Countdown(windows.Window<ui::CountdownManager, ui::CountdownManagerData>()),
          Pause(windows.Window<GunFightPauseManager>()) {}
    const ui::OpenSignal<ui::CountdownManagerData> Countdown;
    const ui::OpenSignal<> Pause;
};

struct GunFightHudNeeds {
    using FromContainer = void;
    GunFightHudControlManagerTransitions& _transitions;
    GunFightPlayerWeapon& _playerWeapon;
    GunFightPlayerShoot& _playerShoot;
    GunFightWeaponManager& _weaponManager;
    GunFightPause& _pause;
    IGunFightHealth& _health;
    IGunFightScore& _score;
    ui::Pause& _pauseSignal;
    framework::PlaySoundSignal& _playSound;
    app::ApplicationProxy& _application;
    engine::Clock& _clock;
    engine::Later& _later;
};

// The HUD of a level, and the cycle of the gun: a shot, a short hold, and a reload when the magazine is empty.
class GunFightHudControlManager final : public ui::WindowManager<GunFightHudControlView>, GunFightHudNeeds {
public:
    using Transitions = GunFightHudControlManagerTransitions;
    static constexpr float ShootPause = 0.3f, ReloadTime = 1.15f;  // seconds

    GunFightHudControlManager(GunFightHudControlView* view, GunFightHudNeeds needs);
    void Listen() override;

private:
    void OnFire();
    void Reload();
    void HoldFire(float seconds);  // real ones; a shorter hold doesn't end a longer one
    bool IsFireHeld() const;
    void OnSettings();
    void OnAppPause(bool folded);

    double _fireHeldUntil = 0;
    engine::Handle _reloading;
    bool _needReload = false;  // the magazine was shot empty
    bool _wasPlaying = false;  // when the game was folded
};

// Opens the HUD as the level begins.
class GunFightHudControlStarter final : public engine::Implements<engine::IInitializable> {
public:
    explicit GunFightHudControlStarter(ui::WindowsController& windows)
        : _open(windows.Window<GunFightHudControlManager>()) {}
    void Initialize() override { _open.Fire(); }

private:
    const ui::OpenSignal<> _open;
};

}  // namespace gunfight
