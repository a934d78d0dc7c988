#pragma once
// Small components that no scene has any more.

#include "engine/render/Texture.h"
#include "engine/scene/Component.h"

#include <memory>
#include <vector>

namespace engine {
class Camera;
class SpriteRenderer;
}  // namespace engine

namespace world {

// Lets the picture of a line run along it.
class PathView final : public engine::Component {
public:
    FIELDS(_speed)

private:
    void LateUpdate() override;
    float _speed = 0.1f;  // lengths of the picture a second
};

// Waves of a sound: its sprites come one after the other, grow as they go aside, and fade.
class PhoneCallSounds final : public engine::Component {
public:
    FIELDS(_left)

private:
    void Start() override;
    void Wave(engine::SpriteRenderer& sprite, float from) const;
    bool _left = true;
};

// Takes pictures of what hangs below its canvas.
class ScreenShotEnvironment final : public engine::Component {
public:
    FIELDS(_camera, _canvasRoot)
    engine::Transform& Root() const { return *_canvasRoot; }
    void SetCameraSize(float halfHeight) const;
    void SetTargetTexture(std::shared_ptr<engine::Texture> target) const;

private:
    engine::Ref<engine::Camera> _camera;
    engine::Ref<engine::Transform> _canvasRoot;
};

// A wall of older places, which no longer stands in anybody's way.
class ColliderBarrierOld final : public engine::Component {
public:
    FIELDS()

private:
    void Start() override;
};

}  // namespace world
