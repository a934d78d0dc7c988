#include "game/gunfight/hud/GunFightHudControlView.h"

#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Tween.h"
#include "game/actions/hud/UITouchpad.h"
#include "game/creatures/noise/FillLine.h"
#include "game/gunfight/hud/GunFightHudViews.h"
#include "game/ui/widgets/SwitchButtons.h"

namespace gunfight {

void GunFightHudControlView::Listen(engine::Callback<> onFire, engine::Callback<> onReload,
                                    engine::Callback<> onSettings) {
    // A gun goes off when it is pressed, not when it is let go.
    _fireButton->Listen({}, ui::UISimpleButton::Press(this, [onFire](bool pressed, engine::PointerEvent*) {
                            if (pressed) onFire();
                        }));
    _reloadButton->Listen(std::move(onReload));
    _settingsButton->Listen(onSettings);
    ListenClose(std::move(onSettings));
    framework::JoysPlayer& player = _joys->Joys();
    _joystickLook->Listen({this, [&player](float x) { player.Yaw.Set(x); }},
                          {this, [&player](float y) { player.Pitch.Set(y); }});
}
void GunFightHudControlView::Unlisten() {
    _joystickLook->StopMove();  // else the view would turn on below what covers this
    _joystickLook->Unlisten();
    _fireButton->Unlisten(), _reloadButton->Unlisten(), _settingsButton->Unlisten();
}

void GunFightHudControlView::SetPauseFire(bool isHeld) { _fireButton->Set(!isHeld); }
void GunFightHudControlView::ShowReloadText(bool show) { _reloadText->SetActive(show); }
void GunFightHudControlView::ShowPauseAim(float seconds) {
    _pauseAim->SetFillAmount(0);
    _pauseAim->Object().SetActive(true);
    auto& tweens = GetWorld().Get<engine::Tweens>();
    tweens.Kill(_pauseAim.Get());  // else a shot's would end the reload's
    tweens.To(_pauseAim.Get(), &engine::Image::FillAmount, &engine::Image::SetFillAmount, 1.f, seconds)
        .SetEase(engine::Ease::Linear)
        .SetTiming(engine::Timing::Real)
        .OnEnd(this, [this] { _pauseAim->Object().SetActive(false); });
}

}  // namespace gunfight

COMPONENT(gunfight::GunFightHudControlView)
