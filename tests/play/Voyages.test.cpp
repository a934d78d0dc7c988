// Somebody travels, flies, steps overboard, dies and is killed, at random and before the last thing is over: wherever
// he ends up, he lives, sees, stands and can walk.

#include "engine/render/Camera.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/IFallInsuranceSystem.h"
#include "game/actions/body/Movement.h"
#include "game/app/assets/AssetsBundlesState.h"
#include "game/player/health/DamageSignals.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/ui/widgets/Shading.h"
#include "game/world/flight/FlightManager.h"
#include "game/world/flight/FlightSignals.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/LocationZones.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Restless.h"

#include <gtest/gtest.h>

using engine::Vector3, world::FlyManager, world::MapLocationManager, world::RecallManager;

namespace {

struct Voyager : Restless {
    explicit Voyager(unsigned seed) : Restless(seed, {.Scene = "Game", .FrameRate = 30}) { Seconds(2); }

    actions::Movement& Body() { return Get<actions::Movement>(); }
    world::FlyView& Raft() { return Get<world::FlyView>(); }
    bool IsAtHelm() { return Get<world::FlightManager>().IsInterfaceEnable(); }
    bool IsAboard() { return !RecallManager::OnSurface && !IsDead(); }

    void Travel() {
        const auto& zones = Get<world::LocationZones>().GetAll();
        const world::LocationZone& zone = zones[Any(zones.size())];
        const std::string place = zone.Locations[Any(zone.Locations.size())].Location;
        const bool toGround = Any(2);
        Did = (toGround ? "down to " : "over ") + place;
        Get<world::EnterZone>().Fire(zone.Uid, place, toGround);
    }
    void Fly() {
        Did = "fly";
        Get<stations::BurnerManager>().AddPercentFuel(20);
        FlyManager::SetIsFly(true);
        Seconds(1.2);
        if (IsAboard() && FlyManager::IsFly()) Get<world::FlightInterfaceEnable>().Fire(true);
        if (!Any(3)) Raft().SetPosition({92, Raft().Position().y, 0}), Did = "to the edge";
    }
    void TouchDown() {
        Did = "touch down";
        Get<stations::BurnerManager>().AddPercentFuel(20);
        FlyManager::SetIsFly(true);
        Seconds(1.2);
        const auto* land = GetWorld().Find<engine::Terrain>();
        if (!land || !FlyManager::IsFly()) return;  // a place came meanwhile
        const Vector3 at = Raft().Position();
        Raft().SetPosition({at.x, land->GetTransform().Position().y + land->HeightAt(at) + 4, at.z});
        FlyManager::SetIsFly(false);
    }
    void LeaveHelm() {
        Did = "leave";
        for (const char* way : {"FlightControl/Exit", "FlightControl/Land"})
            if (Any(2) && IsOpen(way)) return Tap(way);
    }
    void Step() {
        switch (Any(12)) {
            case 0:
            case 1:
                return Travel();
            case 2:
            case 3:
                return IsAboard() ? Fly() : Travel();
            case 4:
                return LeaveHelm();
            case 5:
                Did = "overboard";
                if (IsAboard() && !IsAtHelm()) Body().SetPosition(Raft().GetTransform().PointToWorld({0, 1.7f, -8}));
                return;
            case 6:
                Did = "die";
                return Get<app::Damage>().Fire(false, Any(2) ? "Fall" : "Wolf", 1000);
            case 7:
                Did = "kill";
                Kill();
                Start();
                app::AssetsBundlesState::IsLoaded = true;  // he came past the splash
                return;
            case 8:
            case 9:
                return IsAboard() ? TouchDown() : Travel();
            case 10:
                Did = "step off";
                if (IsAboard() && FlyManager::IsOnSand) Body().SetLocalPosition({0.2f, Body().LocalPosition().y, -8});
                return;
            default:
                Did = "up";
                if (RecallManager::OnSurface && !IsDead()) Get<RecallManager>().ReturnToRaft();
        }
    }

    void Rise() {
        for (int i = 0; i < 10 && IsDead(); ++i) {
            if (IsOpen("StatisticsWindow2/Free/Go")) Tap("StatisticsWindow2/Free/Go");
            Seconds(1);
        }
        ASSERT_FALSE(IsDead());
        for (int i = 0; i < 5 && Windows() > (IsAtHelm() ? 2 : 1); ++i) PressBack(), Seconds(0.7);
    }
    void Settle() {
        ASSERT_TRUE(Until([] { return MapLocationManager::IsPreLoaded && !MapLocationManager::IsLoading; }, 15));
        Seconds(1);
        Rise();
        const auto isPut = [&] {
            return (Body().Grounded() || Body().UseLadder()) && !Get<actions::IFallInsuranceSystem>().IsReturning() &&
                   !GetWorld().Find<ui::Shading>();
        };
        EXPECT_TRUE(Until(isPut, 25)) << "he hangs, falls or sees nothing";
        Rise();
    }
    void Walk() {
        float farthest = 0;
        for (int side = 0; side < 4 && farthest < 0.4f; ++side) {
            const Vector3 from = Body().LocalPosition();
            Body().ForceRotateRaw({0, Body().YawValue() + 90, 0});
            WalkAhead(0.6);
            Frames(2);
            farthest = std::max(farthest, Distance(from, Body().LocalPosition()));
        }
        EXPECT_GT(farthest, 0.4f) << "he can't walk";
    }
    void Check() {
        EXPECT_EQ(1u, GetWorld().FindAll<engine::Terrain>().size());
        EXPECT_EQ(IsAtHelm(), IsOpen("FlightControl"));
        EXPECT_EQ(!IsAtHelm(), GetWorld().FindTagged("MainCamera")->Get<engine::Camera>()->Enabled());
        EXPECT_TRUE(!IsAtHelm() || !Raft().IsLanded()) << "at the helm of a raft that lies still";
        const auto belongs = [&] { return RecallManager::OnSurface || FlyManager::IsOnSand || !Body().IsOutRaft(); };
        EXPECT_TRUE(Until(belongs, 12)) << "the raft has left without him";
        if (!IsAtHelm()) Walk();
    }
};

}  // namespace

TEST(Voyages, EndOnFirmGround) {
    Voyager game(5);
    for (int i = 0; i < 15 && !HasFailure(); ++i) {
        std::string did;
        for (int deeds = 1 + game.Any(3); deeds > 0; --deeds) {
            game.Step();
            did += game.Did + ", ";
            game.Frames(game.Any(90));
        }
        SCOPED_TRACE(std::to_string(i) + " " + did);
        game.Settle();
        if (!HasFailure()) game.Check();
    }
}
