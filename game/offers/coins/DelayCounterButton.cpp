#include "game/offers/coins/DelayCounterButton.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/offers/coins/CoinsType.h"
#include "game/offers/coins/CoinsValue.h"
#include "game/offers/coins/ICoins.h"
#include "game/offers/dublons/DublonSignals.h"

namespace offers {

void DelayCounterButton::Inject(ICoins* coins, CoinsRefresh* coinsRefresh, dublon::DublonsRefresh* dublonsRefresh) {
    _coins = coins;
    if (coinsRefresh) coinsRefresh->Listen(this, &DelayCounterButton::OnCoins);
    if (dublonsRefresh) dublonsRefresh->Listen(this, &DelayCounterButton::OnDublons);
}

void DelayCounterButton::OnEnable() { Show(); }
void DelayCounterButton::Show() {
    if (!_coins || !_text) return;
    const int amount = _type == TypeDelayCounter::HardCurrency   ? _coins->GetRuby()
                       : _type == TypeDelayCounter::SoftCurrency ? _coins->Get(CoinsType::Soft)
                                                                 : _coins->Get(CoinsType::Ferrite);
    _text->SetText(engine::ToText(amount));
}

}  // namespace offers

COMPONENT(offers::DelayCounterButton)
