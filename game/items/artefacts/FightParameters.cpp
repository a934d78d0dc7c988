/*
 * Looks up artefact bonuses and display data in the loaded tables by linear search, where the
 * first match wins. Lookups return null when nothing matches, except GetBonus, which logs and
 * falls back to a number.
 */
#include "game/items/artefacts/FightParameters.h"

#include "engine/core/Log.h"

#include <algorithm>

namespace items {
namespace {

// The pointer leads into the list itself, so it must not be kept across a Clear or reload of the
// table.
template <class List, class Key, class Field>
auto FirstOf(const List& list, const Key& key, Field field) {
    const auto found = std::ranges::find(list, key, field);
    return found == list.end() ? nullptr : &*found;
}

}  // namespace

const FightParametersTypeWithBonuses* FightParametersByRare::Find(const std::string& alias) const {
    return FirstOf(Bonuses, alias, &FightParametersTypeWithBonuses::TypeAlias);
}
int FightParametersByRare::GetBonus(FightParametersType type, int level) const {
    const auto* row = FirstOf(Bonuses, type, &FightParametersTypeWithBonuses::Type);
    // Levels count from 0 here: with three bonuses, levels 0 to 2 are found and 3 falls through to
    // the log, as does a type with no row.
    if (row && level < static_cast<int>(row->Bonuses.size())) return row->Bonuses[static_cast<std::size_t>(level)];
    engine::LogError("No bonus of level " + std::to_string(level) + " for rarity " + std::to_string(Rare));
    return 1;
}

const FightParametersByType* FightParameters::GetData(FightParametersType type) const {
    return FirstOf(_data, type, &FightParametersByType::Type);
}
const FightParametersByRare* FightParameters::GetBonuses(int rare) const {
    return FirstOf(_bonuses, rare, &FightParametersByRare::Rare);
}

}  // namespace items

TABLE(items::FightParameters, "FightParameters")
