#pragma once
#include "engine/container/Container.h"
#include "game/craft/found/IWorldRecipes.h"

namespace craft {

class WorldRecipesManager final : public engine::Implements<IWorldRecipes> {
public:
    bool IsRecipeOpened(const std::string&) override { return false; }
    bool IsRecipeOpenedForItem(const std::string&) override { return false; }
};

}  // namespace craft
