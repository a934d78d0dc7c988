#pragma once
#include "game/building/preview/INewBuildHelper.h"

#include <optional>

namespace building {

class TransformBinding;

// On an edge of a floor, or along the slanting one of half a floor.
class NewBuildHelperForWall final : public INewBuildHelper {
public:
    using INewBuildHelper::INewBuildHelper;
    void Init(PreviewTrigger& trigger) override;
    engine::Vector3 ToGrid(engine::Vector3 hit) override;
    bool CheckPlace(engine::Vector3 position, engine::Vector3 size) override;
    float GetAngle(int& index, float angle) const override;

private:
    struct Point {
        engine::Vector3 Position;
        float Turn;  // of a wall there, beyond its own angle
    };
    void FindPoints();
    std::vector<Point> _points;
    float _turn = 0;  // of the last one
};

// On a corner of a floor.
class NewBuildHelperForPillar final : public INewBuildHelper {
public:
    using INewBuildHelper::INewBuildHelper;
    void Init(PreviewTrigger& trigger) override;
    engine::Vector3 ToGrid(engine::Vector3 hit) override;
    bool CheckPlace(engine::Vector3 position, engine::Vector3 size) override;

private:
    std::vector<engine::Vector3> _points;
};

// At the marker of a wall.
class NewBuildHelperForWallDecor final : public INewBuildHelper {
public:
    NewBuildHelperForWallDecor(NewBuildData& data, NewBuildSettings& settings, TransformBinding& raft)
        : INewBuildHelper(data, settings), _raft(raft) {}
    void Init(PreviewTrigger& trigger) override;
    engine::Vector3 ToGrid(engine::Vector3 hit) override;
    bool CheckPlace(engine::Vector3 position, engine::Vector3 size) override;
    float GetAngle(int& index, float angle) const override;

private:
    TransformBinding& _raft;
    std::optional<float> _lastAngle;  // none: there is no wall
};

// Wherever floors carry all of it.
class NewBuildHelperForOrdinary final : public INewBuildHelper {
public:
    using INewBuildHelper::INewBuildHelper;
    engine::Vector3 ToGrid(engine::Vector3 hit) override { return hit; }
    bool CheckPlace(engine::Vector3 position, engine::Vector3 size) override;
};

}  // namespace building
