#include "game/craft/recipes/RecipeSaveService.h"

#include "engine/container/Service.h"
#include "game/app/save/Snapshot.h"
#include "game/craft/recipes/RecipeModel.h"
#include "game/framework/storage/IDataService.h"

#include <algorithm>

namespace craft {

static constexpr const char* SaveKey = "recipes";

RecipeSaveService::RecipeSaveService(framework::IDataService& store, app::Snapshot& snapshot) : _store(store) {
    _recipes = _store.GetList<RecipeSaveValue>(SaveKey).value_or(_recipes);
    snapshot.Listen(this, &RecipeSaveService::OnSnapshot);
}

const RecipeSaveValue* RecipeSaveService::TryGet(const std::string& uid) const {
    const auto found = std::ranges::find(_recipes, uid, &RecipeSaveValue::Uid);
    return found == _recipes.end() ? nullptr : &*found;
}

void RecipeSaveService::Set(const RecipeModel& recipe) {
    const RecipeSaveValue now{recipe.Uid, recipe.IsStudied, recipe.IsAvailable, recipe.IsAttentionRequired};
    auto found = std::ranges::find(_recipes, recipe.Uid, &RecipeSaveValue::Uid);
    if (found == _recipes.end()) found = _recipes.insert(_recipes.end(), {.Uid = recipe.Uid}), _hasChanged = true;
    if (*found == now) return;
    *found = now;
    _hasChanged = true;
}

void RecipeSaveService::Save() {
    if (_hasChanged) _store.Save();
}
void RecipeSaveService::OnSnapshot() {
    if (std::exchange(_hasChanged, false)) _store.SetList(SaveKey, _recipes);
}

}  // namespace craft

SERVICE(craft::RecipeSaveService)
