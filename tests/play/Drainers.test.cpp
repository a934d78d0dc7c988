// Bandits: build/play/drainers-*.png.

#include "engine/core/Random.h"
#include "engine/gui/Canvas.h"
#include "engine/input/Keys.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/enemies/core/IEnemyAnimator.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IIndependentEnemyState.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/enemies/core/IndependentEnemyDropContainer.h"
#include "game/enemies/core/IndependentEnemyWeaponChanger.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/IStorage.h"
#include "game/items/table/Items.h"
#include "game/player/health/DamageSignals.h"
#include "game/world/objects/BarrelExploding.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/sky/WorldTimeManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

using engine::Vector3;

namespace {

struct Traveller : AfterStory {
    explicit Traveller(const std::string& place = "Loc_Start", Visitors visitors = {})
        : AfterStory({.Scene = "Game"}, visitors) {
        Seconds(1);
        GoDown(place);
        Seconds(1);
    }
    void SetHour(float hour) {
        app::PlayerJson saved;
        saved.CurrentWorldTime = (24 + hour) * 60;
        Get<world::WorldTimeManager>().SetTime(saved);
        Seconds(0.5);
    }
    void LookAt(const engine::SceneObject& thing, float up = 1.3f) {
        player.ForceRotateTo(thing.GetTransform().Position() + Vector3{0, up, 0});
        Frames(1);
    }
    engine::SceneObject& Meet(const std::string& uid, Vector3 from) {  // ahead of him, looking at him
        const Vector3 at = player.Position() + player.GetTransform().Rotation() * from;
        auto* enemy = Get<enemies::IIndependentEnemyFabric>().Create(uid, at, true);
        if (!enemy) throw std::runtime_error("nobody came");
        enemy->GetTransform().LookAt({player.Position().x, enemy->GetTransform().Position().y, player.Position().z});
        return *enemy;
    }
    actions::Movement& player = Get<actions::Movement>();
};

}  // namespace

TEST(Drainers, TwentyDontLookAlike) {
    Traveller game;
    for (int i = 0; i < 20; ++i)
        game.Meet("Bandit" + std::to_string(1 + i % 4), {-2.6f + 0.85f * float(i % 7), 0, 2.6f + 1.5f * float(i / 7)});
    game.Frames(4);
    game.Screenshot("drainers-twenty");
}

// He sees the traveller, comes, raises his club, and strikes. Then he is hit himself.
TEST(Drainers, OneWithAClub) {
    Traveller game;
    game.StrikeWhenPressed();  // fists that strike by themselves would hold him off
    const auto hurt = game.Hear<app::Damage>();
    const engine::Ref<engine::SceneObject> bandit = &game.Meet("Bandit1", {0, 0, 13});
    const auto look = [&](float up) {
        game.player.ForceRotateTo(bandit->GetTransform().Position() + Vector3{0, up, 0});
        game.Frames(1);
    };
    game.Seconds(1.3);
    look(1);
    game.Screenshot("drainers-comes");
    ASSERT_TRUE(game.Until([&] { return look(1.3f), bandit->Get<enemies::IEnemyAnimator>()->IsAttackStance(); }, 8));
    game.Seconds(0.6);
    look(1.3f);
    game.Screenshot("drainers-raises");
    ASSERT_TRUE(game.Until([&] { return look(1.3f), !hurt->empty(); }, 8));
    game.Screenshot("drainers-strikes");
    EXPECT_EQ("Bandit", std::get<1>(hurt->front()));
    game.Get<actions::PlayerDoesDamage>().Fire(bandit.Get(), 20);
    game.Frames(8);
    look(1.3f);
    game.Screenshot("drainers-hit");
    game.Get<actions::PlayerDoesDamage>().Fire(bandit.Get(), 200);
    game.Seconds(0.3);
    look(1);
    game.Screenshot("drainers-falls");
    game.Seconds(3);
    const auto* loot = game.GetWorld().FindTagged("DropContainer");
    ASSERT_TRUE(loot);
    game.player.ForceRotateTo(loot->GetTransform().Position());
    game.Seconds(1);
    game.Screenshot("drainers-dead");
}

