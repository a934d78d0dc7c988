#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

#include <set>
#include <string>
#include <vector>

namespace craft {

class RecipesState;

// By this the story steers what can be made, and what costs nothing for a while.
class BlockRecipesService final : public engine::Implements<> {
public:
    explicit BlockRecipesService(RecipesState& recipes) : _recipesState(recipes) {}
    void Unblock(const std::vector<std::string>& recipes);  // for good, with their variants

    // By the uid of what is made.
    static int FreeAmount() { return static_cast<int>(FreeRecipes->size()); }
    static bool IsFree(const std::string& item) { return FreeRecipes->contains(item); }
    static void SetFree(const std::vector<std::string>& items) { FreeRecipes->insert(items.begin(), items.end()); }
    static void RemoveFree(const std::string& item) { FreeRecipes->erase(item); }
    static void RemoveFree(const std::vector<std::string>& items) {
        for (const std::string& item : items) RemoveFree(item);
    }

private:
    static inline engine::Global<std::set<std::string>> FreeRecipes{{}, engine::Renew::WithScene};
    RecipesState& _recipesState;
};

}  // namespace craft
