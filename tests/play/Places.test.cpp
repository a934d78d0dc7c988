// Down through a gate and back up, by touches.

#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/LocationZonesManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using world::MapLocationManager, world::RecallManager;

namespace {

struct Traveller : AfterStory {
    Traveller() { Seconds(1.5); }
    actions::Movement& Player() { return *GetWorld().Find<actions::Movement>(); }
    // He stands before it and taps it.
    void Use(engine::SceneObject& gate, engine::Vector3 from) {
        const engine::Vector3 middle = gate.GetTransform().Position() + engine::Vector3::Up() * 0.4f;
        Player().SetPosition(middle + from);
        Player().ForceRotateTo(middle);
        Seconds(0.5);
    }
    void Tap() {
        Finger().Tap(engine::Vector2{640, 300});
        Frames(2);
    }
};

}  // namespace

TEST(Places, OneGoesDownThroughAGateAndComesBackThroughThePortal) {
    Traveller game;
    EXPECT_EQ("FirstZone", *world::LocationZonesManager::CurrentZone);
    game.Use(game.At("Raft/Gate_Loc_Base/Portal"), {-3, 0.6f, 0});
    game.Screenshot("places-gate");
    game.Tap();
    ASSERT_TRUE(game.Until([] { return RecallManager::OnSurface && !MapLocationManager::IsLoading; }, 5));
    EXPECT_FALSE(game.Find("Raft"));
    game.Seconds(1);
    EXPECT_TRUE(game.Player().Grounded());
    game.Screenshot("places-ground");

    game.Use(game.At("RecallPoint"), {-3, 0, 3});
    game.Screenshot("places-portal");
    game.Tap();
    game.Seconds(1);
    EXPECT_FALSE(RecallManager::OnSurface);
    EXPECT_FALSE(game.Player().IsOutRaft()) << "he stands on the islet";
    game.Screenshot("places-back");
}

TEST(Places, TheMapLeadsToAnArea) {
    Traveller game;
    game.Finger().Tap(game.At("UIControll/Map"));
    game.Seconds(1);
    game.Screenshot("places-map");
    game.Finger().Tap(game.At("AreasMapWindow/Main/Land/FirstZone"));
    game.Seconds(1);
    EXPECT_FALSE(game.Find("AreasMapWindow/Main"));
    EXPECT_EQ("FirstZone", *world::LocationZonesManager::CurrentZone);
}

TEST(Places, EachHasAFaceFromAboveAndFromTheGround) {
    Traveller game;
    for (const char* uid : {"Loc_Start", "Loc_Resources"}) {
        const std::string name = uid;
        game.Use(game.At("Raft/Gate_" + name + "/Portal"), {name == "Loc_Start" ? -3.f : 3.f, 0.6f, 0});
        game.Screenshot("places-gate-" + name);
        game.Tap();
        ASSERT_TRUE(game.Until([] { return RecallManager::OnSurface && !MapLocationManager::IsLoading; }, 5)) << name;
        game.Seconds(1);
        game.Screenshot("places-ground-" + name);
        game.Get<world::RecallManager>().ReturnToRaft();
        game.Seconds(0.5);
        game.Player().SetPosition(game.At("Raft/Start/Lookout").GetTransform().Position() + engine::Vector3{0, 5, 0});
        game.Player().ForceRotateRaw({30, 45, 0});
        game.Seconds(0.5);
        game.Screenshot("places-above-" + name);
    }
}

TEST(Places, TheHookCallsThePortalToWhereHeStands) {
    Traveller game;
    game.Use(game.At("Raft/Gate_Loc_Base/Portal"), {-3, 0.6f, 0});
    game.Tap();
    ASSERT_TRUE(game.Until([] { return RecallManager::OnSurface && !MapLocationManager::IsLoading; }, 5));
    game.Player().SetPosition(game.Player().Position() + engine::Vector3{20, 1, 12});
    game.Seconds(1);
    const engine::Vector3 place = game.Player().Position();
    game.Finger().Tap(game.At("RecallButton/Button"));
    game.Seconds(1.5);
    game.Screenshot("places-hook");
    game.Finger().Tap(game.At("UIControll/Action"));
    game.Seconds(3);
    EXPECT_LT((game.At("RecallPoint").GetTransform().Position() - place).Length(), 0.5f);
    game.Player().SetPosition(place + engine::Vector3{0, 0, -4});
    game.Player().ForceRotateTo(place);
    game.Seconds(1);
    game.Screenshot("places-called");
}
