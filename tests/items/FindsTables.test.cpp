// The tables about finds and places, as the game ships them: each draw and each price must find its row.

#include "engine/core/Random.h"
#include "engine/scene/Resources.h"
#include "game/items/artefacts/ArtefactCostsData.h"
#include "game/items/artefacts/ArtefactFerrumGainsData.h"
#include "game/items/artefacts/ArtefactRaiseData.h"
#include "game/items/artefacts/FightParameters.h"
#include "game/items/descriptions/GlobalMapDrop.h"
#include "game/items/table/Items.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace items;

TEST(FindsTables, EachFindHasItsBonusesStarsAndPrices) {
    engine::TestWorld world;
    auto& content = world->Get<engine::Resources>();
    const auto parameters = content.Table<FightParameters>("FightParameters");
    const auto raise = content.Table<ArtefactRaiseData>("ArtefactRaiseData");
    const auto gains = content.Table<ArtefactFerrumGainsData>("ArtefactFerrumGainsData");
    engine::Random random(1);
    for (int rare = 1; rare <= 4; ++rare) {
        const FightParametersByRare* bonuses = parameters->GetBonuses(rare);
        ASSERT_TRUE(bonuses) << rare;
        for (const FightParametersGroup& group : parameters->GetGroups())
            for (const std::string& alias : group.Result) {
                const auto* row = bonuses->Find(alias);
                ASSERT_TRUE(row && parameters->GetData(row->Type)) << alias;
                EXPECT_EQ(3u, row->Bonuses.size()) << alias;
            }
        EXPECT_GT(raise->GetRaise(100, rare, ThingClass::Weapon, FightParametersType::Attack), 100);
        for (int stars = 1; stars <= 6; ++stars) EXPECT_GE(raise->GetRandomStars(random, rare, stars), stars);
        EXPECT_TRUE(gains->Get(rare, 1, ThingClass::Hat));
    }
    using enum ArtefactOperationType;
    for (const ArtefactOperationType operation : {Define, Sell, Break, Repair, Reroll}) {
        const auto costs = content.Table<ArtefactCostsData>("ArtefactCostsData");
        const auto found = std::ranges::find(costs->Data(), operation, &ArtefactCostValue::Operation);
        ASSERT_NE(costs->Data().end(), found);
        for (const ArtefactCostByPlace& place : found->Places)
            EXPECT_TRUE(std::ranges::any_of(place.Artefacts, [](const ArtefactCostByType& each) {
                return each.Kind == "Any" && each.Stars == 0 && each.Rare == 0 && !each.Costs1.empty();
            })) << engine::ToText(operation);
    }
}

TEST(FindsTables, WhatLiesSomewhereIsAThing) {
    engine::TestWorld world;
    auto& content = world->Get<engine::Resources>();
    const auto things = content.Table<Items>("Items");
    for (const GlobalMapDropValue& row : content.Table<GlobalMapDrop>("GlobalMapDrop")->Data()) {
        EXPECT_TRUE(things->Contains(row.Item)) << row.Item;
        EXPECT_FALSE(row.Places.empty()) << row.Item;
    }
}
