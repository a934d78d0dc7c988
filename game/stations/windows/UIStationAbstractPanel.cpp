#include "game/stations/windows/UIStationAbstractPanel.h"

#include "game/ui/widgets/UISimpleButton.h"

namespace stations {

void UIStationAbstractPanel::Listen(engine::Callback<> onCollect, engine::Callback<> onSpeedUp) {
    if (_speedUp) _speedUp->Listen(std::move(onSpeedUp));
    if (_takeAll) _takeAll->Listen(std::move(onCollect));
}
void UIStationAbstractPanel::Unlisten() {
    if (_speedUp) _speedUp->Unlisten();
    if (_takeAll) _takeAll->Unlisten();
}

}  // namespace stations
