#pragma once
// Which bonuses an artefact can have, and how large they are.

#include "game/framework/tables/Table.h"
#include "game/items/artefacts/FightParametersType.h"
#include "game/items/table/Item.h"

#include <string>
#include <vector>

namespace items {

ENUM(FightParametersGroupType, Unique, Compatible)  // of a Unique group an artefact gets at most one bonus

struct FightParametersGroup {
    std::string Name;
    FightParametersGroupType Type = FightParametersGroupType::Unique;
    std::vector<int> ForRare;
    std::vector<ThingClass> ForItems;
    std::vector<std::string> Result;  // the aliases that it can give
    FIELDS(Name, Type, ForRare, ForItems, Result)
};

struct FightParametersTypeWithBonuses {
    std::string TypeAlias;
    FightParametersType Type = FightParametersType::Health;
    int Probability = 0;       // its weight in a draw
    std::vector<int> Bonuses;  // by level
    FIELDS(TypeAlias, Type, Probability, Bonuses)
};
struct FightParametersByRare {
    int Rare = 0;
    std::vector<FightParametersTypeWithBonuses> Bonuses;
    FIELDS(Rare, Bonuses)

    const FightParametersTypeWithBonuses* Find(const std::string& alias) const;
    int GetBonus(FightParametersType type, int level) const;  // an unknown one counts as 1, and is logged
};

struct FightParametersByType {
    FightParametersType Type = FightParametersType::Health;
    std::string Icon, Localization;
    FIELDS(Type, Icon, Localization)
};

class FightParameters final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_groups, _bonuses, _data)
    void Clear() override { _groups.clear(), _bonuses.clear(), _data.clear(); }

    const FightParametersByType* GetData(FightParametersType type) const;
    const std::vector<FightParametersGroup>& GetGroups() const { return _groups; }
    const FightParametersByRare* GetBonuses(int rare) const;

private:
    std::vector<FightParametersGroup> _groups;
    std::vector<FightParametersByRare> _bonuses;
    std::vector<FightParametersByType> _data;
};

}  // namespace items
