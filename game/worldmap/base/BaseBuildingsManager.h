#pragma once
#include "engine/container/Container.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

namespace worldmap {

// Nothing stands in the yard yet.
class BaseBuildingsManager final : public engine::Implements<IBaseBuildingsManager> {
public:
    const ComponentList& Components() const override { return _components; }
    engine::Handle ListenBaseBuildingComponents(engine::Callback<const ComponentList&>) override { return {}; }
    void Init(engine::SceneObject&, const std::string&) override {}
    void OpenBuilding(const std::string&, BaseBuildingEnterPlaceState) override {}
    int GetBuildingLevel(const std::string&) const override { return -1; }
    std::map<std::string, int> GetAllBuildingLevels() const override { return {}; }
    bool IsRemoved(const std::string&) const override { return true; }

private:
    ComponentList _components;
};

}  // namespace worldmap
