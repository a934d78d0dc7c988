// Pell, and what is done with finds: build/play/trader-*.png.

#include "engine/gui/Text.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/items/artefacts/IArtefactsContainer.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/AbstractDragCell.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/money/coins/CoinsValue.h"
#include "game/money/coins/ICoins.h"
#include "game/npc/trader/ArtefactsRerollWindowManager.h"
#include "game/npc/trader/BuyDefineManager.h"
#include "game/npc/trader/RepairArtefactManager.h"
#include "game/npc/trader/TraderPanelManager2.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace engine;
using items::Cell;

namespace {

struct Seller : AfterStory {
    Seller() {
        Seconds(1.5);
        Belt().Reset();
        Pay(money::CoinsType::Soft, 1000), Pay(money::CoinsType::Ferrite, 40), Pay(money::CoinsType::Hard, 30);
    }
    void Pay(money::CoinsType type, int quantity) { Get<money::CoinsAdd>().Fire({.Type = type, .Quantity = quantity}); }
    void Visit(const std::string& tab = "TraderShop") {
        Get<ui::WindowsController>().Window<npc::TraderPanelManager2, std::string>().Fire(tab);
        Seconds(0.6);
    }
    items::PlayerBackpacksManager& Things() { return Get<items::PlayerBackpacksManager>(); }
    Cell& Belt(int index = 0) { return Things().GetBeltStorage().At(index); }
    Cell& Find(const std::string& uid) {
        Cell* found = Things().GetInventoryWithBags().Storage().Find(items::ThingType(uid));
        return found ? *found : Belt();
    }
    // As the trader's window shows it.
    SceneObject& Shown(const std::string& uid) {
        for (const char* grid :
             {"InventoryForTrader/Cells/Content", "InventoryForTrader/Worn/Weapons", "InventoryForTrader/Worn/Clothes"})
            for (SceneObject* each : At(grid).Children())
                if (const auto* cell = each->Get<items::AbstractDragCell>(); cell && cell->Item())
                    if (cell->Item()->Uid.Uid == uid) return *each;
        ADD_FAILURE() << "no " << uid;
        return At("InventoryForTrader");
    }
    void Drag(SceneObject& from, SceneObject& to) {
        Finger().Down(from), Frames(2);
        Finger().Move(to), Frames(3);
        Finger().Up(), Frames(15);
    }
    void Put(const std::string& uid, const std::string& tab = "Shop") {
        Drag(Shown(uid), At("TraderServices/" + tab + "/Slots/4"));
    }
    std::string Total(const std::string& tab = "Shop") {
        return At("TraderServices/" + tab + "/Total/Number").Get<Text>()->GetText();
    }
    int Has(money::CoinsType type) { return Get<money::ICoins>().Get(type); }
    void Again() {
        Kill();
        Start();
        Seconds(1.5);
    }
};

}  // namespace

TEST(Trader, BuysWhatIsPutBeforeHim) {
    Seller game;
    for (const auto& [uid, rare] :
         {std::pair("Sabre", 2), {"CopperSpear", 3}, {"NomadHat", 1}, {"ScoutBoots", 4}, {"Bow", 2}})
        game.Give(uid, 1, rare);
    game.Belt().Swap(game.Find("Sabre"));
    game.Get<items::IArtefactsContainer>().DefineArtifact(game.Belt());
    const int unique = game.Belt().ArtefactUnique;
    const auto before = game.Everything();

    game.Visit();
    for (const char* uid : {"Sabre", "NomadHat", "CopperSpear", "ScoutBoots", "Bow"}) game.Put(uid);
    EXPECT_EQ("235", game.Total()) << "a fifth finds no place";
    game.Screenshots("trader-sell");
    EXPECT_EQ(before, game.Everything());
    game.Again();
    EXPECT_EQ(before, game.Everything()) << "what lay there";
    EXPECT_TRUE(game.Find("ScoutBoots").Thing);

    game.Belt().Swap(game.Find("Sabre"));
    game.Visit();
    game.Put("Sabre"), game.Put("NomadHat");
    game.Tap("RightPanel/TraderBreak");
    EXPECT_TRUE(game.Belt().Contains(items::ThingType("Sabre"))) << "back in his hand";
    EXPECT_TRUE(game.Find("NomadHat").Thing);

    game.Put("Sabre", "Break");
    EXPECT_EQ("2-4", game.Total("Break"));
    game.Screenshot("trader-break");
    const int coins = game.Has(money::CoinsType::Soft), ferrite = game.Has(money::CoinsType::Ferrite);
    game.Tap("TraderServices/Break/Do");
    EXPECT_EQ(coins - 10, game.Has(money::CoinsType::Soft));
    EXPECT_LE(ferrite + 2, game.Has(money::CoinsType::Ferrite));
    EXPECT_FALSE(game.Get<items::IArtefactsContainer>().Get(unique)) << "its record goes with it";

    game.Tap("RightPanel/TraderShop");
    game.Put("ScoutBoots");
    game.Tap("TraderServices/Shop/Do", 0);
    game.Frames(3);
    game.Again();
    EXPECT_EQ(coins - 10 + 140, game.Has(money::CoinsType::Soft));
    EXPECT_FALSE(game.Find("ScoutBoots").Thing);
    game.Visit();
    game.Put("Bow");
    game.PressBack();
    game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("TraderShop2"));
    EXPECT_TRUE(game.Find("Bow").Thing) << "however he leaves";
    EXPECT_FALSE(game.Get<items::SelectionManager>().IsRegistered("Belt")) << "nothing of the window stays behind";
}

