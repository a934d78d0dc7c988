#pragma once
#include "engine/core/Fields.h"
#include "engine/time/Value.h"

#include <string>
#include <vector>

namespace offers {

// An offer that is on the screen for a time only.
struct TimeOfferSettings {
    std::string Uid;
    std::vector<std::string> StartConditions;  // events
    int ShowTime = 0;                          // seconds
    int Limit = 0;                             // purchases
    std::string UidShop;                       // the product that it sells
    FIELDS(Uid, StartConditions, ShowTime, Limit, UidShop)
};

// What is left of it.
class TimeOfferState final : public engine::Trackable {
public:
    explicit TimeOfferState(TimeOfferSettings settings)
        : Settings(std::move(settings)),
          ObservableShowTime(static_cast<float>(Settings.ShowTime)),
          ObservableLimit(Settings.Limit) {}
    const TimeOfferSettings Settings;
    engine::Value<float> ObservableShowTime;  // seconds
    engine::Value<int> ObservableLimit;       // purchases
};

}  // namespace offers
