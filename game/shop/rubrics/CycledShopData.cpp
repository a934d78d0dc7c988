#include "game/shop/rubrics/CycledShopData.h"

#include "engine/core/Find.h"
#include "engine/core/Random.h"

#include <cmath>
#include <functional>

namespace shop {
namespace {

// Lots that leave it when they are drawn.
class Pool {
public:
    Pool(std::vector<CycledLotValue> lots, engine::SeededRandom& random) : _lots(std::move(lots)), _random(random) {}

    bool IsEmpty() const { return _lots.empty(); }
    CycledLotValue Take() { return Take(static_cast<std::size_t>(_random.Next(0, static_cast<int>(_lots.size())))); }
    template <class Weight>
    CycledLotValue TakeByWeight(Weight weightOf) {
        float all = 0;
        for (const CycledLotValue& each : _lots) all += std::invoke(weightOf, each);
        float left = all * static_cast<float>(_random.NextDouble());
        std::size_t index = 0;
        while (index + 1 < _lots.size() && (left -= std::invoke(weightOf, _lots[index])) > 0) ++index;
        return Take(index);
    }

private:
    CycledLotValue Take(std::size_t index) {
        const CycledLotValue taken = _lots.at(index);
        _lots.erase(_lots.begin() + static_cast<std::ptrdiff_t>(index));
        return taken;
    }
    std::vector<CycledLotValue> _lots;
    engine::SeededRandom& _random;
};

}  // namespace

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
    Pool pool(_lots, random);
    const auto today = [day](float LotWeightValue::*weight, float CycledLotValue::*regular) {
        return [=](const CycledLotValue& lot) {
            const auto* own = engine::FindBy(lot.DayWeights, &LotWeightValue::Day, day);
            return own ? own->*weight : lot.*regular;
        };
    };

    using enum ECurrencyType;
    std::vector<std::pair<CycledLotValue, ECurrencyType>> drawn;
    auto draw = [&](auto weight, ECurrencyType currency) { drawn.emplace_back(pool.TakeByWeight(weight), currency); };
    draw(today(&LotWeightValue::FreeWeight, &CycledLotValue::RegularFreeWeight), Video);
    draw(today(&LotWeightValue::VideoWeight, &CycledLotValue::RegularVideoWeight), Video);
    draw(&CycledLotValue::RegularVideoWeight, Soft);
    const CycledLotValue best = pool.TakeByWeight(&CycledLotValue::BestWeight);
    while (drawn.size() + 1 < count && !pool.IsEmpty()) drawn.emplace_back(pool.Take(), Hard);
    drawn.emplace_back(best, Hard);

    std::vector<CycledLot> lots;
    for (const auto& [lot, currency] : drawn) {
        const int amount = random.Next(lot.MinAmount, lot.MaxAmount + 1);
        lots.push_back({lot.ItemUid, amount, PriceOf(currency, static_cast<float>(amount) * lot.PricePerOne, random)});
    }
    return lots;
}

}  // namespace shop

TABLE(shop::CycledShopData, "CycledShopData")
