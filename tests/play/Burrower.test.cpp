// The sand hears the player: build/play/burrower-*.png.

#include "engine/physics/Character.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/creatures/noise/NoiseHappened.h"
#include "game/creatures/noise/NoiseManager.h"
#include "game/creatures/table/EnemyModel.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

namespace {

struct Prey : AfterStory {
    Prey() : AfterStory({.Scene = "Game"}, {.Burrower = true}) {
        WaitForRaft();
        GoDown();
    }
    creatures::NoiseManager& Noise() { return Get<creatures::NoiseManager>(); }
    void MakeNoise(int times = 25) {
        for (int i = 0; i < times; ++i) Get<creatures::NoiseHappened>().Fire(creatures::NoiseType::ShootRifle);
    }
    engine::SceneObject* Beast() {
        creatures::IEnemyManager* found = Get<creatures::EnemyFabric>().GetEnemy("Monster");
        return found ? found->GetObject() : nullptr;
    }
    void LookAt(engine::Vector3 place) {
        GetWorld().Find<actions::Movement>()->ForceRotateTo(place);
        Frames(1);
    }
};

}  // namespace

TEST(Burrower, ComesWhereItHearsThePlayer) {
    Prey game;
    game.Screenshot("burrower-rest");
    game.MakeNoise(10);
    game.Seconds(2);
    game.Screenshot("burrower-half");
    game.MakeNoise();
    game.Seconds(12);
    game.Screenshot("burrower-alarmed");
    const auto summoned = game.Hear<creatures::MonsterSummon>();
    ASSERT_TRUE(game.Until(
        [&] {
            game.MakeNoise(1);
            return !!game.Find("FX_Dust_sand_04");
        },
        20));
    game.LookAt(game.At("FX_Dust_sand_04").GetTransform().Position() + engine::Vector3{0, 1, 0});
    game.Seconds(0.5);
    game.Screenshot("burrower-geyser");
    ASSERT_TRUE(game.Until([&] { return game.Beast() != nullptr; }, 3));
    game.Seconds(0.5);
    game.LookAt(game.Beast()->GetTransform().Position());
    game.Screenshot("burrower-up");
    for (int i = 0; i < 12; ++i) {
        game.Seconds(0.7);
        if (!game.Beast()) break;
        game.LookAt(game.Beast()->GetTransform().Position());
        game.Screenshot("burrower-hunt" + std::to_string(i));
    }
}
