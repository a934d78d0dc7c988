// Somebody wanders about the land at random: takes and strikes what is there, presses whatever shows, goes elsewhere,
// gets hurt, and is killed with the game now and then. He always finds a way out, and all is as he left it.

#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/gathering/ToolTarget.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/drops/DropGeneratorSaver.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/respawn/MapLocationTimeRespawnSaver.h"
#include "game/player/health/DamageSignals.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "game/worldmap/map/PickablePool.h"
#include "tests/support/Restless.h"

#include <gtest/gtest.h>

using world::MapLocationManager, world::RecallManager;

namespace {

// Did gathers a trail of his strikes, travels, hurts and restarts, and the checks here print it
// when they fail. FindBack empties it, so a message tells what happened since the last check that
// he finds back.
struct Wanderer : Restless {
    explicit Wanderer(unsigned seed) : Restless(seed) {
        for (const char* tool : {"BigAxe", "PickAxe"}) Give(tool);
        GoDown();
    }
    // Any(n) picks an index below n, so this waits between one frame and the given number of them.
    void Pass(std::size_t frames) { Frames(Any(frames) + 1); }
    void Arrive() {
        Until([&] { return IsInGame() && MapLocationManager::IsPreLoaded && !MapLocationManager::IsLoading; }, 8);
    }

    // --- What he does ---

    template <class Kind>
    void Strike() {
        // Any needs at least one thing to pick from, so an empty world ends the strike here.
        const auto all = GetWorld().FindAll<Kind>();
        if (all.empty()) return;
        const engine::SceneObject& thing = all[Any(all.size())]->Object();
        Did += "strike " + thing.Name() + "; ";
        auto& player = *GetWorld().Find<actions::Movement>();
        // He is put a little above the thing and 1.7 before it along z, then turned to a point 0.4
        // above its origin. The frames after that let the game offer the interaction.
        player.SetPosition(thing.GetTransform().Position() + engine::Vector3{0, 1.3f, -1.7f});
        player.ForceRotateTo(thing.GetTransform().Position() + engine::Vector3::Up() * 0.4f);
        Pass(40);
        // Zero to four blows. The button is asked for before each one, because a thing may be used
        // up, or he may be hurt, in between.
        for (int blows = Any(5); blows > 0 && IsOpen("UIControll/Interaction"); --blows)
            Finger(1).Tap(At("UIControll/Interaction")), Pass(80);
    }
    void Travel() {
        constexpr const char* places[]{"Loc_Start", "Loc_Base", "Loc_Resources", "Loc_Quest1", "Loc_RT1_stones"};
        const char* place = places[Any(std::size(places))];
        Did += std::string("travel to ") + place + "; ";
        Get<world::EnterZone>().Fire("FirstZone", place, Any(4) > 0);
        Pass(240);
    }
    void Hurt() {
        Did += "hurt; ";
        // One hurt in four is of 1000 instead of 20.
        Get<app::Damage>().Fire(false, "Wolf", Any(4) ? 20 : 1000);
        Pass(200);
    }
    void Step() {
        if (!IsInGame()) return KillAndStart();
        // Off the surface the draw stays below 16, so the strikes below can't come up there. On
        // the surface 24 draws of 40 are strikes: 16 to 21 at containers, 22 to 39 at nodes.
        const int what = Any(RecallManager::OnSurface ? 40 : 16);
        if (what < 9) return PressAny(), Pass(60);
        if (what < 11) return PressBack(), Pass(60);
        if (what < 13) return Travel();
        if (what < 15) return KillAndStart();
        if (what < 16) return Hurt();
        what < 22 ? Strike<loot::DropContainerComponent>() : Strike<loot::ResComponentMarker>();
    }

    // --- What must hold ---

    std::map<std::string, int> Nodes() {
        std::map<std::string, int> all;
        if (RecallManager::OnSurface && !MapLocationManager::IsLoading)
            for (const auto* each : At("OnFoot").GetAllBelow<loot::ResComponentMarker>())
                if (each->BlowCount > 0)
                    all[each->Uid + " " + loot::DropGeneratorSaver::GetComponentUnique(each->Object())] =
                        each->BlowCount;
        return all;
    }
    void KillAndStart() {
        // Things and nodes must be noted before the kill, as the restart replaces what they are
        // read from. Nodes are compared only if he is on the surface again afterwards.
        const bool isInGame = IsInGame();
        const auto things = isInGame ? Everything() : std::map<std::string, int>();
        const auto nodes = isInGame ? Nodes() : std::map<std::string, int>();
        Kill(), Start(), Frames(1);
        Arrive();
        Frames(1);
        EXPECT_TRUE(!isInGame || things == Everything()) << Did;
        EXPECT_TRUE(nodes.empty() || !RecallManager::OnSurface || nodes == Nodes()) << Did;
        Did += "killed; ";
    }
    void FindBack() {
        EXPECT_TRUE(FindsBack()) << Did;
        // Off the surface both pools must be empty, since a single entry fails there. On it, an
        // entry must be active and, for a resource, have blows left.
        for (const auto* each : Get<worldmap::PickablePool>().GetResources())
            EXPECT_TRUE(RecallManager::OnSurface && each->Object().ActiveInScene() && each->BlowCount > 0) << Did;
        for (const auto* each : Get<worldmap::ToolTargetPool>().GetTargets())
            EXPECT_TRUE(RecallManager::OnSurface && each->Object().ActiveInScene()) << Did;
        Did.clear();
    }
};

}  // namespace

TEST(Wandering, FindsAWayOutOfEverythingAndLosesNothing) {
    Wanderer game(1);
    // The seed is fixed, so the draws start alike in each run. Sixty steps hold four checks, after
    // steps 15, 30, 45 and 60, and the first failure stops the walk.
    for (int step = 1; step <= 60 && !HasFailure(); ++step) {
        game.Step();
        if (step % 15 == 0) game.FindBack();
    }
    EXPECT_EQ("", game.Complaints());
    if (HasFailure()) game.Screenshot("wandering");
}
