#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Transform.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModels.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/places/MapLocationsProhibitedPlacesManager.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

std::string told;

struct Beast final : Component, enemies::IIndependentEnemyManager, creatures::IEnemyModel, creatures::IEnemyHealth {
    void Inject(ui::Pause&) { told += "services "; }
    const std::shared_ptr<creatures::EnemyModel>& Model() const override { return _model; }
    void SetModel(std::shared_ptr<creatures::EnemyModel> model) override { _model = model, told += "model "; }
    float Health() const override { return _health; }
    void SetHealth(float health) override { _health = health, told += "health" + std::to_string(int(health)) + " "; }
    std::string GetUid() const override { return _model->Uid; }
    void Init() override { told += "init "; }
    bool IsDead() const override { return false; }
    Vector3 GetPosition() const override { return GetTransform().Position(); }
    bool IsAggressive() const override { return false; }
    engine::SceneObject* SceneObject() const override { return &Object(); }
    void SetPause(bool isPause) override { told += isPause ? "paused " : "free "; }
    world::LocationInteractionObject* LocationInteractionObject() const override { return nullptr; }

    std::shared_ptr<creatures::EnemyModel> _model;
    float _health = 0;
};

}  // namespace

COMPONENT(Beast)

TEST(IndependentEnemyFabric, MakesAnEnemyReadyToLive) {
    Play game({.Scene = "Game"});
    const TestFolder folder;
    folder.Write("templates/Enemy/WolfBody.json", R"({ "components": ["Beast"] })");
    game.GetWorld().Get<Resources>().SetFolder(folder);
    game.Get<creatures::EnemyModels>().GetAll().push_back({"Marmot", {{.MaxHP = 130, .Prefab = "WolfBody"}}});
    auto& fabric = game.Get<enemies::IIndependentEnemyFabric>();

    game.Get<ui::Pause>().Fire(true);
    SceneObject* wolf = fabric.Create("Marmot", Vector3{0, 5000, 0}, Vector3{0, 90, 0}, true);
    ASSERT_TRUE(wolf);
    EXPECT_EQ("services model health130 init paused ", std::exchange(told, ""));
    EXPECT_EQ("Marmot", wolf->Get<Beast>()->GetUid());
    EXPECT_EQ(5000, wolf->GetTransform().Position().y) << "there is no ground below";
    EXPECT_NEAR(90, wolf->GetTransform().EulerAngles().y, 0.01f);

    const Vector3 high = game.At("Balloon").GetTransform().Position();
    EXPECT_LT(fabric.Create("Marmot", high, true)->GetTransform().Position().y, high.y);
    EXPECT_EQ(130, fabric.GetEnemyModel("Marmot")->MaxHP);

    world::MapLocationsProhibitedPlacesManager::Places->push_back({{50, 0, 50}, 5});
    EXPECT_FALSE(fabric.Create("Marmot", {51, 20, 50}, false));
    EXPECT_FALSE(fabric.Create("Ghost", {}, false));
}
