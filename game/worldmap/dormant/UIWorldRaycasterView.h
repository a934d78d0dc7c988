#pragma once
#include "engine/gui/PointerEvents.h"
#include "game/ui/windows/Panels.h"

namespace worldmap {

struct LookAt;
struct Misclick;

// Lies behind all else on the menu's map: a tap on it is meant for what stands in the world.
class UIWorldRaycasterView final : public ui::AbstractPanel, public engine::IPointerClick {
public:
    void Inject(LookAt& lookAt, Misclick& misclick) { _lookAt = &lookAt, _misclick = &misclick; }
    FIELDS_AFTER(ui::AbstractPanel)
    void OnPointerClick(engine::PointerEvent& event) override;

private:
    LookAt* _lookAt = nullptr;
    Misclick* _misclick = nullptr;
};

}  // namespace worldmap
