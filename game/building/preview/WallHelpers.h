#pragma once
#include "engine/container/Requests.h"
#include "game/building/preview/INewBuildHelper.h"
#include "game/building/preview/Obstacles.h"

#include <optional>

namespace actions {
class Movement;
}

namespace building {

class TransformBinding;

// A wall stands on an edge of a floor, or along the slanting one of half a floor. Its front, on which things hang,
// looks at the player until he turns the wall.
class NewBuildHelperForWall final : public INewBuildHelper {
public:
    NewBuildHelperForWall(NewBuildData& data, NewBuildSettings& settings, engine::Lazy<actions::Movement> player)
        : INewBuildHelper(data, settings), _player(std::move(player)) {}
    void Init(PreviewTrigger& trigger) override;
    engine::Vector3 ToGrid(engine::Vector3 hit) override;
    bool CheckPlace(engine::Vector3 position, engine::Vector3 size) override;
    float GetAngle(int& index, float angle) const override;

private:
    struct Point {
        engine::Vector3 Position;
        float Turn;  // how far a wall is turned there, beyond its own angle
    };
    void FindPoints();
    engine::Lazy<actions::Movement> _player;
    std::vector<Point> _points;
    Point _chosen{};
};

// A post stands on a corner of a floor.
class NewBuildHelperForPillar final : public INewBuildHelper {
public:
    NewBuildHelperForPillar(NewBuildData& data, NewBuildSettings& settings, Obstacles obstacles)
        : INewBuildHelper(data, settings), _obstacles(obstacles) {}
    void Init(PreviewTrigger& trigger) override;
    engine::Vector3 ToGrid(engine::Vector3 hit) override;
    bool CheckPlace(engine::Vector3 position, engine::Vector3 size) override;

private:
    Obstacles _obstacles;
    std::vector<engine::Vector3> _points;
};

// A decoration hangs at the marker of a wall, on the side that he sees.
class NewBuildHelperForWallDecor final : public INewBuildHelper {
public:
    NewBuildHelperForWallDecor(NewBuildData& data, NewBuildSettings& settings, TransformBinding& raft,
                               engine::Lazy<actions::Movement> player)
        : INewBuildHelper(data, settings), _raft(raft), _player(std::move(player)) {}
    void Init(PreviewTrigger& trigger) override;
    engine::Vector3 ToGrid(engine::Vector3 hit) override;
    bool CheckPlace(engine::Vector3 position, engine::Vector3 size) override;
    float GetAngle(int& index, float angle) const override;

private:
    TransformBinding& _raft;
    engine::Lazy<actions::Movement> _player;
    std::optional<float> _lastAngle;  // none: there is no wall
};

// Furniture stands wherever floors carry all of it and nothing is in its way.
class NewBuildHelperForOrdinary final : public INewBuildHelper {
public:
    NewBuildHelperForOrdinary(NewBuildData& data, NewBuildSettings& settings, Obstacles obstacles)
        : INewBuildHelper(data, settings), _obstacles(obstacles) {}
    engine::Vector3 ToGrid(engine::Vector3 hit) override { return hit; }
    bool CheckPlace(engine::Vector3 position, engine::Vector3 size) override;

private:
    Obstacles _obstacles;
};

}  // namespace building
