#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/table/Items.h"
#include "game/money/coins/CoinsValue.h"
#include "game/shop/advanced/AdvancedShopBuyer.h"
#include "tests/items/Things.h"

using namespace items;

struct Giving : Things {};

TEST_F(Giving, WhatFindsNoRoomGoesToTheMailOrStaysWithTheGiver) {
    Fill("Stone", 2);
    struct : engine::Trackable {
        std::string told;
    } giver;
    AddItemData data{.Items = {"Wood", 30}, .IfNotEnoughPlaceThenSendToMail = true, .NoMessageAboutMail = true};
    data.OnSpaceEnough = {&giver, [&](bool enough) { giver.told += enough ? "all" : "some"; }};
    data.NoSpace = {&giver, [&](const ItemsForAdd& placed) {
                        giver.told += placed.Items.at(0).Uid + std::to_string(placed.Items.at(0).Quantity);
                    }};
    const AddItemData refused{data.Items, data.OnSpaceEnough, data.NoSpace};

    game.Get<app::AddItemGroup>().Fire(data);
    EXPECT_EQ(20, Has("Wood"));
    EXPECT_EQ("some", giver.told);
    ASSERT_EQ(1, Mail().CountMessages());
    EXPECT_EQ(10, Mail().GetMessages()[0].Quantity);
    EXPECT_EQ(0, data.Items.Items[0].Quantity);

    giver.told.clear();
    Pocket(0).Quantity = 4;
    data = refused;
    game.Get<app::AddItemGroup>().Fire(data);
    EXPECT_EQ("Wood6", giver.told);
    EXPECT_EQ(24, data.Items.Items[0].Quantity);
    EXPECT_EQ(20, Has("Wood"));
    EXPECT_EQ(1, Mail().CountMessages());

    // Who takes from a heap learns which of the like things have gone.
    Pocket(0).Reset();
    data.Items = {"Spear", 1, 60, 1, 2, 7};
    data.Items.Put("Wood", 40);
    data.NoSpace = {&giver,
                    [&](const ItemsForAdd& placed) { giver.told = std::to_string(placed.Items.at(0).ArtefactUnique); }};
    game.Get<app::AddItemGroup>().Fire(data);
    EXPECT_EQ("7", giver.told);
}

TEST_F(Giving, WhatFindsRoomCountsWhateverStaysBehind) {
    Fill("Stone");
    Pocket(0).Quantity = 6, Pocket(1).Reset();
    Player().GetBackpack().Set("Bread", 3, 1);
    std::map<std::string, int> counted;
    game.Get<app::StatisticsAdd>().Listen(&game, [&](const std::string& key, int count) { counted[key] += count; });
    ItemsForAdd things("Wood", 5);
    things.Put("Stone", 9), things.Put("Bread", 3);
    Give(things);
    EXPECT_EQ(std::tuple(0, 4, 3),
              std::tuple(counted["item.add.Wood"], counted["item.add.Stone"], counted["item.add.Bread"]));
}

TEST_F(Giving, WeaponsInTheMailKeepTheirRarity) {
    Fill("Stone");
    ItemsForAdd things("Spear", 1, 60, 1, 2, 7);
    things.Put("Spear", 1, 50, 3);
    things.Put("Wood", 3), things.Put("Wood", 4);
    Give(things, true);
    const auto& mail = Mail().GetMessages();
    ASSERT_EQ(3u, mail.size());
    EXPECT_EQ(std::tuple(1, 60, 2, 7),
              std::tuple(mail[0].Rare, mail[0].Durability, mail[0].Stars, mail[0].ArtefactUnique));
    EXPECT_EQ(3, mail[1].Rare);
    EXPECT_EQ(7, mail[2].Quantity);
}

TEST_F(Giving, CurrenciesAndPerksAreNotCarried) {
    const auto coins = std::make_shared<int>();
    game.Get<money::CoinsAdd>().Listen(&game, [=](const money::CoinsValue& value) { *coins += value.Quantity; });
    Fill("Stone");
    ItemsForAdd things("SoftCoin", 100);
    things.Put("Perk", 1), things.Put("Dublon", 5);
    for (const ItemForAdd& each : Give(things).Items) EXPECT_EQ(0, each.Quantity) << each.Uid;
    EXPECT_EQ(105, *coins);
    EXPECT_EQ(0, Mail().CountMessages());
}

TEST_F(Giving, WhatIsHeldIsCountedOverAllCells) {
    auto held = [this] { return game.Get<app::StatisticsManager>().Get("resource.available.Wood"); };
    Give({"Wood", 25});
    EXPECT_EQ(25, held());
    game.Get<app::RemoveItem>().Fire("Wood", 26, "");
    EXPECT_EQ(25, held()) << "too few: none is taken";
    game.Get<app::RemoveItem>().Fire("Wood", 25, "");
    EXPECT_EQ(0, held());
}

TEST_F(Giving, ANewBowReplacesTheSpearInHand) {
    IStorage& belt = Player().GetBeltStorage();
    for (const auto& [hand, after] : {std::pair{"Axe", "Axe"}, {"Spear", "Bow"}}) {
        Player().GetBelt().Set(hand, 1, 0);
        Give({"Bow", 1});
        EXPECT_EQ(after, belt.At(0).Thing->Uid.Uid);
    }
    EXPECT_EQ(1, Has("Spear"));

    Player().GetBelt().Set("Spear", 1, 0);
    Give({"Bow", 1, 0, 2});
    EXPECT_EQ(2, belt.At(0).Rare) << "not an old one that he has left in his bag";
}

TEST_F(Giving, NewThingsTakeThePlaceOfBrokenOnes) {
    IStorage &belt = Player().GetBeltStorage(), &clothes = Player().GetEquipmentStorage();
    for (const auto& [worn, broken, given] :
         {std::tuple{&belt, "Axe", "Axe"}, {&belt, "Axe", "Spear"}, {&clothes, "Cap", "Cap"}}) {
        Cell& cell = worn->At(0);
        cell.Reset(), cell.Put(*game.Get<Items>().Get(broken)), cell.Durability = -1;
        const int before = Has(broken);
        Give({given, 1});
        EXPECT_TRUE(cell.Contains(given) && !cell.IsBroken()) << given;
        EXPECT_EQ(before + 1, Has(broken)) << "it lies where the new one came";
    }
}

TEST_F(Giving, AllBackpacksThatAreDueArrive) {
    game.Get<shop::AdvancedShopBuyer>().GiveReward({"BigBackpack", 3}, "test");
    EXPECT_EQ(3, Everything()["BigBackpack"]);
}
