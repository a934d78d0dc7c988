#include "engine/core/Random.h"
#include "engine/storage/KeyValueStore.h"
#include "game/app/save/Snapshot.h"
#include "game/framework/scenes/GameWiped.h"
#include "game/framework/storage/MockDataService.h"
#include "game/items/artefacts/ArtefactContainerManager.h"
#include "game/items/artefacts/ArtefactCostsDataService.h"
#include "game/items/artefacts/ArtefactRaiseData.h"
#include "game/items/artefacts/ArtefactsFromTables.h"
#include "game/items/artefacts/FightParameters.h"
#include "game/items/artefacts/IPlayerParameters.h"
#include "game/items/storage/Cell.h"
#include "tests/items/Things.h"

#include <set>

using namespace items;

TEST(ArtefactsFromTables, ReadRarityAndStars) {
    const Item spear{.Uid = "Spear", .BaseRare = 2, .Kind = ThingClass::Weapon};
    for (const auto& [text, rare, stars] : {std::tuple{"Spear.3.2", 3, 2},
                                            {"Spear", 2, 0},
                                            {"Spear.?", -1, 0},
                                            {"Spear.?.2", 2, 2},
                                            {"Spear.9.9", 4, 6},
                                            {"Spear.0.0", 1, 1},
                                            {"Spear.x.y", 2, 0},
                                            {"Spear.1x.2", 2, 2},
                                            {"Spear.", 2, 0}}) {
        EXPECT_EQ("Spear", ArtefactsFromTables::GetItemUid(text));
        EXPECT_EQ(rare, ArtefactsFromTables::GetRare(text, &spear)) << text;
        EXPECT_EQ(stars, ArtefactsFromTables::GetStars(text)) << text;
    }
}

namespace {

constexpr const char* parameterRows = R"({
    "_groups": [
        { "Name": "Strong", "Type": "Unique", "ForRare": [1, 2], "ForItems": ["Weapon"], "Result": ["Attack"] },
        { "Name": "Quick", "Type": "Compatible", "ForRare": [2], "ForItems": ["Weapon"], "Result": ["Attack", "Speed", "Lost"] }],
    "_bonuses": [
        { "Rare": 1, "Bonuses": [{ "TypeAlias": "Attack", "Type": "Attack", "Probability": 1, "Bonuses": [5, 6, 7] }] },
        { "Rare": 2, "Bonuses": [
            { "TypeAlias": "Attack", "Type": "Attack", "Probability": 1, "Bonuses": [10, 20, 30] },
            { "TypeAlias": "Speed", "Type": "HitSpeed", "Probability": 1, "Bonuses": [1, 2, 3] }] }] })";
constexpr const char* raiseRows = R"({
    "_data": [{ "Kind": "Weapon", "List": [{ "Type": "Attack", "Values": [{ "Rare": 2, "Raise": 20 }] }] }],
    "_stars": [{ "Rare": 1, "RareProbability": 0, "Probabilities": [{ "Star": 1, "Probability": 1 }] },
               { "Rare": 2, "RareProbability": 3, "Probabilities": [
                   { "Star": 1, "Probability": 0 }, { "Star": 4, "Probability": 5 }, { "Star": 6, "Probability": 5 }] }] })";

struct Artefacts : testing::Test {
    Artefacts() {
        EXPECT_TRUE(engine::FromJson(parameterRows, parameters));
        EXPECT_TRUE(engine::FromJson(raiseRows, raise));
    }
    Cell New(int rare, int stars = 0) {
        Cell cell;
        cell.Set(&spear, 1, 0, rare, stars);
        return cell;
    }

    const Item spear{.Uid = "Spear", .Kind = ThingClass::Weapon, .StackSize = 1, .Durability = 100};
    FightParameters parameters;
    ArtefactRaiseData raise;
    engine::Random random{1};
    engine::TestFolder folder;
    engine::KeyValueStore saves{folder.Path("saves.db")};
    framework::MockDataService store{saves};
    app::Snapshot snapshot;
    framework::GameWiped wiped;
    ArtefactContainerManager artefacts{{store, snapshot, wiped}, parameters, raise, random};
};

}  // namespace

TEST_F(Artefacts, RollTwoDifferentBonusesByTheirStars) {
    std::set<std::pair<float, float>> seen;
    for (int i = 0; i < 50; ++i) {
        Cell cell = New(2);
        artefacts.DefineArtifact(cell);
        EXPECT_EQ(i + 1, cell.ArtefactUnique);
        EXPECT_TRUE(cell.Stars == 4 || cell.Stars == 6);
        const auto& bonuses = artefacts.Get(cell.ArtefactUnique)->Parameters;
        ASSERT_FALSE(bonuses.empty());
        std::pair<float, float> sums;
        for (const auto& each : bonuses)
            (each.Type == FightParametersType::Attack ? sums.first : sums.second) += each.Value;
        seen.insert(sums);
    }
    // An Attack alone where the second draw had nothing else left.
    for (const auto& each : seen)
        EXPECT_TRUE((std::set<std::pair<float, float>>{{20, 2}, {30, 3}, {0, 2}, {0, 3}, {20, 0}, {30, 0}}.count(each)))
            << each.first << " " << each.second;
    EXPECT_TRUE(seen.contains({20, 2}) && seen.contains({30, 3}));

    Cell poor = New(1);
    artefacts.DefineArtifact(poor);
    ASSERT_EQ(1u, artefacts.Get(51)->Parameters.size());
    EXPECT_EQ(5, artefacts.Get(51)->Parameters[0].Value);
}

