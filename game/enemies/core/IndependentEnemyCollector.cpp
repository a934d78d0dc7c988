#include "game/enemies/core/IndependentEnemyCollector.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyContainer.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/world/places/ILocationInteractionsProxy.h"

namespace enemies {

bool IndependentEnemyCollector::Enemy::Lives() const { return Object && !Object->Dying() && Manager; }

IndependentEnemyCollector::IndependentEnemyCollector(IndependentEnemyDyed& dyed, IndependentEnemyDespawned& despawned,
                                                     IndependentEnemyContainer& container,
                                                     world::ILocationInteractionsProxy& interactions)
    : _container(container), _interactions(interactions) {
    const auto remove = [this](creatures::IEnemyModel&, engine::SceneObject& enemy) { RemoveEnemy(enemy); };
    dyed.Listen(this, remove);
    despawned.Listen(this, remove);
}

void IndependentEnemyCollector::EnemyCreate(engine::SceneObject& enemy) {
    auto* manager = enemy.Get<IIndependentEnemyManager>();
    if (!manager || !_enemies.try_emplace(enemy.Id(), &enemy, manager).second) return;
    if (auto* sign = manager->LocationInteractionObject()) _interactions.Add(*sign, true);
}
void IndependentEnemyCollector::RemoveEnemy(const engine::SceneObject& enemy) { _enemies.erase(enemy.Id()); }

std::vector<IIndependentEnemyManager*> IndependentEnemyCollector::GetEnemies() const {
    std::vector<IIndependentEnemyManager*> living;
    for (const auto& [id, enemy] : _enemies)
        if (enemy.Lives()) living.push_back(enemy.Manager.Get());
    return living;
}
engine::Transform& IndependentEnemyCollector::GetEnemiesPlace() const { return _container.GetTransform(); }
IIndependentEnemyManager* IndependentEnemyCollector::TryGet(int objectId) const {
    const auto found = _enemies.find(objectId);
    return found != _enemies.end() && found->second.Lives() ? found->second.Manager.Get() : nullptr;
}

}  // namespace enemies

SERVICE(enemies::IndependentEnemyCollector)
