// The table of all things, as the game ships it: what would lock or cheat a player.

#include "engine/scene/Resources.h"
#include "engine/shapes/Workshop.h"
#include "engine/storage/Files.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/player/record/StartIngridients.h"
#include "game/ui/alerts/AlertData.h"
#include "tests/support/Play.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <map>
#include <set>

using namespace items;

namespace {

bool Worn(ThingClass kind) {
    using enum ThingClass;
    return kind == Hat || kind == Cape || kind == Pants || kind == Boots || kind == Backpack || kind == Bag;
}

}  // namespace

TEST(ItemsTable, EachThingCanLieInACellAndBeBought) {
    engine::TestWorld world;
    auto& content = world->Get<engine::Resources>();
    const Items& table = *content.Table<Items>("Items");
    const auto alerts = content.Table<ui::AlertData>("AlertData");
    std::map<std::string, int> rows;
    for (const Item& item : table.List) {
        const std::string& uid = item.Uid.Uid;
        EXPECT_EQ(1, ++rows[uid]) << uid;
        EXPECT_GE(item.StackSize, 1) << uid;
        EXPECT_TRUE(item.StackSize == 1 || (item.Durability == 0 && !Worn(item.Kind))) << uid;
        EXPECT_TRUE(item.Durability == 0 || alerts->Get("Broken." + uid)) << uid;
        EXPECT_TRUE(item.AfterUseItem.empty() || (item.OnConsume.Remove && table.Contains(item.AfterUseItem))) << uid;
        const bool isCarried = item.Kind != ThingClass::Build && item.Use != ThingUse::NonThing;
        EXPECT_FALSE(isCarried && item.Icon == uid && engine::workshop::Read("sprites", "Marks/" + uid))
            << uid << " would be shown as that mark";
        EXPECT_EQ(item.Kind == ThingClass::Bag, uid.find("Bag") != std::string::npos) << uid;
    }
    EXPECT_EQ(1, rows["Nothing"]);
    EXPECT_EQ("Nothing", table.Get("Pot")->Uid.Uid);
    for (const Ingredient& each : content.Table<player::StartIngridients>("StartIngridients")->Backpack())
        EXPECT_TRUE(table.Contains(each.Thing.Uid)) << each.Thing.Uid;
}

// Whoever adds a thing finds here what it still lacks.
TEST(ItemsTable, EachThingHasNameDescriptionAndIcon) {
    engine::Play game({.Scene = "Game"});
    const auto& texts = game.Get<framework::LocalizationManager>();
    std::set<std::string> drawn;
    for (const char* folder : {"shapes", "sprites"})
        for (const auto& file :
             std::filesystem::recursive_directory_iterator(engine::ContentOfProgram() + "/" + folder))
            drawn.insert(file.path().stem().string());
    const std::string atlas = engine::ReadFile(engine::ContentOfProgram() + "/atlases/UI.json").value_or("");
    for (const Item& item : game.Get<Items>().List) {
        if (item.Uid.Uid == "Nothing") continue;
        for (const char* field : {"Name", "Description"})
            EXPECT_NE(framework::LocalizationManager::EXEPTION, texts.Get(item.Uid.Uid, field))
                << item.Uid.Uid << "." << field;
        EXPECT_TRUE(drawn.contains(item.Icon) || atlas.find("\"" + item.Icon + "\":") != atlas.npos)
            << item.Uid.Uid << " wants the shape " << item.Icon;
    }
}
