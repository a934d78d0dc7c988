#pragma once
// Pieces on the ground of a place. A place is seen from the raft, which hangs above, but its height is the world's.

#include "game/building/preview/INewBuildHelper.h"

namespace engine {
class Physics;
}
namespace stations {
class ExtractorEfficiencyManager;
}

namespace building {

class PreviewRayCaster;
class TransformBinding;

struct GroundNeeds {
    using FromContainer = void;
    PreviewRayCaster& _caster;
    TransformBinding& _raft;
    engine::Physics& _physics;
    stations::ExtractorEfficiencyManager& _extractorEfficiencyManager;
};

// Such a piece stands wherever the land is nearly flat and nothing solid is in the way.
class NewBuildHelperForExtend final : public INewBuildHelper, GroundNeeds {
public:
    NewBuildHelperForExtend(NewBuildData& data, NewBuildSettings& settings, GroundNeeds needs)
        : INewBuildHelper(data, settings), GroundNeeds(needs) {}
    engine::Vector3 ToGrid(engine::Vector3 hit) override;
    bool CheckPlace(engine::Vector3 position, engine::Vector3 size) override;

private:
    float GetTerrainHeight(engine::Vector3 point) const;
    bool IsFlat(engine::Vector3 position, engine::Vector3 size) const;
};

// An extractor stands on a foundation that levels the land, with something to dig around it.
class NewBuildHelperForExtractor final : public INewBuildHelper, GroundNeeds {
public:
    NewBuildHelperForExtractor(NewBuildData& data, NewBuildSettings& settings, GroundNeeds needs)
        : INewBuildHelper(data, settings), GroundNeeds(needs) {}
    void Init(PreviewTrigger& trigger) override;
    void End() override;
    engine::Vector3 ToGrid(engine::Vector3 hit) override;
    bool CheckPlace(engine::Vector3 position, engine::Vector3 size) override;

private:
    float Yaw() const;  // in the world
};

}  // namespace building
