#include "game/framework/storage/IDataService.h"
#include "game/items/backpack/TempExtendBackpackManager.h"
#include "game/items/bags/BagsManager.h"
#include "game/items/table/Items.h"
#include "game/items/wearing/EquipmentSlots.h"
#include "game/items/wearing/InventoryEquipUtil.h"
#include "tests/items/Things.h"

using namespace items;

struct Backpacks : Things {
    bool Wear(const std::string& uid, int durability = 0) {
        return game.Get<EquipmentSlots>().DistributionItemOnBelt({.Uid = uid, .Quantity = 1, .Durability = durability},
                                                                 "test");
    }
    std::string Worn() { return Player().SelectedBackpack() ? Player().SelectedBackpack()->Uid() : ""; }
};

TEST_F(Backpacks, ALargerOneTakesOverAndTheFormerComesBack) {
    const StackContainer& kept = Player().GetLargeBackpack();
    EXPECT_EQ(10u, kept.Cells().size());
    ASSERT_TRUE(Wear("SmallBackpack"));
    EXPECT_EQ(14, Player().GetInventory().Length());
    Fill("Stone");
    Give({"Wood", 40});
    EXPECT_EQ(4, Player().GetQuantityItemsInCurrentBackpack());

    EXPECT_FALSE(Wear("SmallBackpack"));
    EXPECT_FALSE(Wear("OddBackpack")) << "nothing could lie in it";
    EXPECT_TRUE(Wear("BigBackpack"));
    EXPECT_EQ("BigBackpack", Worn());
    EXPECT_EQ(18, Player().GetInventory().Length());
    EXPECT_EQ(40, kept.Count("Wood"));
    EXPECT_EQ(1, Has("SmallBackpack"));

    const auto before = Everything();
    game.Get<framework::IDataService>().Save();
    game.Frames(1);
    KillAndStart();
    EXPECT_EQ("BigBackpack", Worn());
    EXPECT_EQ(before, Everything());
    EXPECT_EQ("BigBackpack", game.Get<framework::IDataService>().GetString("selected.player.backpack"));
}

TEST_F(Backpacks, GearGoesWhereItIsWorn) {
    auto equip = [this](const char* uid) {
        return game.Get<InventoryEquipUtil>().TryEquip({.Uid = uid, .Quantity = 1}, "", "");
    };
    EXPECT_TRUE(equip("Axe"));
    EXPECT_TRUE(equip("Spear"));
    EXPECT_FALSE(equip("Axe")) << "both hands are full";
    EXPECT_TRUE(equip("Cap"));
    EXPECT_FALSE(equip("Cap"));
    EXPECT_FALSE(equip("Wood"));
    EXPECT_TRUE(Player().GetBeltStorage().At(1).Contains("Spear"));
    EXPECT_TRUE(Player().GetEquipmentStorage().At(0).Contains("Cap"));

    Cell &hand = Player().GetBeltStorage().At(0), &quick = Player().GetBeltStorage().At(1);
    hand.Durability = -1, quick.Reset();
    EXPECT_TRUE(equip("Axe"));
    EXPECT_TRUE(!hand.IsBroken() && quick.IsBroken()) << "he strikes with the new one";
}

TEST_F(Backpacks, ABeltThatWasSavedTooShortIsMended) {
    app::PlayerJson saved;
    saved.Containers = {{.U = "Belt", .C = std::vector<CellData>(2)}};
    game.Get<ContainersFactory>().RemoveContainer("Belt");
    game.Get<ContainersFactory>().Load(saved);
    Player().Init();
    EXPECT_EQ(4, Player().GetBeltStorage().Length());
}

