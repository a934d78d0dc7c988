#include "game/creatures/monster/MonsterSummoner.h"

#include "engine/animation/AnimatorController.h"
#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/creatures/monster/GeyserGenerator.h"
#include "game/creatures/monster/MonsterBanner.h"
#include "game/creatures/monster/MonsterManager.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/monster/PlaceForMonster.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/creatures/noise/NoiseSettings.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/world/places/MapLocationManager.h"

#include <algorithm>

namespace creatures {

MonsterSummoner::MonsterSummoner(MonsterSummonerNeeds needs) : MonsterSummonerNeeds(needs) {
    _anxietyChange.Listen(this, [this](float anxiety, bool) { OnAnxietyChange(anxiety); });
    _anxietyDrop.Listen(this, [this](float) { OnAnxietyDrop(); });
    _monsterDead.Listen(this, [this](EnemyModel&, engine::SceneObject*) {
        _isDead = true;
        TellAway();
    });
}

// --- It hears ---

void MonsterSummoner::OnAnxietyChange(float anxiety) {
    const bool isFull = anxiety >= _noise.MaxAnxiety;
    if (!isFull && !IsLiving()) _banner.Hide();
    if (world::MapLocationManager::IsBaseNow || *world::MapLocationManager::CurrentLocation == "Loc_SweetWater") return;
    _summonMonster = anxiety >= ANXIETY_SUMMON;
    if (isFull && !IsLiving()) _banner.Show("MonsterAttack");
}
void MonsterSummoner::OnAnxietyDrop() {
    _summonMonster = false;
    if (_summoning) {
        _summoning.reset();
        TellAway();
    }
    if (!IsLiving()) _banner.Hide();
}

// --- It comes ---

void MonsterSummoner::Tick() {
    constexpr int every = 30;
    if (_pause.Rests()) return;
    if (_summoning && !_summoning->IsPrepared && _pause.Now() >= _summoning->At - 0.5) {
        _summoning->IsPrepared = true;
        _enemyFabric.Prepare(MonsterManager::MonsterUID);
    }
    if (_summoning && _pause.Now() >= _summoning->At) CreateMonster();
    if (_clock.Frame() % every || !_summonMonster || _summoning || _body || world::MapLocationManager::IsBaseNow ||
        app::BlockMechanicsService::IsBlocked(app::EMechanic::Noise))
        return;
    SummonMonster();
}

void MonsterSummoner::SummonMonster() {
    constexpr float radius = 2;
    constexpr double seconds = 1;
    engine::Quaternion rotation;
    const auto place = _placeForMonster.GetPositionOnSand(_placeForMonster.GetTowardsTarget(rotation));
    if (_placeForMonster.RestrictedArea(place, radius))
        return engine::Log("Cannot summon monster. Reason: `" + _placeForMonster.RestrictedReason() + "`\n");
    _isTold = true;
    _characteristicChanged.Fire("Monster.appear.on");
    _summoning = {.Place = *place, .Rotation = rotation, .At = _pause.Now() + seconds};
    _geyserGenerator.Create(*place);
    engine::AnimatorController::Get(MonsterManager::MonsterUID);  // a part of it now, the rest in another frame
    _summonMonster = false;
}

void MonsterSummoner::CreateMonster() {
    const Summons summons = *std::exchange(_summoning, {});
    IEnemyManager* monster =
        _enemyFabric.Create(MonsterManager::MonsterUID, summons.Place, summons.Rotation.EulerAngles());
    if (!monster) return TellAway();
    _body = monster->GetObject();
    _isDead = false;
    monster->SetAggressiveNow(true);
    _banner.Show("MonsterSearch");
    _onSummon.Fire(*monster->GetModel());
}

void MonsterSummoner::DecreaseHp(int remaining) {
    IEnemyManager* monster = _body ? _enemyFabric.GetManager(*_body) : nullptr;
    const auto* health = monster ? _body->Get<IEnemyHealth>() : nullptr;
    const float damage = health ? health->Health() - static_cast<float>(remaining) : 0;
    if (damage <= 0) return;
    monster->DoDamage(damage);
    monster->GetModel()->MaxHP = static_cast<float>(remaining);  // so its bar is full until he strikes
}

// --- It is gone ---

void MonsterSummoner::Reset() {
    _body = nullptr;
    TellAway();
}
void MonsterSummoner::TellAway() {
    if (std::exchange(_isTold, false)) _characteristicChanged.Fire("Monster.appear.off");
    _banner.Hide();
}

}  // namespace creatures

SERVICE(creatures::MonsterSummoner)
