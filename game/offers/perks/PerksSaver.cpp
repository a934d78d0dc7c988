/*
 * Keeps the cards and levels, and pays for new levels. Changes made by AddCards and NextLevel end
 * in Save, which writes the record and then sends the red mark its new count. A free level is
 * claimed by storing the key of its step and perk, after which GetFreePerk gives none until the
 * key changes.
 */
#include "game/offers/perks/PerksSaver.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/offers/perks/FreePerksService.h"
#include "game/offers/perks/PerksData.h"
#include "game/quests/core/ModernQuestBlockService.h"

#include <algorithm>

namespace offers {
namespace {

// Step "7" with Catcher makes "7.Catcher", so the same perk can be free again in another step.
std::string FreeStep() { return *FreePerksService::Step + "." + engine::ToText(*FreePerksService::FreePerk); }

}  // namespace

PerksSaver::PerksSaver(app::SavedRecord<PerksSaveValue, "perks.save.value"> record, PerksData& data)
    : _record(std::move(record)), _data(data) {
    // Perks new to the table start at 0; saved levels stay as they are.
    for (const PerkDataValue& perk : _data.GetAll())
        if (!std::ranges::count(_record->Levels, perk.Uid, &PerkLevelSaveValue::Uid))
            _record->Levels.push_back({perk.Uid, 0});
    _record.Save();
}
void PerksSaver::Save() {
    _record.Save();
    _marks.Fire(Type(), GetValue());
}

void PerksSaver::AddCards(int count) {
    _record->Cards += count;
    Save();
}

PerkLevelSaveValue* PerksSaver::Find(PerkNames perk) const {
    const auto found = std::ranges::find(_record->Levels, perk, &PerkLevelSaveValue::Uid);
    if (found != _record->Levels.end()) return &*found;
    engine::LogError(engine::Format("Нет такого перка {0}", engine::ToText(perk)));
    return nullptr;
}
// Sets the cost whenever a next level exists, even if the cards fall short, and otherwise leaves
// it untouched.
bool PerksSaver::CanPay(const PerkLevelSaveValue& level, int* cost) const {
    const PerkDataValue* row = _data.Get(level.Uid);
    if (!row || level.Level < 0 || level.Level >= static_cast<int>(row->Levels.size())) return false;
    *cost = row->Levels[level.Level].QuantityCards;
    return _record->Cards >= *cost;
}
PerkNames PerksSaver::GetFreePerk() const {
    return FreeStep() == _record->FreeStep ? PerkNames::NotDefined : *FreePerksService::FreePerk;
}
void PerksSaver::AddCardsForFreePerk() {
    int cost = 0;
    const PerkNames perk = GetFreePerk();
    const PerkLevelSaveValue* level = perk == PerkNames::NotDefined ? nullptr : Find(perk);
    // A cost of 8 with 5 cards adds 3. A cost still at 0 means that no next level needs paying
    // for.
    if (level && !CanPay(*level, &cost) && cost > 0) AddCards(cost - _record->Cards);
}
bool PerksSaver::NextLevel(PerkNames perk) {
    int cost = 0;
    PerkLevelSaveValue* level = Find(perk);
    if (!level || !CanPay(*level, &cost)) return false;
    // Noted before Save, so that the claim, the payment and the level are written together.
    if (perk == GetFreePerk()) _record->FreeStep = FreeStep();
    _record->Cards -= cost;
    ++level->Level;
    Save();
    return true;
}
int PerksSaver::GetValue() const {
    if (!quests::ModernQuestBlockService::CanShowPerksTab()) return 0;
    int cost = 0;
    // Each perk is measured against all the cards: with 5 of them, prices of 4 and 5 count as 2.
    return static_cast<int>(
        std::ranges::count_if(_record->Levels, [&](const auto& level) { return CanPay(level, &cost); }));
}

}  // namespace offers

SERVICE(offers::PerksSaver)
