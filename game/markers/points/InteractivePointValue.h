#pragma once
// Interactive points as the table tells them. They hang on things in the world, and open a panel when the player comes
// near or looks at them.

#include "engine/core/Fields.h"

#include <string>
#include <vector>

namespace markers {

ENUM(EPointImportance, Main, Option, Info)
ENUM(EInteractiveFocusedType, PlaceholderText, PlaceholderTextIcon, LongUnlock, AutoPanel, TextVisual, Lor, Hint, Look,
     AutoHintPanel, Teleport)

struct InteractivePointValue {
    std::string Uid;  // also of the targets that it hangs on
    EPointImportance Importance = EPointImportance::Main;
    float FocusDistance = 0;  // metres from which it can be aimed at
    std::string TeaserIcon;
    int ShowCounter = 1;                        // how often it may be shown
    std::vector<std::string> DeactivateEvents;  // statistics keys
    std::string StatisticsValidatorUid;         // ends it while it holds
    bool IsAlwaysFocused = false;
    EInteractiveFocusedType FocusedType = EInteractiveFocusedType::PlaceholderText;
    std::vector<std::string> FocusedParameters;  // of its panel: "icon: Axe"
    FIELDS(Uid, Importance, FocusDistance, TeaserIcon, ShowCounter, DeactivateEvents, StatisticsValidatorUid,
           IsAlwaysFocused, FocusedType, FocusedParameters)
};

struct InteractiveGroupValue {
    std::string Uid;
    std::vector<std::string> ActivateEvents;  // statistics keys; one opens the first group that lists it
    std::string StatisticsValidatorUid;       // opens it while it holds
    std::vector<InteractivePointValue> Points;
    FIELDS(Uid, ActivateEvents, StatisticsValidatorUid, Points)
};

struct InteractivePointRecipeRequirement {
    std::string ItemUid;
    int Amount = 0, Rare = 0;
    FIELDS(ItemUid, Amount, Rare)
};
// What a lock takes.
struct InteractivePointRecipeValue {
    using Requirement = InteractivePointRecipeRequirement;
    std::string Uid;
    std::vector<Requirement> Requirements;
    FIELDS(Uid, Requirements)
};

}  // namespace markers
