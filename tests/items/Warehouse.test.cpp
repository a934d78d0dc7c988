#include "game/items/chests/ChestsBackpack.h"
#include "game/items/chests/WarehouseExtensionWithSubscription.h"
#include "game/offers/subscription/ISubscriptionState.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "tests/items/Things.h"

using namespace items;

namespace {

struct Subscription final : offers::ISubscriptionState {
    bool HasSubscription() const override { return has; }
    bool HasProVersion() const override { return false; }
    const engine::Stream<bool>& SubscriptionChanged() const override { return changed; }
    const offers::SubscriptionReward& Reward() const override { return reward; }
    bool has = true;
    engine::Stream<bool> changed;
    offers::SubscriptionReward reward;
};

}  // namespace

struct Warehouse : Things {};

TEST_F(Warehouse, GrowsForSubscribersAndGivesBackWhatLayThere) {
    auto& storages = game.Get<ContainersFactory>();
    IStorage& store = storages.Container(ChestsBackpack::WAREHOUSE_STORAGE, 20);
    worldmap::OpenStationInBuilding open;
    Subscription subscription;
    WarehouseExtensionWithSubscription extension(
        game.Get<ChestsBackpack>(), subscription, open, {storages, Mail()},
        {game.Get<framework::IDataService>(), game.Get<app::Snapshot>(), game.Get<app::GameWiped>()});
    extension.Initialize();
    for (const auto& [has, station, cells, mail] : {std::tuple{true, "static.building.Well1", 20, 0},
                                                    {true, ChestsBackpack::WAREHOUSE_STATION, 25, 0},
                                                    {true, ChestsBackpack::WAREHOUSE_STATION, 25, 0},
                                                    {false, ChestsBackpack::WAREHOUSE_STATION, 20, 2}}) {
        subscription.has = has;
        open.Fire(station);
        EXPECT_EQ(cells, store.CountUnblocked());
        EXPECT_EQ(cells - 20, WarehouseExtensionWithSubscription::AddedAmount);
        EXPECT_EQ(mail, Mail().CountMessages());
        if (cells == 25 && store.At(24).IsEmpty())
            for (const int cell : {19, 20, 24}) storages.Stack(store).Set("Wood", 5, cell);
    }
    EXPECT_EQ(5, storages.Stack(store).Count("Wood"));
}
