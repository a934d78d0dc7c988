#pragma once
// A small world of circles in the plane z = 0: the markers of a place, and the areas around the player's own. Circles
// overlap exactly. Two notice each other at the next step, if one of them has a FlatBody on its object or above.

#include "engine/scene/Component.h"

namespace engine {

class FlatCollider : public Component {
public:
    virtual Vector2 ClosestPoint(Vector2 point) const = 0;  // in the world; a point inside answers itself
};

class FlatCircle final : public FlatCollider {
public:
    float Radius() const { return _radius; }
    void SetRadius(float radius) { _radius = radius; }
    Vector2 Middle() const;     // in the world
    float WorldRadius() const;  // there, scaled
    Vector2 ClosestPoint(Vector2 point) const override;
    void Describe(Fields& fields);  // "Center", "Radius"

private:
    void OnEnable() override;
    void OnDisable() override;  // it leaves every area within this call, and its own object hears it too
    friend class FlatWorld;
    Vector2 _center;
    float _radius = 0.5f;
    unsigned _joined = 0;  // another number each time it is switched on
};

// Along its longer side. It meets nothing: markers ask it for the point where they sit.
class FlatCapsule final : public FlatCollider {
public:
    Vector2 Size() const { return _size; }
    void SetSize(Vector2 size) { _size = size; }
    Vector2 ClosestPoint(Vector2 point) const override;
    void Describe(Fields& fields);  // "Center", "Size"

private:
    Vector2 _center, _size{1, 1};
};

// Lets the circles on and below its object meet others, though not each other. It goes where it is put.
class FlatBody final : public Component {
public:
    void SetPosition(Vector2 position);
};

// Derive from it beside Component to hear of the circles on the same object, and of those below a FlatBody on it.
class IFlatTouch {
public:
    virtual ~IFlatTouch() = default;
    virtual void OnFlatEnter(FlatCollider& /*other*/) {}
    virtual void OnFlatLeave(FlatCollider& /*other*/) {}
};

}  // namespace engine
