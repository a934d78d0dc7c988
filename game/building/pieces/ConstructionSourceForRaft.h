#pragma once
#include "engine/container/Container.h"
#include "game/building/pieces/IConstructionSource.h"

namespace app {
class ResourceManager;
}

namespace building {

class ConstructionSourceForRaft final : public engine::Implements<IConstructionSource> {
public:
    explicit ConstructionSourceForRaft(app::ResourceManager& resources) : _resources(resources) {}
    engine::SceneObject* GetConstructionPrefab(const std::string& uid) override;
    engine::SceneObject* GetConstructionCornerPrefab(const std::string& uid) override;

private:
    app::ResourceManager& _resources;
};

}  // namespace building
