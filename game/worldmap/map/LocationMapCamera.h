#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

#include <memory>

namespace engine {
class Camera;
class Light;
class Texture;
}  // namespace engine

namespace worldmap {

class LocationBorderHolder;

// Looks straight down on a place, and takes one picture of it: at noon and in clear air, whatever the hour.
class LocationMapCamera final : public engine::Component {
public:
    FIELDS(_camera, _noon, _ambient, _pictureHeight)
    void Initialize(const LocationBorderHolder& border);
    void MakeMapTexture();

    const std::shared_ptr<engine::Texture>& Map() const { return _map; }
    const engine::Rect& LocationBounds() const { return _mapBounds; }
    float MapRotation() const { return _mapRotation; }  // degrees about the vertical

private:
    engine::Ref<engine::Camera> _camera;
    engine::Ref<engine::Light> _noon;
    engine::Color _ambient;
    int _pictureHeight = 1024;  // pixels
    engine::Rect _mapBounds;
    float _mapRotation = 0;
    std::shared_ptr<engine::Texture> _map;
};

}  // namespace worldmap
