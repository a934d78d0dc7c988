// What the shop's tables promise to the code that reads them.

#include "engine/core/Find.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/craft/recipes/CraftGroupsData.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/shop/advanced/AdvancedShopData.h"
#include "game/shop/bank/TopOffers.h"
#include "game/shop/lootboxes/BoxSettings.h"
#include "game/shop/lootboxes/LootBoxes.h"
#include "game/shop/market/IAPsDataBase.h"
#include "game/shop/rubrics/CycledShopData.h"
#include "game/shop/rubrics/VerticalShopData.h"
#include "game/ui/support/UISupport.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

using namespace shop;

namespace {

struct ShopTables : testing::Test {
    static void SetUpTestSuite() { _game = std::make_unique<AfterStory>(); }
    static void TearDownTestSuite() { _game.reset(); }
    template <class T>
    T& Get() {
        return _game->Get<T>();
    }
    void ExpectThing(const std::string& uid) {  // maybe with rarity and stars
        EXPECT_TRUE(Get<items::Items>().Contains(uid.substr(0, uid.find('.')))) << uid;
    }
    void ExpectText(const std::string& id) {
        EXPECT_NE(framework::LocalizationManager::EXEPTION, Get<framework::LocalizationManager>().Get(id)) << id;
    }
    void ExpectPicture(const std::string& name) {
        EXPECT_TRUE(ui::UISupport::GetSprite(_game->GetWorld(), name)) << name;
    }
    static std::unique_ptr<AfterStory> _game;
};
std::unique_ptr<AfterStory> ShopTables::_game;

}  // namespace

TEST_F(ShopTables, TheCatalogueHasTheRubricsThatCodeAsksFor) {
    const auto& rubrics = Get<VerticalShopData>().Rubrics();
    std::string known;
    std::set<std::string> products;
    for (const RubricValue& rubric : rubrics) {
        if (rubric.ParentIfVirtual.empty()) known += rubric.Uid + " ";
        EXPECT_TRUE(rubric.ParentIfVirtual.empty() ||
                    engine::FindBy(rubrics, &RubricValue::Uid, rubric.ParentIfVirtual));
        ExpectText(rubric.LocalizationKey), ExpectPicture(rubric.Icon);
        for (const SlotValue& slot : rubric.Slots) {
            if (rubric.Type == ERubricType::Rotary) continue;
            for (const std::string& uid : {slot.RegularInAppUid, slot.FirstInAppUid}) {
                if (uid.empty()) continue;
                EXPECT_TRUE(products.insert(uid).second) << uid << " is sold twice";
                const InGameProductValue* row = Get<InGameShopData>().Get(uid);
                ASSERT_TRUE(row) << uid;
                EXPECT_EQ(rubric.Uid == Constants::RUBRIC_HARD_CURRENCY && rubric.Type == ERubricType::Ordinary,
                          row->Type == EProductType::HardCurrency && rubric.Type == ERubricType::Ordinary);
            }
            if (!slot.Ribbon.empty()) ExpectText("Shop.Ribbon." + slot.Ribbon);
            if (!slot.PrefabUid.empty()) {
                EXPECT_TRUE(_game->GetWorld().Get<engine::Resources>().Get<engine::Template>("Shop/" + slot.PrefabUid));
            }
        }
    }
    EXPECT_EQ("Best Daily Currency SoftCurrency Equipment Resources Experience ", known);
    const auto* offers = engine::FindBy(rubrics, &RubricValue::Type, ERubricType::Offers);
    ASSERT_TRUE(offers);
    for (const char* part : {"FundedBox", "best"})
        EXPECT_TRUE(std::ranges::any_of(
            offers->Slots, [&](const SlotValue& each) { return engine::Contains(each.RegularInAppUid, part); }));
}

TEST_F(ShopTables, AProductGivesWhatThereIs) {
    for (const InGameProductValue& row : Get<InGameShopData>().GetAll()) {
        SCOPED_TRACE(row.Uid);
        EXPECT_EQ(std::string::npos, row.Uid.find('.'));
        EXPECT_FALSE(Get<items::Items>().Contains(row.Uid)) << "the day's goods have such uids";
        for (const auto& reward : row.Rewards) ExpectThing(reward.Uid);
        if (row.IsForRealCurrency) {
            EXPECT_TRUE(Get<IAPsDataBase>().CheckUid(row.Uid));
            continue;
        }
        EXPECT_FALSE(row.Payouts.empty());
        ExpectText(row.TitleLocalizationKey), ExpectPicture(row.Icon);
    }
    int dublons = 0;
    for (const SlotValue& slot : engine::FindBy(Get<VerticalShopData>().Rubrics(), &RubricValue::Uid,
                                                std::string(Constants::RUBRIC_HARD_CURRENCY))
                                     ->Slots) {
        if (!Get<IAPsDataBase>().CheckUid(slot.RegularInAppUid)) continue;
        const int amount = Get<IAPsDataBase>().Get(slot.RegularInAppUid).Rewards.at(0).Amount;
        EXPECT_LT(dublons, amount) << "the smallest pack comes first";
        dublons = amount;
    }
}

