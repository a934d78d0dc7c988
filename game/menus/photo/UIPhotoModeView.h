#pragma once
#include "game/ui/windows/WindowPrefab.h"

namespace actions {
class UITouchpad;
}
namespace ui {
class UISimpleButton;
class UIStick;
}  // namespace ui

namespace menus {

namespace photo {
struct Joystick;
}

// The photo camera's controls: a stick to turn it, a pad to zoom, the shutter and the way back.
class UIPhotoModeView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _move, _look, _action, _home)
    void Listen(photo::Joystick& joystick, engine::Callback<> onAction, engine::Callback<> onHome);
    void Unlisten() override;

private:
    engine::Ref<ui::UIStick> _move;
    engine::Ref<actions::UITouchpad> _look;
    engine::Ref<ui::UISimpleButton> _action, _home;
};

}  // namespace menus
