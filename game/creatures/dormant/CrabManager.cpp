#include "game/creatures/dormant/CrabManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/creatures/dormant/Brains.h"
#include "game/creatures/managers/EnemyManagerSignals.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/LevelSignals.h"

namespace creatures {

CrabManager::CrabManager(CrabManagerNeeds needs) : CrabManagerNeeds(needs) {}
CrabManager::~CrabManager() = default;

std::string CrabManager::GetUid() const { return GetTruncateUid() + std::to_string(_id); }
std::string CrabManager::GetTruncateUid() const { return _model ? _model->Uid : ""; }

void CrabManager::Initialiaze(engine::SceneObject& body, std::shared_ptr<EnemyModel> model) {
    _model = std::move(model);
    _obj = &body, _id = body.Id();
    _brain = std::make_unique<CrabBrain>(body, _model);
}
void CrabManager::StartEnemy() { _analytics.Event("fight.start"); }
void CrabManager::SetPause(bool isPause) { _brain->SetPause(isPause); }
void CrabManager::Destroy() { _brain->Destroy(); }

void CrabManager::DoDamage(float damage) {
    _isAggressiveNow = true;
    if (!_brain->Damage(damage)) return;
    if (auto* loot = _obj ? _obj->Get<loot::DropContainerComponent>() : nullptr) loot->SetEnabled(true);
    _enemyDestroy.Fire(*this, false);
    _isAggressiveNow = false;
    _addExperience.Fire(player::ExpType::Monster);
}

}  // namespace creatures

SERVICE(creatures::CrabManager)
