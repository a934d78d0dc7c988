// Saves of older versions, through the splash and the menu into the game.

#include "engine/scene/Scenes.h"
#include "engine/storage/KeyValueStore.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/startup/Loading.h"
#include "game/app/statistics/GameDataSaver.h"
#include "game/assembly/migrations/UpdateChoice.h"
#include "game/assembly/save/BuildsService.h"
#include "game/craft/found/IWorldRecipes.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/bags/Bags.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/player/skills/SkillsUpSaver.h"
#include "game/shop/advanced/AdvancedShopPanelManager.h"
#include "game/shop/advanced/StopTimersManager.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/rubrics/SlotsSate.h"
#include "game/stations/model/Stations.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <set>

using namespace app;

namespace {

struct OldSave {
    explicit OldSave(const std::string& version) { Store().SetString("save.version.game", version); }
    framework::IDataService& Store() { return game.Get<framework::IDataService>(); }
    app::PlayerManager& Player() { return game.Get<app::PlayerManager>(); }
    void UpTo(const std::string& scene) {
        if (scene == "Game") game.Get<Loading>().LoadScene(scene);
        ASSERT_TRUE(game.Until([&] { return game.GetWorld().Get<engine::Scenes>().Active().Name() == scene; }));
        game.Frames(2);
    }
    void Update() {
        Store().Save();
        game.Frames(2), game.Kill(), game.Start();
        UpTo("Map");
    }
    engine::Play game;
};

}  // namespace

TEST(Migrations, VersionsCompareAsTexts) {
    for (auto [a, b, expected] : {std::tuple{"0.10", "0.9", true},
                                  {"0.9", "0.35", true},
                                  {"0.35.10", "0.35.2", false},
                                  {"0.33", "0.33.0", false},
                                  {"", "0.22", false},
                                  {"0.4", "0.35.2", true},
                                  {"1.0.0", "0.35.2", true},
                                  {"0.35.1", "", true}})
        EXPECT_EQ(expected, assembly::UpdateCollectInformation::IsGreaterOrEqual(a, b)) << a << " and " << b;
}

TEST(Migrations, MenuAndRaftChooseTheSameChanger) {
    OldSave save("0.35.2");
    std::set<std::string> versions;
    auto choices = [&](const char* scene) {
        save.UpTo(scene);
        const auto changers = save.game.GetProgram().GetSceneContainer().ResolveAll<assembly::IUpdateChanger>();
        for (const assembly::IUpdateChanger* each : changers)  // of the first scene: where another one may begin to fit
            if (std::string(scene) == "Map")
                versions.insert({each->MinVersionInclusive(), each->MaxVersionExclusive()});
        std::string all;
        for (const std::string& old : versions)
            if (const assembly::IUpdateChanger* chosen =
                    assembly::UpdateCollectInformation::GetUpdateChanger(old, changers))
                all += old + " by " + chosen->Version() + ", ";
        return all;
    };
    const std::string inMenu = choices("Map");
    EXPECT_FALSE(inMenu.empty());
    EXPECT_EQ(inMenu, choices("Game"));
}

TEST(Migrations, AnOldGameIsGivenUpForItsThingsInTheMail) {
    OldSave save("0.34.2");
    PlayerJson& player = save.Player().Create();
    player.Dublon = 250;
    player.Coins = {{"Soft", 40}, {"Ferrite", 0}};
    auto& backpack = save.game.Get<items::ContainersFactory>();
    for (int cell = 0; const char* uid : {"Log", "Rope"})
        backpack.Cell({.Uid = "Backpack", .Size = 10}).Put(cell++, uid, 3);
    backpack.Cell({.Uid = "FoodBag[2]", .Size = 5}).Put(0, "Stew", 4);
    save.Player().Save();
    save.Store().SetString("settings.of.old", "x");
    save.Store().SetString("extend.is.done", "damaged"), save.game.Expect("extend.is.done");
    save.game.Get<GameDataSaver>().Add("repair.Tower");
    save.Update();

    EXPECT_TRUE(save.Player().IsNewPlayer());
    EXPECT_FALSE(save.Store().Has("settings.of.old"));
    EXPECT_EQ(0, save.game.Get<GameDataSaver>().Get("repair.Tower")) << "the next one repaired would save it again";
    save.game.Kill(), save.game.Start(), save.UpTo("Map");  // at any moment: all of it or nothing
    std::string mail;
    for (const shop::MailMessage& each : save.game.Get<shop::MailManager>().GetMessages())
        mail += each.Item + " " + std::to_string(each.Quantity) + ", ";
    EXPECT_EQ("Log 3, Rope 3, Stew 4, SoftCoin 40, ", mail);
    EXPECT_EQ("0.34.2", save.Store().GetString("save.version.game")) << "the game hasn't finished the update";

    SaveFlags::SandboxEnabled = true;  // he builds first
    save.UpTo("Game");
    save.game.Get<Loading>().LoadScene("Map"), save.UpTo("Map");
    save.UpTo("Game");
    if (!save.Player().GetPlayerJson()) save.Player().Create(), save.game.Get<assembly::ApplyUpdateChanges>().Apply();
    EXPECT_EQ(250, save.Player().GetPlayerJson()->Dublon);
    EXPECT_EQ("1.0.0", save.Store().GetString("save.version.game"));
    EXPECT_FALSE(save.Player().OldVersion());
}

