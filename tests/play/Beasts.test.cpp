// Vipers, wolves and gates, as somebody meets them: build/play/beasts-*.png.

#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/settings/GameSettings.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/enemies/spawning/EnemyPlace.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/menus/settings/SettingsSaved.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <map>

using engine::Vector3;

namespace {

struct Hunter : AfterStory {
    explicit Hunter(const std::string& place) : AfterStory({.Scene = "Game"}, {.Enemies = true}) { Arrive(place); }
    void Arrive(const std::string& place) {
        GoDown(place);
        Seconds(1);
    }
    actions::Movement& Body() { return *GetWorld().Find<actions::Movement>(); }
    std::vector<enemies::IIndependentEnemyManager*> Enemies() {
        return Get<enemies::IndependentEnemyCollector>().GetEnemies();
    }
    // The nearest of a kind.
    engine::SceneObject& Find(const std::string& uid) {
        engine::SceneObject* nearest = nullptr;
        float least = 1e9f;
        for (const auto* each : Enemies())
            if (const float way = Distance(each->GetPosition(), Body().Position());
                each->GetUid() == uid && way < least)
                nearest = each->SceneObject(), least = way;
        if (!nearest) throw std::runtime_error("nobody like " + uid + " lives here");
        return *nearest;
    }
    engine::SceneObject& Make(const std::string& uid, Vector3 at, float yaw) {
        return *Get<enemies::IIndependentEnemyFabric>().Create(uid, at, {0, yaw, 0}, true);
    }
    void LookAt(Vector3 point) {
        Body().ForceRotateTo(point);
        Frames(2);
    }
    void Stand(const engine::SceneObject& before, Vector3 at) {  // seen from there
        const Vector3 place = before.GetTransform().Position();
        Body().SetPosition(place + at + Vector3{0, 1, 0});
        Frames(3);
        LookAt(place + Vector3{0, 0.4f, 0});
    }
    void Hold(const std::string& weapon) {  // he strikes only when he is told to
        Get<app::GameSettings>().SetAttackMode(actions::EAttackMode::Advanced);
        Get<menus::SettingsSaved>().Fire();
        items::IStorage& belt = Get<items::PlayerBackpacksManager>().GetBeltStorage();
        belt.At(0).Reset();
        belt.At(0).Put(*Get<items::Items>().Get(weapon), 1);
        belt.Fire();
        Seconds(0.9);
    }
    void Strike() { Tap("UIControll/Action", 1.3); }
    static float Health(const engine::SceneObject& enemy) { return enemy.Get<creatures::IEnemyHealth>()->Health(); }
};

}  // namespace

TEST(Beasts, AViperGuardsWhatItLiesBeside) {
    Hunter game("Loc_Start");
    const engine::Ref<engine::SceneObject> viper = &game.Find("Snake");
    game.Hold("WoodenSpear");
    game.Stand(*viper, {0, 0, -4.5f});
    game.Screenshot("beasts-viper-asleep");
    game.Stand(*viper, {0.4f, 0, -2.2f});
    game.Seconds(1.2);
    game.Screenshot("beasts-viper-risen");
    for (int blows = 0; blows < 12 && game.Health(*viper) > 0; ++blows) {
        game.LookAt(viper->GetTransform().Position() + Vector3{0, 0.4f, 0});
        game.Strike();
        if (blows == 2) game.Screenshot("beasts-viper-fights");
    }
    EXPECT_EQ(0, game.Health(*viper));
    game.Seconds(2);
    game.LookAt(viper->GetTransform().Position());
    game.Seconds(0.3);
    game.Screenshot("beasts-viper-dead");
    auto* remains = viper->GetBelow<loot::DropContainerComponent>();
    ASSERT_TRUE(remains);
    game.Tap("UIControll/Interaction", 1.5);
    game.Screenshot("beasts-viper-looted");
}

TEST(Beasts, WolvesHuntInPairsAndFollowABait) {
    Hunter game("Loc_Resources");
    engine::SceneObject& wolf = game.Find("Wolf");
    game.Hold("Bait");
    wolf.GetTransform().SetEulerAngles({0, 180, 0});
    game.Stand(wolf, {3, 0, -12});
    int shot = 0;
    for (int i = 0; i < 12; ++i) {
        game.LookAt(wolf.GetTransform().Position() + Vector3{0, 0.6f, 0});
        game.Screenshot("beasts-t" + std::to_string(shot++));
        game.Seconds(0.35);
    }
    game.LookAt(game.Body().Position() + Vector3{8, 1, 8});
    game.Tap("UIControll/Action", 0.1);
    for (int i = 0; i < 24; ++i) {
        const auto* bait = game.GetWorld().Find<creatures::BaitEnemyTarget>();
        printf("bait %d %.1f wolf %.1f\n", bait != nullptr,
               bait ? Distance(bait->GetPosition(), wolf.GetTransform().Position()) : 0,
               Distance(game.Body().Position(), wolf.GetTransform().Position()));
        game.LookAt(wolf.GetTransform().Position() + Vector3{0, 0.6f, 0});
        game.Screenshot("beasts-t" + std::to_string(shot++));
        game.Seconds(0.5);
    }
}
