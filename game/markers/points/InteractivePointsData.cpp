#include "game/markers/points/InteractivePointsData.h"

#include "engine/core/Find.h"

namespace markers {

const InteractivePointRecipeValue* InteractivePointsData::GetRecipe(const std::string& uid) const {
    return engine::FindBy(_recipes, &InteractivePointRecipeValue::Uid, uid);
}

}  // namespace markers

TABLE(markers::InteractivePointsData, "InteractivePointsData")
