/*
 * Refresh signals write a pair of balances through Keep, and a view reads them back through
 * IDelayCounter. A pair that differs is a change still to be shown; GetOldValue levels the pair
 * and so marks it as shown. A reader must therefore ask IsNeedCount before GetOldValue.
 */
#pragma once
// Behind the three numbers of the purse: each counter keeps the last change of its currency until that is shown.

#include "engine/container/Container.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/IDelayCounter.h"

#include <utility>

namespace shop {
class BankDoor;
}

namespace money {

struct CoinsRefresh;
struct DublonSignals;

class CurrencyCounter : public engine::Implements<IDelayCounter> {
public:
    TypeDelayCounter Type() const override { return _type; }
    bool IsNeedCount() const override { return _old != _new; }
    // Returns the old balance and puts the new one in its place: with 10 and 15 kept, the first
    // call gives 10 and the next 15.
    float GetOldValue() override { return static_cast<float>(std::exchange(_old, _new)); }
    float GetNewValue() const override { return static_cast<float>(_new); }
    void Click() override;

protected:
    CurrencyCounter(TypeDelayCounter type, CoinsType coins, shop::BankDoor& bank)
        : _type(type), _coins(coins), _bank(bank) {}
    void Listen(CoinsRefresh& refresh);
    // Replaces a change not yet shown instead of joining the two: 10 to 15 and then 15 to 30
    // leaves 15 to 30.
    void Keep(int was, int is) { _old = was, _new = is; }

private:
    const TypeDelayCounter _type;
    const CoinsType _coins;
    shop::BankDoor& _bank;
    int _old = 0, _new = 0;
};

class DublonCounterManager final : public CurrencyCounter {
public:
    DublonCounterManager(DublonSignals signals, shop::BankDoor& bank);
};
class SoftCoinsCounterManager final : public CurrencyCounter {
public:
    SoftCoinsCounterManager(CoinsRefresh& refresh, shop::BankDoor& bank);
};
class FerriteCounterManager final : public CurrencyCounter {
public:
    FerriteCounterManager(CoinsRefresh& refresh, shop::BankDoor& bank);
};

}  // namespace money
