// Cargo ships over the raft: build/play/airdrops-*.png.

#include "engine/core/Random.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/loot/airdrops/AirdropAirshipManager.h"
#include "game/loot/airdrops/AirdropAirshipMover.h"
#include "game/loot/airdrops/AirdropBoxEnemyManager.h"
#include "game/loot/airdrops/AirdropContainers.h"
#include "game/loot/airdrops/AirdropSettings.h"
#include "game/loot/airdrops/AirdropSignals.h"
#include "game/shop/mail/MailManager.h"
#include "game/world/recall/RecallManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using loot::AirdropAirshipMover, loot::AirdropBoxEnemyManager;

namespace {

// Brings airships over the raft and follows their boxes from the drop to the loot. The constructor
// shortens the waits, so that the tests need seconds where the game takes longer; some tests then
// lengthen one again to keep a way of coming quiet. The tests listen to AirdropsStarted and
// AirdropBoxDestroyed and look for ships and boxes in the world itself.
struct Watcher : AfterStory {
    Watcher() {
        Seconds(1.5);
        StrikeWhenPressed();
        Get<loot::AirdropSettings>().SettingsForActive.AirdropIntervalInSeconds = 5;
        // From one to one: a single ship for each event.
        Get<loot::AirdropSettings>().SettingsForActive.AirshipsPerEvent = {1, 1};
        Get<loot::AirdropSettings>().SettingsForPassive.AirdropIntervalInSeconds = 5;
    }
    void LookAt(engine::Vector3 place) {
        Player().ForceRotateTo(place);
        Frames(2);
    }
    // Where an arrow meets it that is drawn now.
    engine::Vector3 Ahead(const AirdropBoxEnemyManager& box) {
        // The box's way over six frames, times ten, is its way in sixty, taken as one second. That
        // is stretched by the time to draw the bow and the arrow's flight: at a distance of 42
        // this is 0.64 + 1 = 1.64 seconds, so the aim lies 16.4 such steps ahead.
        constexpr float draw = 0.64f, speed = 42;
        const engine::Vector3 before = box.GetPosition();
        Frames(6);
        const engine::Vector3 now = box.GetPosition();
        const float way = engine::Distance(now, Player().CameraPosition());
        return now + (now - before) * (10 * (draw + way / speed));
    }
    // What a box holds is left to chance, so all things are counted together.
    int Owned() {
        int all = 0;
        for (const auto& [uid, count] : Everything()) all += count;
        return all;
    }
};

}  // namespace

TEST(Airdrops, AShipDropsBoxesAndAShotBreaksOne) {
    Watcher game;
    const auto started = game.Hear<loot::AirdropsStarted>();
    game.Player().SetPosition(game.At("Pieces/Lookout.0").GetTransform().PointToWorld({0, 5.2f, 0}));
    // The null pointers passed in only tell the lambda which type to look for.
    const auto find = [&]<class T>(T*) { return game.GetWorld().Find<T>(); };
    ASSERT_TRUE(game.Until([&] { return !started->empty(); }, 10));
    ASSERT_TRUE(game.Until([&] { return find(static_cast<AirdropAirshipMover*>(nullptr)) != nullptr; }, 60));
    ASSERT_TRUE(game.Until([&] { return find(static_cast<AirdropBoxEnemyManager*>(nullptr)) != nullptr; }, 120));
    // The reference turns false when the box is gone, which is how the shots below know that they
    // hit.
    const engine::Ref<AirdropBoxEnemyManager> box = game.GetWorld().Find<AirdropBoxEnemyManager>();
    game.Seconds(1.5);
    game.LookAt(box->GetPosition());
    game.Screenshot("airdrops-ship");
    game.Seconds(5);
    ASSERT_TRUE(box);
    game.LookAt(box->GetPosition());
    game.Screenshot("airdrops-box");

    game.Hold("Bow");
    game.LookAt(box->GetPosition());
    game.Screenshot("airdrops-aim");
    // Counted with the bow already in hand, so that only what comes after it can make the sum
    // grow.
    const int before = game.Owned();
    const auto broken = game.Hear<loot::AirdropBoxDestroyed>();
    // The aim is a forecast and may miss, so he has up to five shots, each aimed anew and given
    // 1.8 seconds to arrive.
    for (int shots = 0; shots < 5 && box; ++shots) {
        game.LookAt(game.Ahead(*box));
        game.Finger(1).Tap(game.At("UIControll/Action"));
        game.Until([&] { return !box; }, 1.8);
    }
    game.Screenshot("airdrops-broken");
    EXPECT_FALSE(box);
    EXPECT_EQ(1u, broken->size()) << "a box breaks once";
    EXPECT_LT(before, game.Owned());

    // Who goes down leaves ships and boxes behind.
    game.GoDown();
    game.Seconds(0.5);
    EXPECT_FALSE(game.GetWorld().Find<AirdropAirshipMover>());
    EXPECT_FALSE(game.GetWorld().Find<AirdropBoxEnemyManager>());
    // Forgets the first event. The 5 seconds that follow are a whole interval, so one would be due
    // if he were still up on the raft.
    started->clear();
    game.Seconds(5);
    EXPECT_TRUE(started->empty()) << "nobody comes while he is below";
    game.Get<world::RecallManager>().ReturnToRaft();
    game.Seconds(0.5);
    EXPECT_EQ(1u, started->size()) << "their time has come meanwhile";
}

