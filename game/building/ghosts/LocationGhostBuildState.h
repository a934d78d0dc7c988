#pragma once
#include "engine/container/Container.h"
#include "game/building/ghosts/IGhostBuildState.h"

namespace building {

class LocationGhostBuildState final : public engine::Implements<IGhostBuildState> {
public:
    void Register(GhostBuild& build) override;
    void Unregister(GhostBuild& build) override;
    void UnregisterAll() override { _builds.clear(); }
    const std::vector<engine::Ref<GhostBuild>>& GetAllBuilds() const override { return _builds; }

private:
    std::vector<engine::Ref<GhostBuild>> _builds;
};

}  // namespace building
