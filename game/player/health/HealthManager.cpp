#include "game/player/health/HealthManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/settings/AbTestManager.h"
#include "game/creatures/difficulty/AdaptiveDifficultySignal.h"
#include "game/items/artefacts/FightParametersType.h"
#include "game/items/artefacts/IPlayerParameters.h"
#include "game/offers/perks/PerkNames.h"
#include "game/offers/perks/PerksManager.h"
#include "game/player/death/NearDeathStarter.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/InvulnerableManager.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/hud/HudSignals.h"
#include "game/player/levels/ExpData.h"
#include "game/player/scales/CharacteristicsManager.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/player/skills/SkillEffectsManager.h"

#include <algorithm>
#include <cmath>
#include <cstdint>

namespace player {

// If the game was closed while he lay dead, he still does, until he has chosen how to come back.
HealthManager::HealthManager(HealthManagerNeeds needs)
    : HealthManagerNeeds(needs),
      _current(_saved->Current),
      _state(_playerManager.IsDead() ? State::Dying : State::Alive) {
    _playerParametersRefresh.Listen(this, [this] { RefreshMax(); });
    _onInterfaceInitialized.Listen(this, &HealthManager::SettleIn);
}

// --- The maximum ---

void HealthManager::RefreshMax() {
    if (const app::PlayerJson* player = _playerManager.GetPlayerJson()) RefreshMax(player->Level);
}
void HealthManager::RefreshMax(int level) {
    const float finds = engine::Round(_playerParameters.GetParameter(items::FightParametersType::Health)),
                skill = SkillEffectsManager::GetSkillEffectCoefFromDictionary(SkillEffectType::MaxHP),
                perk = offers::PerksManager::GetCurrentCoef(offers::PerkNames::Strength);
    const int old = std::exchange(
        _max, engine::RoundToInt(static_cast<float>(_expData.HpOnLevel(level)) + (skill + perk - 1) * finds));
    if (!_isRestored) {  // he keeps his share
        const int before = _current;
        if (old != 0 && old != _max)
            _current =
                engine::RoundToInt(static_cast<float>(_max) / static_cast<float>(old) * static_cast<float>(_current));
        _current = std::min(_current, _max);
        if (_current != before) Save();
    }
    AnnounceLow();
}
// At a start level, skills, perks and artefacts raise the maximum one after the other; health stays as it was saved.
void HealthManager::SettleIn() {
    if (std::exchange(_isRestored, false)) _current = std::min(_current, std::max(_max, 1));
}

void HealthManager::AnnounceLow() {
    if (_current == 0 || _max == 0) return;
    _characteristicChanged.Fire(std::int64_t{_current} * 100 / _max > 20 ? "Health.almost.off" : "Health.almost.on");
}

// --- Wounds and cures ---

void HealthManager::Change(int amount, const std::string& kind) {
    if (amount < 0 && CharacteristicsManager::IsImmortal) return;
    if (IsSpared(kind) || _state != State::Alive) return;
    if (_max == 0) RefreshMax();
    if (_max == 0) return;

    const int old = _current;
    _current = std::clamp(_current + amount, 0, std::max(_max, _current));
    AnnounceLow();
    if (_current != old) Save();
    _analyticsRaft.SendHealthChange(kind, amount);
    if (_current < 1)
        Fall(kind);
    else if (amount < 0)
        _effectDamage.Fire(kind, -amount);
}

// Some players can't starve, or not to death.
bool HealthManager::IsSpared(const std::string& kind) const {
    if (kind != PlayerStatus::HUNGER && kind != PlayerStatus::THIRST) return false;
    using enum app::AbTestGroupName;
    const app::AbTestGroupName group = _abTestManager.GetGroupForTest("HungerThirstTest2");
    return group == HungerThirstWithBuff || group == HungerThirstWithIconAndBuff ||
           (group == HungerThirstDownTo50 && _current < 51);
}

// If the game is closed while he is asked whether to live on, he wakes up with the last bit of health.
void HealthManager::Save() {
    _saved->Current = _state == State::Asked ? 1 : _current;
    _saved.Save();
}

// --- Death ---

void HealthManager::Fall(const std::string& kind) {
    _state = State::Asked;
    Save();
    if (kind == "Fall") return OnAnswer(false, kind);
    _nearDeathStarter.CheckUpHealth({this, [this, kind](bool yes) { OnAnswer(yes, kind); }});
}
void HealthManager::OnAnswer(bool yes, const std::string& kind) {
    if (_state != State::Asked) return;  // answered already
    _state = yes ? State::Alive : State::Dying;
    if (yes) {
        Change(_max, "near_death_up");
        _adaptiveDifficultySignal.Fire(creatures::AdaptiveDifficultyTypes::DeathPaid);
        _invulnerableManager.SetInvulnerable();
    } else {
        Save();
        _die.Fire(kind);
    }
}

void HealthManager::Respawn(app::RespawnType type, int level) {
    _isRestored = false;
    RefreshMax(level);
    const player::Respawn* row = _statusesSettings.GetRespawn(type);
    _current = std::max(1, static_cast<int>(std::floor((row ? row->Health : 1) * static_cast<float>(_max))));
    _state = State::Alive;
    Save();
    AnnounceLow();
}

}  // namespace player

SERVICE(player::HealthManager)
