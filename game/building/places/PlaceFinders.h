#pragma once
// Where floors, corner floors, posts and walls can stand, by what each piece around offers them.

#include "game/building/places/FreePlaces.h"

namespace building {

class NewBuildFindPositionForFloor final : public FreePlaces {
public:
    using FreePlaces::FreePlaces;

private:
    Places Around(const Piece& piece) const override;
    bool IsBarred(engine::Vector3 place) const override;
};

class NewBuildFindPositionForFloorHalf final : public FreePlaces {
public:
    using FreePlaces::FreePlaces;

private:
    Places Around(const Piece& piece) const override;
    int AllowedObstacles() const override { return 1; }  // the cell may hold the other half
};

class NewBuildFindPositionForPillar final : public FreePlaces {
public:
    using FreePlaces::FreePlaces;

private:
    Places Around(const Piece& piece) const override;
    bool IsAllowed(engine::Vector3 place) const override;
};

// New walls go on where the last one ended: straight ahead, or around the corner.
class NewBuildFindPositionForWall final : public FreePlaces {
public:
    using FreePlaces::FreePlaces;
    void Reset() override;

private:
    Places Around(const Piece& piece) const override;
    void OnChange(const NewBuildValue* built) override;
    std::optional<engine::Vector3> Choose(engine::Vector3 seen) const override;
    bool IsOnStorey() const override { return false; }
    bool IsAllowed(engine::Vector3 place) const override;
    bool IsBarred(engine::Vector3 place) const override;
    bool IsEdgeOn(engine::Vector3 place) const override;
    bool IsAcrossDeck(engine::Vector3 place) const;  // on an edge to the left or right of a floor
    void FindWallPriorityPoints(engine::Vector3 from, engine::Vector3 ahead, engine::Vector3 aside);
    bool Offer(engine::Vector3 point);
    std::vector<engine::Vector3> _priorityPos;
};

}  // namespace building
