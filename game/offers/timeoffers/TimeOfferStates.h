#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/framework/tables/Table.h"
#include "game/offers/timeoffers/TimeOfferState.h"

#include <memory>

namespace offers {

// All offers that last for a time only. Of two that the same event starts, only the first comes.
class TimeOfferSettingsData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_offers)
    void Clear() override { _offers.clear(); }
    const std::vector<TimeOfferSettings>& Offers() const { return _offers; }

private:
    std::vector<TimeOfferSettings> _offers;
};

struct TimeOfferVo {
    std::string Uid;
    std::int64_t StartShowTick = 0, StartCooldownTick = 0;
    int ShowCounter = 0, Limit = 0, ImpressionCounter = 0;
    FIELDS(Uid, StartShowTick, StartCooldownTick, ShowCounter, Limit, ImpressionCounter)
    bool operator==(const TimeOfferVo&) const = default;
};
struct TimeOffersVo {
    std::vector<TimeOfferVo> OffersVo;
    FIELDS(OffersVo)
    bool operator==(const TimeOffersVo&) const = default;
};

// Keeps the state of each time offer.
class TimeOfferStates final : public engine::Implements<> {
public:
    using Offer = std::shared_ptr<TimeOfferState>;
    TimeOfferStates(app::SavedRecord<TimeOffersVo, "timeOffers"> vo, const TimeOfferSettingsData& data);
    const std::vector<Offer>& GetOfferStates() const { return _offers; }
    Offer GetOfferStateByStartCondition(const std::string& event) const;  // none begins with it
    bool HasOrHadOffer(const std::string& uid) const;
    void Save() const;

private:
    const app::SavedRecord<TimeOffersVo, "timeOffers"> _vo;
    std::vector<Offer> _offers;
};

}  // namespace offers
