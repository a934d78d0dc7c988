#include "game/player/health/PlayerStatusManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/actions/places/PlayerSounds.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/items/consuming/Consume.h"
#include "game/items/table/Item.h"
#include "game/offers/perks/PerkNames.h"
#include "game/offers/perks/PerksManager.h"
#include "game/player/health/ArmorDamageReduction.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/scales/ScaleSignals.h"

#include <algorithm>

namespace player {

namespace {

constexpr double LeastShare = 0.1;  // of every hit, whatever protects

}  // namespace

PlayerStatusManager::PlayerStatusManager(PlayerStatusManagerNeeds needs)
    : PlayerStatusManagerNeeds(needs), _movement(_body) {
    _damage.Listen(this, &PlayerStatusManager::OnDamage);
    _effectDamage.Listen(this, &PlayerStatusManager::OnEffectDamage);
    _consume.Listen(this, [this](const items::Item& item) { _characteristicChanged.Fire(item.Uid.Uid + ".on"); });
    _unLoadLevel.Listen(this, &PlayerStatusManager::Dispose);
}
void PlayerStatusManager::Dispose() {
    _damage.Unlisten(this);
    _effectDamage.Unlisten(this);
    _consume.Unlisten(this);
    _unLoadLevel.Unlisten(this);
}

void PlayerStatusManager::OnDamage(bool isActiveDamage, const std::string& kind, int amount) {
    if (amount == 0 || app::SaveFlags::SandboxEnabled) return;
    const double armor = isActiveDamage ? _armorDamageReduction.GetDamageReduction() : 0,
                 perk = 1 - offers::PerksManager::GetCurrentCoef(offers::PerkNames::Unbreakable),
                 share = std::max(1 - armor - perk, LeastShare);
    _health.Change(-std::max(engine::RoundToInt(static_cast<float>(share) * static_cast<float>(amount)), 1), kind);
    if (!isActiveDamage) return;
    _replaceSignals.ResetReplace.Fire();
    PlayHit();
}
void PlayerStatusManager::PlayHit() const {
    if (!_movement || !_movement->Sounds() || _health.GetCurrent() <= 0) return;
    _movement->Sounds()->GetHit(_health.GetCurrent() <= _health.GetMax() * _movement->HardDamagePercent());
}

void PlayerStatusManager::OnEffectDamage(const std::string& kind, int amount) {
    if (app::SaveFlags::SandboxEnabled) return;
    _settings.HandleVibration();
    _onStatisticsAdd.Fire("player.damage." + engine::Lower(kind), amount);
}

void PlayerStatusManager::Tick() {
    _status.Hunger().TimerAdv += _clock.Delta();
    _status.Thirst().TimerAdv += _clock.Delta();
}

}  // namespace player

SERVICE(player::PlayerStatusManager)
