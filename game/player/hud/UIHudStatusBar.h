#pragma once
#include "game/ui/windows/Panels.h"

namespace player {

// Bars, level and the buttons beside them. Nothing is drawn yet.
class UIHudStatusBar final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel)
    void OnBank(engine::Callback<> /*bank*/, engine::Callback<> /*mail*/) {}  // the first who asks keeps the buttons
    void SetStamina(float /*fill*/) {}
    void StaminaHighlight(bool /*empty*/) {}
    void ShowStamina(bool /*disabledNow*/) {}
};

}  // namespace player
