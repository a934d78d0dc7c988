// What a kill leaves of what was exchanged: all of it or nothing.

#include "game/app/save/Snapshot.h"
#include "engine/scene/Scenes.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/save/SavedRecord.h"
#include "game/app/startup/Loading.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/menus/start/StartGameService.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/shop/mail/MailManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace app;

namespace {

struct SnapshotTest : testing::Test {
    SnapshotTest() {
        game.Frames(2);
        Pocket().Set(game.Get<items::Items>().Get("Log"), 10);
        Store().Save();
        game.Frames(1);
    }
    items::Cell& Pocket() { return game.Get<items::IStorage>("backpack").Cells()[0]; }
    PlayerJson& Player() { return *game.Get<app::PlayerManager>().GetPlayerJson(); }
    framework::IDataService& Store() { return game.Get<framework::IDataService>(); }
    void KillAndStart() { game.Kill(), game.Start(), game.Frames(2); }
    void Arrive(const std::string& scene) {
        ASSERT_TRUE(game.Until([&] { return game.GetWorld().Get<engine::Scenes>().Active().Name() == scene; }));
    }
    AfterStory game;
};

// Keeps something outside the store.
struct Feature : engine::Trackable {
    explicit Feature(SnapshotTest& test) {
        test.game.Get<Snapshot>().Listen(this, [this, &test] { test.Store().SetString("feature", things); });
    }
    std::string things;
};

}  // namespace

TEST_F(SnapshotTest, WhatIsExchangedInAFrameIsKeptWhole) {
    auto sell = [this] {
        Pocket().Quantity -= 4;  // nobody is told
        Player().Dublon += 7;
        game.Get<player::ICharacteristicManager>().Change("Thirst", {player::EffectType::down, 41, 100, ""});
        game.Get<StatisticsAdd>().Fire("sold", 4);
    };
    sell();
    game.Frames(5);
    KillAndStart();
    EXPECT_EQ(10, Pocket().Quantity) << "nobody has saved";
    EXPECT_EQ(15, Player().Dublon);

    sell();
    game.Get<shop::MailManager>().PutMessage({.Item = "Rope", .Quantity = 1});  // saves its own
    game.Frames(1);
    KillAndStart();
    EXPECT_EQ(6, Pocket().Quantity);
    EXPECT_EQ(22, Player().Dublon);
    EXPECT_EQ(41, game.Get<player::PlayerStatus>().Thirst().Value());
    EXPECT_EQ(4, game.Get<StatisticsManager>().Get("sold"));
    EXPECT_EQ(1u, game.Get<shop::MailManager>().GetMessages().size());
}

TEST_F(SnapshotTest, KeepsARecordThatItsOwnerOnlyChanges) {
    auto record = [this] {
        return SavedRecord<std::vector<int>, "slots">(Store(), game.Get<Snapshot>(), game.Get<framework::GameWiped>());
    };
    auto slots = record();
    slots->push_back(3);
    Store().Save();
    game.Frames(1);
    slots->push_back(4);
    game.Frames(1);
    KillAndStart();
    EXPECT_EQ(std::vector{3}, *record()) << "nobody has saved the second one";

    Store().SetString("slots", "[damaged");
    game.Expect("slots");
    slots = record();
    EXPECT_TRUE(slots->empty());
    slots->push_back(5);
    Store().Delete("slots");
    game.Get<framework::GameWiped>().Fire();
    EXPECT_TRUE(slots->empty());
}

TEST_F(SnapshotTest, IsTakenOnceForEachFrameThatSaves) {
    struct : engine::Trackable {
        int taken = 0;
    } listener;
    game.Get<Snapshot>().Listen(&listener, [&] { ++listener.taken, Store().Save(); });
    game.Frames(5);
    EXPECT_EQ(0, listener.taken);
    Store().Save(), Store().Save();
    game.Frames(5);
    EXPECT_EQ(1, listener.taken) << "who saves in a snapshot asks for no other";
}

TEST_F(SnapshotTest, IsTakenBeforeTheGameIsLeft) {
    for (const std::string way : {"menu", "fold", "advert", "quit"}) {
        Feature feature(*this);
        game.Get<framework::UnloadLevel>().Listen(&feature, [&] {
            game.Get<Snapshot>().Unlisten(&feature);
            feature.things.clear();
        });
        feature.things = way;
        ads::AdvertiseShow::IsAdvertiseShowNow = way == "advert";
        if (way == "menu") game.Get<Loading>().LoadScene("Map"), game.Frames(1);
        if (way == "fold" || way == "advert") game.Fold(5);
        way == "quit" ? game.Quit() : game.Kill();
        game.Start();
        EXPECT_EQ(way, Store().GetString("feature"));
        game.Frames(2);
    }
}

TEST_F(SnapshotTest, HoldsWhatChangesWhileTheNextSceneLoads) {
    auto feature = std::make_unique<Feature>(*this);
    game.GetWorld().Get<engine::Scenes>().Unloaded.Listen(feature.get(), [&](engine::Scene&) { feature.reset(); });
    game.Get<Loading>().LoadScene("Map");
    std::string things;
    ASSERT_TRUE(game.Until([&] {
        if (feature) feature->things = things += "I";
        return !feature;
    }));
    EXPECT_EQ(things, Store().GetString("feature"));
}

TEST_F(SnapshotTest, NothingIsTakenInTheSandbox) {
    SaveFlags::SandboxEnabled = true;
    Player().Name = "Nobody", Pocket().Quantity = 1;
    Store().Save();
    game.Fold(5);
    KillAndStart();
    EXPECT_EQ("Player", Player().Name);
    EXPECT_EQ(10, Pocket().Quantity);
}

TEST_F(SnapshotTest, ASandboxIsForgottenWhenTheGameStarts) {
    SaveFlags::SandboxEnabled = true;
    Player().Dublon = 9999, Pocket().Quantity = 1;
    game.Get<items::ContainersFactory>().Container("sand", 1);
    game.Get<StatisticsInc>().Fire("sand");
    game.Get<Loading>().LoadScene("Map");
    Arrive("Map");
    game.Get<menus::IStartGameService>().StartGameImmediately();
    Arrive("Game");
    KillAndStart();
    EXPECT_FALSE(SaveFlags::SandboxEnabled);
    EXPECT_EQ(15, Player().Dublon);
    EXPECT_EQ(10, Pocket().Quantity);
    EXPECT_FALSE(game.Get<items::ContainersFactory>().GetSavedContainer("sand"));
    EXPECT_EQ(0, game.Get<StatisticsManager>().Get("sand"));
}
