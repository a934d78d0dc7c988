#include "game/creatures/components/Mortal.h"

#include "engine/physics/Character.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/components/MortalEnemyDead.h"
#include "game/creatures/monster/MonsterManager.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/IEnemyDropContainer.h"
#include "game/ui/alerts/AlertSignals.h"

namespace creatures {

void Mortal::Initialize(IMortalAnimation& animation) {
    _animation = &animation;
    _needs->_monsterUnderground.Listen(this, [this](bool underground, engine::SceneObject* who) {
        if (who == &Object()) _underground = underground;
    });
}
void Mortal::SetModel(std::shared_ptr<EnemyModel> model) {
    _row = std::move(model);
    DamageView::SetModel(*_row);
    _maxHealth = _row->MaxHP;
}

bool Mortal::Damage(float damage) {
    if (!Enabled() || _underground || _health <= 0) return false;
    _health -= damage;
    _animation->GetHit();
    if (_health <= 0) return Die(), true;
    _needs->_anxietyMax.Fire(true);
    OnDamage();
    return false;
}

void Mortal::Die() {
    Object().SetLayer("Ignore Raycast");  // nobody aims at it any more
    _diedAt = _needs->_pause.Now();
    PlayRandom(_dieSounds);
    _needs->_enemyDead.Fire(_row ? _row->Uid : "");
    _animation->Die();
    _needs->_anxietyDrop.Fire(_timeForRemoving);
    _needs->_alertsShow.Fire("MonsterDestroy");
}

// While he looks into the remains, fights rest: the time until they vanish stands still.
void Mortal::Update() {
    if (_health > 0 || _diedAt == 0 || _needs->_pause.Rests()) return;
    const double dead = _needs->_pause.Now() - _diedAt;
    if (!_isLoot && dead >= _timeForDying) ActivateDropCollider();
    if (dead >= _timeForRemoving && _row && _row->Uid == MonsterManager::MonsterUID)
        _needs->_monsterManager.RemoveMonster(_health);
}

void Mortal::ActivateDropCollider() {
    _isLoot = true;
    for (auto* each : Object().GetAllBelow<engine::Collider>(engine::Inactive::Include)) {
        each->SetEnabled(false);
        each->Object().SetLayer("Default");
    }
    if (auto* loot = Object().GetBelow<enemies::IEnemyDropContainer>()) {
        loot->Create(_row ? _row->ContainerId : "");
        return;
    }
    CreateWink();
    CreateMarkerForPickUp();
    for (auto* each : Object().GetAll<engine::Collider>())
        if (!dynamic_cast<engine::Character*>(each)) each->SetEnabled(true);
    Object().SetTag("DropContainer");
    Object().SetLayer("DropContainer");
}

}  // namespace creatures

COMPONENT(creatures::Mortal)
