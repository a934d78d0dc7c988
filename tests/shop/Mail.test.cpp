// What finds no room waits in the mail until the player takes it.

#include "engine/gui/Text.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/IStorage.h"
#include "game/items/table/Items.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/popups/AdvancedShopPurchasePopupValue.h"
#include "game/shop/popups/ItemsPurchaseWithVideoManager.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

namespace shop {
class AdvancedShopPurchasePopupManager;
}
using namespace shop;

namespace {

struct Mail : testing::Test {
    Mail() { game.Seconds(1); }
    MailManager& Box() { return game.Get<MailManager>(); }
    void Tap(std::string_view path) { game.Finger().Tap(game.At(path)), game.Seconds(0.5); }
    void Open(AdvancedShopPurchasePopupValue value) {
        game.Get<ui::WindowsController>()
            .Window<AdvancedShopPurchasePopupManager, AdvancedShopPurchasePopupValue>()
            .Fire(std::move(value));
        game.Frames(3);
    }
    AfterStory game;
};

}  // namespace

TEST_F(Mail, KeepsWearUnlessItHasToSplit) {
    const int stack = game.Get<items::Items>().Get("Log")->StackSize;
    Box().PutMessage({.Item = "Log", .Quantity = stack, .Durability = 7, .ArtefactUnique = 3});
    Box().PutMessage({.Item = "Log", .Quantity = 2 * stack + 1, .Placement = "chest", .Durability = 7, .Rare = 2});
    const auto& messages = Box().GetMessages();
    ASSERT_EQ(4u, messages.size());
    EXPECT_EQ(7, messages[0].Durability);
    EXPECT_EQ(3, messages[0].ArtefactUnique);
    for (int i = 0; i < 4; ++i) EXPECT_EQ(i + 1, messages[i].Index);
    EXPECT_EQ(1, messages[3].Quantity);
    EXPECT_EQ(0, messages[3].Durability);
    EXPECT_EQ(2, messages[3].Rare);
}

TEST_F(Mail, GathersLootboxesOfAKind) {
    Box().PutMessage({.Item = "Rope", .Quantity = 1});
    Box().PutLootbox("Crate.1", 1);
    Box().SetAllShowed();
    Box().PutLootbox("Crate.5", 2);
    EXPECT_EQ(2, Box().CountMessages());
    EXPECT_EQ("Crate", Box().GetMessages().front().Item);
    EXPECT_EQ(1, Box().CountOnlyNotShowed());
    EXPECT_EQ(3, Box().GetLootboxCount("Crate.1"));
    for (int i = 0; i < 4; ++i) Box().RemoveLootBox("Crate.1");
    EXPECT_EQ(0, Box().GetLootboxCount("Crate.1"));
    EXPECT_EQ(1, Box().CountMessages());
}

TEST_F(Mail, TakesWhatFindsNoRoomAndGivesItBackToATap) {
    const auto pack = [this]() -> const items::StackContainer& {
        return game.Get<items::PlayerBackpacksManager>().GetInventoryWithBags();
    };
    const auto ropes = [&] {  // wherever they are
        int all = pack().Count("Rope");
        for (const MailMessage& each : Box().GetMessages()) all += each.Quantity;
        return all;
    };
    const auto restart = [this] { game.Kill(), game.Start(), game.Seconds(1); };
    auto give = [this](const std::string& what, int count) {
        items::AddItemData data{.Items = {what, count}, .IfNotEnoughPlaceThenSendToMail = true};
        game.Get<app::AddItemGroup>().Fire(data);
        game.Seconds(1);
    };
    const int all = static_cast<int>(pack().Cells().size()) * game.Get<items::Items>().Get("Rope")->StackSize;
    const int before = ropes();
    give("Rope", all);
    const int taken = pack().Count("Rope") - before;
    ASSERT_GT(taken, 0);
    ASSERT_LT(taken, all);
    game.Screenshots("mail-popup");
    restart();
    EXPECT_EQ(all, ropes() - before) << "a kill before he has read of it";
    give("Rope", 1);
    Tap("AdvancedShopPurchasePopup/Main/Blocks/Reward/Buttons/Ok");
    EXPECT_FALSE(game.IsOpen("AdvancedShopPurchasePopup"));

    Tap("StatusBar/Mail");
    game.Screenshots("mail");
    const int messages = Box().CountMessages();
    Tap("Interface/Mail/Main/List/Content/MailRow/Take");
    game.Screenshot("mail-no-room");
    EXPECT_EQ(messages, Box().CountMessages()) << "there is no room yet";
    ASSERT_TRUE(pack().Remove("Log", pack().Count("Log")));
    Tap("Interface/Mail/Main/List/Content/MailRow/Take");
    EXPECT_EQ(messages - 1, Box().CountMessages());
    restart();
    EXPECT_EQ(all + 1, ropes() - before);
}

