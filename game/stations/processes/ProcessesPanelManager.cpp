#include "game/stations/processes/ProcessesPanelManager.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/stations/processes/ProcessesManager.h"
#include "game/ui/hints/HintStatusComponent.h"

namespace stations {

void ProcessesPanelView::SetProcesses(int current, int max) {
    // The count shines while it is beyond the cap.
    _count->SetText(engine::Format(current > max ? "<color=#FFBD01>{0}</color>/{1}" : "{0}/{1}", current, max));
    _hint->SetUid("Proc2");
}

void ProcessesPanelManager::Listen() {
    const auto refresh = [this](int current, int max) { _view->SetProcesses(current, max); };
    if (!std::exchange(_isListening, true)) _processes.ListenRefresh({this, refresh});
    refresh(_processes.GetCurrent(), _processes.GetMax());
}

}  // namespace stations

COMPONENT(stations::ProcessesPanelView)
SERVICE(stations::ProcessesPanelManager)
