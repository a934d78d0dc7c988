#include "game/shop/rubrics/CycledShopData.h"

#include "engine/core/Find.h"
#include "engine/core/Random.h"

#include <cmath>

namespace shop {

int CycledShopData::GetBeautyPrice(float price) {
    const int whole = static_cast<int>(std::nearbyint(price));
    return whole <= 20 ? whole : (whole + 4) / 5 * 5;
}

Payout CycledShopData::PriceOf(ECurrencyType currency, float value, engine::SeededRandom& random) const {
    constexpr float coinsForDublon = 20;
    const float discounted = value - value / 100 * static_cast<float>(random.Next(10, 31));
    if (currency == ECurrencyType::Video) return {currency, discounted < _videoMultiplierThreshold ? 1 : 3};
    const float rate = currency == ECurrencyType::Soft ? coinsForDublon : 1;
    return {currency, GetBeautyPrice(discounted * rate), GetBeautyPrice(value * rate)};
}

std::vector<CycledLot> CycledShopData::Draw(std::size_t count, int day, engine::SeededRandom& random) const {
    std::vector<CycledLotValue> pool = _lots;
    const auto take = [&](std::size_t index) {
        const CycledLotValue taken = pool.at(index);
        pool.erase(pool.begin() + static_cast<std::ptrdiff_t>(index));
        return taken;
    };
    const auto takeByWeight = [&](auto weightOf) {
        float all = 0;
        for (const CycledLotValue& each : pool) all += weightOf(each);
        float left = all * static_cast<float>(random.NextDouble());
        std::size_t index = 0;
        while (index + 1 < pool.size() && (left -= weightOf(pool[index])) > 0) ++index;
        return take(index);
    };
    const auto today = [day](const CycledLotValue& lot, float LotWeightValue::*weight, float regular) {
        const auto* own = engine::FindBy(lot.DayWeights, &LotWeightValue::Day, day);
        return own ? own->*weight : regular;
    };

    struct Drawn {
        CycledLotValue Lot;
        ECurrencyType Currency;
    };
    using enum ECurrencyType;
    std::vector<Drawn> drawn;
    drawn.push_back({takeByWeight([&](const CycledLotValue& each) {
                         return today(each, &LotWeightValue::FreeWeight, each.RegularFreeWeight);
                     }),
                     Video});
    drawn.push_back({takeByWeight([&](const CycledLotValue& each) {
                         return today(each, &LotWeightValue::VideoWeight, each.RegularVideoWeight);
                     }),
                     Video});
    drawn.push_back({takeByWeight([](const CycledLotValue& each) { return each.RegularVideoWeight; }), Soft});
    const CycledLotValue best = takeByWeight([](const CycledLotValue& each) { return each.BestWeight; });
    while (drawn.size() + 1 < count && !pool.empty())
        drawn.push_back({take(static_cast<std::size_t>(random.Next(0, static_cast<int>(pool.size())))), Hard});
    drawn.push_back({best, Hard});

    std::vector<CycledLot> lots;
    for (const auto& [lot, currency] : drawn) {
        const int amount = random.Next(lot.MinAmount, lot.MaxAmount + 1);
        lots.push_back({lot.ItemUid, amount, PriceOf(currency, static_cast<float>(amount) * lot.PricePerOne, random)});
    }
    return lots;
}

}  // namespace shop

TABLE(shop::CycledShopData, "CycledShopData")
