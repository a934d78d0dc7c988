// Whatever the player's hands do, and in whatever order: soon they are still again and ready, they hold what the belt
// says, and each tool is there once.

#include "engine/physics/Colliders.h"
#include "engine/scene/Transform.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/IFallInsuranceSystem.h"
#include "game/actions/body/Movement.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/selection/SelectionManager.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/world/recall/RecallManager.h"
#include "tests/support/Restless.h"

#include <gtest/gtest.h>

using namespace actions;
using engine::Vector3;

namespace {

constexpr const char* Tools[] = {"BigAxe", "PickAxe", "WoodenSpear", "Bow", "Pistol", "Rifle", "Sabre", "BoneKnife"};

struct Doer : Restless {
    explicit Doer(unsigned seed) : Restless(seed) {
        WaitForRaft();
        if (seed % 2) GoDown();
        for (const char* each : Tools) Give(each);
        for (const char* each : {"Bandage", "Bait", "Stew"}) Give(each);
    }
    std::vector<int> Owned() {
        std::map<std::string, int> all = Everything();
        std::vector<int> tools;
        for (const char* each : Tools) tools.push_back(all[each]);
        return tools;
    }
    items::Cell& Hand() { return Get<items::PlayerBackpacksManager>().GetBeltStorage().At(0); }

    // --- What he does ---

    void Press(const std::string& button) {
        Did += button + "; ";
        if (IsOpen(button)) Finger(1).Tap(At(button));
    }
    template <class T>
    void GoToAny() {
        const std::vector<T*> all = GetWorld().FindAll<T>();
        if (all.empty() || !world::RecallManager::OnSurface) return;
        const T& thing = *all[Any(all.size())];
        Did += "to " + thing.Object().Name() + "; ";
        const Vector3 place = thing.GetTransform().Position();
        Player().SetPosition(place + Vector3{0, 1.2f, -1.5f - static_cast<float>(Any(4))});
        Player().ForceRotateTo(place + Vector3::Up() * 0.4f);
        Frames(20);
    }
    void Exchange() {  // something in the backpack and in the belt
        const auto& player = Get<items::PlayerBackpacksManager>();
        auto& selection = Get<items::SelectionManager>();
        items::IStorage &pack = player.GetBackpackStorage(), &belt = player.GetBeltStorage();
        if (!selection.IsRegistered(pack.Uid()) || !selection.IsRegistered(belt.Uid()))
            return Press("UIControll/Backpack");
        Did += "exchanges; ";
        selection.OnClick(Any(pack.Length()), pack);
        selection.OnDrag(Any(2), belt);
    }
    void MeetFoe() {
        Did += "foe; ";
        if (foe) foe->Destroy();
        foe = &GetWorld().Make("Foe");
        const Vector3 at = Player().Position() + Player().GetTransform().Forward() * (2 + Any(3));
        foe->GetTransform().SetPosition(at);
        foe->Add<engine::SphereCollider>().SetRadius(0.6f);
        foe->SetTag("IndependentEnemy"), foe->SetLayer("Enemy");
        Player().ForceRotateTo(at);
    }
    void FallOff() {
        if (world::RecallManager::OnSurface) return;
        Did += "falls; ";
        Player().SetPosition(Player().Position() + Vector3{-8, 1, 0});
        Frames(Any(240));
    }
    void Restart() {
        Did += "killed; ";
        Restless::Restart();
    }
    void Step() {
        constexpr const char* buttons[] = {"UIControll/Action",      "UIControll/Action",      "UIControll/QuickAction",
                                           "UIControll/Interaction", "UIControll/Interaction", "UIControll/Jump",
                                           "RecallButton/Button"};
        const int what = Any(20);
        if (what < 8) return Press(buttons[Any(std::size(buttons))]);
        if (what < 10) return GoToAny<loot::ResComponentMarker>();
        if (what == 10) return GoToAny<loot::DropContainerComponent>();
        if (what < 14) return Exchange();
        if (what == 14) return PressBack();
        if (what == 15) return FallOff();
        if (what == 16) return MeetFoe();
        if (what == 17 && !Any(6)) return Restart();
        if (what == 18 && Hand().Durability > 1) Hand().Durability = 1;
        Did += "taps; ";
        Finger(1).Tap(engine::Vector2{640, 360});
    }

    // --- What must hold ---

    bool IsBusy() {
        auto& controller = Get<ActivityController>();
        const IInteractionActivity* offered = controller.InteractionActivity().Get();
        return ArmsDrawer::IsAnimate || (offered && offered->IsUse()) || Get<IActivityIfEmpty>().IsUse() ||
               controller.GetUses()[0];
    }
    void Rest() {
        const auto& rope = Get<actions::IFallInsuranceSystem>();
        // A fall begins when the window closes, and may open the next.
        for (int quiet = 0, tries = 0; quiet < 4 && tries < 40; ++quiet, ++tries) {
            Seconds(1);
            if (Windows() != 1) PressBack(), quiet = 0;
            if (rope.IsReturning()) quiet = 0;
        }
        if (foe) foe->Destroy();
        Seconds(4);  // he walks to what he tapped
        const float outward = Player().Position().x < 0 ? -0.1f : 0.1f;  // else he may read a gate's card
        Player().ForceRotateTo(Player().Position() + Vector3{outward, 9, 0});
        Seconds(2);
        if (Windows() != 1) PressBack(), Seconds(1);  // an offer has waited for this calm moment
        EXPECT_FALSE(IsBusy());
        const std::string held = Get<ArmsDrawer>().CurrentName();
        if (held != "ZarrowHook") {
            EXPECT_EQ(Hand().Thing && !Hand().IsBroken() ? Hand().Thing->Uid.Uid : "", held == "Hands" ? "" : held);
        }
        Press("UIControll/Action");
        EXPECT_TRUE(Until([&] { return IsBusy(); }, 0.5));
        Seconds(2.5);
    }

    engine::Ref<engine::SceneObject> foe;
};

}  // namespace

TEST(Deeds, LeaveTheHandsReady) {
    for (const unsigned seed : {1u, 2u}) {  // on the ground, on the raft
        Doer game(seed);
        const auto tools = game.Owned();
        for (int step = 1; step <= 50 && !testing::Test::HasFailure(); ++step) {
            SCOPED_TRACE(game.Did);
            game.Step();
            game.Frames(1 + game.Any(game.Any(3) ? 12 : 60));
            EXPECT_EQ(tools, game.Owned());
            if (step % 10 == 0) game.Rest(), game.Did.clear();
        }
    }
}
