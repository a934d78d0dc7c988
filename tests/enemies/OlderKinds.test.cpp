// Kinds that no template has yet.

#include "engine/animation/Animator.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/enemies/core/IndependentEnemyModel.h"
#include "game/enemies/dormant/MountainBotLimiter.h"
#include "game/enemies/dormant/SimpleMonsterAnimator.h"
#include "game/enemies/dormant/SnakeSpawner.h"
#include "game/enemies/dormant/TargetChangeMonstersState.h"
#include "game/enemies/spawning/EnemyPlace.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace enemies;
using engine::SceneObject, engine::Vector3;

TEST(OlderEnemies, AMonsterShowsWhatItDoes) {
    engine::Play game({.Scene = "Game"});
    SceneObject& body = game.GetWorld().Make("Monster");
    auto& animator = body.AddChild("Figure").Add<engine::Animator>();
    auto& shown = body.Add<SimpleMonsterAnimator2>();
    engine::Inject(game.GetProgram().GetSceneContainer(), body);

    shown.Move(true, 4);
    EXPECT_TRUE(animator.Get<bool>("Run"));
    shown.Move(true, 2);
    EXPECT_TRUE(animator.Get<bool>("Walk") && !animator.Get<bool>("Run"));
    shown.ShowAttack(false);
    EXPECT_TRUE(animator.Get<bool>("Detection")) << "this one only spits";
    shown.Move(true, 0);
    EXPECT_TRUE(animator.Get<bool>("IdleTurn"));
    animator.Reset("IdleTurn");
    shown.Move(true, 0);
    EXPECT_FALSE(animator.Get<bool>("IdleTurn")) << "once, until it has moved again";

    shown.ShowShot(body, {0, 0, 20}, false);
    EXPECT_GT(Distance(body.GetTransform().Forward(), Vector3::Forward()), 0.1f) << "well beside him";
    bool ended = false;
    shown.ShowDeath({&body, [&] { ended = true; }});
    game.Seconds(1.6);
    EXPECT_TRUE(ended);
}

TEST(OlderEnemies, NoiseAngersAMonster) {
    engine::Play game({.Scene = "Game"});
    SceneObject& body = game.GetWorld().Make("Monster");
    auto& model = body.Add<IndependentEnemyModel>();
    model.SetModel(std::make_shared<creatures::EnemyModel>());
    auto& eyes = body.Add<TargetChangeMonstersState>();
    engine::Inject(game.GetProgram().GetSceneContainer(), body);
    eyes.Init(model);
    std::vector<RequestToChangeBanditState> asked;
    eyes.Listen({&body, [&](RequestToChangeBanditState request) { asked.push_back(request); }});
    game.Get<creatures::AnxietyMax>().Fire(false);
    EXPECT_EQ(std::vector{RequestToChangeBanditState::SetAggressive}, asked);
}

TEST(OlderEnemies, ALimiterHearsBotsAndASpawnerFillsAPlace) {
    engine::Play game({.Scene = "Game"});
    SceneObject& gate = game.GetWorld().Make("Limiter");
    gate.GetTransform().SetPosition({0, 900, 0});
    gate.Add<engine::BoxCollider>().SetTrigger(true);
    int told = 0;
    gate.Add<MountainBotLimiter>().Listen({&gate, [&] { ++told; }});
    for (const bool isBot : {false, true}) {
        SceneObject& bot = game.GetWorld().Make("Bot");
        if (isBot) bot.AddChild("Mark").Add<BotLimit>();
        bot.GetTransform().SetPosition({0, 900, 0});
        bot.Add<engine::BoxCollider>();
        bot.Add<engine::Body>().SetKinematic(true);
        game.Frames(5);
        EXPECT_EQ(isBot ? 1 : 0, told);
    }

    PlaceCreated created;
    const auto spawner = game.GetProgram().GetSceneContainer().Make<SnakeSpawner>(created);
    SceneObject& land = game.GetWorld().Make("Land");
    for (const float x : {0.f, 9.f}) {
        SceneObject& place = land.AddChild("Place");
        place.GetTransform().SetPosition({x, 700, 0});
        place.Add<EnemyPlace>();
    }
    created.Fire(land, 0);
    const auto& living = game.Get<IndependentEnemyCollector>();
    for (const std::size_t count : {0u, 1u, 1u, 2u}) {
        spawner->Tick();
        EXPECT_EQ(count, living.GetEnemies().size());
    }
}
