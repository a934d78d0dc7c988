#include "game/items/chests/ChestsBackpack.h"
#include "game/items/chests/WarehouseExtensionWithSubscription.h"
#include "game/money/subscription/ISubscriptionState.h"
#include "tests/items/Things.h"

using namespace items;

namespace {

struct Subscription final : money::ISubscriptionState {
    bool HasSubscription() const override { return has; }
    bool HasProVersion() const override { return false; }
    const engine::Stream<bool>& SubscriptionChanged() const override { return changed; }
    const money::SubscriptionReward& Reward() const override { return reward; }
    bool has = true;
    engine::Stream<bool> changed;
    money::SubscriptionReward reward;
};

}  // namespace

struct Warehouse : Things {};

TEST_F(Warehouse, GrowsForSubscribersAndGivesBackWhatLayThere) {
    auto& storages = game.Get<ContainersFactory>();
    IStorage &store = storages.Container(ChestsBackpack::WAREHOUSE_STORAGE, 20),
             &chest = storages.Container("InputChestNormal.1", 10);
    Subscription subscription;
    WarehouseExtensionWithSubscription extension(
        subscription, {storages, Mail()},
        {game.Get<framework::IDataService>(), game.Get<app::Snapshot>(), game.Get<framework::GameWiped>()});
    for (const auto& [has, opened, cells, mail] :
         {std::tuple{true, &chest, 20, 0}, {true, &store, 25, 0}, {true, &store, 25, 0}, {false, &store, 20, 2}}) {
        subscription.has = has;
        extension.OnOpen(*opened);
        EXPECT_EQ(cells, store.CountUnblocked());
        EXPECT_EQ(cells - 20, extension.GetAddedAmount(store));
        EXPECT_EQ(mail, Mail().CountMessages());
        if (cells == 25 && store.At(24).IsEmpty())
            for (const int cell : {19, 20, 24}) storages.Stack(store).Set("Wood", 5, cell);
    }
    EXPECT_EQ(5, storages.Stack(store).Count("Wood"));
}
