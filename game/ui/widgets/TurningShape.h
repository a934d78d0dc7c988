#pragma once
#include "engine/scene/Component.h"

namespace ui {

// Shows a shape that turns slowly, on a TextureImage beside it. It stands far from every scene, before its own camera.
class TurningShape final : public engine::Component {
public:
    FIELDS(_stage, _speed)

private:
    void OnEnable() override;
    void OnDisable() override;
    void Update() override;
    engine::Ref<engine::SceneObject> _stage;  // a template with a camera and the child "Item"
    float _speed = 14;                        // degrees a second
    engine::Ref<engine::SceneObject> _built;
};

}  // namespace ui
