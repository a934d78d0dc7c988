#include "game/offers/coins/CurrencyCounters.h"

#include "engine/container/Service.h"
#include "game/offers/coins/CoinsValue.h"
#include "game/offers/dublons/DublonSignals.h"
#include "game/shop/bank/BankManager.h"
#include "game/ui/windows/WindowsController.h"

namespace offers {

void CurrencyCounter::Click() { _windows.Window<shop::BankManager, std::string>().Fire(shop::TabOf(_coins)); }
void CurrencyCounter::Listen(CoinsRefresh& refresh) {
    refresh.Listen(this, [this](CoinsType type, int was, int is) {
        if (type == _coins) Keep(was, is);
    });
}

DublonCounterManager::DublonCounterManager(DublonSignals signals, ui::WindowsController& windows)
    : CurrencyCounter(TypeDelayCounter::HardCurrency, CoinsType::Hard, windows) {
    signals.Refresh.Listen(this, &DublonCounterManager::Keep);
}
SoftCoinsCounterManager::SoftCoinsCounterManager(CoinsRefresh& refresh, ui::WindowsController& windows)
    : CurrencyCounter(TypeDelayCounter::SoftCurrency, CoinsType::Soft, windows) {
    Listen(refresh);
}
FerriteCounterManager::FerriteCounterManager(CoinsRefresh& refresh, ui::WindowsController& windows)
    : CurrencyCounter(TypeDelayCounter::Ferrite, CoinsType::Ferrite, windows) {
    Listen(refresh);
}

}  // namespace offers

SERVICE(offers::DublonCounterManager)
SERVICE(offers::SoftCoinsCounterManager)
SERVICE(offers::FerriteCounterManager)
