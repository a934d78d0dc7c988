/*
 * Holds back a station upgrade whose conditions are not met and shows them in a window.
 * OpenProhibitWindow asks the conditions first. If they are not done, it fires the window signal
 * with the station, the level and the rows, and the window manager hands that value to the view.
 * The close button and the window's own close event both end in CloseSelf.
 */
#include "game/worldmap/base/StationUpgradeConditionProhibitManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/stations/windows/DescriptionPanel.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace worldmap {

void CheckedConditionView::Set(const std::string& text, bool isDone) {
    _text->SetText(text);
    _galochka->SetActive(isDone);
}

void StationUpgradeConditionProhibitWindowView::Set(const StationUpgradeConditionProhibitViewValue& value) {
    _descr->Set(engine::Format("{0}: {1}", _localization->GetText("Level.Name"), value.Level), "",
                _localization->Get(value.StationName, "Name"));
    // The rows are fixed in number, so three rows with two conditions leave the third switched
    // off. SetActive runs for each row every time, which brings back rows that a shorter list had
    // hidden.
    for (std::size_t i = 0; i < _conditions.size(); ++i) {
        _conditions[i]->Object().SetActive(i < value.Conditions.size());
        if (i < value.Conditions.size())
            _conditions[i]->Set(_localization->GetText(value.Conditions[i].Localization), value.Conditions[i].Done);
    }
}
void StationUpgradeConditionProhibitWindowView::Listen(engine::Callback<> onClose) {
    // The callback is needed twice, so it may be moved only at its last use; in the other order
    // the button would get an emptied one.
    _closeButton->Listen(onClose);
    ListenClose(std::move(onClose));
}
void StationUpgradeConditionProhibitWindowView::Unlisten() { _closeButton->Unlisten(); }

void StationUpgradeConditionProhibitWindowManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }});
}

StationUpgradeConditionProhibitManager::StationUpgradeConditionProhibitManager(IStationUpgradeConditions& conditions,
                                                                               ui::WindowsController& windows)
    : _conditions(conditions),
      _window(
          windows.Window<StationUpgradeConditionProhibitWindowManager, StationUpgradeConditionProhibitViewValue>()) {}
bool StationUpgradeConditionProhibitManager::OpenProhibitWindow(const std::string& station, int level) {
    // An unknown station or level is not done either. The window then opens without any condition
    // rows.
    if (_conditions.IsConditionsDone(station, level)) return false;
    _window.Fire({station, level, _conditions.GetConditionsForView(station, level)});
    return true;
}

}  // namespace worldmap

COMPONENT(worldmap::CheckedConditionView)
COMPONENT(worldmap::StationUpgradeConditionProhibitWindowView)
SERVICE(worldmap::StationUpgradeConditionProhibitWindowManager)
SERVICE(worldmap::StationUpgradeConditionProhibitManager)