// As above, but all by touches: an axe, blow by blow, and then what he had. Who lets him get away finds him sound again.
TEST(Drainers, IsBeatenAndLooted) {
    Traveller game;
    items::IStorage& belt = game.Get<items::PlayerBackpacksManager>().GetBeltStorage();
    belt.At(0).Reset();
    belt.At(0).Put(*game.Get<items::Items>().Get("BigAxe"), 1);
    belt.Fire();
    game.Seconds(0.9);
    const engine::Ref<engine::SceneObject> bandit = &game.Meet("Bandit1", {0, 0, 5});
    const auto* health = bandit->Get<creatures::IEnemyHealth>();
    for (int blows = 0; blows < 60 && health->Health() > 0; ++blows) {
        if (bandit->Get<enemies::IIndependentEnemyState>()->CurrentState() == enemies::IndependentEnemyState::Retreat)
            game.player.SetPosition(bandit->GetTransform().PointToWorld({0, 1, 1.6f}));
        game.LookAt(*bandit, 1.2f);
        game.Tap("UIControll/Action", 0.9);
        if (blows == 4) game.Screenshot("drainers-fight");
    }
    game.Seconds(2);
    const auto* loot = game.GetWorld().FindTagged("DropContainer");
    ASSERT_TRUE(loot);
    game.player.SetPosition(loot->GetTransform().Position() + Vector3{0, 1, -1.4f});
    game.Seconds(0.3);
    game.player.ForceRotateTo(loot->GetTransform().Position());
    game.Seconds(0.3);
    game.Tap("UIControll/Interaction", 1.5);
    game.Screenshot("drainers-looted");
}

// Whatever they hold, and however hard the last blow was.
TEST(Drainers, LieWhereTheyFell) {
    Traveller game;
    for (const char* uid : {"Bandit1", "Bandit2", "Bandit3", "Bandit4", "Karsk"})
        for (const float aside : {-2.f, 2.f}) {
            engine::SceneObject& drainer = game.Meet(uid, {aside, 0, 9});
            const Vector3 at = drainer.GetTransform().Position();
            game.Seconds(1);
            game.Get<actions::PlayerDoesDamage>().Fire(&drainer, 5000);
            game.Seconds(3);
            for (const auto* loot : game.GetWorld().FindAll<enemies::IndependentEnemyDropContainer>())
                EXPECT_LT(Distance(at, loot->GetTransform().Position()), 9) << uid;
        }
}

// From near, as on the game's page.
TEST(Drainers, Portraits) {
    Traveller game;
    for (auto* each : game.GetWorld().FindAll<engine::Canvas>()) each->Object().SetActive(false);
    game.At("Head/Hands").SetActive(false);
    engine::Transform& eyes = engine::Camera::Main(game.GetWorld())->GetTransform();
    for (const char* uid : {"Bandit1", "Bandit2", "Bandit3", "Bandit4", "Karsk"}) {
        engine::SceneObject& drainer = game.Meet(uid, {0, 0, 7});
        game.Seconds(0.7);
        eyes.SetPosition(drainer.GetTransform().PointToWorld({0.7f, 1.45f, 1.5f}));
        eyes.LookAt(drainer.GetTransform().PointToWorld({0, 1.3f, 0}));
        game.Screenshot(std::string("drainers-portrait-") + uid);
        drainer.Destroy();
        game.Frames(1);
    }
}

TEST(Drainers, TheCaptain) {
    Traveller game;
    engine::SceneObject& karsk = game.Meet("Karsk", {0, 0, 2.4f});
    game.player.ForceRotateTo(karsk.GetTransform().Position() + Vector3{0, 1.4f, 0});
    karsk.GetTransform().Turn(Vector3::Up(), -60);
    game.Frames(3);
    game.Screenshot("drainers-karsk");
    game.Get<app::StatisticsAdd>().Fire("AttackHQ.start.3", 1);
    game.Seconds(2);
    game.Screenshot("drainers-karsk-speaks");
}

