#pragma once
// When a time offer comes, and when it goes.

#include "engine/container/Container.h"
#include "game/offers/timeoffers/TimeOfferSet.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct AssetsLoadingDone;
struct PlayerBackpackActivate;
struct StatisticsHappened;
}  // namespace app
namespace engine {
class Clock;
class Later;
}  // namespace engine
namespace items {
class EquipmentSlots;
class Items;
}  // namespace items
namespace money {
struct ISubscriptionState;
struct OnGetProVersion;
}  // namespace money
namespace ui {
class WindowsController;
class WindowsOpenSequencer;
struct WindowOpenedWithType;
}  // namespace ui

namespace offers {

class TimeOfferStates;

struct TimeOfferAddSystemNeeds {
    using FromContainer = void;
    TimeOfferSet& _offers;
    const TimeOfferStates& _states;
    const money::ISubscriptionState& _subscription;
    money::OnGetProVersion& _onGetProVersion;
    const items::EquipmentSlots& _wearing;
    const items::Items& _items;
    app::PlayerBackpackActivate& _backpackChanged;
    const engine::Clock& _clock;
    engine::Later& _later;
    ui::WindowsOpenSequencer& _sequencer;
    ui::WindowsController& _windows;
    ui::WindowOpenedWithType& _windowOpened;
    ads::AnalyticsRaft& _analytics;
    app::StatisticsHappened& _statisticsHappened;
    app::AssetsLoadingDone& _assetsLoadingDone;
};

// Starts an offer when the player does what it waits for, and opens its window once he has a moment. Those that still
// run are there again after a restart.
class TimeOfferAddSystem final : public engine::Implements<>, TimeOfferAddSystemNeeds {
public:
    explicit TimeOfferAddSystem(TimeOfferAddSystemNeeds needs);

private:
    struct OfferToShow {
        TimeOfferSet::Offer State;
        std::int64_t Tick;
    };
    void Restore(const TimeOfferSet::Offer& offer);
    void OnStatistic(const std::string& key);
    void StartWaiting();
    bool IsOfferNotAvailable(const TimeOfferState& offer) const;  // it was there once, rests, or is sold out
    bool Show(const TimeOfferSet::Offer& offer);                  // false: he owns what it sells
    bool IsOwned(const TimeOfferState& offer) const;
    void DropOwned();  // takes away the offer of what he has just got elsewhere
    void OpenWindow();

    std::vector<OfferToShow> _offersToShow;  // they wait for the assets
    bool _isWindowDue = false;               // the window is about to open, and shows all that come until then
};

// Counts down the time of the offers on the screen, in whole seconds. Whoever sets the device's clock back gains none.
class TimeOfferShowTimeSystem final : public engine::Implements<> {
public:
    TimeOfferShowTimeSystem(TimeOfferSet& offers, const TimeOfferStates& states, const engine::Clock& clock,
                            engine::Later& later);

private:
    void Step();
    TimeOfferSet& _offers;
    const TimeOfferStates& _states;
    const engine::Clock& _clock;
    engine::Later& _later;
    std::int64_t _lastTick;
};

}  // namespace offers
