#pragma once
// A game with few things: stacks of 10, three backpacks, a bag for food.

#include "game/app/save/SaveFlags.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/shop/mail/MailManager.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <map>
#include <string>

namespace items {

inline const engine::OwnTables& FewThings() {
    static const engine::OwnTables tables{{
        {"Items", R"({ "List": [
            { "Uid": "Nothing" }, { "Uid": "Wood", "Kind": "Resources" }, { "Uid": "Stone", "Kind": "Resources" },
            { "Uid": "Bread", "Kind": "Food" }, { "Uid": "Bottle", "AfterUseItem": "" },
            { "Uid": "Axe", "Kind": "Tools", "StackSize": 1, "Durability": 100 },
            { "Uid": "Spear", "Kind": "Weapon", "StackSize": 1, "Durability": 100 },
            { "Uid": "Bow", "Kind": "LongrangedWeapon", "StackSize": 1, "Durability": 100 },
            { "Uid": "Cap", "Kind": "Hat", "StackSize": 1, "Durability": 100 },
            { "Uid": "SoftCoin", "Kind": "Coins" }, { "Uid": "Perk", "Kind": "Perk" },
            { "Uid": "SmallBackpack", "Kind": "Backpack", "StackSize": 1 },
            { "Uid": "BigBackpack", "Kind": "Backpack", "StackSize": 1 },
            { "Uid": "OddBackpack", "Kind": "Backpack", "StackSize": 1 },
            { "Uid": "FoodBag", "Kind": "Bag", "StackSize": 1 }] })"},
        {"Bags", R"({ "List": [{ "Uid": "FoodBag", "Slots": 5, "CompatibleItemGroups": ["Food"] }] })"},
        {"ExtendableBackpackSettings", R"({ "_backpackVariants": [
            { "Uid": "SmallBackpack", "ItemUid": "SmallBackpack", "Size": 4 },
            { "Uid": "BigBackpack", "ItemUid": "BigBackpack", "Size": 8 }] })"},
        {"StartIngridients", "{}"},
        {"Stations", "{}"},  // they would ask for things that there aren't
        {"Extractors", "{}"},
    }};
    return tables;
}

struct Things : testing::Test {
    Things() { game.Frames(2); }

    PlayerBackpacksManager& Player() { return game.Get<PlayerBackpacksManager>(); }
    shop::MailManager& Mail() { return game.Get<shop::MailManager>(); }
    Cell& Pocket(int index) { return Player().GetBackpackStorage().At(index); }
    int Has(const std::string& uid) { return Player().GetInventoryWithBags().Count(uid); }

    // What is left of it.
    ItemsForAdd Give(ItemsForAdd things, bool mail = false) {
        AddItemData data{.Items = std::move(things), .Placement = "test", .IfNotEnoughPlaceThenSendToMail = mail};
        game.Get<app::AddItemGroup>().Fire(data);
        return data.Items;
    }
    void Fill(const std::string& uid, int freeCells = 0) {  // the pockets
        for (int i = freeCells; i < Player().GetBackpackStorage().Length(); ++i) Player().GetBackpack().Set(uid, 10, i);
    }
    std::map<std::string, int> Everything() {  // wherever it is, the mail too
        std::map<std::string, int> all;
        for (IStorage* storage : game.Get<ContainersFactory>().GetAllSavedContainers())
            for (const Cell& cell : storage->Cells())
                if (cell.Thing) all[cell.Thing->Uid.Uid] += cell.Quantity;
        for (const shop::MailMessage& each : Mail().GetMessages()) all[each.Item] += each.Quantity;
        return all;
    }
    void KillAndStart() { game.Kill(), game.Start(), game.Frames(2); }

    engine::Play game{{.Scene = "Game", .Content = FewThings()}};
};

}  // namespace items
