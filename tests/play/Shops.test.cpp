// The catalogue and its boxes, by touches.

#include "game/shop/bank/BankDoor.h"
#include "game/shop/lootboxes/SuperboxManagerBase.h"
#include "game/shop/lootboxes/FundedBoxShop.h"
#include "game/shop/lootboxes/LootboxBuyManager.h"
#include "game/shop/lootboxes/LotteryBoxWindowManager.h"
#include "game/shop/advanced/AdvancedShopLootBoxesBuyer.h"
#include "game/shop/mail/MailManager.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Customer : AfterStory {
    Customer() { WaitForRaft(); }
    void Tap(std::string_view path) { Finger().Tap(At(path)), Seconds(0.4); }
    void OpenShop(const std::string& rubric = "") {
        Get<shop::BankDoor>().Open(rubric);
        Seconds(0.7);
        ASSERT_TRUE(IsOpen("Bank"));
    }
    template <class Window, class... Values>
    void Open(Values... values) {
        Get<ui::WindowsController>().Window<Window, Values...>().Fire(values...);
        Seconds(0.7);
    }
};

}  // namespace

TEST(Shops, TheCatalogueIsRead) {
    Customer game;
    game.OpenShop("Best");
    for (const char* rubric : {"Best", "Daily", "Tins", "Currency", "SoftCurrency", "Equipment", "Resources", "Experience"}) {
        game.OpenShop(rubric);
        game.Screenshot(std::string("shop-") + rubric);
    }
}
TEST(Shops, Boxes) {
    Customer game;
    game.Open<shop::SuperboxManagerBase>(shop::SuperboxWindowValue{});
    game.Screenshot("shop-superbox");
    game.Tap("SuperboxWindow/Main/Buttons/Dublon");
    game.Seconds(0.5);
    game.Screenshot("shop-strip");
    game.Tap("SuperBoxWindowReceivePrize/Buttons/Stop");
    game.Seconds(6);
    game.Screenshot("shop-strip-end");
    game.Tap("SuperBoxWindowReceivePrize/Buttons/Take");
    game.Seconds(0.6);
    game.Screenshot("shop-strip-taken");
}
TEST(Shops, Tins) {
    Customer game;
    game.Get<shop::MailManager>().PutLootbox("Tin", 3);
    game.Get<shop::AdvancedShopLootBoxesBuyer>().BuyLootBox("Tin", "test");
    game.Seconds(0.7);
    game.Screenshot("shop-tin");
    game.Tap("LootboxWindow/Main/Open");
    game.Seconds(2);
    game.Screenshot("shop-tin-opening");
    game.Seconds(4);
    game.Screenshot("shop-tin-prize");
}
TEST(Shops, Packs) {
    Customer game;
    game.Open<shop::LootboxBuyManager>(shop::LootboxBuyValue{"Tin", "test"});
    game.Screenshot("shop-packs");
}
TEST(Shops, Barrel) {
    Customer game;
    game.Get<stations::StationManager>().OpenUid(game.Place("LotteryBox", {1.2f, 0, -1}).Uid);
    game.Seconds(0.7);
    game.Screenshot("shop-barrel");
    game.Tap("LotteryBoxWindow/Main/Free");
    game.Seconds(0.6);
    game.Screenshot("shop-barrel-prize");
    game.Tap("InfoPanelPrize/Main/Again");
    game.Seconds(0.6);
    game.Screenshot("shop-barrel-rests");
}
TEST(Shops, Chest) {
    Customer game;
    game.Get<shop::FundedBoxShop>().BuyFundedBox({});
    game.Seconds(0.7);
    game.Screenshot("shop-chest");
}
