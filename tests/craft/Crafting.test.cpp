#include "engine/time/Clock.h"
#include "game/craft/crafting/CraftSignals.h"
#include "game/craft/queue/CraftingQueue.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/storage/Storage.h"
#include "game/items/table/Items.h"

#include <gtest/gtest.h>

namespace craft {
namespace {

struct Pockets : testing::Test {  // four cells, stacks of 10
    Pockets() {
        engine::FromJson(R"({
            "List": [{ "Uid": "Fiber" }, { "Uid": "Rope" }, { "Uid": "Stone" }],
            "Recipes": [{ "Uid": "Rope", "Result": { "Thing": "Rope", "Amount": 1 },
                          "IncreasingIngredients": [{ "Ingredients": [{ "Thing": "Fiber", "Amount": 4 }] }] }] })",
                         items);
        items.AfterReading();
    }
    items::Items items;
    items::Storage storage{{.Uid = "Pockets", .Size = 4}};
    items::StackContainer pockets{storage, items};
};

}  // namespace

TEST_F(Pockets, HaveRoomForWhatTakesThePlaceOfItsIngredients) {
    const auto room = [&](int fiber) { return pockets.RoomFor("Rope", {{.Thing = "Fiber", .Amount = fiber}}); };
    EXPECT_EQ(40, room(0));
    pockets.Put("Stone", 20), pockets.Put("Fiber", 13);
    EXPECT_EQ(0, room(2));
    EXPECT_EQ(10, room(3)) << "the small stack goes first";
    EXPECT_EQ(20, room(13));
    storage.At(0).Set(items.Get("Rope"), 7);
    EXPECT_EQ(3, room(0));
}

TEST_F(Pockets, GetWhatWaitedInLine) {
    engine::Clock clock;
    app::ItemCrafted crafted;
    CraftingQueue queue(pockets, crafted, clock);
    const items::Recipe& rope = *items.GetRecipe("Rope");
    const auto work = [&](int steps) {
        while (steps-- > 0) clock.Advance(0.02), queue.Step();
    };
    pockets.Put("Fiber", 20);
    EXPECT_TRUE(queue.Check(rope, 5));
    EXPECT_FALSE(queue.Check(rope, 6));
    queue.Apply(rope, 2), queue.Apply(rope, 3);
    EXPECT_EQ(0, pockets.Count("Fiber"));
    work(2);
    EXPECT_EQ(1, pockets.Count("Rope"));
    queue.Dequeue(1);
    EXPECT_EQ(12, pockets.Count("Fiber")) << "three weren't begun";
    work(10);
    EXPECT_EQ(2, pockets.Count("Rope"));
    EXPECT_EQ(0, queue.Length());
}

}  // namespace craft