// From afar, and he comes no nearer; who comes near makes him step back, or take his knife.
TEST(Drainers, OnesWithGuns) {
    for (const auto& [uid, ahead] : {std::pair("Bandit3", 17.f), {"Bandit4", 26.f}}) {
        Traveller game;
        SCOPED_TRACE(uid);
        const auto hurt = game.Hear<app::Damage>();
        const engine::Ref<engine::SceneObject> bandit = &game.Meet(uid, {0, 0, ahead});
        ASSERT_TRUE(game.Until([&] { return game.LookAt(*bandit), !hurt->empty(); }, 25));
        game.Frames(2);
        game.Screenshot(std::string("drainers-shot-") + uid);
        const auto gap = [&] { return Distance(bandit->GetTransform().Position(), game.player.Position()); };
        EXPECT_LT(9, gap());
        game.player.SetPosition(bandit->GetTransform().PointToWorld({0, 1, 5}));
        game.Seconds(0.3);
        game.LookAt(*bandit);
        game.Screenshot(std::string("drainers-near-") + uid);
        std::set<enemies::IndependentEnemyState> states;
        for (int i = 0; i < 60 && gap() < 14; ++i) {
            game.Seconds(0.2);
            game.LookAt(*bandit);
            states.insert(bandit->Get<enemies::IIndependentEnemyState>()->CurrentState());
            if (i % 10 == 5) game.Screenshot(std::string("drainers-near-") + uid + "-" + std::to_string(i / 10));
        }
        const bool hasKnife = bandit->Get<enemies::IndependentEnemyWeaponChanger>()->IsSecondWeaponNow();
        EXPECT_TRUE(hasKnife || states.contains(enemies::IndependentEnemyState::Retreat));
    }
}

TEST(Drainers, ACampAtNoonAndAtNight) {
    Traveller game("Loc_Quest1", {.Enemies = true});
    for (const auto& [name, hour] : {std::pair("noon", 12.f), {"night", 23.f}}) {
        game.SetHour(hour);
        game.player.SetPosition({16, 3, -8});
        game.player.ForceRotateTo({2, 1, 10});
        game.Seconds(1);
        game.Screenshot(std::string("drainers-camp-") + name);
        game.player.SetPosition({0, 3, -4});
        game.player.ForceRotateTo({2, 1.4f, 9});
        game.Seconds(1.5);
        game.Screenshot(std::string("drainers-camp-") + name + "-near");
        game.player.SetPosition({60, 3, -60});
        game.Seconds(12);  // they give up
    }
}

// It throws them down or kills them; who is dead stays so, and the others get up and go on.
TEST(Drainers, ABarrelAmongThem) {
    Traveller game("Loc_Quest1");
    const engine::Ref<world::BarrelExploding> barrel = game.GetWorld().Find<world::BarrelExploding>();
    const Vector3 at = barrel->GetTransform().Position();
    game.player.SetPosition(at + Vector3{0, 1.2f, -9});
    game.Seconds(0.3);
    game.player.ForceRotateTo(at + Vector3{0, 0.8f, 0});
    std::vector<engine::Ref<engine::SceneObject>> bandits;
    for (const Vector3 place : {Vector3{-1.3f, 0, 9}, {1.4f, 0, 9.3f}, {0.2f, 0, 10.6f}, {4.2f, 0, 10}})
        bandits.emplace_back(&game.Meet("Bandit2", place));
    for (int hits = 0; hits < 5 && barrel; ++hits) barrel->Hit(), game.Frames(2);
    ASSERT_TRUE(game.Until([&] { return !barrel; }, 6));
    game.Frames(10);
    game.Screenshot("drainers-barrel");
    game.Seconds(0.9);
    game.Screenshot("drainers-barrel-fallen");
    game.Seconds(6);
    int hurt = 0;
    for (const auto& each : bandits) {
        const bool isDead = each->Get<enemies::IIndependentEnemyManager>()->IsDead();
        const auto state = each->Get<enemies::IIndependentEnemyState>()->CurrentState();
        hurt += each->Get<creatures::IEnemyHealth>()->Health() < 260;
        EXPECT_EQ(isDead, state == enemies::IndependentEnemyState::Dead);
        EXPECT_NE(enemies::IndependentEnemyState::KnockedDown, state);
    }
    EXPECT_LT(2, hurt);
}

