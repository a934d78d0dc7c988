#include "game/npc/trader/ArtefactPayment.h"

#include "engine/container/Service.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/adverts/IVideoWatchSaver.h"
#include "game/money/coins/CoinsValue.h"
#include "game/money/coins/PlayersAsBuyers.h"

namespace npc {

int& ArtefactPrice::In(items::ArtefactCostOptions option) {
    switch (option) {
        case items::ArtefactCostOptions::Hard:
            return Hard;
        case items::ArtefactCostOptions::Soft:
            return Soft;
        case items::ArtefactCostOptions::Ferrite:
            return Ferrite;
        default:
            return Video;
    }
}
std::optional<ArtefactPrice> ArtefactPrice::Of(const items::ArtefactCostsDataService::Costs& costs) {
    ArtefactPrice price;
    if (!costs) return {};
    if (costs->empty()) return price;  // free now
    if (costs->front().empty() && costs->back().empty()) return {};
    const auto add = [&](const items::ArtefactCost& cost) {
        const bool isHidden = cost.Option == items::ArtefactCostOptions::Video && money::PlayersAsBuyers::IsBuyer;
        if (cost.Option != items::ArtefactCostOptions::Free && !isHidden) price.In(cost.Option) = cost.Cost;
    };
    if (!costs->front().empty()) add(costs->front().front());
    if (!costs->back().empty()) add(costs->back().back());
    return price;
}

void ArtefactPayment::Pay(items::ArtefactCostOptions by, ArtefactOffer offer) {
    const int cost = offer.Price.In(by);
    if (!offer.Find.Get()) return;
    if (by == items::ArtefactCostOptions::Free || !cost) return offer.OnPaid();
    if (by == items::ArtefactCostOptions::Video) return ByVideo(offer);
    if (by != items::ArtefactCostOptions::Hard)
        return _coinsSub.Fire(
            {.Type = CurrencyOf(by), .Quantity = cost, .Placement = offer.Placement, .OnSuccessful = offer.OnPaid});
    _dublons.DublonDelayedSubtract.Fire(cost,
                                        {this,
                                         [offer](const engine::Callback<>& pay) {
                                             if (!offer.Find.Get()) return;
                                             pay();
                                             offer.OnPaid();
                                         }},
                                        {}, offer.Placement);
}

money::CoinsType ArtefactPayment::CurrencyOf(items::ArtefactCostOptions option) {
    return money::CoinsOf(items::ArtefactCostsDataService::GetCurrencyItem(option)).value_or(money::CoinsType::Soft);
}
int ArtefactPayment::Watched(const std::string& key) const { return _watched.GetWatchCount(key); }
void ArtefactPayment::ByVideo(const ArtefactOffer& offer) {
    _advertise.ShowVideo(offer.Placement, {this, [this, offer] {
                                               _watched.AddWatch(offer.WatchKey);
                                               if (!offer.Find.Get()) return;
                                               const bool isAll = Watched(offer.WatchKey) >= offer.Price.Video;
                                               (isAll ? offer.OnPaid : offer.OnWatched)();
                                           }});
}

}  // namespace npc

SERVICE(npc::ArtefactPayment)