TEST(Airdrops, WhatFindsNoRoomComesByMail) {
    Watcher game;
    game.FillBackpack();
    const auto boxes = game.Get<loot::AirdropContainers>().GetRandomBox(1, game.Get<engine::Random>());
    // Fired by hand, so neither ship nor shot is needed. With a full backpack the loot has to go
    // to the mail, and the popup tells him.
    game.Get<loot::AirdropBoxDestroyed>().Fire(boxes.at(0));
    game.Seconds(0.5);
    EXPECT_FALSE(game.Get<shop::MailManager>().GetMessages().empty());
    EXPECT_TRUE(game.IsOpen("AdvancedShopPurchasePopup"));
}

// Whoever plays for short times sees them, too.
TEST(Airdrops, TheWaitGoesOnInTheNextSitting) {
    Watcher game;
    const auto started = game.Hear<loot::AirdropsStarted>();
    // So long that nothing comes in the first sitting. Of the 9 seconds set after the restart 6
    // have then been waited, and about 3 are left; a wait that began anew would outlast the 6
    // seconds given below.
    game.Get<loot::AirdropSettings>().SettingsForActive.AirdropIntervalInSeconds = 1000;
    game.Seconds(6);
    game.Quit(), game.Start();
    game.Get<loot::AirdropSettings>().SettingsForActive.AirdropIntervalInSeconds = 9;
    const auto again = game.Hear<loot::AirdropsStarted>();
    EXPECT_TRUE(game.Until([&] { return !again->empty(); }, 6));
}

// The other way has no events: one comes after the other. The trial of both isn't on yet.
TEST(Airdrops, AShipThatWouldHaveComeMeanwhileWaitsForHim) {
    Watcher game;
    // Keeps the events quiet, so that a ship seen here comes from the passive manager.
    game.Get<loot::AirdropSettings>().SettingsForActive.AirdropIntervalInSeconds = 1000;
    const auto ship = [&] { return game.GetWorld().Find<AirdropAirshipMover>() != nullptr; };
    auto& ships = game.Get<loot::AirdropAirshipManagerPassive>();
    ships.SpawnAirships();
    game.Frames(2);
    EXPECT_TRUE(ship()) << "the first comes at once";
    ships.PauseEvent();
    // Longer than the passive interval of 5, so the next ship falls due during the pause. It must
    // stay away until then and appear within two frames afterwards.
    game.Seconds(6);
    EXPECT_FALSE(ship());
    ships.UnpauseEvent();
    game.Frames(2);
    EXPECT_TRUE(ship());
}
