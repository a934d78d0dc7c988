#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <memory>
#include <vector>

namespace engine {
class Renderer;
class SceneObject;
class Texture;
}  // namespace engine
namespace world {
class FlyView;
}

namespace worldmap {

class LocationMapCamera;

// Takes a picture of each place from above when that has loaded (PrepareMap, CreateMap, ResetMap), and tells where on
// it things lie.
class LocationMapManager final : public engine::Implements<> {
public:
    explicit LocationMapManager(world::FlyView& raft) : _raft(raft) {}
    void PrepareMap(engine::SceneObject& root);  // hides what the map shows by icons, or not at all
    void CreateMap(engine::SceneObject& root);
    void ResetMap();

    std::shared_ptr<engine::Texture> GetMapTexture() const;  // none in a place without a LocationBorderHolder
    engine::Vector2 GetLocationSize() const;
    engine::Vector2 DirectionOnLocation(engine::Vector3 position) const;  // from the map's middle, in metres

private:
    void LeaveOut(engine::SceneObject& object);
    world::FlyView& _raft;
    engine::Ref<LocationMapCamera> _camera;  // goes with its place
    std::vector<engine::Ref<engine::Renderer>> _leftOut;
    int _oldQuality = 0;
};

}  // namespace worldmap