TEST_F(Backpacks, BagsTakeTheirKindAlone) {
    auto& bags = game.Get<BagsManager>();
    ItemsForAdd two("FoodBag", 1);
    two.Put("FoodBag", 1);
    Give(two);
    Give({"Bread", 1});
    Cell &first = Pocket(0), &second = Pocket(1);
    ASSERT_TRUE(first.BagUnique && second.BagUnique);
    EXPECT_NE(first.BagUnique, second.BagUnique);

    Fill("Stone", 3);
    EXPECT_EQ(20, Give({"Wood", 20}).Items[0].Quantity);
    EXPECT_EQ(0, Give({"Bread", 20}).Items[0].Quantity);
    EXPECT_EQ(21, Has("Bread"));

    IStorage& bag = *bags.GetBagStorage(first);
    const CellContainer pockets(Player().GetBackpackStorage(), Player().GetBackpack().Database()),
        inBag(bag, pockets.Database());
    EXPECT_FALSE(inBag.SwapOrCombine(4, Pocket(5), pockets)) << "a stone dropped into it";
    EXPECT_FALSE(pockets.SwapOrCombine(5, bag.At(0), inBag)) << "the stone would come back into it";

    // All into it, all out of it.
    bags.Select(first);
    bags.TransferBetweenContainers(Player().GetBackpackStorage(), bag);
    EXPECT_EQ(21, game.Get<ContainersFactory>().Stack(bag).Count("Bread"));
    EXPECT_EQ(0, Player().GetBackpack().Count("Bread"));
    bags.TransferBetweenContainers(bag, Player().GetBackpackStorage());
    EXPECT_EQ(10, Player().GetBackpack().Count("Bread")) << "one cell was free";
    EXPECT_EQ(21, Has("Bread"));

    const int id = first.BagUnique;
    bags.Remove(first);
    EXPECT_EQ(10, Has("Bread"));
    EXPECT_TRUE(second.Contains("FoodBag"));
    Give({"FoodBag", 1});
    EXPECT_EQ(id, first.BagUnique);
    EXPECT_TRUE(bags.GetBagStorage(first)->IsEmpty());
}

TEST_F(Backpacks, WhatLiesInCellsThatCloseGoesToTheMail) {
    auto& extension = game.Get<TempExtendBackpackManager>();
    Player().SetExtendTo(1);
    extension.ExtendToMax();
    EXPECT_EQ(15, Player().GetInventory().Length());
    Fill("Stone");
    Give({"Wood", 10}), Give({"FoodBag", 1}), Give({"Bread", 12}), Give({"Axe", 1});
    const auto before = Everything();
    game.Frames(1);
    KillAndStart();
    EXPECT_FALSE(game.Get<TempExtendBackpackManager>().IsActive()) << "he doesn't subscribe";
    EXPECT_EQ(1, Player().SizeExtend());
    EXPECT_EQ(before, Everything());
    EXPECT_EQ(10, Has("Wood"));
    EXPECT_EQ(0, Has("Bread")) << "it lay in the bag";
    game.Frames(1);
    KillAndStart();
    EXPECT_EQ(before, Everything());
    EXPECT_EQ(11, Player().GetInventory().Length());
}

TEST_F(Backpacks, CellsInWhichSomethingLiesStayOpen) {
    Player().SetExtendTo(3);
    Player().Extend()->At(1).Put(*game.Get<Items>().Get("Bread"), 3);
    auto& store = game.Get<framework::IDataService>();
    store.SetString("extend.is.done", "many");
    store.Save();
    game.Frames(1);
    KillAndStart();
    EXPECT_EQ(2, Player().SizeExtend());
    EXPECT_EQ(3, Has("Bread"));
}

TEST_F(Backpacks, WhatLiesInABagThatWasLostIsNobodys) {
    Give({"FoodBag", 1}), Give({"Bread", 12});
    Cell& bag = *Player().GetLargeBackpack().GetFirstCellWithItem("FoodBag");
    game.Get<BagsManager>().GetBagStorage(bag)->At(0).Put(*game.Get<Items>().Get("Bread"), 3);
    ASSERT_TRUE(Player().GetBags());
    EXPECT_LT(0, Player().GetBags()->Count("Bread"));
    bag.Reset();  // it lay in a crate that is gone
    EXPECT_FALSE(Player().GetBags()) << "locks would be paid with it";
}
