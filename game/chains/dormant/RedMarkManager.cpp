#include "game/chains/dormant/RedMarkManager.h"

#include "engine/container/Service.h"
#include "game/building/pieces/NewBuildProxyHelper.h"
#include "game/items/table/Item.h"
#include "game/items/table/Recipe.h"

namespace chains {

bool RedMarkManager::IsBuilded(const items::Recipe& recipe) const {
    return _builder.IsItemAlreadyBuild(recipe.Result.Thing.Uid);
}
bool RedMarkManager::IsSingle(const items::Recipe* recipe) const {
    return recipe && recipe->Result.Item && recipe->Result.Item->Single;
}

}  // namespace chains

SERVICE(chains::RedMarkManager)
