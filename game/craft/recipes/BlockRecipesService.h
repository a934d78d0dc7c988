#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

#include <map>
#include <set>
#include <string>
#include <vector>

namespace craft {

class RecipesState;

// Lets the story decide what can be made, and what costs nothing for a while.
class BlockRecipesService final : public engine::Implements<> {
public:
    explicit BlockRecipesService(RecipesState& recipes) : _recipesState(recipes) {}
    void Unblock(const std::vector<std::string>& recipes);  // for good, with their variants

    // What is free, by the uid of the thing made. Several givers may make the same free; each takes back only its own.
    using Giver = const void*;
    static int FreeAmount() { return static_cast<int>(FreeRecipes->size()); }
    static bool IsFree(const std::string& item) { return FreeRecipes->contains(item); }
    static void SetFree(const std::vector<std::string>& items, Giver giver = nullptr) {
        for (const std::string& item : items) (*FreeRecipes)[item].insert(giver);
    }
    static void RemoveFree(const std::string& item) { FreeRecipes->erase(item); }  // it was made
    static void RemoveFree(Giver giver) {
        for (auto& [item, givers] : *FreeRecipes) givers.erase(giver);
        std::erase_if(*FreeRecipes, [](const auto& each) { return each.second.empty(); });
    }

private:
    static inline engine::Global<std::map<std::string, std::set<Giver>>> FreeRecipes{{}, engine::Renew::WithScene};
    RecipesState& _recipesState;
};

}  // namespace craft