TEST_F(Artefacts, NeverLoseStarsAndShareNoPast) {
    Cell cell = New(2, 5);
    artefacts.DefineArtifact(cell);
    EXPECT_GE(cell.Stars, 5);
    cell.Stars = 5;
    artefacts.SetCurrentToPrevious(1);
    const ArtefactValue before = *artefacts.Get(1);
    for (int i = 0; i < 10; ++i) {
        artefacts.RerollArtifact(cell);
        EXPECT_GE(cell.Stars, 5);
    }
    EXPECT_EQ(before, *artefacts.GetBeforeReroll(1));

    artefacts.RemoveArtefact(cell);
    EXPECT_FALSE(artefacts.Get(1));
    Cell next = New(1);
    artefacts.DefineArtifact(next);
    EXPECT_EQ(1, next.ArtefactUnique);
    EXPECT_FALSE(artefacts.GetBeforeReroll(1));
}

TEST(ArtefactCosts, FallBackToTheRowForAny) {
    const engine::OwnTables tables{
        {{"ArtefactCostsData", R"({ "_data": [{ "Operation": "Sell", "Places": [{ "Place": "Trader", "Artefacts": [
        { "Kind": "Any", "Costs1": [{ "Option": "Soft", "Cost": 5 }] },
        { "Kind": "Weapon", "Stars": 3, "Rare": 2, "Costs1": [{ "Cost": 9 }], "Costs2": [{ "Option": "Video", "Cost": 1 }] },
        { "Kind": "Weapon", "Costs1": [{ "Cost": 2 }] }] }] }] })"}}};
    engine::Play game({.Scene = "Game", .Content = tables});
    auto& costs = game.Get<ArtefactCostsDataService>();
    const Item weapon{.Uid = "W", .Kind = ThingClass::Weapon}, hat{.Uid = "H", .Kind = ThingClass::Hat};
    for (const auto& [item, rare, stars, price, lists] :
         {std::tuple{&weapon, 2, 3, 9, 2u}, {&weapon, 1, 1, 2, 1u}, {&hat, 4, 6, 5, 1u}}) {
        Cell cell;
        cell.Set(item, 1, 0, rare, stars);
        const auto found = costs.GetCosts(cell, ArtefactOperationPlace::Inventory, ArtefactOperationType::Sell);
        ASSERT_TRUE(found);
        EXPECT_EQ(lists, found->size());
        EXPECT_EQ(price, (*found)[0][0].Cost);
        EXPECT_FALSE(costs.GetCosts(cell, ArtefactOperationPlace::Inventory, ArtefactOperationType::Break));
    }
}

TEST(PlayerParameters, FollowWhatHeHoldsAndWears) {
    const engine::OwnTables tables{
        {{"Items", R"({ "List": [{ "Uid": "Nothing" }, { "Uid": "Hammer", "Kind": "Tools", "StackSize": 1 },
                                         { "Uid": "Spear", "Kind": "Weapon", "StackSize": 1, "Durability": 100 }] })"},
         {"FightParameters", parameterRows},
         {"ArtefactRaiseData", raiseRows},
         {"StartIngridients", "{}"},
         {"Stations", "{}"},
         {"Extractors", "{}"},
         {"WeaponModels", R"({ "_weapons": [
            { "Uid": "Hand", "_minDamage": 2, "_maxDamage": 4, "TimeForAttack": 1 },
            { "Uid": "Spear", "_minDamage": 10, "_maxDamage": 20, "TimeForAttack": 2, "CritChance": 2.5, "CritDamage": 50 }] })"}}};
    engine::Play game({.Scene = "Game", .Content = tables});
    game.Frames(2);
    auto& player = game.Get<IPlayerParameters>();
    const auto& belt = game.Get<PlayerBackpacksManager>().GetBelt();
    Cell& hand = belt.Storage().At(0);
    const auto changes = game.Hear<PlayerParametersRefresh>();
    EXPECT_EQ(std::pair(2.f, 4.f), player.GetFullDamage());

    belt.Set("Spear", 1, 0);
    hand.Rare = 2;
    EXPECT_EQ(std::pair(12.f, 24.f), player.GetFullDamage()) << "its rarity adds a fifth";
    EXPECT_EQ(2, player.GetFullCritChance());
    game.Get<IArtefactsContainer>().DefineArtifact(hand);
    const float attack = player.GetParameter(FightParametersType::Attack) / 100,
                speed = player.GetParameter(FightParametersType::HitSpeed) / 100;
    EXPECT_GT(attack + speed, 0);
    EXPECT_FLOAT_EQ(12 * (1 + attack), player.GetFullDamage().first);
    EXPECT_FLOAT_EQ(2 / (1 + speed), player.GetFullTimeAttackSpeed());
    game.Get<app::ItemsRefresh>().Fire(), game.Get<app::ItemsRefresh>().Fire();
    EXPECT_EQ(1u, changes->size());

    // The same after a start, before anybody has looked at his clothes.
    game.Frames(1);
    game.Kill(), game.Start(), game.Frames(2);
    auto& again = game.Get<IPlayerParameters>();
    EXPECT_FLOAT_EQ(12 * (1 + attack), again.GetFullDamage().first);

    IStorage& held = game.Get<PlayerBackpacksManager>().GetBeltStorage();
    const auto broken = game.Hear<PlayerParametersRefresh>();
    held.At(0).Durability = -1;
    held.Fire();
    EXPECT_EQ(1u, broken->size()) << "all hear that its bonuses are gone";
    EXPECT_EQ(1, again.GetFullTimeAttackSpeed()) << "with the bare hand";
    EXPECT_EQ(0, again.GetParameter(FightParametersType::Attack));
}
