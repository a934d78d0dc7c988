// Somebody goes from point to point, from the deck to the ground and back, and presses whatever he finds, at random:
// nothing is paid twice or given back, and one panel at a time hangs open.

#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/startup/Loading.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/items/table/Item.h"
#include "game/markers/hud/APointPanel.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointLongUnlocks.h"
#include "game/markers/points/InteractivePointsState.h"
#include "game/markers/points/InteractiveTarget.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <random>

using engine::Vector3, world::MapLocationManager, world::RecallManager;

namespace {

constexpr const char* Goods[]{"Plank", "Nails", "Rope", "IronIngot", "SteamGear"};
constexpr std::pair<const char*, const char*> Locks[]{{"Mend_Loc_Resources", "FirstZoneGate"},
                                                      {"Mend_Loc_SweetWater", "FirstZoneGate"},
                                                      {"Mend_Loc_Quest1", "FirstZoneGate"},
                                                      {"RaftEngine", "RaftEngineRecipe"}};

struct Wanderer : AfterStory {
    std::mt19937 chance{3};
    int Any(std::size_t count) { return static_cast<int>(chance() % count); }
    std::string Did;

    void Approach() {
        auto targets = GetWorld().FindAll<markers::InteractiveTarget>();
        std::erase_if(targets, [](auto* each) { return !each->Point; });
        if (targets.empty()) return;
        auto& target = *targets[Any(targets.size())];
        const Vector3 at = target.Point->GetTransform().Position();
        Vector3 way = RecallManager::OnSurface ? Vector3{1, 0, 0} : At("Raft").GetTransform().Position() - at;
        way.y = 0;
        auto& player = Get<actions::Movement>();
        player.SetPosition(at + way.Normalized() * (Any(3) ? 1.9f : 7) + Vector3{0, 0.6f, 0});
        Seconds(0.3 + 0.1 * Any(4));
        player.ForceRotateTo(at);
        Seconds(0.1 * Any(12));
        Did = "to " + target.Uid();
    }
    void Press() {
        std::vector<engine::SceneObject*> buttons;
        for (const auto* panel : GetWorld().FindAll<markers::APointPanel>())
            for (const char* name : {"Go", "Fill", "Read", "Do", "Look"})
                if (auto* button = panel->Object().Child(name)) buttons.push_back(button);
        if (buttons.empty()) return;
        const engine::SceneObject& button = *buttons[Any(buttons.size())];
        const bool isInWorld = button.GetAbove<markers::InteractivePointComponent>();
        const engine::Vector2 pixel =
            isInWorld ? engine::Camera::Main(GetWorld())->ToScreen(button.GetTransform().Position()).xy()
                      : engine::Finger::PlaceOf(button);
        for (int times = Any(3); times >= 0; --times) Finger().Tap(pixel), Frames(1 + Any(12));
        Did = "press " + button.Name();
    }
    void TapOpen(const std::string& path, double then) {
        if (IsOpen(path)) Tap(path, then);
    }
    void Settle() {
        ASSERT_TRUE(Until([] { return MapLocationManager::IsPreLoaded && !MapLocationManager::IsLoading; }, 8)) << Did;
        Seconds(0.8);
    }
    void Step() {
        const int what = Any(12);
        if (what < 4) return Approach();
        if (what < 8) return Press();
        if (what == 8) {
            Did = "window";
            TapOpen("UIControll/Backpack", 0.05 * Any(10));
            Press();
            Seconds(0.6);
            TapOpen("Backpack/Main/Close", 0.4);
        } else if (what == 9) {
            Press();
            Did += ", kill";
            Kill();
            Start();
            Frames(1);
        } else if (what == 10) {
            Did = "up";
            if (RecallManager::OnSurface) Get<RecallManager>().ReturnToRaft();
        } else {
            Did = "menu";
            for (const char* scene : {"Map", "Game"}) {
                Get<app::Loading>().LoadScene(scene);
                ASSERT_TRUE(Until([&] { return GetWorld().Get<engine::Scenes>().Active().Name() == scene; }));
                Seconds(2);
            }
        }
    }

    // What he has, and what he has paid.
    std::map<std::string, int> All() {
        std::map<std::string, int> all = Everything(), goods;
        for (const char* each : Goods) goods[each] = all[each];
        for (const auto& [point, recipe] : Locks)
            for (const auto& each : Get<markers::InteractivePointLongUnlocks>().Get(point, recipe))
                goods[each.Item->Uid.Uid] += each.CurrentAmount;
        return goods;
    }
    void Check() {
        for (const auto* target : GetWorld().FindAll<markers::InteractiveTarget>()) {
            const auto* point = Get<markers::InteractivePointsState>().TryGetPointByUid(target->Uid());
            EXPECT_EQ(point && point->IsActive, target->Point != nullptr) << target->Uid();
        }
        std::string open;
        for (const auto* panel : GetWorld().FindAll<markers::APointPanel>()) open += panel->Object().Name() + " ";
        EXPECT_LE(std::ranges::count(open, ' '), 1) << open;
        for (const auto& [lock, recipe] : Locks)
            EXPECT_EQ(Get<markers::InteractivePointLongUnlocks>().IsDone(lock, recipe),
                      Get<app::StatisticsManager>().Get(std::string("repair.") + lock))
                << lock;
        EXPECT_TRUE(IsOpen("UIControll"));
    }
};

}  // namespace

TEST(Wandering, LosesNothing) {
    Wanderer game;
    game.Seconds(1);
    for (int i = 0; i < 80 && !HasFailure(); ++i) {
        SCOPED_TRACE(std::to_string(i) + " " + game.Did);
        if (i % 4 == 0) game.Give(Goods[game.Any(std::size(Goods))], 1 + game.Any(3));
        const auto all = game.All();
        game.Step();
        game.Settle();
        EXPECT_EQ(all, game.All()) << game.Did;
        game.Check();
    }
}
