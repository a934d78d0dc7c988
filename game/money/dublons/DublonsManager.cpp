/*
 * Carries out the dublon signals on the balance in the player's record. Each handler first makes
 * sure that there is a player and that the amount is not negative. Payments end in TrySubtract,
 * which takes the price, calls the payer back, announces the balance and saves; a payment that
 * falls short leads to ShowOffer instead, unless the request declines it. Callbacks run in the
 * middle of this and may fire dublon signals again, so the player and the balance are read afresh
 * after them.
 */
#include "game/money/dublons/DublonsManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/PlayerManager.h"

#include <limits>

namespace money {

DublonsManager::DublonsManager(DublonSignals signals, app::PlayerManager& players, ads::AnalyticsRaft& analytics)
    : _signals(signals), _players(players), _analytics(analytics) {
    _signals.DublonAdd.Listen(this, &DublonsManager::OnAddDublons);
    _signals.DublonSubtract.Listen(this, &DublonsManager::OnSubtractDublons);
    _signals.DublonDelayedSubtract.Listen(this, &DublonsManager::OnDelayedSubtractDublons);
    _signals.SubtractExtended.Listen(this, &DublonsManager::OnSubtractExtended);
}

app::PlayerJson* DublonsManager::Player() const { return _players.GetPlayerJson(); }

// Logs and refuses a negative amount, which would turn a payment into a gift: 10 less -5 is 15. An
// amount of 0 is valid.
bool DublonsManager::IsValid(const char* what, int amount, const std::string& placement) const {
    if (amount < 0)
        engine::LogError(
            engine::Format("[DublonsManager] {0}| The value must not be less than 0. value = {1}. "
                           "placement = {2}",
                           what, amount, placement));
    return amount >= 0;
}

void DublonsManager::OnAddDublons(int amount, const std::string& placement) {
    if (!Player() || !IsValid("Add", amount, placement)) return;
    int& balance = Player()->Dublon;
    const int old = balance;
    // Stops at the largest int instead of overflowing. The room left is compared before adding,
    // since the sum itself could overflow: with 10 left, an amount of 25 gives the maximum.
    balance = amount > std::numeric_limits<int>::max() - old ? std::numeric_limits<int>::max() : old + amount;
    _analytics.OnDublonAdd(placement, amount);
    _signals.Refresh.Fire(old, balance);
    _players.SaveData();
}

void DublonsManager::OnSubtractDublons(int amount, const engine::Callback<>& onEnough,
                                       const engine::Callback<>& onNotEnough, const std::string& placement) {
    // NeedToShowOffer keeps its default of true, so a plain payment that falls short leads to the
    // offer as well.
    OnSubtractExtended({.Dublon = amount, .OnEnough = onEnough, .OnNotEnough = onNotEnough, .Placement = placement});
}
void DublonsManager::OnSubtractExtended(const DublonSubtractValue& asked) {
    const DublonSubtractValue value = asked;  // an answer may destroy where it came from
    // Without a player, or with a negative price, neither OnEnough nor OnNotEnough is called.
    if (!Player() || !IsValid("Subtract", value.Dublon, value.Placement)) return;
    if (TrySubtract(value.Dublon, value.OnEnough, value.Placement)) return;
    value.OnNotEnough();
    if (value.NeedToShowOffer) _signals.ShowOffer.Fire(value.Dublon, value.Placement, value.OnBuyOffer);
}

void DublonsManager::OnDelayedSubtractDublons(int amount, const engine::Callback<engine::Callback<>>& onEnough,
                                              const engine::Callback<>& onYes, const std::string& placement) {
    if (!Player() || !IsValid("DelayedSubstract", amount, placement)) return;
    if (Player()->Dublon < amount) return _signals.ShowOffer.Fire(amount, placement, {});
    // The player may have spent them elsewhere before he confirms, and confirms only once.
    const auto isPaid = std::make_shared<bool>(false);
    // The lambda holds its own copies of the amount, the callback and the placement, because it
    // may run long after this call has returned.
    onEnough({this, [=, this] {
                  if (*isPaid || !Player()) return;
                  // Falling short here leaves isPaid false, so the same confirmation can still
                  // succeed once the player has more.
                  if (Player()->Dublon < amount) return _signals.ShowOffer.Fire(amount, placement, {});
                  *isPaid = true;
                  TrySubtract(amount, onYes, placement);
                  _analytics.PlayerSpend20Coins(amount);
              }});
}

// Expects a player. Returns false, with nothing touched or called, if the balance is too small. A
// price of 0 still calls onEnough and saves, but is neither reported nor announced.
bool DublonsManager::TrySubtract(int amount, const engine::Callback<>& onEnough, const std::string& placement) {
    const int old = Player()->Dublon;
    if (old < amount) return false;
    // Taken before the callback runs, so that a further payment made in it can't spend the same
    // dublons.
    Player()->Dublon = old - amount;
    onEnough();
    // The callback may have left no player, so he is looked up again.
    if (amount && Player()) {
        _analytics.OnDublonSubstract(placement, amount);
        _signals.Refresh.Fire(old, Player()->Dublon);  // onEnough may have paid or won more
    }
    _players.SaveData();
    return true;
}

}  // namespace money

SERVICE(money::DublonsManager)