// What else hangs at the belt stays there, also when a find is put back on it.
TEST(Trader, DealsInFindsOnly) {
    Seller game;
    const items::Item& axe = *game.Get<items::Items>().Get("BigAxe");
    game.Belt().Put(axe);
    game.Give("Sabre", 1, 2);
    game.Visit();
    EXPECT_FALSE(game.At("InventoryForTrader/Worn/Weapons").Children()[0]->Get<items::AbstractDragCell>()->Item());
    game.Put("Sabre");
    game.Drag(game.At("TraderServices/Shop/Slots/1"), *game.At("InventoryForTrader/Worn/Clothes").Children()[0]);
    EXPECT_EQ(&axe, game.Belt().Thing);
    EXPECT_EQ("25", game.Total());
}

TEST(Trader, ASaleShowsInHisPurseAndLeavesTheTabsFree) {
    Seller game;
    game.Give("Sabre", 1, 2);
    game.Seconds(8);  // what he had before was told
    game.Visit();
    game.Finger().Tap(game.Shown("Sabre"));  // a tap on each does as well
    game.Frames(10);
    game.Tap("TraderServices/Shop/Slots/1");
    game.Tap("TraderServices/Shop/Do", 2);
    EXPECT_EQ("1025", game.At("TraderShop2/Main/Purse/Coins/Number").Get<Text>()->GetText());
    EXPECT_FALSE(game.IsOpen("TopAddWindow"));
    game.PressBack();
    EXPECT_TRUE(game.Until([&] { return game.IsOpen("TopAddWindow"); }, 2));
}

TEST(Trader, ShowsWhatThePickedThingBringsBeforeItIsSold) {
    Seller game;
    game.Give("Sabre", 1, 2);
    game.Visit();
    game.Tap("TraderServices/Shop/Do");  // nothing is picked
    game.Finger().Tap(game.Shown("Sabre"));
    game.Frames(10);
    for (const char* total : {"25", "0"}) {
        game.Tap("TraderServices/Shop/Do");
        EXPECT_EQ(total, game.Total());
    }
}

