#include "game/creatures/dormant/BaseEnemyManager.h"

#include "engine/animation/Animator.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/weapons/DamageView.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/LevelSignals.h"

#include <algorithm>

namespace creatures {

constexpr const char* Shark = "Shark";  // which nobody counts as a fight

std::string BaseEnemyManager::GetUid() const { return GetTruncateUid() + std::to_string(_id); }
std::string BaseEnemyManager::GetTruncateUid() const { return _model ? _model->Uid : ""; }

void BaseEnemyManager::Initialiaze(engine::SceneObject& body, std::shared_ptr<EnemyModel> model) {
    _model = std::move(model);
    _obj = &body, _id = body.Id();
    _move = body.Get<IEnemyMove>(), _attack = body.Get<IEnemyAttack>();
    _damageable = body.Get<actions::DamageView>();
    _currentHp = _model->MaxHP;
    _actionDone.Listen(this, &BaseEnemyManager::OnActionDone);
}
void BaseEnemyManager::StartEnemy() {
    if (_model->Uid != Shark) _analytics.Event("fight.start");
    _isDie = false;
    _markerForSequence = 0;
    if (_move) _move->SetUid(GetUid());
    if (_attack) _attack->SetUid(GetUid());
    if (_damageable) _damageable->SetModel(*_model);
    _enemyCreate.Fire(*this);
    ActionStart();
}
void BaseEnemyManager::SetPause(bool isPause) {
    if (_move) _move->SetPause(isPause);
    if (_attack) _attack->SetPause(isPause);
}

void BaseEnemyManager::OnActionDone(const std::string& uid, TypeEndAction end) {
    const auto step = std::ranges::find(_sequence, _markerForSequence, &Step::Id);
    if (uid != GetUid() || step == _sequence.end()) return;
    _markerForSequence = end == TypeEndAction::Done   ? step->TranstionWhenDone
                         : end == TypeEndAction::Fail ? step->TranstionWhenFail
                                                      : step->TranstionWhenAddAction;
    ActionStart();
}

void BaseEnemyManager::DoDamage(float damage) {
    if (_isDie) return;
    if (_model->Uid != Shark && !std::exchange(_isAlreadyPlayerKickUs, true)) _analytics.Event("fight.counterattack");
    _currentHp -= damage;
    if (_currentHp <= 0) return OnDie();
    if (_currentHp >= 0.99f * _model->MaxHP) _currentHp = _model->MaxHP;
    if (damage > 0 && _damageable) _damageable->OnDamage();
}
void BaseEnemyManager::OnDie() {
    _isDie = true;
    if (auto* loot = _obj->Get<loot::DropContainerComponent>()) loot->SetEnabled(true);
    _obj->SetLayer("DropContainer");
    _obj->SetTag("DropContainer");
    _enemyDestroy.Fire(*this, false);
    _addExperience.Fire(engine::Contains(_model->Uid, "Bot") ? player::ExpType::Enemy : player::ExpType::Monster);
    _enemyFabric.Destroy(*_obj, true);
}

void UniversalMove::StartAnimation(const std::string& trigger, engine::Callback<> endAnimation) {
    if (_isStop) return;
    _endAnimation = std::move(endAnimation);
    if (auto* animator = Get<engine::Animator>()) animator->Fire(trigger);
}
void UniversalMove::EndAnimation() {
    if (!_isStop) std::exchange(_endAnimation, {})();
}
void UniversalMove::SetPause(bool isPause) {
    if (auto* animator = Get<engine::Animator>()) animator->SetSpeed(isPause ? 0 : 1);
}

void UniversalAttack::PlaySound(const std::string& clip) {
    const auto sound = GetWorld().Get<engine::Resources>().Get<engine::AudioClip>(clip);
    if (auto* voice = Get<engine::AudioSource>(); voice && sound) voice->PlayOnce(sound);
}

}  // namespace creatures

COMPONENT(creatures::UniversalMove)
COMPONENT(creatures::UniversalAttack)
