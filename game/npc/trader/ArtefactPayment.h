#pragma once
#include "engine/container/Container.h"
#include "game/items/artefacts/ArtefactCostsDataService.h"
#include "game/items/storage/Cell.h"
#include "game/money/dublons/DublonSignals.h"

#include <string>

namespace ads {
class AdvertiseShow;
struct IVideoWatchSaver;
}  // namespace ads
namespace money {
enum class CoinsType;
struct CoinsSub;
}  // namespace money

namespace npc {

// A find as it was shown. Payments and videos may answer when something else lies in its cell.
class ShownFind {
public:
    ShownFind() = default;
    explicit ShownFind(items::Cell& cell) : _cell(&cell), _content(cell) {}
    items::Cell* Get() const {  // none: it is gone, or another one by now
        return _cell && _cell->Thing && static_cast<items::CellContent&>(*_cell) == _content ? _cell.Get() : nullptr;
    }

private:
    engine::Ref<items::Cell> _cell;
    items::CellContent _content;
};

// What is asked for something, in each currency and in videos; 0: it can't be had so.
struct ArtefactPrice {
    int Hard = 0, Soft = 0, Ferrite = 0, Video = 0;
    // The first price and the last one; none where nothing is told.
    static std::optional<ArtefactPrice> Of(const items::ArtefactCostsDataService::Costs& costs);
    int& In(items::ArtefactCostOptions option);
    bool IsFree() const { return !Hard && !Soft && !Ferrite && !Video; }
};

struct ArtefactOffer {
    ShownFind Find;
    ArtefactPrice Price;
    std::string Placement;  // for analytics
    std::string WatchKey;   // under which watched videos are counted
    engine::Callback<> OnPaid;
    engine::Callback<> OnWatched{};  // one video, and not the last
};

// Takes what something done to a find costs. If that is gone when the answer comes, nothing is taken.
class ArtefactPayment final : public engine::Implements<> {
public:
    ArtefactPayment(money::CoinsSub& coinsSub, money::DublonSignals dublons, ads::AdvertiseShow& advertise,
                    ads::IVideoWatchSaver& watched)
        : _coinsSub(coinsSub), _dublons(dublons), _advertise(advertise), _watched(watched) {}
    void Pay(items::ArtefactCostOptions by, ArtefactOffer offer);
    int Watched(const std::string& key) const;
    static money::CoinsType CurrencyOf(items::ArtefactCostOptions option);  // they count differently

private:
    void ByVideo(const ArtefactOffer& offer);
    money::CoinsSub& _coinsSub;
    const money::DublonSignals _dublons;
    ads::AdvertiseShow& _advertise;
    ads::IVideoWatchSaver& _watched;
};

}  // namespace npc
