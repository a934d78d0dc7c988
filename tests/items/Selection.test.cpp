// What a finger may do with a storage's cells, whoever shows them.

#include "game/framework/sounds/SoundSignals.h"
#include "game/items/selection/PutFilterData.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/table/Items.h"
#include "game/money/coins/CoinsValue.h"
#include "tests/items/Things.h"

namespace items {
namespace {

struct Selection : Things {
    SelectionManager& selection = game.Get<SelectionManager>();
    IStorage& left = game.Get<ContainersFactory>().Container("Left", 4);
    IStorage& right = game.Get<ContainersFactory>().Container("Right", 4);
    Selection() { selection.Register({&left, &right}); }

    void Put(IStorage& storage, int index, const char* uid, int count = 1) {
        storage.At(index).Put(*game.Get<Items>().Get(uid), count);
    }
    bool Drag(int from, int to) { return selection.OnClick(from, left) && selection.OnDrag(to, right); }
};

}  // namespace

TEST_F(Selection, DropsCombineSwapAndAreRefused) {
    struct Case {
        const char *dragged, *target;
        int count, there, left, right, put;
        bool moves;
    };
    int put = 0;  // as others hear before it happens
    selection.OnPut().Listen(&game, [&](const PutFilterData& drop) { put = drop.Count; });
    for (const Case& each : {Case{"Wood", "Nothing", 6, 0, 0, 6, 6, true},
                             {"Wood", "Wood", 6, 8, 4, 10, 2, true},
                             {"Wood", "Wood", 6, 10, 6, 10, 0, false},
                             {"Wood", "Stone", 6, 3, 3, 6, 6, true},
                             {"Axe", "Axe", 1, 1, 1, 1, 1, true}}) {
        SCOPED_TRACE(std::string(each.dragged) + " on " + std::to_string(each.there) + " " + each.target);
        for (IStorage* storage : {&left, &right}) storage->Clear(true);
        Put(left, 0, each.dragged, each.count);
        if (each.there) Put(right, 1, each.target, each.there);
        auto refreshed = game.Hear<app::ItemsRefresh>();
        put = 0;
        EXPECT_EQ(each.moves, Drag(0, 1));
        EXPECT_EQ(each.put, put);
        EXPECT_EQ(each.left, left.At(0).Quantity);
        EXPECT_EQ(each.right, right.At(1).Quantity);
        EXPECT_EQ(each.moves, !refreshed->empty());
        EXPECT_FALSE(selection.Selected());
    }
}

TEST_F(Selection, ALocksCellTakesMoreThanAStack) {
    selection.Unregister({&right});
    selection.RegisterLongUnlock({&right});
    Put(left, 0, "Wood", 6), Put(right, 1, "Wood", 10);
    EXPECT_TRUE(Drag(0, 1));
    EXPECT_EQ(16, right.At(1).Quantity);
    Put(left, 0, "Wood", 1), left.At(0).Quantity = 0;
    EXPECT_FALSE(Drag(0, 2)) << "only what could lie there is shown";
}

TEST_F(Selection, WhatLayInACellForFewFindsAPlaceBesideTheRest) {
    Put(left, 0, "Wood", 6), Put(left, 1, "Stone", 2);
    left.At(1).StackSize = 4;
    ASSERT_TRUE(selection.OnClick(0, left) && selection.OnDrag(1, left));
    EXPECT_TRUE(left.At(0).Quantity == 2 && left.At(1).Contains("Wood") && left.At(1).Quantity == 4);
    EXPECT_TRUE(left.At(2).Contains("Stone") && left.At(2).Quantity == 2);
}

TEST_F(Selection, AllWindowsAreAskedOnceBeforeAnythingMoves) {
    Put(left, 0, "Wood", 5);
    int asked = 0, told = 0;
    bool agrees = false;
    selection.PutFilter(&game, [&](const PutFilterData& drop) {
        EXPECT_EQ(1, drop.IndexTo);
        return ++asked, agrees;
    });
    selection.OnPut().Listen(&game, [&](const PutFilterData&) { told += left.At(0).Quantity; });
    auto sounds = game.Hear<framework::PlaySoundSignal>();
    EXPECT_FALSE(Drag(0, 1));
    EXPECT_EQ(5, left.At(0).Quantity);
    EXPECT_EQ("drag_refused", std::get<0>(sounds->back()));
    agrees = true;
    EXPECT_TRUE(Drag(0, 1));
    EXPECT_EQ(2, asked);
    EXPECT_EQ(5, told) << "once, while it still lies there";
    selection.PutUnfilter(&game);
}

TEST_F(Selection, MoneyIsCreditedAndBagsFillUp) {
    auto coins = game.Hear<money::CoinsAdd>();
    Put(left, 0, "SoftCoin", 5);
    Put(right, 1, "Wood", 2);
    EXPECT_TRUE(Drag(0, 1));
    ASSERT_EQ(1u, coins->size());
    EXPECT_EQ(5, std::get<0>(coins->front()).Quantity);
    EXPECT_FALSE(left.At(0).Thing);
    EXPECT_EQ(2, right.At(1).Quantity);

    Put(right, 2, "FoodBag");
    Put(left, 1, "Bread", 7);
    Put(left, 2, "Stone", 3);
    std::string put;  // who counts what was found hears of it
    selection.OnPut().Listen(&game, [&](const PutFilterData& drop) {
        put += drop.ContainerFrom.Storage().At(drop.IndexFrom).Thing->Uid.Uid + std::to_string(drop.Count);
    });
    EXPECT_TRUE(Drag(1, 2));
    EXPECT_FALSE(left.At(1).Thing);
    EXPECT_EQ(7, game.Get<ContainersFactory>().GetBag(right.At(2))->At(0).Quantity);
    IStorage& bag = *game.Get<ContainersFactory>().GetBag(right.At(2));
    Drag(2, 2);
    EXPECT_EQ(0, bag.At(1).Quantity) << "a food bag takes no stones";
    EXPECT_EQ("Bread7", put);
    for (int i = 1; i < 5; ++i) Put(bag, i, "Bread", 10);
    Put(left, 1, "Bread", 5);
    Drag(1, 2);
    EXPECT_EQ("Bread7Bread3", put);
    EXPECT_EQ(2, left.At(1).Quantity);
    bag.At(0).Quantity = 7;
    selection.Register({&bag});
    selection.OnClick(0, bag);
    EXPECT_FALSE(selection.OnDrag(2, right)) << "it lies there already";
    EXPECT_EQ(7, bag.At(0).Quantity);
}

TEST_F(Selection, EndsWithTheWindowThatShowedIt) {
    Put(left, 0, "Wood", 5);
    EXPECT_TRUE(selection.OnClick(0, left));
    EXPECT_EQ(0, selection.GetIndex());
    EXPECT_FALSE(selection.OnDrag(0, left)) << "back where it was";
    EXPECT_TRUE(selection.Selected());
    selection.Unregister({&left});
    EXPECT_FALSE(selection.Selected());
    EXPECT_FALSE(left.At(0).Selected);
    EXPECT_FALSE(selection.OnClick(0, left)) << "nobody shows it";
}

}  // namespace items
