#pragma once
#include "engine/core/Maths.h"
#include "game/items/artefacts/FightParametersType.h"

#include <optional>
#include <string>
#include <vector>

namespace items {

// A row about one thing that counts in a fight: what it is now, and what the picked thing would change.
struct WindowView {
    std::string Localization, Hint, Icon;
    engine::Color IconColor;
    std::string Value, AddValue;
    engine::Color AddValueColor;
    int OldValue = 0, NewValue = 0;
    FightParametersType Type = FightParametersType::Health;
};

struct IArtefactShower {
    using Rows = std::vector<WindowView>;
    virtual ~IArtefactShower() = default;
    virtual Rows GetArtefactInfo(int artefactUnique) const = 0;             // none for one that isn't identified
    virtual Rows GetCompareWithPreviousInfo(int artefactUnique) const = 0;  // beside what it was before a reroll
    virtual std::optional<WindowView> GetPlayerParameter(FightParametersType type) const = 0;
    virtual Rows GetPlayerParameters() const = 0;   // what his artefacts add, without health
    virtual Rows GetSummaryParameters() const = 0;  // what he can do with all that he wears and holds, without health
};

}  // namespace items
