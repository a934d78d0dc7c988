#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

namespace actions {
class ArmsDrawer;
class MovementControllerSettings;
}  // namespace actions
namespace engine {
class Camera;
class Clock;
class World;
}  // namespace engine

namespace world {

class FlightInterfaceView;

struct FlyCameraManagerNeeds {
    using FromContainer = void;
    actions::ArmsDrawer* _arms;
    FlightInterfaceView& _view;
    actions::MovementControllerSettings& _settings;
    engine::World& _world;
    engine::Clock& _clock;
};

// The view from behind the raft. A finger swings it round, and left alone it comes back.
class FlyCameraManager final : public engine::Implements<engine::ITickable>, FlyCameraManagerNeeds {
public:
    explicit FlyCameraManager(FlyCameraManagerNeeds needs) : FlyCameraManagerNeeds(needs) {}
    void ChangeCamera(bool isEnable);  // false: back to the player's own eyes
    void Tick() override;

private:
    void Drag(float engine::Vector2::*axis, float by, float limit);
    void Rest();
    void Apply();

    engine::Ref<engine::Camera> _eyes, _flyCamera;
    engine::Vector3 _startAngles;
    engine::Vector2 _angles;      // x: to the side, y: up
    double _startReturnTime = 0;  // since when no finger drags; 0 while one does
    bool _isReturning = false;
};

}  // namespace world
