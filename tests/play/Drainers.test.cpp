// Bandits: build/play/drainers-*.png.

#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/enemies/core/IEnemyAnimator.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/player/health/DamageSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using engine::Vector3;

namespace {

struct Traveller : AfterStory {
    Traveller() {
        Seconds(1);
        GoDown();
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

TEST(Drainers, TheCaptain) {
    Traveller game;
    engine::SceneObject& karsk = game.Meet("Karsk", {0, 0, 2.4f});
    game.player.ForceRotateTo(karsk.GetTransform().Position() + Vector3{0, 1.4f, 0});
    karsk.GetTransform().Turn(Vector3::Up(), -60);
    game.Frames(3);
    game.Screenshot("drainers-karsk");
}
