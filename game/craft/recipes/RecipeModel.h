#pragma once
#include "engine/core/Life.h"
#include "game/items/table/Recipe.h"

#include <string>

namespace craft {

// A recipe, or a variant of one, as this player has it.
class RecipeModel final : public engine::Trackable {
public:
    const items::Recipe* DbValue = nullptr;  // its row; for a variant one is made
    std::string Uid;
    int DbIdx = 0;                     // the row's place in the table
    bool IsStudied = false;            // or needs no study
    bool IsAvailable = false;          // the story has opened it
    bool IsAttentionRequired = false;  // it bears a red mark
    bool OnlyForIsland = false, OnlyForLocation = false;

    bool IsLvlEnough(int level) const { return level >= DbValue->Level; }  // as the player is shown his level
    bool operator==(const RecipeModel& other) const { return Uid == other.Uid; }
    bool operator<(const RecipeModel& other) const {
        return DbValue->Order != other.DbValue->Order ? DbValue->Order < other.DbValue->Order : DbIdx < other.DbIdx;
    }
};

}  // namespace craft
