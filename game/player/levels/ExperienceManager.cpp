#include "game/player/levels/ExperienceManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/offers/perks/PerkNames.h"
#include "game/offers/perks/PerksManager.h"
#include "game/player/hud/UIHudStatusBar.h"
#include "game/player/levels/ExpData.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/LevelSignals.h"
#include "game/player/levels/LevelUpManager.h"
#include "game/player/skills/SkillEffectsManager.h"

#include <algorithm>
#include <cmath>

namespace player {
namespace {

float Multiplier(ExpType type) {
    auto skill = [](SkillEffectType effect) { return SkillEffectsManager::GetSkillEffectCoefFromDictionary(effect); };
    switch (type) {
        case ExpType::Loot:
            return skill(SkillEffectType::ResExp) + offers::PerksManager::GetCurrentCoef(offers::PerkNames::Readiness) -
                   1;
        case ExpType::Enemy:
        case ExpType::Monster:
            return skill(SkillEffectType::ExpFight);
        case ExpType::Craft:
            return skill(SkillEffectType::BuildExp);
        default:
            return 1;
    }
}

}  // namespace

ExperienceManager::ExperienceManager(ExperienceManagerNeeds needs) : ExperienceManagerNeeds(needs) {
    _addExperience.Listen(this, &ExperienceManager::AddExperience);
    _addQuantityExperience.Listen(this, &ExperienceManager::AddQuantityExperience);
}
void ExperienceManager::Initialize() {
    Player().Level = std::min(Player().Level, LastStoredLevel());
    _view.SetLevel(PlayerLevel());
    _levelUpManager.LevelUp(PlayerLevel() - 1, false);
    ShowProgress();
    _onLanguageChanged.Listen(this, &ExperienceManager::ShowProgress);
}

// --- What there is ---

app::PlayerJson& ExperienceManager::Player() const { return *_playerManager.GetPlayerJson(); }
int ExperienceManager::LastStoredLevel() const { return _expData.LevelMax() - 1; }
int ExperienceManager::PlayerLevel() const {
    return _playerManager.GetPlayerJson() ? std::min(Player().Level + 1, _expData.LevelMax()) : 1;
}
bool ExperienceManager::IsAtTop() const { return PlayerLevel() >= _expData.LevelMax(); }
float ExperienceManager::ExperienceForLevel() const { return static_cast<float>(_expData.ForLevel(Player().Level)); }
int ExperienceManager::CurrentExperience() const { return engine::RoundToInt(Player().CurrentExpirience); }
int ExperienceManager::GetAmountExperience(ExpType type) const { return _expData.ExpForType(type, PlayerLevel() - 1); }
int ExperienceManager::NeedExpForGetLevel(int level) const {
    const int now = PlayerLevel();
    return level < now ? 0 : _expData.ExpForLevel(now, level - now) - CurrentExperience();
}

// --- Experience ---

void ExperienceManager::AddExperience(ExpType type) {
    if (app::SaveFlags::SandboxEnabled) return;
    const int base = type == ExpType::LevelUp ? _expData.ExpForLevelUp(CurrentExperience(), Player().Level)
                                              : _expData.ExpForType(type, Player().Level);
    const float earned = Multiplier(type) * static_cast<float>(base) + _rest;
    const int whole = static_cast<int>(std::floor(earned));
    _rest = earned - static_cast<float>(whole);  // a find is worth 1, and a perk adds less than that
    AddQuantityExperience(whole);
}
void ExperienceManager::AddQuantityExperience(int amount) {
    Show(amount);
    AddExp(amount);
}
void ExperienceManager::Show(int amount) {
    if (amount >= 1) _view.ShowExpirience(engine::Format("+ {0}", amount));
}

// Level by level, as far as it reaches. At the top the bar stays full, and more is lost.
void ExperienceManager::AddExp(int amount) {
    if (app::SaveFlags::SandboxEnabled) return;
    while (ExperienceForLevel() < static_cast<float>(CurrentExperience() + amount)) {
        const int need = static_cast<int>(ExperienceForLevel()) - CurrentExperience();
        if (need == 0) break;
        SetCurrentExperience(CurrentExperience() + need);
        amount -= need;
    }
    SetCurrentExperience(CurrentExperience() + amount);
    ShowProgress();
}
void ExperienceManager::SetCurrentExperience(int amount) {
    Player().CurrentExpirience = static_cast<float>(amount);
    if (IsAtTop())
        Player().CurrentExpirience = ExperienceForLevel();
    else if (ExperienceForLevel() <= Player().CurrentExpirience)
        UpLevel();
}

// --- Levels ---

void ExperienceManager::UpLevel() {
    if (Player().Level >= LastStoredLevel()) return;
    const int level = ++Player().Level;
    _levelUpManager.LevelUp(level, true);
    if (level == 4 || level == 6) _analyticsRaft.UpLevel(PlayerLevel());
    const int shown = PlayerLevel();
    SetCurrentExperience(0);
    _view.SetLevel(PlayerLevel());
    _analytics.Event("player.level.up", engine::EventData{{"Level", engine::ToText(shown)}});
    _statisticsAdd.Fire("LevelUp." + engine::ToText(shown), 1);
}
void ExperienceManager::SetPlayerLevel(int level) {
    if (level <= PlayerLevel()) return;
    Player().Level = level - 1;
    Player().CurrentExpirience = 0;
    _levelUpManager.LevelUp(level - 1, true);
    _view.SetLevel(PlayerLevel());
    ShowProgress();
}

void ExperienceManager::ShowProgress() {
    _view.SetProgress(static_cast<float>(CurrentExperience()) / ExperienceForLevel());
    _view.SetExtProgress(CurrentExperience(), static_cast<int>(ExperienceForLevel()));
}

}  // namespace player

SERVICE(player::ExperienceManager)
