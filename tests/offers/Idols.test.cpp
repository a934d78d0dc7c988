// What clay idols give, as the tables say, and what the tables must say.

#include "engine/core/Random.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/shapes/Workshop.h"
#include "game/actions/arms/ArmsData.h"
#include "game/craft/found/IWorldRecipes.h"
#include "game/items/table/Items.h"
#include "game/loot/treasures/TreasurePlace.h"
#include "game/offers/idols/IdolDropState.h"
#include "game/offers/idols/IdolOpenService.h"
#include "game/offers/perks/PerkCardComponent.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <set>

using namespace offers;

// An idol's name stands for four things, and each of its levels has something to give.
TEST(IdolTables, EachIdolIsAThingThatLiesAboutFitsTheHandsAndGives) {
    AfterStory game;
    const auto& things = game.Get<items::Items>();
    const auto& hands = game.Get<actions::ArmsData>();
    auto& content = game.GetWorld().Get<engine::Resources>();
    const auto& drops = game.Get<IdolsDropsData>().All();
    const auto candidates = [](const IdolDropGroupValue& group, int level) {
        return std::ranges::count_if(group.ItemEntries, [=](const IdolDropItemValue& each) {
            return each.MinIdolLvl <= level && level <= each.MaxIdolLvl;
        });
    };
    std::map<std::string, const IdolDropValue*> tables;
    for (const IdolDropValue& table : drops) {
        tables[table.Uid] = &table;
        for (const IdolDropGroupValue& group : table.Groups)
            for (const IdolDropItemValue& each : group.ItemEntries) {
                EXPECT_TRUE(things.Contains(each.Uid)) << each.Uid;
                EXPECT_TRUE(each.Weight >= 10 || (each.Weight == 0 && each.GrantedDropRequiredAmount > 0)) << each.Uid;
                EXPECT_TRUE(0 < each.MinAmount && each.MinAmount <= each.MaxAmount) << each.Uid;
            }
    }
    for (const IdolValue& idol : game.Get<IdolsData>().All()) {
        EXPECT_TRUE(things.Contains(idol.Uid)) << idol.Uid;
        EXPECT_TRUE(things.Contains(idol.MaxLvlReward)) << idol.MaxLvlReward;
        for (const char* folder : {"Pickables/", "Tools/"})
            EXPECT_TRUE(content.Get<engine::Template>(folder + idol.Uid)) << folder << idol.Uid;
        const actions::Tools* hold = hands.Find(idol.Uid);
        ASSERT_TRUE(hold && hold->Draw == actions::TypeTools::Idol) << idol.Uid;
        ASSERT_TRUE(tables[idol.MainDropUid] && tables[idol.AdditionalDropUid]) << idol.Uid;
        for (int level = 0; level <= idol.MaxRelationshipLevel; ++level) {
            const bool isLast = level + 1 >= idol.MaxRelationshipLevel;
            EXPECT_TRUE(isLast || candidates(tables[idol.MainDropUid]->Groups.at(0), level)) << idol.Uid << level;
            EXPECT_LE(2, candidates(tables[idol.AdditionalDropUid]->Groups.at(0), level)) << idol.Uid << level;
        }
        int cells = 0;
        for (const auto& group : tables[idol.AdditionalDropUid]->Groups) cells += group.MaxSelectedPosAmount;
        EXPECT_GE(2, cells) << "the window shows no more";
    }
}

// What is saved of a spot goes by its rounded place.
TEST(IdolTables, EachPlaceHasSpotsThatNobodyMixesUp) {
    AfterStory game;
    auto& content = game.GetWorld().Get<engine::Resources>();
    int places = 0;
    for (const std::string& name : engine::workshop::List("templates", "Places/Idols")) {
        const auto place = content.Get<engine::Template>(name);
        ASSERT_TRUE(place) << name;
        const auto spots = place->Object().GetAllBelow<loot::TreasurePlace>(engine::Inactive::Include);
        EXPECT_LE(7u, spots.size()) << name;
        for (const auto* one : spots)
            for (const auto* other : spots)
                EXPECT_TRUE(one == other || engine::Distance(one->Pos(), other->Pos()) > 1.5f)
                    << name << ": " << one->Object().Name() << ", " << other->Object().Name();
        EXPECT_EQ(0u, place->Object().GetAllBelow<PerkCardComponent>(engine::Inactive::Include).size() % 2) << name;
        ++places;
    }
    EXPECT_EQ(11, places);
}

TEST(Idols, WhatIsPromisedComesOnceAndTheBestFriendPaysTheSameEachTime) {
    AfterStory game;
    auto& idols = game.Get<IdolOpenService>();
    std::vector<std::string> main;
    for (int i = 0; i < 8; ++i) {
        const Idol met = idols.Open("IdolFrog");
        EXPECT_EQ(std::min(i, 6), met.FormerRelationShipLvl);
        EXPECT_EQ(std::min(i + 1, 6), met.CurrentRelationShipLvl);
        ASSERT_EQ(1u, met.MainRewards.Items.size());
        main.push_back(met.MainRewards.Items.front().Uid);
        EXPECT_LE(1u, met.AdditionalRewards.Items.size());
    }
    EXPECT_EQ(1, std::ranges::count(main, "Blueprint_Rug"));
    EXPECT_EQ("Blueprint_Rug", main[2]);
    EXPECT_EQ(std::vector<std::string>(3, "Gear"), std::vector<std::string>(main.begin() + 5, main.end()));

    game.Frames(2), game.Kill(), game.Start(), game.Frames(2);
    EXPECT_EQ(6, game.Get<IdolOpenService>().Open("IdolFrog").CurrentRelationShipLvl);
}

TEST(Idols, NoneTeachesWhatHeKnows) {
    AfterStory game;
    game.Get<craft::WorldRecipesAddRecipe>().Fire("Recipe_MedKit");
    for (int i = 0; i < 5; ++i)
        EXPECT_NE("Recipe_MedKit", game.Get<IdolOpenService>().Open("IdolDuck").MainRewards.Items.front().Uid);
}
