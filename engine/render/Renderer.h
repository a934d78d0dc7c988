#pragma once
#include "engine/render/Material.h"
#include "engine/scene/Component.h"

#include <optional>

namespace engine {

class DrawList;
class Mesh;

// Only what is below the same object hides what is seen there: his hands, with what they hold, sink into no wall.
class Foremost final : public Component {};

// Base of all that is seen in the world.
class Renderer : public Component {
public:
    // The list is a copy: change it and write it back whole. A slot past the mesh's own draws the whole mesh once more;
    // an empty one draws nothing.
    std::vector<std::shared_ptr<Material>> Materials() const { return _materials; }
    void SetMaterials(std::vector<std::shared_ptr<Material>> materials);
    const std::vector<std::shared_ptr<Material>>& SharedMaterials() const { return _materials; }
    std::shared_ptr<Material> SharedMaterial() const;  // the first, which others may show too; none without any
    void SetMaterial(std::shared_ptr<Material> material);
    // The first use makes a copy for this renderer alone.
    Material& OwnMaterial(std::size_t slot = 0);

    const std::shared_ptr<PropertyBlock>& Properties() const { return _properties; }
    void SetProperties(std::shared_ptr<PropertyBlock> block) { _properties = std::move(block); }

    Bounds LocalBounds() const { return _ownBounds ? *_ownBounds : ContentBounds(); }
    void SetLocalBounds(const Bounds& bounds);
    const Bounds& WorldBounds() const;

    bool CastsShadow() const { return _castsShadow; }
    void SetCastsShadow(bool casts) { _castsShadow = casts; }

    void Describe(Fields& fields);  // "Materials", "CastsShadow"

protected:
    void OnEnable() override;
    void OnDisable() override;
    virtual Bounds ContentBounds() const = 0;
    virtual bool Bends() const { return false; }  // moves while its bounds stay
    virtual const Transform* Base() const;        // whose space the local bounds are in; none: the world
    void ContentChanged() { _boundsFresh = false; }
    // Adds what is to be drawn in this frame.
    virtual void Draw(DrawList& list) = 0;

private:
    friend class Graphics;
    friend class LevelsOfDetail;
    std::vector<std::shared_ptr<Material>> _materials, _own;  // own: copies made for this renderer
    std::shared_ptr<PropertyBlock> _properties;
    std::optional<Bounds> _ownBounds;
    bool _castsShadow = true, _outOfLevel = false;
    static constexpr std::size_t Absent = -1;
    std::size_t _index = Absent;  // in the list of all
    mutable Bounds _worldBounds;
    mutable unsigned _placed = 0;
    mutable bool _boundsFresh = false;
};

}  // namespace engine
