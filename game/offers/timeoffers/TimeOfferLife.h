#pragma once
// When an offer comes, and when it goes.

#include "engine/container/Container.h"
#include "game/offers/timeoffers/TimeOfferSet.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct AssetsLoadingDone;
struct StatisticsHappened;
}  // namespace app
namespace engine {
class Clock;
class Later;
}  // namespace engine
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
    const engine::Clock& _clock;
    engine::Later& _later;
    ui::WindowsOpenSequencer& _sequencer;
    ui::WindowsController& _windows;
    ui::WindowOpenedWithType& _windowOpened;
    ads::AnalyticsRaft& _analytics;
    app::StatisticsHappened& _statisticsHappened;
    app::AssetsLoadingDone& _assetsLoadingDone;
};

// Something that the player does brings an offer, and shows it once he has a moment. Those that still run are there again
// after a restart.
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
    void DropOwned();  // he has bought it elsewhere
    void OpenWindow();

    std::vector<OfferToShow> _offersToShow;  // once the assets are there
    bool _isWindowDue = false;               // one shows all that come until it opens
};

// Counts the time of those on the screen: whole seconds of the device's clock, which never run back.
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
