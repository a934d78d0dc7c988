#pragma once
#include "engine/container/Requests.h"
#include "game/building/preview/FloorHelpers.h"

namespace actions {
class Movement;
}
namespace engine {
class Renderer;
}

namespace building {

struct INewBuild;

// A ladder leads from one storey to the next, over two cells. If the player looks steeply down, it hangs below the
// floor. The floors above it, which it will open, are hidden meanwhile.
class NewBuildHelperForLadder : public NewBuildHelperForFloor {
public:
    NewBuildHelperForLadder(NewBuildData& data, NewBuildSettings& settings, INewBuild& newBuild,
                            engine::Lazy<actions::Movement> movement)
        : NewBuildHelperForFloor(data, settings), _newBuild(newBuild), _movement(std::move(movement)) {}
    engine::Vector3 ToGrid(engine::Vector3 hit) override;
    bool CheckPlace(engine::Vector3 position, engine::Vector3 size) override;
    void End() override { ShowResetObjects(); }

protected:
    bool IsUnder() const;
    int Storey(engine::Vector3 position) const;
    bool TouchesGround() const;

private:
    bool IsSupported(engine::Vector3 position) const;
    bool WouldOpenBurner(engine::Vector3 position, engine::Vector3 size) const;
    void HideFloorAbove(engine::Vector3 position, engine::Vector3 size);
    void ShowResetObjects();

    INewBuild& _newBuild;
    engine::Lazy<actions::Movement> _movement;
    std::vector<engine::Ref<engine::Renderer>> _resetObjects;
    bool _buildingUnder = false;
};

// A floor that hangs below another.
class NewBuildHelperForSupportFloor final : public NewBuildHelperForLadder {
public:
    using NewBuildHelperForLadder::NewBuildHelperForLadder;
    engine::Vector3 ToGrid(engine::Vector3 hit) override;
    bool CheckPlace(engine::Vector3 position, engine::Vector3 size) override;
};

}  // namespace building
