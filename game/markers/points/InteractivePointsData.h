#pragma once
#include "game/framework/tables/Table.h"
#include "game/markers/points/InteractivePointValue.h"

namespace markers {

class InteractivePointsData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_interactivePointPrefab, _lookTime, _focusedPanels, _groups, _recipes)
    const std::string& InteractivePointPrefab() const { return _interactivePointPrefab; }  // in the folder Common
    float LookTime() const { return _lookTime; }                                           // seconds
    const std::vector<std::string>& FocusedPanels() const { return _focusedPanels; }       // templates
    const std::vector<InteractiveGroupValue>& Groups() const { return _groups; }
    const std::vector<InteractivePointRecipeValue>& Recipes() const { return _recipes; }
    const InteractivePointRecipeValue* GetRecipe(const std::string& uid) const;  // none for an unknown one

private:
    std::string _interactivePointPrefab;
    float _lookTime = 0.5f;
    std::vector<std::string> _focusedPanels;
    std::vector<InteractiveGroupValue> _groups;
    std::vector<InteractivePointRecipeValue> _recipes;
};

}  // namespace markers
