#pragma once
#include "engine/core/Life.h"

#include <string>

namespace items {
struct Recipe;
}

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

    bool operator==(const RecipeModel& other) const { return Uid == other.Uid; }
};

}  // namespace craft