TEST_F(Mail, ShowsOneKindAtATime) {
    for (const char* item : {"Log", "WoodenSpear", "HideHat", "Bandage", "Tin", "BigBackpack"})
        Box().PutMessage({.Item = item, .Quantity = 1});
    Tap("StatusBar/Mail");
    const auto shown = [&] {
        std::string all;
        for (const engine::SceneObject* row : game.At("Interface/Mail/Main/List/Content").Children())
            if (row->Active()) all += row->Child("Name")->Get<engine::Text>()->GetText() + "; ";
        return all;
    };
    EXPECT_EQ("Frame pack; Bandage; Leather hood; Wooden spear; Log; Dented tin; ", shown());
    Tap("Interface/Mail/Main/Filters/Weapon");
    EXPECT_EQ("Wooden spear; ", shown());
    Tap("Interface/Mail/Main/Filters/Equipment");
    game.Screenshots("mail-clothes");
    EXPECT_EQ("Frame pack; Leather hood; ", shown());
    Tap("Interface/Mail/Main/List/Content/MailRow/Take");
    EXPECT_EQ("Leather hood; ", shown());
    Tap("Interface/Mail/Main/Filters/All");
    EXPECT_EQ(5, std::ranges::count(shown(), ';'));
}

TEST_F(Mail, AShowcaseClosesOnceItHasBeenSeen) {
    bool closed = false;
    Open({.Type = AdvancedShopPurchasePopupType::Reward,
          .Icon = ui::UISupport::GetSprite(game.GetWorld(), "BigAxe"),
          .Description = "Axe",
          .ItemUid = "BigAxe",
          .OnClose = {&game, [&] { closed = true; }},
          .NeedShowcase = true});
    game.Finger().Tap(game.At("AdvancedShopPurchasePopup/Main/Close"));
    game.Frames(2);
    EXPECT_TRUE(game.IsOpen("AdvancedShopPurchasePopup"));
    game.Seconds(1);
    game.Screenshot("purchase-showcase");
    Tap("AdvancedShopPurchasePopup/Main/Close");
    EXPECT_TRUE(closed);
    EXPECT_FALSE(game.IsOpen("AdvancedShopPurchasePopup"));

    Open({.Type = AdvancedShopPurchasePopupType::Fail, .Description = "The caravan is late. Try again later."});
    game.Seconds(0.5);
    game.Screenshot("purchase-fail");
    Tap("AdvancedShopPurchasePopup/Main/Blocks/Fail/Buttons/Ok");
    EXPECT_FALSE(game.IsOpen("AdvancedShopPurchasePopup"));
}

TEST_F(Mail, SeveralThingsAreOfferedForAVideoOrForMoney) {
    std::string chosen;
    const auto offer = [&](const std::string& price) {
        game.Get<ui::WindowsController>()
            .Window<ItemsPurchaseWithVideoManager, ItemsPurchaseWithVideoManager::Data>()
            .Fire({.OnVideo = {&game, [&] { chosen += "video;"; }},
                   .OnBuy = {&game, [&] { chosen += "buy;"; }},
                   .Price = price,
                   .Items = {{.Thing = "Rope", .Amount = 3}, {.Thing = "Log", .Amount = 12}}});
        game.Seconds(0.5);
    };
    offer("Video");
    game.Screenshot("purchase-video");
    EXPECT_FALSE(game.IsOpen("ItemsPurchaseWithVideoPopup/Main/Buttons/Buy"));
    Tap("ItemsPurchaseWithVideoPopup/Main/Buttons/Video");
    offer("2.99");
    Tap("ItemsPurchaseWithVideoPopup/Main/Buttons/Buy");
    EXPECT_EQ("video;buy;", chosen);
    offer("");
    Tap("ItemsPurchaseWithVideoPopup/Main/Buttons/Shop");
    EXPECT_FALSE(game.IsOpen("ItemsPurchaseWithVideoPopup"));
}
