/*
 * Turns signals into banners and decides which of them may show. A request by id is looked up in
 * AlertData, then takes the same path as one with its own data: the priority check, the text, the
 * window, and a timer for timed types. _timers holds an entry for each timed type that is running;
 * it serves both to compare priorities and to tell a timer that still counts from one that was
 * replaced. Permanent types have no entry and stay until they are hidden.
 */
#include "game/ui/alerts/AlertsManager.h"

#include "engine/core/Find.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/alerts/AlertsWindow.h"
#include "game/ui/sounds/InterfaceSounds.h"
#include "game/ui/support/Reading.h"
#include "game/ui/support/UISupport.h"
#include "game/world/places/TimerExitToMapPanelManager.h"

namespace ui {
namespace {

// Tests that all bits of type lie in group: 35 is 1 + 2 + 32, so First, Second and FirstFlash are
// Timed, while SecondEnemy with 16 is neither Timed nor Permanent.
bool Within(AlertTypes type, AlertTypes group) { return (type & group) == type; }

AlertTypes TimedTwin(AlertTypes type) {
    if (type == AlertTypes::SecondPermanent) return AlertTypes::Second;
    if (type == AlertTypes::FirstPermanent) return AlertTypes::First;
    throw std::invalid_argument("[AlertsManager] " + engine::ToText(type) +
                                " не перманентный или у него нет таймерной замены");
}

}  // namespace

engine::Global<bool> AlertsManager::IsAlertShowNow{false};

const AlertValue* AlertData::Get(const std::string& uid) const { return engine::FindBy(_res, &AlertValue::Uid, uid); }

AlertsManager::AlertsManager(AlertsWindow* panel, AlertsManagerNeeds needs)
    : Extends(panel), AlertsManagerNeeds(needs) {
    _alertsShow.Listen(this, &AlertsManager::OnShow);
    _alertsWithOwnDataShow.Listen(this, &AlertsManager::TryShow);
    _alertsHide.Listen(this, &AlertsManager::Hide);
}

void AlertsManager::Dispose() {
    _lastValue.reset();
    _alertsShow.Unlisten(this);
    _alertsWithOwnDataShow.Unlisten(this);
    _alertsHide.Unlisten(this);
}

void AlertsManager::Attach(engine::Transform& parent) {
    AbstractPanelManager::Attach(parent);
    if (!_view) return;
    _view->GetTransform().SetLastSibling();
    _view->Listen({this, &AlertsManager::OnSecondAlertClick});
}

void AlertsManager::ShowPanel(bool on) {
    if (_view) _view->Object().SetActive(on);
}
bool AlertsManager::IsActive() const { return _view && _view->Object().ActiveInScene(); }

void AlertsManager::OnShow(const std::string& uid) {
    if (const AlertValue* value = _data.Get(uid)) TryShow(*value);
}
void AlertsManager::TryShow(const AlertValue& value) {
    if (IsMyPriorityBigger(value)) Show(value);
}

bool AlertsManager::IsMyPriorityBigger(const AlertValue& value) const {
    const auto running = _timers.find(int(value.Type));
    // Only an entry of the very same type is compared, and an equal priority wins: while a First
    // of priority 2 runs, another First of 2 replaces it and one of 1 is dropped.
    return Within(value.Type, AlertTypes::Permanent) || running == _timers.end() ||
           value.Priority >= running->second.Priority;
}

void AlertsManager::Show(const AlertValue& value) {
    const bool isFirstLine = value.Type == AlertTypes::First || value.Type == AlertTypes::FirstPermanent ||
                             value.Type == AlertTypes::FirstFlash;
    // That line counts the way out.
    if (world::TimerExitToMapPanelManager::PLAYER_LEAVE_LOCATION_NOW && isFirstLine) return;
    _lastValue = value;
    const std::string text = value.LocalizationTxt.empty() ? _localization.Get(value.Txt) : value.LocalizationTxt;
    if (_view) {
        _view->GetWorld().Get<InterfaceSounds>().Play("Alert");
        _view->Show(value.Type, text, UISupport::GetSprite(_view->GetWorld(), value.Icon));
        if (value.Type == AlertTypes::FirstFlash) _view->Hide(AlertTypes::First);
        if (value.Type == AlertTypes::First) _view->Hide(AlertTypes::FirstFlash);
    }
    if (Within(value.Type, AlertTypes::Permanent)) {
        const AlertTypes twin = TimedTwin(value.Type);  // its timer runs on, and still keeps lower priorities out
        if (_view) _view->Hide(twin);
    } else if (Within(value.Type, AlertTypes::Timed)) {
        // Time is a lower bound: with a Time of 3 and a SecondsToRead of 5, the banner stays for
        // 5.
        const float seconds = std::max(value.Time, SecondsToRead(text));
        // Time 0 gets the id -1, which no timer carries as they count from 1, so no timer ends
        // that banner. The timer of a replaced banner still fires, but its id is no longer in the
        // map and nothing happens.
        _timers[int(value.Type)] = {value.Time == 0 ? -1 : ++_lastTimer, value.Priority};
        const auto end = [this, id = _lastTimer] { OnEndTimer(id); };
        if (value.Time != 0) _later.In(this, seconds, end, engine::Timing::Real);  // whatever the device's date does
    }
    IsAlertShowNow = true;
}

void AlertsManager::Hide(AlertTypes type) {
    const bool isPermanent = Within(type, AlertTypes::Permanent);
    // A timed type is hidden only if it had an entry, which erase removes on the way.
    if (isPermanent || (Within(type, AlertTypes::Timed) && _timers.erase(int(type))))
        if (_view) _view->Hide(type);
    IsAlertShowNow = false;
}

void AlertsManager::OnEndTimer(int id) {
    // Has to leave the loop right after Hide, since Hide erases the entry from the map being
    // walked.
    for (auto& [type, value] : _timers)
        if (value.TimerId == id) return Hide(AlertTypes(type));
}

void AlertsManager::OnSecondAlertClick() {
    if (_lastValue) _alertActions.Act(_lastValue->Action, _lastValue->AlertActionParameter);
}

}  // namespace ui

SERVICE(ui::AlertsManager)
TABLE(ui::AlertData, "AlertData")
