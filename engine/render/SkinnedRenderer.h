#pragma once
#include "engine/render/Mesh.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Transform.h"

namespace engine {

// A mesh that its bones bend. Several may share mesh and bones: an outline is a second one with another material.
class SkinnedRenderer final : public Renderer {
public:
    const std::shared_ptr<engine::Mesh>& Mesh() const { return _mesh; }
    void SetMesh(std::shared_ptr<engine::Mesh> mesh);
    // As many as the mesh has rest poses, in their order. One that is gone keeps its last place.
    const std::vector<Ref<Transform>>& Bones() const { return _bones; }
    void SetBones(std::vector<Ref<Transform>> bones);
    Transform* RootBone() const { return _rootBone.Get(); }  // the local bounds are in its space; none: the first one's
    void SetRootBone(Transform* bone);

private:
    Bounds ContentBounds() const override;
    bool Bends() const override { return true; }
    const Transform* Base() const override;
    void Draw(DrawList& list) override;
    std::shared_ptr<engine::Mesh> _mesh;
    std::vector<Ref<Transform>> _bones;
    Ref<Transform> _rootBone;
    std::vector<Matrix> _pose;
};

}  // namespace engine
