#include "game/enemies/dormant/AnimalEnemyManager.h"

#include "engine/animation/Wanderer.h"
#include "engine/navigation/PathAgent.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/IndependentEnemyDropContainer.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/quests/actors/EnemyGroup.h"
#include "game/world/places/LocationInteractionObject.h"

namespace enemies {

void AnimalEnemyManager::Init() {
    _model = Get<creatures::IEnemyModel>();
    _wanderer = Object().GetBelow<engine::Wanderer>();
    _sign = &world::LocationInteractionObject::AddTo(Object(), "", world::MapMarkerType::Enemy);
    _needs->_playerDoesDamage.Listen(this, &AnimalEnemyManager::OnPlayerDamage);
    _needs->_fightPause.Rests().Watch(this, &AnimalEnemyManager::SetPause);
}
std::string AnimalEnemyManager::GetUid() const { return _model && _model->Model() ? _model->Model()->Uid : ""; }
engine::Vector3 AnimalEnemyManager::GetPosition() const { return GetTransform().Position(); }
world::LocationInteractionObject* AnimalEnemyManager::LocationInteractionObject() const { return _sign.Get(); }
void AnimalEnemyManager::SetPause(bool isPause) {
    if (_wanderer) _wanderer->SetEnabled(!isPause);
}
void AnimalEnemyManager::SetModel(std::shared_ptr<creatures::EnemyModel> model) {
    if (_model && _model->Model()) _model->SetModel(std::move(model));
}
void AnimalEnemyManager::SetHealth(float health) {
    if (_wanderer) _wanderer->SetHealth(health);
}

void AnimalEnemyManager::OnPlayerDamage(engine::SceneObject* hit, float damage) {
    if (!_isDead && hit == &Object() && _wanderer && _wanderer->Damage(damage)) EnemyIsDead();
}
void AnimalEnemyManager::EnemyIsDead() {
    _isDead = true;
    _needs->_statisticsAdd.Fire("enemy.dead." + GetUid(), 1);
    if (const auto* group = Get<quests::EnemyGroup>()) _needs->_statisticsAdd.Fire("enemy.dead.group." + group->Uid, 1);
    if (_model) _needs->_enemyDyed.Fire(*_model, Object());
    _sign->FireDestroy();
    GetWorld().Get<engine::Later>().In(this, 1, &AnimalEnemyManager::CreateDropContainer, engine::Timing::Real);
}
void AnimalEnemyManager::CreateDropContainer() {
    if (auto* body = Object().GetBelow<engine::Body>()) body->SetKinematic(true);
    for (auto* part : Object().GetAllBelow<engine::Collider>()) part->SetEnabled(false);
    auto* loot = Object().GetBelow<IndependentEnemyDropContainer>();
    if (loot && _model && _model->Model()) loot->Create(_model->Model()->ContainerId);
}

float AnimalMover::GetRemainingDistance() const { return Distance(GetTransform().Position().xz(), _endPoint.xz()); }
float AnimalMover::GetMyRadius() const { return _agent->Radius; }

}  // namespace enemies

COMPONENT(enemies::AnimalEnemyManager)
COMPONENT(enemies::AnimalMover)
