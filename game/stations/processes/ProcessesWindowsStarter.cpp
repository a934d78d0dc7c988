#include "game/stations/processes/ProcessesWindowsStarter.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/items/cells/UIUpgradableResultSlot.h"
#include "game/items/table/Items.h"
#include "game/money/subscription/ISubscriptionState.h"
#include "game/offers/subscription/SubscriptionWindowValues.h"
#include "game/stations/processes/ProcessesExtendedManager.h"
#include "game/stations/processes/ProcessesManager.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <utility>

namespace offers {
class ProVersionBuyWindowManager;
}

namespace stations {

// --- The popup ---

void ProcessesExtendedWindowView::Listen(engine::Callback<> onDublons, engine::Callback<> onVideo,
                                         engine::Callback<> onUnblock, engine::Callback<> onClose) {
    _dublonsBuy->Listen(std::move(onDublons)), _videoBuy->Listen(std::move(onVideo));
    _unblock->Listen(std::move(onUnblock));
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
}
void ProcessesExtendedWindowView::Unlisten() {
    for (const auto& button : {_dublonsBuy, _videoBuy, _unblock, _close}) button->Unlisten();
}
void ProcessesExtendedWindowView::Set(const ProcessesExtendedWindowValue& value, int cost) {
    _slot->Show(value.Item);
    if (value.Item) _slot->IconsSet(value.Item->Icon);
    _cost->SetText(engine::ToText(cost));
    _dublonsBuy->Object().SetActive(value.IsForDublons), _videoBuy->Object().SetActive(!value.IsForDublons);
    _unblock->Object().SetActive(static_cast<bool>(value.OnUnblock));
}

void ProcessesExtendedWindowManager::Open(ProcessesExtendedWindowValue value) {
    _value = std::move(value);
    _view->Set(_value, _settings.CostExtendedProcesses);
}
void ProcessesExtendedWindowManager::Listen() {
    _view->Listen({this, &ProcessesExtendedWindowManager::DublonsBuy},
                  {this, &ProcessesExtendedWindowManager::VideoBuy}, _value.OnUnblock, {this, [this] { CloseSelf(); }});
}
void ProcessesExtendedWindowManager::DublonsBuy() {
    _dublons.DublonSubtract.Fire(_settings.CostExtendedProcesses,
                                 {this, &ProcessesExtendedWindowManager::SuccessfullyBuy}, {}, "extended_processes");
}
void ProcessesExtendedWindowManager::VideoBuy() {
    _advertiseShow.ShowVideo("extended_processes", {this, &ProcessesExtendedWindowManager::SuccessfullyBuy});
}
void ProcessesExtendedWindowManager::SuccessfullyBuy() {
    const engine::Callback<> onBuy = std::exchange(_value.OnBuy, {});
    if (!onBuy) return;
    CloseSelf();
    onBuy();
}

// --- Who opens it ---

ProcessesWindowsStarter::ProcessesWindowsStarter(ui::WindowsController& windows, items::Items& items,
                                                 ProcessesExtendedManager& extended, ProcessesManager& processes,
                                                 money::ISubscriptionState& subscription)
    : _windows(windows),
      _window(windows.Window<ProcessesExtendedWindowManager, ProcessesExtendedWindowValue>()),
      _items(items),
      _extended(extended),
      _processes(processes),
      _subscription(subscription) {}

bool ProcessesWindowsStarter::IsLimitProcesses() { return _processes.IsLimit(); }
void ProcessesWindowsStarter::Show(const std::string& item) {
    ProcessesExtendedWindowValue value{.Item = item.empty() ? nullptr : _items.Get(items::ThingType(item)),
                                       .OnBuy = {this, &ProcessesWindowsStarter::OnBuyExtendedProcess}};
    if (!_subscription.HasSubscription() && !_subscription.HasProVersion() &&
        _windows.Exists<offers::ProVersionBuyWindowManager>())
        value.OnUnblock = {this, &ProcessesWindowsStarter::OnUnblock};
    _window.Fire(std::move(value));
}
void ProcessesWindowsStarter::ShowWithRepeat(engine::Callback<> onRepeat, const std::string& item) {
    _onRepeat = std::move(onRepeat);
    Show(item);
}
void ProcessesWindowsStarter::OnBuyExtendedProcess() {
    _extended.PurchaseExtendedProcess();
    std::exchange(_onRepeat, {})();
}
// After he has bought the pro version, the process that was refused goes on, too.
void ProcessesWindowsStarter::OnUnblock() {
    _windows.Window<offers::ProVersionBuyWindowManager, offers::ProVersionBuyWindowValue>().Fire(
        {.OnBuy = {this,
                   [this] {
                       _windows.Close<ProcessesExtendedWindowManager>();
                       OnBuyExtendedProcess();
                   }},
         .Placement = "processes_end"});
}

}  // namespace stations

COMPONENT(stations::ProcessesExtendedWindowView)
SERVICE(stations::ProcessesExtendedWindowManager)
SERVICE(stations::ProcessesWindowsStarter)
