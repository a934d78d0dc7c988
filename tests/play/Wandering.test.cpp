// Somebody wanders about the land at random: takes and strikes what is there, presses whatever shows, goes elsewhere,
// gets hurt, and is killed with the game now and then. He always finds a way out, and all is as he left it.

#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/gathering/ToolTarget.h"
#include "game/app/save/PlayerJson.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/drops/DropGeneratorSaver.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/respawn/MapLocationTimeRespawnSaver.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/record/PlayerManager.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "game/worldmap/map/PickablePool.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <random>

using world::MapLocationManager, world::RecallManager;

namespace {

struct Wanderer : AfterStory {
    explicit Wanderer(unsigned seed) : chance(seed) {
        for (const char* tool : {"Axe", "PickAxe"}) Give(tool);
        GoDown();
    }
    std::size_t Any(std::size_t count) { return chance() % count; }
    void Pass(std::size_t frames) { Frames(static_cast<int>(Any(frames)) + 1); }
    bool IsDead() { return Get<player::PlayerManager>().GetPlayerJson()->IsDie; }
    bool IsInGame() { return GetWorld().Find<actions::Movement>(); }  // and not in the menu
    int Windows() { return Get<ui::WindowsController>().OpenWindows(); }
    void Arrive() {
        Until([&] { return IsInGame() && MapLocationManager::IsPreLoaded && !MapLocationManager::IsLoading; }, 8);
    }

    // --- What he does ---

    template <class Kind>
    void Strike() {
        const auto all = GetWorld().FindAll<Kind>();
        if (all.empty()) return;
        const engine::SceneObject& thing = all[Any(all.size())]->Object();
        last = "strike " + thing.Name();
        auto& player = *GetWorld().Find<actions::Movement>();
        player.SetPosition(thing.GetTransform().Position() + engine::Vector3{0, 1.3f, -1.7f});
        player.ForceRotateTo(thing.GetTransform().Position() + engine::Vector3::Up() * 0.4f);
        Pass(40);
        for (auto blows = Any(5); blows > 0 && IsOpen("UIControll/Interaction"); --blows)
            Finger(1).Tap(At("UIControll/Interaction")), Pass(80);
    }
    void Press() {
        auto all = GetWorld().FindAll<ui::UISimpleButton>();
        std::erase_if(all, [](const auto* each) { return !each->Object().ActiveInScene(); });
        if (all.empty()) return;
        const engine::SceneObject& button = all[Any(all.size())]->Object();
        last = "press " + (button.Parent() ? button.Parent()->Name() + "/" : "") + button.Name();
        Finger().Tap(button), Pass(60);
    }
    void Travel() {
        constexpr const char* places[]{"Loc_Start", "Loc_Base", "Loc_Resources", "Loc_Quest1", "Loc_RT1_stones"};
        const char* place = places[Any(std::size(places))];
        last = std::string("travel to ") + place;
        Get<world::EnterZone>().Fire("FirstZone", place, Any(4) > 0);
        Pass(240);
    }
    void Hurt() {
        last = "hurt";
        Get<app::Damage>().Fire(false, "Wolf", Any(4) ? 20 : 1000);
        Pass(200);
    }
    void Step() {
        if (!IsInGame()) return KillAndStart();
        const auto what = Any(RecallManager::OnSurface ? 40 : 16);
        if (what < 9) return Press();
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
                    all[each->Uid + " " + loot::DropGeneratorSaver::GetComponentUnique(each->Object())] = each->BlowCount;
        return all;
    }
    void KillAndStart() {
        const bool isInGame = IsInGame();
        const auto things = isInGame ? Everything() : std::map<std::string, int>();
        const auto nodes = isInGame ? Nodes() : std::map<std::string, int>();
        Kill(), Start(), Frames(1);
        Arrive();
        Frames(1);
        EXPECT_TRUE(!isInGame || things == Everything()) << last;
        EXPECT_TRUE(nodes.empty() || !RecallManager::OnSurface || nodes == Nodes()) << last;
        last = "killed";
    }
    void ExpectAWayOut() {
        for (int i = 0; i < 30 && IsInGame() && IsDead(); ++i) Seconds(2), Press();
        Seconds(3);  // what is on its way opens
        for (int i = 0; i < 12 && IsInGame() && Windows() > 1; ++i) PressBack(), Seconds(1.5);
        if (!IsInGame()) return;
        Arrive();
        Seconds(0.5);
        EXPECT_TRUE(Windows() == 1 && IsOpen("UIControll")) << last;
        for (const auto* each : Get<worldmap::PickablePool>().GetResources())
            EXPECT_TRUE(RecallManager::OnSurface && each->Object().ActiveInScene() && each->BlowCount > 0) << last;
        for (const auto* each : Get<worldmap::ToolTargetPool>().GetTargets())
            EXPECT_TRUE(RecallManager::OnSurface && each->Object().ActiveInScene()) << last;
    }

    std::mt19937 chance;
    std::string last;
};

}  // namespace

TEST(Wandering, FindsAWayOutOfEverythingAndLosesNothing) {
    constexpr unsigned seed = 1;  // another one, and more steps, look further
    constexpr int steps = 120;
    Wanderer game(seed);
    for (int step = 1; step <= steps && !HasFailure(); ++step) {
        game.Step();
        if (step % 10 == 0) game.ExpectAWayOut();
    }
    if (HasFailure()) game.Screenshot("wandering");
}
