#include "game/enemies/core/IndependentEnemyFabric.h"

#include "engine/container/Service.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/assets/ResourceManager.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/table/IEnemyModels.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/enemies/kinds/GateEnemyManager.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/places/MapLocationsProhibitedPlacesManager.h"

namespace enemies {

IndependentEnemyFabric::IndependentEnemyFabric(IndependentEnemyFabricNeeds needs) : IndependentEnemyFabricNeeds(needs) {
    _pause.Listen(this, [this](bool isPause) { _pauseNow = isPause; });
}

std::shared_ptr<creatures::EnemyModel> IndependentEnemyFabric::GetEnemyModel(const std::string& uid) const {
    return _enemyModels.GetModel(uid, _experienceManager.PlayerLevel());
}

engine::Vector3 IndependentEnemyFabric::DownPosition(const engine::Physics& physics, engine::Vector3 position) {
    const engine::Ray down{position + engine::Vector3{0, 0.1f, 0}, {0, -1, 0}};
    const engine::Hit ground = physics.Ray(down, {.Length = 50, .Mask = engine::Layers::All(), .Triggers = false});
    return ground ? ground.Point : position;
}

engine::SceneObject* IndependentEnemyFabric::Create(const std::string& uid, engine::Vector3 position,
                                                    bool downPosition) {
    const auto model = GetEnemyModel(uid);
    return Create(uid, model && !model->Prefab.empty() ? model->Prefab : uid, position, downPosition);
}

engine::SceneObject* IndependentEnemyFabric::Create(const std::string& uid, engine::Vector3 position,
                                                    engine::Vector3 eulerRotation, bool downPosition) {
    engine::SceneObject* enemy = Create(uid, position, downPosition);
    if (enemy) enemy->GetTransform().SetLocalEulerAngles(eulerRotation);
    return enemy;
}

engine::SceneObject* IndependentEnemyFabric::Create(const std::string& uid, const std::string& templateName,
                                                    engine::Vector3 position, bool downPosition) {
    const auto model = GetEnemyModel(uid);
    const auto body = model ? _resources.GetPrefab(app::ResourceFolders::Enemy, templateName) : nullptr;
    if (!body) return nullptr;
    if (downPosition) position = DownPosition(_physics, position);
    const bool isGate = body->Object().Get<GateEnemyManager>();  // it bars the way, whatever was built there
    if (!isGate && world::MapLocationsProhibitedPlacesManager::IsPlaceProhibited(position)) return nullptr;
    engine::SceneObject& enemy = engine::Instantiate(
        _container, body->Object(), {.Parent = &_collector.GetEnemiesPlace().Object(), .Position = position});

    if (auto* holder = enemy.Get<creatures::IEnemyModel>()) holder->SetModel(model);
    if (auto* health = enemy.Get<creatures::IEnemyHealth>()) health->SetHealth(model->MaxHP);
    if (auto* manager = enemy.Get<IIndependentEnemyManager>()) {
        manager->Init();
        manager->SetPause(_pauseNow);
    }
    _collector.EnemyCreate(enemy);
    return &enemy;
}

}  // namespace enemies

SERVICE(enemies::IndependentEnemyFabric)