TEST_F(ShopTables, TheStoreKnowsPricesAndBoxes) {
    int funded = 0;
    std::set<std::string> uids;
    for (const IAPItem& row : Get<IAPsDataBase>().GetAll()) {
        SCOPED_TRACE(row.Uid);
        EXPECT_TRUE(uids.insert(row.Uid).second);
        EXPECT_TRUE(row.OldCost == 0 || row.OldCost > row.Cost);
        funded += row.Type == IAPsType::FundedBox;
        for (const Valuable& reward : row.Rewards) ExpectThing(reward.Product);
        if (row.Type == IAPsType::LootBox) {
            EXPECT_TRUE(Get<LootBoxes>().GetLootBox(row.Uid));
            EXPECT_EQ(row.Uid.substr(row.Uid.find('.') + 1), std::to_string(row.Rewards.at(0).Amount));
        }
    }
    EXPECT_EQ(4, funded);
}

TEST_F(ShopTables, TodaysGoodsFillTheirSlots) {
    const auto& lots = Get<CycledShopData>().Lots();
    const auto* daily = engine::FindBy(Get<VerticalShopData>().Rubrics(), &RubricValue::Type, ERubricType::Rotary);
    EXPECT_GE(lots.size(), daily->Slots.size());
    for (const CycledLotValue& lot : lots) {
        SCOPED_TRACE(lot.ItemUid);
        ExpectThing(lot.ItemUid);
        EXPECT_GE(static_cast<float>(lot.MinAmount) * lot.PricePerOne * 0.7f, 0.5f) << "it would cost nothing";
        const items::Item& thing = *Get<items::Items>().Get(lot.ItemUid.substr(0, lot.ItemUid.find('.')));
        EXPECT_FLOAT_EQ(thing.PurchaseCost, lot.PricePerOne) << "it costs the same where a recipe lacks it";
        EXPECT_LE(lot.MinAmount, lot.MaxAmount);
        ASSERT_EQ(lots[0].DayWeights.size(), lot.DayWeights.size());
        for (std::size_t i = 0; i < lot.DayWeights.size(); ++i)
            EXPECT_EQ(lots[0].DayWeights[i].Day, lot.DayWeights[i].Day);
    }
}

TEST_F(ShopTables, BoxesHoldEnough) {
    for (const LootBoxModel& box : Get<LootBoxes>().GetAll()) {
        ExpectThing(box.Uid);
        EXPECT_LE(box.Items.size(), 9u) << "its window has no more places";
        EXPECT_GT(static_cast<int>(box.Items.size()), 2 * box.WithoutRepeat);
        EXPECT_TRUE(Get<IAPsDataBase>().CheckUid(box.Uid + ".1"));
        for (const LootBoxItemEntry& prize : box.Items) ExpectThing(prize.Name), ExpectPicture(prize.Icon);
    }
    const auto& drops = Get<loot::DropContainersData>();
    EXPECT_GE(drops.GetAllEntries("FundedBox").size(), 12u);
    EXPECT_GE(drops.GetAllEntries("SuperBox").size(), 18u) << "three lie near the mark at any time";
    for (const char* box : {"FundedBox", "SuperBox", "LotteryBox"})
        for (const loot::ItemEntry& each : drops.GetAllEntries(box)) ExpectThing(each.Name);
    EXPECT_EQ(5u, Get<BoxSettings>().Get("LotteryBox")->DefaultCosts.size());
}

TEST_F(ShopTables, EachGroupOfRecipesHasItsCards) {
    std::set<std::string> cells;
    for (const AdvancedShopRubricValue& rubric : Get<AdvancedShopData>().GetCraftAll()) {
        EXPECT_TRUE(Get<craft::CraftGroupsData>().TryGet(rubric.Uid)) << rubric.Uid;
        ExpectText("Rubric." + rubric.Uid);
        for (const AdvancedShopCellValue& cell : rubric.Cells) {
            EXPECT_TRUE(cells.insert(cell.Uid).second) << cell.Uid;
            EXPECT_TRUE(Get<IAPsDataBase>().CheckUid(cell.PurchaseUid)) << cell.PurchaseUid;
        }
    }
    for (const auto& offer : Get<AdvancedShopTopOfferData>().GetAll())
        ExpectText(offer.Header), ExpectText(offer.Description), ExpectPicture(offer.Image);
}
