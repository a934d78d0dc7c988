#include "game/creatures/managers/EnemyManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/dormant/Brains.h"
#include "game/creatures/managers/EnemyManagerSignals.h"
#include "game/creatures/monster/MonsterManager.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/LevelSignals.h"
#include "game/world/places/LocationInteractionObject.h"

namespace creatures {

EnemyManager::EnemyManager(EnemyManagerNeeds needs) : EnemyManagerNeeds(needs) {}
EnemyManager::~EnemyManager() = default;

std::string EnemyManager::GetUid() const { return GetTruncateUid() + std::to_string(_id); }
std::string EnemyManager::GetTruncateUid() const { return _model ? _model->Uid : ""; }

void EnemyManager::Initialiaze(engine::SceneObject& body, std::shared_ptr<EnemyModel> model) {
    _model = std::move(model);
    _obj = &body, _id = body.Id();
    if (_model->Uid != MonsterManager::MonsterUID) {
        _brain = MakeSmallBrain(body, _model);
        return;
    }
    _sign = body.Get<world::LocationInteractionObject>();
    _brain = _monsterManager.CreateMonsterController(body, _model);
}
void EnemyManager::StartEnemy() {
    _analytics.Event("fight.start");
    _enemyCreate.Fire(*this);
}
void EnemyManager::SetPause(bool isPause) {
    if (_brain) _brain->SetPause(isPause);
}
void EnemyManager::DoDamage(float damage) {
    if (_brain && _brain->Damage(damage)) OnDie();
}
void EnemyManager::Destroy() {
    if (_brain) _brain->Destroy();
}

void EnemyManager::OnDie() {
    if (_sign) _sign->FireDestroy();
    if (auto* loot = _obj ? _obj->Get<loot::DropContainerComponent>() : nullptr) loot->SetEnabled(true);
    _enemyDestroy.Fire(*this, false);
    const std::string uid = GetTruncateUid(), kind = uid.substr(0, uid.find('.'));
    _addExperience.Fire(engine::Contains(uid, "Bot") ? player::ExpType::Enemy : player::ExpType::Monster);
    if (!kind.empty()) _statisticsAdd.Fire("kill." + kind, 1);
    _isAggressiveNow = false;
}

}  // namespace creatures

SERVICE(creatures::EnemyManager)
