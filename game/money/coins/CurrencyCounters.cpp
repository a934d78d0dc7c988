/*
 * Ties each counter of the purse to its currency, its refresh signal and its tab in the bank. Soft
 * coins and ferrite share CoinsRefresh and pick out their own type, while dublons arrive by a
 * signal of their own that leads straight into Keep.
 */
#include "game/money/coins/CurrencyCounters.h"

#include "engine/container/Service.h"
#include "game/money/coins/CoinsValue.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/shop/bank/BankDoor.h"

namespace money {

void CurrencyCounter::Click() { _bank.Open(shop::TabOf(_coins)); }
void CurrencyCounter::Listen(CoinsRefresh& refresh) {
    refresh.Listen(this, [this](CoinsType type, int was, int is) {
        // CoinsRefresh speaks for whichever currency has changed; without this test a change of
        // ferrite would overwrite the soft coins still to be shown.
        if (type == _coins) Keep(was, is);
    });
}

DublonCounterManager::DublonCounterManager(DublonSignals signals, shop::BankDoor& bank)
    : CurrencyCounter(TypeDelayCounter::HardCurrency, CoinsType::Hard, bank) {
    signals.Refresh.Listen(this, &DublonCounterManager::Keep);
}
SoftCoinsCounterManager::SoftCoinsCounterManager(CoinsRefresh& refresh, shop::BankDoor& bank)
    : CurrencyCounter(TypeDelayCounter::SoftCurrency, CoinsType::Soft, bank) {
    Listen(refresh);
}
FerriteCounterManager::FerriteCounterManager(CoinsRefresh& refresh, shop::BankDoor& bank)
    : CurrencyCounter(TypeDelayCounter::Ferrite, CoinsType::Ferrite, bank) {
    Listen(refresh);
}

}  // namespace money

SERVICE(money::DublonCounterManager)
SERVICE(money::SoftCoinsCounterManager)
SERVICE(money::FerriteCounterManager)
