#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

#include <memory>

namespace engine {
class Container;
class Material;
}  // namespace engine

namespace building {

class PreviewTrigger;

// The look of a piece that isn't placed yet. It has the same parent frame as the saved pieces.
class NewBuildPreviewView final : public engine::Component {
public:
    void Create(engine::Container& container, const engine::SceneObject& prefab, const engine::SceneObject* corner);
    PreviewTrigger& CreateTrigger(engine::Vector3 size, float base);  // base: how high the box begins above the piece
    void SetPlace(engine::Vector3 position, float angle);
    void SetMaterial(std::shared_ptr<engine::Material> material);  // over the piece's own
    void SetSkin(engine::Color color);
    engine::Vector3 Position() const;  // in the world

private:
    engine::SceneObject& CreateObject(engine::Container& container, const engine::SceneObject& prefab);
    engine::Ref<engine::SceneObject> _obj, _cornerObj;  // _cornerObj: for slanting places
    std::shared_ptr<engine::Material> _material;
};

}  // namespace building
