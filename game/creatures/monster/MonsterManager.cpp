#include "game/creatures/monster/MonsterManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/creatures/monster/MonsterBrainTree.h"
#include "game/creatures/monster/MonsterSummoner.h"
#include "game/creatures/table/EnemyModel.h"

#include <algorithm>

namespace creatures {

std::unique_ptr<IEnemyController> MonsterManager::CreateMonsterController(engine::SceneObject& root,
                                                                          std::shared_ptr<EnemyModel> model) {
    _root = &root;
    const float health = GetHealth(model->MaxHP);
    _health = 0;  // if it dies here, the next one is whole
    return std::make_unique<MonsterBrainTree>(root, std::move(model), health, _random, _monsterDead);
}

float MonsterManager::GetHealth(float max) const {
    constexpr float perSecond = 1;
    const auto away = static_cast<float>(_pause.Now() - _timeRemove);
    return _health <= 0 ? max : std::min(_health + away * perSecond, max);
}

bool MonsterManager::LiesDead() const {
    const auto* body = _root ? _root->Get<IEnemyHealth>() : nullptr;
    return body && body->Health() <= 0;
}
void MonsterManager::RemoveMonster(float health) {
    engine::SceneObject* root = _root.Get();
    if (!root || root->Dying()) return;
    _root = nullptr;
    _health = health;
    _timeRemove = _pause.Now();
    _enemyFabric.Destroy(*root, true);
    _monsterSummoner.Reset();
}

}  // namespace creatures

SERVICE(creatures::MonsterManager)