TEST(Trader, TellsWhatAFindIsAndMendsIt) {
    Seller game;
    game.Give("Sabre", 1, 2), game.Give("NomadHat");
    game.Visit("TraderIdentify");
    game.Finger().Tap(game.Shown("NomadHat"));
    game.Seconds(0.3);
    EXPECT_FALSE(game.IsOpen("TraderServices/Identify/Zone")) << "a plain hat hides nothing";
    game.Finger().Tap(game.Shown("Sabre"));
    game.Seconds(0.3);
    game.Drag(game.Shown("Sabre"), *game.At("InventoryForTrader/Cells/Content").Children()[9]);
    game.Screenshots("trader-identify");
    game.Tap("TraderServices/Identify/Zone/Identify", 0);
    game.Frames(3);
    game.Kill();
    game.Start();
    game.Seconds(1.5);
    Cell& sabre = game.Find("Sabre");
    ASSERT_GT(sabre.ArtefactUnique, 0);
    EXPECT_EQ(970, game.Has(money::CoinsType::Soft));

    sabre.Stars = 1;  // so that a roll costs coins
    game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
    game.Visit("TraderIdentify");
    game.Finger().Tap(game.Shown("Sabre"));
    game.Seconds(0.3);
    game.Tap("TraderServices/Identify/Zone/Reroll", 2.5);
    ASSERT_TRUE(game.IsOpen("RerollArtefact"));
    game.Screenshots("trader-reroll");
    EXPECT_EQ(910, game.Has(money::CoinsType::Soft));
    sabre.Stars = sabre.Stars == 4 ? 5 : 4;  // as another roll in this window does
    game.Tap("RerollArtefact/Main/Take", 1);
    game.Tap("TraderServices/Identify/Zone/Reroll", 0.7);
    EXPECT_TRUE(game.IsOpen("RerollArtefact")) << "Pell goes on with what it has become";
    game.Tap("RerollArtefact/Main/Take", 0.5);

    sabre.Durability = -1;
    game.Tap("RightPanel/TraderRepair");
    game.Finger().Tap(game.Shown("Sabre"));
    game.Seconds(0.3);
    game.Screenshots("trader-mend");
    const int ferrite = game.Has(money::CoinsType::Ferrite);
    game.Tap("TraderServices/Repair/Do");
    EXPECT_EQ(sabre.Thing->Durability, sabre.Durability);
    EXPECT_EQ(ferrite - 2, game.Has(money::CoinsType::Ferrite));
    sabre.Durability -= 1;
    game.Finger().Tap(game.Shown("Sabre"));
    game.Seconds(0.3);
    game.Tap("TraderServices/Repair/Do");
    EXPECT_EQ(ferrite - 3, game.Has(money::CoinsType::Ferrite)) << "the least damage has its price";
    game.Tap("TraderShop2/Main/Close", 0.5);
    EXPECT_FALSE(game.IsOpen("TraderShop2"));
}

TEST(Trader, IsntNeededForDublonsAndVideos) {
    Seller game;
    game.Give("Sabre", 1, 4), game.Give("Bow", 1, 2);
    Cell &sabre = game.Find("Sabre"), &bow = game.Find("Bow");
    constexpr auto inventory = items::ArtefactOperationPlace::Inventory;
    const int dublons = game.Has(money::CoinsType::Hard);
    game.Get<npc::BuyDefineManager>().Define(sabre, inventory);
    game.Seconds(0.5);
    game.Tap("ArtefactsPopup/Main/Identify/Ways/Hard", 0.7);
    EXPECT_EQ(dublons - 16, game.Has(money::CoinsType::Hard));
    EXPECT_GT(sabre.ArtefactUnique, 0);
    game.Tap("RerollArtefact/Main/Take", 0.5);

    const auto video = [&] {
        game.Tap("ArtefactsPopup/Main/Identify/Ways/Video", 0.1);
        game.Seconds(0.1);
    };
    game.Get<npc::BuyDefineManager>().Define(bow, inventory);
    game.Seconds(0.5);
    video();
    Cell elsewhere;
    elsewhere.Swap(bow);
    bow.Swap(sabre);
    game.Seconds(8);
    EXPECT_EQ(0, elsewhere.ArtefactUnique) << "the video was for what lay there";
    bow.Swap(sabre), elsewhere.Swap(bow);
    game.Get<ui::OnBackFull>().Fire();
    game.Get<npc::BuyDefineManager>().Define(bow, inventory);
    game.Seconds(0.5);
    video();
    EXPECT_TRUE(game.Until([&] { return bow.ArtefactUnique > 0; }, 10));
    game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("ArtefactsPopup"));
    game.Get<ui::OnBackFull>().Fire();

    bow.Durability = 3;
    game.Get<npc::RepairArtefactManager>().OpenRepairWindow(bow);
    game.Seconds(0.5);
    game.Screenshots("trader-popup");
    game.Tap("ArtefactsPopup/Main/Fix/Ways/Hard");
    EXPECT_EQ(bow.Thing->Durability, bow.Durability);
    EXPECT_EQ(dublons - 20, game.Has(money::CoinsType::Hard));

    // A sale that nothing offers yet.
    const int coins = game.Has(money::CoinsType::Soft);
    game.Get<ui::WindowsController>().Window<npc::ArtefactsRerollWindowManager, npc::RerollWindowValue>().Fire(
        {&bow, inventory, {}});
    game.Seconds(0.5);
    game.Get<npc::ArtefactsRerollWindowManager>().OnSell();
    EXPECT_FALSE(bow.Thing);
    EXPECT_EQ(coins + 25, game.Has(money::CoinsType::Soft));
}
