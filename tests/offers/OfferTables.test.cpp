// What the offers rely on in their tables: who breaks it sells nothing, or sells it for nothing.

#include "game/items/table/Items.h"
#include "game/offers/missing/OffersData.h"
#include "game/offers/subscription/SubscriptionTables.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/shop/market/IAPsDataBase.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace offers;

TEST(OfferTables, HoldWhatTheOffersRelyOn) {
    AfterStory game;
    const auto& products = game.Get<shop::IAPsDataBase>();

    const auto& offers = game.Get<OffersData>();
    int before = 0;
    ASSERT_FALSE(offers.GetDublonOffers().empty());
    for (const std::string& uid : offers.GetDublonOffers()) {
        ASSERT_TRUE(products.CheckUid(uid)) << uid;
        EXPECT_LT(before, products.Get(uid).Rewards.front().Amount) << uid;
        before = products.Get(uid).Rewards.front().Amount;
    }
    for (const std::string& uid : offers.GetDublonOffers3()) EXPECT_TRUE(products.CheckUid(uid)) << uid;
    EXPECT_TRUE(products.CheckUid(offers.BigBackpackOfferName()));
    EXPECT_LT(0, offers.RepeatBigBackpackOffer());

    EXPECT_FALSE(products.Get("ProVersion").IsConsumable);
    EXPECT_EQ(5u, game.Get<SubscriptionsDataBase>().GetAll().size()) << "one for each period";
    EXPECT_EQ(5u, game.Get<SubscriptionUiSettings>().PricesLocalizationKeys.size());

    // The offer of keys lets everything pass that was asked for with them.
    for (const items::Recipe& recipe : game.Get<items::Items>().Recipes)
        for (const auto& step : recipe.IncreasingIngredients)
            for (const items::Ingredient& each : step.Ingredients)
                EXPECT_FALSE(each.Thing.Uid == "Key" && step.Ingredients.size() > 1) << recipe.Uid;
}
