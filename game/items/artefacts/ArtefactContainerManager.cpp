#include "game/items/artefacts/ArtefactContainerManager.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "game/items/artefacts/ArtefactRaiseData.h"
#include "game/items/artefacts/FightParameters.h"
#include "game/items/storage/Cell.h"

#include <algorithm>
#include <array>

namespace items {
namespace {

const ArtefactValue* FindIn(const std::vector<ArtefactValue>& list, int unique) {
    const auto found = std::ranges::find(list, unique, &ArtefactValue::Unique);
    return found == list.end() ? nullptr : &*found;
}

// The level of a bonus, by the artefact's stars and by whether it is the first or the second.
int BonusLevel(int stars, std::size_t attempt) {
    static constexpr std::array<std::array<int, 2>, 7> levels{{{0, 0}, {0, 0}, {0, 0}, {1, 0}, {1, 1}, {2, 1}, {2, 2}}};
    return stars < 0 || stars > 6 ? 0 : levels[static_cast<std::size_t>(stars)][attempt];
}

}  // namespace

const ArtefactValue* ArtefactContainerManager::Get(int unique) const { return FindIn(*_list, unique); }
const ArtefactValue* ArtefactContainerManager::GetBeforeReroll(int unique) const { return FindIn(_previous, unique); }
void ArtefactContainerManager::SetCurrentToPrevious(int unique) {
    const ArtefactValue* artefact = Get(unique);
    if (!artefact) return;
    std::erase_if(_previous, [=](auto& each) { return each.Unique == unique; });
    _previous.push_back(*artefact);
}

void ArtefactContainerManager::DefineArtifact(Cell& cell) {
    if (!cell.Thing || Get(cell.ArtefactUnique)) return;
    int highest = 0;
    for (const ArtefactValue& each : *_list) highest = std::max(highest, each.Unique);
    cell.ArtefactUnique = highest + 1;
    cell.Stars = std::max(cell.Stars, _raiseData.GetRandomStars(_random, cell.Rare, 1));
    _list->push_back(
        {.Unique = cell.ArtefactUnique, .Parameters = GetParameters(cell.Rare, cell.Stars, cell.Thing->Kind)});
    _list.Save();  // saves the cell, too
}
void ArtefactContainerManager::RerollArtifact(Cell& cell) {
    const auto artefact = std::ranges::find(*_list, cell.ArtefactUnique, &ArtefactValue::Unique);
    if (!cell.Thing || artefact == _list->end()) return;
    cell.Stars = _raiseData.GetRandomStars(_random, cell.Rare, cell.Stars);
    artefact->Parameters = GetParameters(cell.Rare, cell.Stars, cell.Thing->Kind);
    _list.Save();
}
void ArtefactContainerManager::RemoveArtefact(Cell& cell) {
    for (std::vector<ArtefactValue>* list : {&*_list, &_previous})  // the next one may get the same id
        std::erase_if(*list, [&](auto& each) { return each.Unique == cell.ArtefactUnique; });
    _list.Save();
}

// --- The roll ---

std::vector<FightParameterValue> ArtefactContainerManager::GetParameters(int rare, int stars, ThingClass kind) {
    std::vector<FightParameterValue> result;
    const FightParametersByRare* bonuses = _parameters.GetBonuses(rare);
    if (!bonuses) return engine::LogError("No bonuses for rarity " + std::to_string(rare)), result;
    std::vector<std::string> used;
    for (std::size_t attempt = 0; attempt < (stars == 1 ? 1u : 2u); ++attempt) {
        const FightParametersGroup* group = GetRandomGroup(used, rare, kind);
        if (!group) continue;
        if (group->Type == FightParametersGroupType::Unique) used.push_back(group->Name);

        // What the group can give and the artefact hasn't yet.
        std::vector<const FightParametersTypeWithBonuses*> possible;
        int sum = 0;
        for (const std::string& alias : group->Result) {
            const auto* row = bonuses->Find(alias);
            if (!row || std::ranges::count(result, row->Type, &FightParameterValue::Type)) continue;
            possible.push_back(row);
            sum += row->Probability;
        }
        // A draw that hits the border still gives the former one.
        int left = sum > 0 ? _random.Int(0, sum) : 0;
        const auto chosen = std::ranges::find_if(possible, [&](auto* row) { return (left -= row->Probability) <= 0; });
        if (chosen == possible.end()) continue;
        const FightParametersType type = (*chosen)->Type;
        result.push_back(
            {.Type = type, .Value = static_cast<float>(bonuses->GetBonus(type, BonusLevel(stars, attempt)))});
    }
    return result;
}
const FightParametersGroup* ArtefactContainerManager::GetRandomGroup(const std::vector<std::string>& used, int rare,
                                                                     ThingClass kind) {
    std::vector<const FightParametersGroup*> fitting;
    for (const FightParametersGroup& each : _parameters.GetGroups())
        if (!std::ranges::count(used, each.Name) && std::ranges::count(each.ForRare, rare) &&
            std::ranges::count(each.ForItems, kind))
            fitting.push_back(&each);
    return fitting.empty() ? nullptr : _random.Pick(fitting);
}

}  // namespace items

SERVICE(items::ArtefactContainerManager)
