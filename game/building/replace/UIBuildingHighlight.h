/*
 * Declares a component that colours a piece and can undo it. SetMaterial and ReturnMaterials go in
 * turn: a second SetMaterial would save the first highlight too.
 */
#pragma once
#include "engine/scene/Component.h"

#include <memory>
#include <vector>

namespace engine {
class Material;
class Renderer;
}  // namespace engine

namespace building {

// Shows a piece in another colour.
class UIBuildingHighlight final : public engine::Component {
public:
    void SetMaterial(const std::shared_ptr<engine::Material>& material);
    void ReturnMaterials();

private:
    struct Look {
        engine::Ref<engine::Renderer> Part;
        std::vector<std::shared_ptr<engine::Material>> Materials;
    };
    std::vector<Look> _previousMaterials;
};

}  // namespace building
