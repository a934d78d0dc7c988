#include "game/offers/timeoffers/TimeOfferLife.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/assets/AssetsBundlesState.h"
#include "game/app/assets/AssetsLoadingDone.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/table/Items.h"
#include "game/items/wearing/EquipmentSlots.h"
#include "game/money/subscription/ISubscriptionState.h"
#include "game/offers/timeoffers/TimeOfferStates.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

#include <algorithm>

namespace offers {

class TimeOfferManager;

constexpr std::int64_t Second = engine::Date::TicksPerSecond;

// --- They come ---

TimeOfferAddSystem::TimeOfferAddSystem(TimeOfferAddSystemNeeds needs) : TimeOfferAddSystemNeeds(needs) {
    for (const TimeOfferSet::Offer& each : _states.GetOfferStates()) Restore(each);
    _statisticsHappened.Listen(this, [this](const std::string& key, int) { OnStatistic(key); });
    _assetsLoadingDone.Listen(this, &TimeOfferAddSystem::StartWaiting);
    _onGetProVersion.Listen(this, [this](bool) { DropOwned(); });
    _backpackChanged.Listen(this, [this](bool, const std::string&) { DropOwned(); });
    _windowOpened.Listen(this, [this](engine::Type) {
        if (_windows.IsOpen<TimeOfferManager>()) _isWindowDue = false;
    });
}

// Its time has run on while the game was closed. What a clock that was ahead has written begins now.
void TimeOfferAddSystem::Restore(const TimeOfferSet::Offer& offer) {
    const std::int64_t now = _clock.LocalTicks();
    const bool wasAhead = std::max(offer->StartShowTick, offer->StartCooldownTick) > now;
    offer->StartShowTick = std::min(offer->StartShowTick, now);
    offer->StartCooldownTick = std::min(offer->StartCooldownTick, now);
    if (wasAhead) _states.Save();
    const std::int64_t left = offer->Settings.ShowTime - (now - offer->StartShowTick) / Second;
    const bool hasGone = offer->StartCooldownTick >= offer->StartShowTick;  // or never came
    if (left <= 0 && !hasGone) {
        // It went while he was away, and rests since then.
        offer->StartCooldownTick = offer->StartShowTick + offer->Settings.ShowTime * Second;
        _states.Save();
    }
    if (left <= 0 || hasGone || *offer->ObservableLimit < 1) return;
    offer->ObservableShowTime = static_cast<float>(left);
    Show(offer);
}

void TimeOfferAddSystem::OnStatistic(const std::string& key) {
    if (app::BlockMechanicsService::IsBlocked(app::EMechanic::IdolSpawn)) return;  // not in the first hour
    const TimeOfferSet::Offer offer = _states.GetOfferStateByStartCondition(key);
    const auto isIt = [&](const OfferToShow& each) { return each.State == offer; };
    if (!offer || _offers.ContainsOffer(offer->Settings.Uid) || std::ranges::any_of(_offersToShow, isIt) ||
        IsOfferNotAvailable(*offer))
        return;
    _offersToShow.push_back({offer, _clock.LocalTicks()});
    if (app::AssetsBundlesState::IsLoaded) StartWaiting();
}
bool TimeOfferAddSystem::IsOfferNotAvailable(const TimeOfferState& offer) const {
    const std::int64_t rested = _clock.LocalTicks() - offer.StartCooldownTick;
    return (offer.ShowCounter > 0 && !offer.Settings.IsRepeatAllowed) ||
           (offer.StartCooldownTick != 0 && rested <= offer.Settings.CooldownTime * Second) ||
           *offer.ObservableLimit < 1;
}

void TimeOfferAddSystem::StartWaiting() {
    for (const OfferToShow& each : std::exchange(_offersToShow, {})) {
        TimeOfferState& offer = *each.State;
        offer.StartShowTick = each.Tick;
        ++offer.ShowCounter;
        offer.ObservableShowTime = static_cast<float>(offer.Settings.ShowTime);
        _states.Save();
        _analytics.OfferShowedTimeOffer(offer.Settings.Uid);
        if (Show(each.State) && !std::exchange(_isWindowDue, true)) _later.In(this, 0, &TimeOfferAddSystem::OpenWindow);
    }
}
bool TimeOfferAddSystem::Show(const TimeOfferSet::Offer& offer) {
    if (IsOwned(*offer)) return false;
    _offers.AddOffer(offer);
    _offers.SetCurrent(offer->Settings.Uid);
    return true;
}
bool TimeOfferAddSystem::IsOwned(const TimeOfferState& offer) const {
    if (offer.Settings.Uid == "FirstBag") return !_wearing.HasPlaceFor(*_items.Get("CoolBackpack"));
    return engine::Contains(offer.Settings.Uid, "ProVersion") && _subscription.HasProVersion();
}
void TimeOfferAddSystem::DropOwned() {
    for (const TimeOfferSet::Offer& each : std::vector(_offers.Offers()))
        if (IsOwned(*each)) _offers.RemoveOffer(*each);
}
void TimeOfferAddSystem::OpenWindow() {
    if (_windows.IsOpen<TimeOfferManager>()) {
        _isWindowDue = false;
        return;
    }
    _sequencer.AddSoon([this](bool isInTime) {
        _isWindowDue = false;
        if (isInTime) _windows.Window<TimeOfferManager>().Fire();
    });
}

// --- They go ---

TimeOfferShowTimeSystem::TimeOfferShowTimeSystem(TimeOfferSet& offers, const TimeOfferStates& states,
                                                 const engine::Clock& clock, engine::Later& later)
    : _offers(offers), _states(states), _clock(clock), _later(later), _lastTick(clock.LocalTicks()) {
    _later.In(this, 1, &TimeOfferShowTimeSystem::Step);
}
void TimeOfferShowTimeSystem::Step() {
    _later.In(this, 1, &TimeOfferShowTimeSystem::Step);  // from this frame on: a step is never shorter
    const std::int64_t now = _clock.LocalTicks(), passed = std::max<std::int64_t>((now - _lastTick) / Second, 0);
    _lastTick = now;
    bool hasAnyGone = false;
    for (const TimeOfferSet::Offer& each : std::vector(_offers.Offers())) {
        each->ObservableShowTime = *each->ObservableShowTime - static_cast<float>(passed);
        if (*each->ObservableShowTime > 0) continue;
        each->StartCooldownTick = now;
        _offers.RemoveOffer(*each);
        hasAnyGone = true;
    }
    if (hasAnyGone) _states.Save();
}

}  // namespace offers

SERVICE(offers::TimeOfferAddSystem)
SERVICE(offers::TimeOfferShowTimeSystem)
