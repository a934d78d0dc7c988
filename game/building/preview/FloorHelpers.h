#pragma once
#include "game/building/preview/INewBuildHelper.h"

namespace building {

// A floor lies on the grid, beside or upon what holds it.
class NewBuildHelperForFloor : public INewBuildHelper {
public:
    using INewBuildHelper::INewBuildHelper;
    engine::Vector3 ToGrid(engine::Vector3 hit) override;
    bool CheckPlace(engine::Vector3 position, engine::Vector3 size) override;

protected:
    engine::Vector3 Cell(engine::Vector3 place) const;                     // the middle of the cell
    bool IsInShaft(engine::Vector3 position, engine::Vector3 size) const;  // of a ladder that comes from below
    virtual bool CheckOnGroundFloor(engine::Vector3 position, engine::Vector3 size);
};

// Half a cell, cut from corner to corner. What stands around tells how it may lie.
class NewBuildHelperForFloorHalf final : public NewBuildHelperForFloor {
public:
    using NewBuildHelperForFloor::NewBuildHelperForFloor;
    bool CheckPlace(engine::Vector3 position, engine::Vector3 size) override;
    float GetAngle(int& index, float angle) const override;
    const std::vector<float>* Angles() const override { return &_angles; }

private:
    bool CheckOnGroundFloor(engine::Vector3 position, engine::Vector3 size) override;
    void Allow(const float (&angles)[2]);
    std::vector<float> _angles;
};

}  // namespace building
