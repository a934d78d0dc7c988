#pragma once
#include "engine/container/Container.h"
#include "game/app/settings/Table.h"
#include "game/markers/points/IInteractivePointRecipesDataService.h"
#include "game/markers/points/InteractivePointValue.h"

namespace markers {

struct IInteractivePointsDataService {
    virtual ~IInteractivePointsDataService() = default;
    virtual const std::string& InteractivePointPrefab() const = 0;      // in the folder Common
    virtual float LookTime() const = 0;                                 // seconds
    virtual const std::vector<std::string>& FocusedPanels() const = 0;  // templates, one or more a kind
    virtual const std::vector<InteractiveGroupValue>& Groups() const = 0;
};

class InteractivePointsData final
    : public engine::Extends<app::DownloadableScriptableObject, IInteractivePointsDataService,
                             IInteractivePointRecipesDataService> {
public:
    FIELDS(_interactivePointPrefab, _lookTime, _focusedPanels, _groups, _recipes)
    const std::string& InteractivePointPrefab() const override { return _interactivePointPrefab; }
    float LookTime() const override { return _lookTime; }
    const std::vector<std::string>& FocusedPanels() const override { return _focusedPanels; }
    const std::vector<InteractiveGroupValue>& Groups() const override { return _groups; }
    const InteractivePointRecipeValue* TryGet(const std::string& uid) const override;

private:
    std::string _interactivePointPrefab;
    float _lookTime = 0.5f;
    std::vector<std::string> _focusedPanels;
    std::vector<InteractiveGroupValue> _groups;
    std::vector<InteractivePointRecipeValue> _recipes;
};

}  // namespace markers
