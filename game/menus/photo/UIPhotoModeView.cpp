#include "game/menus/photo/UIPhotoModeView.h"

#include "engine/scene/ComponentType.h"
#include "game/actions/hud/UITouchpad.h"
#include "game/menus/photo/Joystick.h"
#include "game/ui/controls/UIStick.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace menus {

void UIPhotoModeView::Listen(photo::Joystick& joystick, engine::Callback<> onAction, engine::Callback<> onHome) {
    auto set = [&joystick](photo::AxisActive& axis) {
        return engine::Callback<float>(&joystick, [&axis](float value) { axis.Set(value); });
    };
    _move->Listen(set(joystick.Sideways), set(joystick.UpDown));
    _look->Listen(set(joystick.Yaw), set(joystick.Pitch));
    _action->Listen(std::move(onAction));
    _home->Listen(onHome);
    ListenClose(std::move(onHome));
}
void UIPhotoModeView::Unlisten() {
    _move->StopMove(), _move->Unlisten();
    _look->StopMove(), _look->Unlisten();
    _action->Unlisten();
    _home->Unlisten();
}

}  // namespace menus

COMPONENT(menus::UIPhotoModeView)
