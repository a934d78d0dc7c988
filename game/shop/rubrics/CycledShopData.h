#pragma once
#include "game/framework/tables/Table.h"
#include "game/shop/rubrics/VerticalShopData.h"

#include <string>
#include <vector>

namespace engine {
class SeededRandom;
}

namespace shop {

struct LotWeightValue {
    int Day = 0;
    float FreeWeight = 0, VideoWeight = 0;
    FIELDS(Day, FreeWeight, VideoWeight)
};

// A thing that may lie among today's goods. A weight tells how easily it gets a certain slot; 0: never.
struct CycledLotValue {
    std::string ItemUid;                     // maybe with rarity and stars
    std::vector<LotWeightValue> DayWeights;  // each row names the same days
    float RegularFreeWeight = 0, RegularVideoWeight = 0, BestWeight = 0;
    int MinAmount = 1, MaxAmount = 1;
    float PricePerOne = 0;  // dublons
    FIELDS(ItemUid, DayWeights, RegularFreeWeight, RegularVideoWeight, BestWeight, MinAmount, MaxAmount, PricePerOne)
};

// One of today's goods.
struct CycledLot {
    std::string ItemUid;
    int Amount = 0;
    shop::Payout Payout;
};

class CycledShopData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_videoMultiplierThreshold, _lots)
    const std::vector<CycledLotValue>& Lots() const { return _lots; }
    // Draws today's goods: two for videos, one for coins, all others for dublons, the best last.
    std::vector<CycledLot> Draw(std::size_t count, int day, engine::SeededRandom& random) const;

    static int GetBeautyPrice(float price);  // above 20 it ends in 0 or 5

private:
    shop::Payout PriceOf(ECurrencyType currency, float value, engine::SeededRandom& random) const;
    float _videoMultiplierThreshold = 0;  // from this value on, in dublons, it takes three videos
    std::vector<CycledLotValue> _lots;
};

}  // namespace shop