TEST(Migrations, TheLastOneKeepsTheSave) {
    OldSave save("0.35.1");
    save.Player().Create().Dublon = 7;
    save.Player().Save();
    save.Store().SetString("bootstrapScene", R"({"zone":"z","name":"Loc_Quest1","_name":"Loc_Base","onScene":true})");
    save.Update();
    EXPECT_EQ(7, save.Player().GetPlayerJson()->Dublon);
    EXPECT_NE(std::string::npos, save.Store().GetString("bootstrapScene").find(R"("name":"Loc_Base")"));
}

TEST(Migrations, ADamagedVersionGivesUpNothing) {
    OldSave save("1.0.0");
    save.UpTo("Map"), save.UpTo("Game");
    save.game.Seconds(1);
    save.Player().GetPlayerJson()->Dublon = 7;
    save.game.Quit(), save.game.Start();
    for (const char* damaged : {"0.0.0", "!.0.0", ""}) {
        save.Store().SetString("save.version.game", damaged);
        save.Update();
        ASSERT_FALSE(save.Player().IsNewPlayer()) << damaged;
        EXPECT_EQ(7, save.Player().GetPlayerJson()->Dublon) << damaged;
    }
}

TEST(Migrations, WhoLooksAtTheBackpackGoesOnWithTheNewOne) {
    items::Items items;
    items::Bags bags;
    items::ContainersFactory factory(items, bags);
    const auto view = factory.Cell({.Uid = "Backpack", .Size = 10});
    view.Put(0, "Log", 3);
    factory.RemoveAllContainers();
    items::IStorage& backpack = factory.Container({.Uid = "Backpack", .Size = 12});
    EXPECT_TRUE(view.Put(11, "Rope", 3));
    EXPECT_TRUE(backpack.Cells()[0].IsEmpty());
    EXPECT_FALSE(backpack.Cells()[11].IsEmpty()) << "what isn't there won't be saved";
}

TEST(Migrations, AnOldChestKeepsItsThings) {
    items::Items items;
    items::Bags bags;
    items::ContainersFactory factory(items, bags);
    PlayerJson player;
    ASSERT_TRUE(engine::FromJson(R"({ "Containers": [{ "U": "ChestNormal.17", "C": [
        { "U": "WoodenHammer", "Q": 1, "D": 40 }, { "U": "SantaHat", "Q": 1, "B": true },
        { "U": "Log", "Q": 3 }] }] })",
                                 player));
    factory.Load(player);
    items::IStorage& chest = factory.Container("InputChestNormal.17", 10);
    ASSERT_EQ(3, chest.Length());
    EXPECT_TRUE(chest.At(0).Contains("Hammer"));
    EXPECT_EQ(40, chest.At(0).Durability);
    EXPECT_TRUE(chest.At(1).IsBlocked());
    EXPECT_EQ(items::CellContent(), chest.At(1)) << "the feast is over";
    EXPECT_EQ(3, chest.At(2).Quantity);
}

TEST(Migrations, WhatLiesInAChestThatGoesComesByMail) {
    OldSave save("0.30.9");
    save.UpTo("Map");
    auto& storages = save.game.Get<items::ContainersFactory>();
    items::IStorage& chest = storages.Container("InputChestNormal.17", 10);
    const items::Items& items = save.game.Get<items::Items>();
    chest.At(0).Put(*items.Get("Log"), 3);
    chest.At(1).Put(*items.Get("FoodBag"), 1, 0, 0, 0, 0, 2);
    storages.Container("FoodBag[2]", 5).At(0).Put(*items.Get("Stew"), 4);
    auto& mail = save.game.Get<shop::MailManager>();
    assembly::BuildsService builds(save.game.Get<stations::Stations>(), mail, storages);
    builds.SendToMailFromStorages(builds.GetStorages({.Unique = "17", .Uid = "ChestNormal"}));
    std::string sent;
    for (const shop::MailMessage& each : mail.GetMessages())
        sent += each.Item + " " + std::to_string(each.Quantity) + ", ";
    EXPECT_EQ("Log 3, Stew 4, FoodBag 1, ", sent);
    EXPECT_TRUE(chest.IsEmpty());
}

// Their elements were texts of their own.
TEST(Migrations, ListsOfOlderVersionsAreRead) {
    const std::pair<const char*, const char*> old[] = {
        {"skills.now", R"({"List":["{\"Uid\":\"IronStomach\",\"Level\":2}"]})"},
        {"open.world.recipes", R"({"List":["{\"Uid\":\"Recipe_Grill\"}"]})"},
        {"verticalShop.video", R"({"List":["{\"Uid\":\"Sack\",\"VideoCounter\":3}"]})"},
        {"stop.timers.values", R"({"List":["{\"Uid\":\"Box\",\"Time\":700000000000000000}"]})"},
        {"defined.video.cells.save", R"({"List":["{\"Uid\":\"Cell\",\"Item\":{\"Uid\":\"Rope\",\"Quantity\":2}}"]})"}};
    engine::Play game({.Scene = "Game", .Saved = [&](engine::KeyValueStore& store) {
                           for (const auto& [key, text] : old) store.Set(key, text);
                       }});
    EXPECT_EQ(2, game.Get<player::SkillsUpSaver>().GetLevelUp("IronStomach"));
    EXPECT_TRUE(game.Get<craft::IWorldRecipes>().IsRecipeOpened("Recipe_Grill"));
    EXPECT_EQ(3, game.Get<shop::SlotsSate>().GetVideoCounter("Sack"));
    EXPECT_TRUE(game.Get<shop::IStopTimers>().IsStart("Box"));
    const auto cells =
        game.Get<framework::IDataService>().GetObject<shop::AdvancedShopDefinedVideoValues>(old[4].first);
    ASSERT_TRUE(cells && cells->List.size() == 1);
    EXPECT_EQ("Rope", cells->List[0].Item.Uid);
}
