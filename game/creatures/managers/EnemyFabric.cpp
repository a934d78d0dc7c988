#include "game/creatures/managers/EnemyFabric.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/physics/Character.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"
#include "engine/time/Later.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/dormant/CrabManager.h"
#include "game/creatures/managers/EnemyManager.h"
#include "game/creatures/managers/EnemyManagerSignals.h"
#include "game/creatures/managers/Managers.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/table/IEnemyModels.h"
#include "game/enemies/core/IndependentEnemyContainer.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/world/places/ILocationInteractionsProxy.h"
#include "game/world/places/LocationInteractionObject.h"

#include <stdexcept>

namespace creatures {

// --- They come ---

IEnemyManager* EnemyFabric::Create(const std::string& uid, engine::Vector3 point, engine::Vector3 angle) {
    const auto model = _enemy.GetModel(uid, _experienceManager.PlayerLevel());
    const auto prefab = model ? _resources.GetPrefab(app::ResourceFolders::Enemy, uid) : nullptr;
    if (!prefab) {
        engine::LogError("Не найдена модель врага " + uid);
        return nullptr;
    }
    const std::shared_ptr<IEnemyManager> manager = MakeManager(uid);
    engine::SceneObject& root = engine::Instantiate(_di, prefab->Object(), {.Parent = &_enemyContainer.Object()});
    root.SetTag("Enemy");
    root.SetLayer("Enemy");
    engine::SceneObject& body = *root.Children().front();
    const auto* capsule = body.Get<engine::Character>();
    body.GetTransform().SetPlace(point + engine::Vector3::Up() * (capsule ? capsule->Height() / 2 : 0),
                                 engine::Quaternion::Euler(angle));

    // The sign on the map comes first: else the loot would add another kind of sign.
    auto& sign = world::LocationInteractionObject::AddTo(body, "Didive", world::MapMarkerType::Enemy);
    MakeLoot(body, model->ContainerId);
    _locationInteractionsProxy.Add(sign, true);

    manager->Initialiaze(body, model);
    Register(body, manager);
    manager->StartEnemy();
    if (_pause.Rests()) manager->SetPause(true);
    return manager.get();
}

void EnemyFabric::Prepare(const std::string& uid) { _resources.GetPrefab(app::ResourceFolders::Enemy, uid); }

void EnemyFabric::MakeLoot(engine::SceneObject& body, const std::string& container) {
    if (container.empty()) return;
    auto& loot = body.Add<loot::DropContainerComponent>();
    loot.Uid = container;
    loot.SetEnabled(false);  // until it is dead
    _containerManager.CreateContainer(loot);
    loot.Gone.Listen(this, [this, body = engine::Ref<engine::SceneObject>(&body)] {
        if (body) Destroy(*body, true);
    });
}

std::shared_ptr<IEnemyManager> EnemyFabric::MakeManager(const std::string& uid) const {
    const EnemyManagerData* row = _managers.Get(uid);
    if (row && (row->Manager == TypeManager::Monster || row->Manager == TypeManager::Spider))
        return _di.Make<EnemyManager>();
    if (row && row->Manager == TypeManager::Crab) return _di.Make<CrabManager>();
    throw std::out_of_range("Не определено создание менеджера врага в EnemyFabric: " +
                            (row ? engine::ToText(row->Manager) : uid));
}

void EnemyFabric::Register(engine::SceneObject& body, std::shared_ptr<IEnemyManager> manager) {
    _enemies[body.Id()] = std::move(manager);
}

// --- They go ---

// At once: its parts have no manager any more.
static void Remove(engine::SceneObject& body) {
    engine::SceneObject& root = body.Parent() ? *body.Parent() : body;
    root.SetActive(false);
    root.Destroy();
}

void EnemyFabric::Destroy(engine::SceneObject& body, bool player) {
    const auto found = _enemies.find(body.Id());
    if (found == _enemies.end()) return;
    const std::shared_ptr<IEnemyManager> manager = found->second;
    _enemies.erase(found);
    body.GetWorld().Get<engine::Later>().In(this, 0, [manager] {});  // it may be in the midst of its own death
    if (auto* sign = manager->GetLocationInteractionObject()) sign->FireDestroy();
    if (player)
        _statisticsInc.Fire("player.enemyKills");
    else
        _enemyDestroy.Fire(*manager, true);
    manager->Destroy();
    Remove(body);
}
void EnemyFabric::DestroyAllEnemies() {
    const auto all = std::exchange(_enemies, {});
    for (const auto& [id, manager] : all) {
        _enemyDestroy.Fire(*manager, true);
        engine::SceneObject* body = manager->GetObject();
        manager->Destroy();
        if (body) Remove(*body);
    }
    _resources.DisposeAllFolder(app::ResourceFolders::Enemy);
}

// --- Who is there ---

IEnemyManager* EnemyFabric::GetManager(const engine::SceneObject& body) const {
    const auto found = _enemies.find(body.Id());
    return found == _enemies.end() ? nullptr : found->second.get();
}
std::vector<IEnemyManager*> EnemyFabric::GetManagers() const {
    std::vector<IEnemyManager*> all;
    for (const auto& [id, manager] : _enemies) all.push_back(manager.get());
    return all;
}
IEnemyManager* EnemyFabric::GetEnemy(const std::string& uid) const {
    for (const auto& [id, manager] : _enemies)
        if (engine::Contains(engine::Lower(manager->GetTruncateUid()), engine::Lower(uid))) return manager.get();
    return nullptr;
}

}  // namespace creatures

SERVICE(creatures::EnemyFabric)
