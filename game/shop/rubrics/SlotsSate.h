#pragma once
#include "game/app/save/SavedRecord.h"

#include <string>
#include <vector>

namespace shop {

struct PurchasedValue {
    std::vector<std::string> List;
    FIELDS(List)
    bool operator==(const PurchasedValue&) const = default;
};
struct SaveVideoValue {
    std::string Uid;
    int VideoCounter = 0;
    FIELDS(Uid, VideoCounter)
    bool FromText(std::string_view json) { return engine::FromJson(json, *this); }  // as older versions kept it
    bool operator==(const SaveVideoValue&) const = default;
};
struct SaveVideoValues {
    std::vector<SaveVideoValue> List;
    FIELDS(List)
    bool operator==(const SaveVideoValues&) const = default;
};

struct SlotsSateNeeds {
    using FromContainer = void;
    app::SavedRecord<PurchasedValue, "verticalShop.slots"> _purchased;
    app::SavedRecord<SaveVideoValues, "verticalShop.video"> _videoValues;
};

// What has been bought, and how many videos were watched for what takes several, by the uids of payouts.
class SlotsSate final : public engine::Implements<>, SlotsSateNeeds {
public:
    explicit SlotsSate(SlotsSateNeeds needs) : SlotsSateNeeds(std::move(needs)) {}
    bool IsPurchased(const std::string& uid) const;
    void SetPurchased(const std::string& uid);
    void RemovePurchased(const std::string& uid);
    int GetVideoCounter(const std::string& uid) const;
    void SetVideo(const std::string& uid, int amount);
};

}  // namespace shop
