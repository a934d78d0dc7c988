#pragma once
#include "engine/core/Fields.h"
#include "engine/time/Value.h"

#include <cstdint>
#include <string>
#include <vector>

namespace offers {

// An offer that is on the screen for a time only.
struct TimeOfferSettings {
    std::string Uid;
    std::vector<std::string> StartConditions;  // events
    bool IsRepeatAllowed = false;              // it may start again
    int ShowTime = 0, CooldownTime = 0;        // seconds on the screen, and at rest
    int Limit = 0;                             // purchases, ever
    std::string UidShop;                       // the product that it sells
    std::string Image, Background;             // sprites
    std::string ViewTemplate, IconTemplate;    // in the folder WindowOffer; it may have no icon
    std::string TabLocalizationKey, DescriptionLocalizationKey;
    FIELDS(Uid, StartConditions, IsRepeatAllowed, ShowTime, CooldownTime, Limit, UidShop, Image, Background,
           ViewTemplate, IconTemplate, TabLocalizationKey, DescriptionLocalizationKey)
};

// How far a time offer is. There is one for each row of the table.
class TimeOfferState final : public engine::Trackable {
public:
    explicit TimeOfferState(TimeOfferSettings settings)
        : Settings(std::move(settings)),
          ObservableShowTime(static_cast<float>(Settings.ShowTime)),
          ObservableLimit(Settings.Limit) {}
    const TimeOfferSettings Settings;
    engine::Value<float> ObservableShowTime;  // seconds
    engine::Value<int> ObservableLimit;       // purchases
    std::int64_t StartShowTick = 0;           // when it last came; 0: never
    std::int64_t StartCooldownTick = 0;       // when it last went
    int ShowCounter = 0;                      // how often it came
    int ImpressionCounter = 0;                // how often its window showed it
};

}  // namespace offers
