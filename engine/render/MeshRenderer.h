/*
 * Makes a shared mesh into a Renderer by overriding its box and its drawing; several renderers may
 * hold the same mesh.
 */
#pragma once
#include "engine/render/Mesh.h"
#include "engine/render/Renderer.h"

namespace engine {

class MeshRenderer final : public Renderer {
public:
    // The type is written engine::Mesh because this method hides its name within the class.
    const std::shared_ptr<engine::Mesh>& Mesh() const { return _mesh; }
    void SetMesh(std::shared_ptr<engine::Mesh> mesh);
    void Describe(Fields& fields);  // what shapes gave it, for copies

private:
    Bounds ContentBounds() const override;
    void Draw(DrawList& list) override;
    std::shared_ptr<engine::Mesh> _mesh;
};

}  // namespace engine
