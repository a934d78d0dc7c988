#pragma once
#include "game/ui/windows/WindowPrefab.h"

namespace actions {
class UITouchpad;
}
namespace creatures {
class FillLine;
}
namespace engine {
class Image;
}
namespace framework {
class JoysPlayerSettings;
}
namespace ui {
class UISimpleButton;
class UISwitchButton;
}  // namespace ui

namespace gunfight {

class GunFightScoreView;
class GunFightShowAmmoView;
class GunFightShowDamageView;
class GunFightWeaponView;

// The whole screen turns the view; two buttons shoot and reload.
class GunFightHudControlView final : public ui::AbstractWindowPrefab {
public:
    void Inject(framework::JoysPlayerSettings& joys) { _joys = &joys; }
    FIELDS_AFTER(ui::AbstractWindowPrefab, _joystickLook, _fireButton, _reloadButton, _settingsButton, _showAmmo,
                 _weaponView, _hpBar, _showDamage, _scoreView, _reloadText, _pauseAim)
    void Listen(engine::Callback<> onFire, engine::Callback<> onReload, engine::Callback<> onSettings);
    void Unlisten() override;

    void SetPauseFire(bool isHeld);
    void ShowReloadText(bool show);
    void ShowPauseAim(float seconds);  // the ring around the crosshair fills
    GunFightShowAmmoView& Ammo() const { return *_showAmmo; }
    GunFightWeaponView& Weapon() const { return *_weaponView; }
    GunFightShowDamageView& Damage() const { return *_showDamage; }
    GunFightScoreView& Score() const { return *_scoreView; }
    creatures::FillLine& Health() const { return *_hpBar; }

private:
    engine::Ref<actions::UITouchpad> _joystickLook;
    engine::Ref<ui::UISwitchButton> _fireButton;
    engine::Ref<ui::UISimpleButton> _reloadButton, _settingsButton;
    engine::Ref<GunFightShowAmmoView> _showAmmo;
    engine::Ref<GunFightWeaponView> _weaponView;
    engine::Ref<creatures::FillLine> _hpBar;
    engine::Ref<GunFightShowDamageView> _showDamage;
    engine::Ref<GunFightScoreView> _scoreView;
    engine::Ref<engine::SceneObject> _reloadText;
    engine::Ref<engine::Image> _pauseAim;
    framework::JoysPlayerSettings* _joys = nullptr;
};

}  // namespace gunfight
