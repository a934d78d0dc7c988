#pragma once
// One kind of station, as the table has it.

#include "game/app/save/PlayerJson.h"
#include "game/items/storage/StorageSettings.h"
#include "game/items/table/Ingredient.h"

#include <string>
#include <vector>

namespace stations {

struct StationRecipe {
    MEMBER_ENUM(Type, Normal, World, Free)  // World: to be found first; Free: takes no ingredients

    std::string Uid;                                 // no other recipe of any station has it
    int Level = 1;                                   // of the station from which it can be made; 1: as built
    int PlayerLevel = 0;                             // the same of the player
    int SpeedUpTime = 300;                           // seconds that a video saves
    std::vector<items::Ingredient> Consume, Result;  // the first result is the product
    Type RecipeType = Type::Normal;
    int Duration = 1;  // in seconds; in a station of the kind "Stamina" the stamina that one takes
    FIELDS(Uid, Level, PlayerLevel, SpeedUpTime, Consume, Result, RecipeType, Duration)
};

struct ConditionUpgrade {
    std::string ConditionKey;
    std::string Localization;  // the text that tells it
    FIELDS(ConditionKey, Localization)
};

// One step to the next level.
struct StationUpgrade {
    struct UpgradeRecipe {
        std::string Recipe;    // or a StationBonus
        int TimeCoef() const;  // percent by which it takes less time from now on, with the player's skill
        void Describe(engine::Fields& fields) { engine::DescribeFields(fields, "Recipe, TimeCoef", Recipe, _timeCoef); }

    private:
        int _timeCoef = 0;
    };

    int Level = 0;
    std::vector<items::Ingredient> Ingredients;  // its price
    std::vector<UpgradeRecipe> Recipes;
    std::vector<ConditionUpgrade> Conditions;
    FIELDS(Level, Ingredients, Recipes, Conditions)
};

struct Station {
    std::string Uid;
    std::string Kind;                     // how it works, and its window: "Sequence", "Burner" ...
    std::vector<app::LongEntry> Entries;  // what a new one remembers
    std::vector<app::StringEntry> StringEntries;
    std::vector<items::StorageSettings> Containers;  // as a rule for what goes in, and for what comes out
    std::vector<StationRecipe> Recipes;
    std::vector<StationUpgrade> Upgrades;  // in order; the first leads from level 1 to 2
    std::string Icon;                      // of its sign
    FIELDS(Uid, Kind, Entries, StringEntries, Containers, Recipes, Upgrades, Icon)
};

ENUM(StationBonus, NoDefined, MapExtension1, MapExtension2, HomePlus1)

struct StationBonusValue {
    StationBonus Uid = StationBonus::NoDefined;
    std::string Localization;
    FIELDS(Uid, Localization)
};

}  // namespace stations
