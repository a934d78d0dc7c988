#pragma once
#include "game/ui/windows/Panels.h"

namespace actions {

// The controls on the screen. Which of them play may use, the mechanics tell.
class UIHudControlsPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel)
    void BlockMove(bool /*block*/) {}
    void BlockLook(bool /*block*/) {}
    void SetReplace(bool /*on*/) {}
};

}  // namespace actions
