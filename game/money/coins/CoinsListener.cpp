/*
 * Turns a CoinsAdd or CoinsSub signal into a call on the changer and then announces the balance.
 * Both signals meet in Change and differ only in the changer method they hand over. Balances are
 * read through ICoins before and after that call, not worked out here.
 */
#include "game/money/coins/CoinsListener.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/money/coins/CoinsChangerManager.h"
#include "game/money/coins/ICoins.h"

namespace money {

CoinsListener::CoinsListener(CoinsChangerManager& changer, CoinsAdd& add, CoinsSub& sub, CoinsRefresh& refresh,
                             ICoins& coins)
    : _changer(changer), _refresh(refresh), _coins(coins) {
    add.Listen(this, &CoinsListener::Add);
    sub.Listen(this, &CoinsListener::Sub);
}

void CoinsListener::Add(const CoinsValue& value) { Change(value, &CoinsChangerManager::Add); }
void CoinsListener::Sub(const CoinsValue& value) { Change(value, &CoinsChangerManager::Sub); }

void CoinsListener::Change(const CoinsValue& asked, void (CoinsChangerManager::*change)(const CoinsValue&)) {
    const CoinsValue value = asked;  // an answer may destroy where it came from
    // A negative quantity is logged and dropped: the changer is not called and no CoinsRefresh
    // follows. 0 goes through.
    if (value.Quantity < 0)
        return engine::LogError(engine::Format("Coins can't change by {0} {1} for \"{2}\"", value.Quantity,
                                               engine::ToText(value.Type), value.Placement));
    // Has to be read before the change, or CoinsRefresh would carry the new balance twice.
    const int old = _coins.Get(value.Type);
    (_changer.*change)(value);
    _refresh.Fire(value.Type, old, _coins.Get(value.Type));
}

}  // namespace money

SERVICE(money::CoinsListener)
