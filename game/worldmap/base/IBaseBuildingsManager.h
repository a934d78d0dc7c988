#pragma once
#include "engine/core/Life.h"

#include <map>
#include <string>
#include <vector>

namespace engine {
class SceneObject;
}

namespace worldmap {

class BaseBuildingComponent;
enum class BaseBuildingEnterPlaceState;

// The yard's buildings, while the player is there and while he isn't.
struct IBaseBuildingsManager {
    using ComponentList = std::vector<engine::Ref<BaseBuildingComponent>>;

    virtual ~IBaseBuildingsManager() = default;
    virtual const ComponentList& Components() const = 0;  // empty before the first visit
    // Calls at each visit, and at once if the buildings stand now.
    virtual engine::Handle ListenBaseBuildingComponents(engine::Callback<const ComponentList&> call) = 0;
    virtual void Init(engine::SceneObject& root, const std::string& location) = 0;
    virtual void OpenBuilding(const std::string& uid, BaseBuildingEnterPlaceState state) = 0;
    virtual int GetBuildingLevel(const std::string& uid) const = 0;
    virtual std::map<std::string, int> GetAllBuildingLevels() const = 0;
    virtual bool IsRemoved(const std::string& uid) const = 0;
};

}  // namespace worldmap
