#pragma once
// Solids and triggers. They follow their object's place and scale at once; at scale 0 they are there, but met by
// nothing.

#include "engine/scene/Component.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace engine {

class Body;
namespace solids {
struct Entry;
struct Form;
class Spaces;
}  // namespace solids

class Collider : public Component {
public:
    bool Trigger() const { return _trigger; }
    void SetTrigger(bool trigger);
    engine::Bounds Bounds() const;              // in the world, also while switched off
    Vector3 ClosestPoint(Vector3 point) const;  // a point inside answers itself
    engine::Body* Body() const;                 // the nearest upwards, or none
    unsigned Serial() const;                    // another one each time it is switched on; 0 while it isn't

    void Describe(Fields& fields);  // "Trigger"

    void Reshape();  // takes anew what it was made from: its sizes, or the Terrain beside it

protected:
    void OnEnable() override;
    void OnDisable() override;
    template <class T>
    void Change(T& size, T to) {
        if (size == to) return;
        size = std::move(to);
        Reshape();
    }
    solids::Entry* _entry = nullptr;  // while it is switched on

private:
    friend class solids::Spaces;
    virtual solids::Form MakeForm(const Matrix& frame) const = 0;  // `frame` leads out of its object's own
    bool _trigger = false;
};

class BoxCollider final : public Collider {
public:
    Vector3 Center() const { return _center; }
    void SetCenter(Vector3 center) { Change(_center, center); }
    Vector3 Size() const { return _size; }
    void SetSize(Vector3 size) { Change(_size, size); }
    using FieldsBase = Collider;
    void Describe(Fields& fields);  // "Center", "Size"

private:
    solids::Form MakeForm(const Matrix& frame) const override;
    Vector3 _center, _size = Vector3::One();
};

class SphereCollider final : public Collider {
public:
    Vector3 Center() const { return _center; }
    void SetCenter(Vector3 center) { Change(_center, center); }
    float Radius() const { return _radius; }
    void SetRadius(float radius) { Change(_radius, radius); }
    using FieldsBase = Collider;
    void Describe(Fields& fields);  // "Center", "Radius"

private:
    solids::Form MakeForm(const Matrix& frame) const override;
    Vector3 _center;
    float _radius = 0.5f;
};

ENUM(Along, X, Y, Z)

class CapsuleCollider final : public Collider {
public:
    Vector3 Center() const { return _center; }
    void SetCenter(Vector3 center) { Change(_center, center); }
    float Radius() const { return _radius; }
    void SetRadius(float radius) { Change(_radius, radius); }
    float Height() const { return _height; }  // from end to end
    void SetHeight(float height) { Change(_height, height); }
    void SetAxis(Along axis) { Change(_axis, axis); }
    using FieldsBase = Collider;
    void Describe(Fields& fields);  // "Center", "Radius", "Height", "Axis"

private:
    solids::Form MakeForm(const Matrix& frame) const override;
    Vector3 _center;
    float _radius = 0.5f, _height = 2;
    Along _axis = Along::Y;
};

// Triangles for a MeshCollider; shared by all that have the same shape, and never changed once made.
struct Surface {
    std::vector<Vector3> Points;
    std::vector<std::uint32_t> Corners;  // three for each triangle, clockwise seen from outside
    mutable std::shared_ptr<const void> Tree = nullptr, Triangles = nullptr;  // made by physics at the first need
};

// A surface, closed or not: what lies wholly inside touches nothing.
class MeshCollider final : public Collider {
public:
    const std::shared_ptr<const Surface>& GetSurface() const { return _surface; }
    void SetSurface(std::shared_ptr<const Surface> surface) { Change(_surface, std::move(surface)); }
    using FieldsBase = Collider;
    void Describe(Fields& fields);  // "Surface": the exact one of a shape, "Resources/Palm"

private:
    solids::Form MakeForm(const Matrix& frame) const override;
    std::shared_ptr<const Surface> _surface;
};

// The ground of the Terrain on the same object: a surface, so that what lies wholly under it touches nothing.
class TerrainCollider final : public Collider {
    solids::Form MakeForm(const Matrix& frame) const override;
};

}  // namespace engine