// Corpses, weapons and loot go with him.
TEST(Drainers, VisitsLeaveNothing) {
    Traveller game("Loc_Quest1", {.Enemies = true});
    std::size_t first = 0;
    for (int visit = 0; visit < 8; ++visit) {
        game.Seconds(1.5);
        const auto enemies = game.Get<enemies::IndependentEnemyCollector>().GetEnemies();
        if (!visit)
            for (auto* each : enemies)
                if (each->GetUid() == "Bandit1") game.Get<actions::PlayerDoesDamage>().Fire(each->SceneObject(), 500);
        game.Seconds(0.3);
        game.Get<world::RecallManager>().ReturnToRaft();
        game.Seconds(0.7);
        EXPECT_EQ(0u, game.Get<enemies::IndependentEnemyCollector>().GetEnemies().size());
        const std::size_t things = game.GetWorld().FindAll<engine::Transform>(engine::Inactive::Include).size();
        if (visit == 1) first = things;
        if (visit > 1) {
            EXPECT_LT(things, first + 4) << visit;
        }
        game.GoDown("Loc_Quest1");
    }
}

TEST(Drainers, TheDeadAreInNobodysWay) {
    Traveller game("Loc_Quest2");
    auto& keys = game.GetWorld().Get<engine::Keys>();
    const Vector3 bridge{0, 5.2f, 32};
    const auto stand = [&](float side, float leaning) {
        game.player.SetPosition(bridge + Vector3{side, 0, 0});
        game.Seconds(0.3);
        game.player.ForceRotateTo(game.player.Position() + Vector3{leaning, 0, -30});
        game.Frames(2);
    };
    engine::Random random(5);
    for (int round = 0; round < 8; ++round) {
        stand(0, 0);
        for (int i = 0; i < 3; ++i) {
            const float side = random.Float(-1.2f, 1.2f), ahead = random.Float(1.5f, 4);
            game.Get<actions::PlayerDoesDamage>().Fire(&game.Meet("Bandit1", {side, 0, ahead}), 500);
        }
        game.Seconds(2);
        const float side = round % 2 ? 1 : -1;
        stand(side * 1.3f, side * 3);
        keys.Press("Left Shift"), keys.Press("W");
        game.Seconds(1.5);
        EXPECT_GT(24, game.player.Position().z) << round;
        keys.Release("W"), keys.Release("Left Shift");
    }
    game.Screenshot("drainers-heap");
}

TEST(Drainers, NobodyKicksTheDeadAlong) {
    Traveller game("Loc_Quest2");
    game.player.SetPosition({0, 5.2f, 32});
    game.player.ForceRotateTo({0, 5.2f, 0});
    game.Seconds(0.3);
    const auto strike = [&](Vector3 at, float damage) {
        game.Get<actions::PlayerDoesDamage>().Fire(&game.Meet("Bandit1", at), damage);
    };
    for (int i = 0; i < 3; ++i) strike({0.5f * float(i) - 0.5f, 0, 4}, 1);
    for (int i = 0; i < 3; ++i) strike({0.5f * float(i) - 0.5f, 0, 2.5f}, 500);
    std::map<const void*, Vector3> fell;
    float farthest = 0;
    for (int i = 0; i < 60; ++i) {
        game.Seconds(0.1);
        for (const auto* loot : game.GetWorld().FindAll<enemies::IndependentEnemyDropContainer>()) {
            const Vector3 at = loot->GetTransform().Position();
            if (i == 25) fell[loot] = at;
            if (i > 25 && fell.contains(loot)) farthest = std::max(farthest, (at - fell[loot]).Length());
        }
    }
    EXPECT_GT(0.3f, farthest) << "the others have come over them";
}
