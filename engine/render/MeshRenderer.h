#pragma once
#include "engine/render/Mesh.h"
#include "engine/render/Renderer.h"

namespace engine {

class MeshRenderer final : public Renderer {
public:
    const std::shared_ptr<engine::Mesh>& Mesh() const { return _mesh; }
    void SetMesh(std::shared_ptr<engine::Mesh> mesh);
    // A simpler one, for the distance and for shadows; none: always the same.
    const std::shared_ptr<engine::Mesh>& FarMesh() const { return _farMesh; }
    void SetFarMesh(std::shared_ptr<engine::Mesh> mesh) { _farMesh = std::move(mesh); }
    void Describe(Fields& fields);  // what shapes gave it, for copies

private:
    Bounds ContentBounds() const override;
    void Draw(DrawList& list) override;
    std::shared_ptr<engine::Mesh> _mesh, _farMesh;
};

}  // namespace engine
