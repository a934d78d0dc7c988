#pragma once
#include "game/items/artefacts/FightParametersType.h"

#include <string>
#include <vector>

namespace items {

struct FightParameterValue {
    FightParametersType Type = FightParametersType::Health;
    std::string TypeAlias;
    float Value = 0;
    FIELDS(Type, TypeAlias, Value)
    bool operator==(const FightParameterValue&) const = default;
};

// What an identified artefact is good for. The cell that holds it names it by Unique.
struct ArtefactValue {
    int Unique = 0;  // from 1
    int Level = 1;
    std::vector<FightParameterValue> Parameters;  // none, one or two
    FIELDS(Unique, Level, Parameters)
    bool operator==(const ArtefactValue&) const = default;
};

}  // namespace items
