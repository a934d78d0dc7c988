// The game is killed at the end of any frame: what was exchanged in it is there once.

#include "game/items/backpack/TempExtendBackpackManager.h"
#include "game/items/bags/BagsManager.h"
#include "game/items/consuming/Consumator.h"
#include "game/items/wearing/EquipmentSlots.h"
#include "tests/items/Things.h"

#include <functional>
#include <tuple>

using namespace items;

struct Kills : Things {
    template <class T>
    T& Get() {
        return game.Get<T>();
    }
};

TEST_F(Kills, LoseAndDoubleNothing) {
    const std::tuple<const char*, bool, std::function<void()>> exchanges[] = {
        {"given", false,
         [&] {
             Give({"Wood", 95}, true);
         }},
        {"a bag", false,
         [&] {
             Get<app::RemoveItem>().Fire("Wood", 30, ""), Give({"FoodBag", 1}), Give({"Bread", 7});
         }},
        {"filled", true,
         [&] {
             Cell& bag = *Player().GetLargeBackpack().GetFirstCellWithItem("FoodBag");
             Get<BagsManager>().Select(bag);
             Get<BagsManager>().TransferBetweenContainers(Player().GetBackpackStorage(),
                                                          *Get<BagsManager>().GetBagStorage(bag));
             Get<app::ItemsRefresh>().Fire();
         }},
        {"eaten", false,
         [&] {
             for (Cell& cell : Player().GetInventoryWithBags().Cells())
                 if (cell.Contains("Bread")) return void(Get<Consumator>().Consume(cell));
         }},
        {"worn", false,
         [&] {
             Give({"SmallBackpack", 1});
         }},
        {"worn larger", false,
         [&] {
             Give({"Wood", 40}), Give({"BigBackpack", 1});
         }},
        {"extended", false,
         [&] {
             Get<TempExtendBackpackManager>().ExtendToMax(), Give({"Stone", 70}, true);
         }},
        {"closed", true, [&] { Get<TempExtendBackpackManager>().ExtendToLast(); }},
        {"armed", false,
         [&] {
             Give({"Axe", 1}), Get<EquipmentSlots>().DistributionItemOnBelt({.Uid = "Spear", .Quantity = 1}, "");
         }},
        {"taken from the mail", true,
         [&] {
             const shop::MailMessage message = Mail().GetMessages().at(0);
             const int left = Give({message.Item, message.Quantity}).Items[0].Quantity;
             Mail().RemoveFromMessage(0, {.Quantity = message.Quantity - left});
         }},
        {"thrown away with all that is in it", false,
         [&] {
             Get<BagsManager>().Remove(*Player().GetLargeBackpack().GetFirstCellWithItem("FoodBag"));
             Get<app::ItemsRefresh>().Fire();
         }},
    };
    for (const auto& [name, onlyMoves, exchange] : exchanges) {
        SCOPED_TRACE(name);
        const auto former = Everything();
        exchange();
        const auto after = Everything();
        EXPECT_EQ(onlyMoves, after == former);
        game.Frames(1);
        KillAndStart();
        EXPECT_EQ(after, Everything());
    }
    EXPECT_FALSE(Everything().contains("Bread"));
}
