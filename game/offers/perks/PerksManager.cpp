/*
 * Keeps one factor for each perk, worked out from its saved level and the table's percent, and
 * takes in the cards that PerkAddSignal brings. GetCurrentCoef only reads the stored factors, so a
 * new level has no effect until PerkChange has run for it.
 */
#include "game/offers/perks/PerksManager.h"

#include "engine/container/Service.h"
#include "engine/core/Global.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/offers/perks/PerksData.h"
#include "game/offers/perks/PerksSaver.h"
#include "game/player/skills/SkillEffectsHelper.h"

#include <algorithm>
#include <map>

namespace offers {
namespace {

engine::Global<std::map<PerkNames, float>> coefs;

}  // namespace

PerksManager::PerksManager(PerksManagerNeeds needs) : PerksManagerNeeds(needs) {
    _perkAdd.Listen(this, &PerksManager::OnAdd);
}

void PerksManager::OnAdd(int cards, const std::string& placement) {
    _saver.AddCards(cards);
    _statisticsAdd.Fire("add.item.PerkCard", cards);
    // "shop.pack.big" is sent as "pack.big". Without a dot, npos + 1 wraps round to 0.
    _analytics.SendAddPerk(placement.substr(placement.find('.') + 1), cards);  // all of it without a dot
}

float PerksManager::GetCurrentCoef(PerkNames perk) {
    const auto known = coefs->find(perk);
    return known == coefs->end() ? 1 : known->second;
}
void PerksManager::ChangeAllCoefs() {
    // Walks over a copy, so nothing that PerkChange sets off can upset the loop.
    for (const PerkLevelSaveValue& level : std::vector(_saver.GetPerkLevels())) PerkChange(level.Uid);
}
void PerksManager::PerkChange(PerkNames perk) {
    (*coefs)[perk] = GetCoef(perk);
    // The factor is stored before these calls, so whatever they read through GetCurrentCoef is the
    // new one.
    if (perk == PerkNames::Liveliness) _skillEffects.ChangeArmor();
    if (perk == PerkNames::Strength) _skillEffects.ChangeMaxHP();
}
float PerksManager::GetCoef(PerkNames perk) const {
    const auto& levels = _saver.GetPerkLevels();
    const auto level = std::ranges::find(levels, perk, &PerkLevelSaveValue::Uid);
    const float percent = level == levels.end() ? 0 : _data.GetPercent(perk, level->Level);
    // For these two, 15 percent gives (100 - 15) / 100 = 0.85; for the others it gives 1.15.
    const bool lowers = perk == PerkNames::Neatness || perk == PerkNames::Unbreakable;
    return (100 + (lowers ? -percent : percent)) / 100;
}

}  // namespace offers

SERVICE(offers::PerksManager)
