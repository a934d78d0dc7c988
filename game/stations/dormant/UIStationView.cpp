#include "game/stations/dormant/UIStationView.h"

#include "engine/scene/ComponentType.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/Panels.h"

namespace stations {

void UIStationView::Listen(engine::Callback<> close) {
    _close->Listen(close);
    ListenClose(std::move(close));
}
void UIStationView::Unlisten() { _close->Unlisten(); }
void UIStationView::AttachMain(ui::IPanel& panel) const { panel.Attach(*_main); }
void UIStationView::AttachSecondary(ui::IPanel& panel) const { panel.Attach(*_secondary); }

}  // namespace stations

COMPONENT(stations::UIStationView)
