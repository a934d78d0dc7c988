#pragma once
#include "game/ui/windows/Panels.h"

namespace ui {
class UISimpleButton;
}

namespace stations {

// The panel of a station: most have a button that hurries its work, some one that takes all.
class UIStationAbstractPanel : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _speedUp, _takeAll)
    void Listen(engine::Callback<> onCollect, engine::Callback<> onSpeedUp);
    void Unlisten() override;

protected:
    engine::Ref<ui::UISimpleButton> _speedUp, _takeAll;  // each may be missing
};

}  // namespace stations
