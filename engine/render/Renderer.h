#pragma once
#include "engine/render/Material.h"
#include "engine/scene/Component.h"

#include <optional>

namespace engine {

class Graphics;
class Mesh;
struct Frame;

// Base of all that is seen in the world.
class Renderer : public Component {
public:
    // The list is a copy: change it and write it back whole. A slot past the mesh's own draws the whole mesh once more;
    // an empty one draws nothing.
    std::vector<std::shared_ptr<Material>> Materials() const { return _materials; }
    void SetMaterials(std::vector<std::shared_ptr<Material>> materials);
    std::shared_ptr<Material> SharedMaterial() const;  // the first, which others may show too; none without any
    void SetMaterial(std::shared_ptr<Material> material);
    // The first use makes a copy for this renderer alone.
    Material& OwnMaterial(std::size_t slot = 0);

    const std::shared_ptr<PropertyBlock>& Properties() const { return _properties; }
    void SetProperties(std::shared_ptr<PropertyBlock> block) { _properties = std::move(block); }

    Bounds LocalBounds() const { return _ownBounds ? *_ownBounds : ContentBounds(); }
    void SetLocalBounds(const Bounds& bounds) { _ownBounds = bounds; }
    Bounds WorldBounds() const;

    bool CastsShadow() const { return _castsShadow; }
    void SetCastsShadow(bool casts) { _castsShadow = casts; }

    void Describe(Fields& fields);  // "Materials", "CastsShadow"

protected:
    void OnEnable() override;
    void OnDisable() override;
    virtual Bounds ContentBounds() const = 0;
    // Adds what is to be drawn in this frame.
    virtual void Draw(Frame& frame) = 0;

private:
    friend class Graphics;
    std::vector<std::shared_ptr<Material>> _materials;
    std::vector<bool> _own;  // slots whose material is this renderer's copy
    std::shared_ptr<PropertyBlock> _properties;
    std::optional<Bounds> _ownBounds;
    bool _castsShadow = true;
    int _index = -1;  // in the renderer's list
};

class MeshRenderer final : public Renderer {
public:
    const std::shared_ptr<engine::Mesh>& Mesh() const { return _mesh; }
    void SetMesh(std::shared_ptr<engine::Mesh> mesh) { _mesh = std::move(mesh); }

private:
    Bounds ContentBounds() const override;
    void Draw(Frame& frame) override;
    std::shared_ptr<engine::Mesh> _mesh;
};

}  // namespace engine
