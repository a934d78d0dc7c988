#pragma once
// A small world of circles in the plane z = 0: the markers of a place, and the areas around the player's own. Circles
// overlap exactly. A pair is noticed when one side has a FlatBody on its object or above, at the next step.

#include "engine/scene/Component.h"

namespace engine {

class FlatCollider : public Component {
public:
    virtual Vector2 ClosestPoint(Vector2 point) const = 0;  // in the world; a point inside answers itself

protected:
    void OnEnable() override;
    void OnDisable() override;  // leaves every area within this call, and its own object hears it too
};

class FlatCircle final : public FlatCollider {
public:
    float Radius() const { return _radius; }
    void SetRadius(float radius) { _radius = radius; }
    Vector2 ClosestPoint(Vector2 point) const override;
    void Describe(Fields& fields);  // "Center", "Radius"

private:
    Vector2 _center;
    float _radius = 0.5f;
};

// Only asked for its closest point; it enters nothing. Its size is that of its rectangle when it has none of its own.
class FlatCapsule final : public FlatCollider {
public:
    Vector2 ClosestPoint(Vector2 point) const override;
    void Describe(Fields& fields);  // "Center", "Size": the longer side is the axis

private:
    Vector2 _center, _size;
};

// Lets the flat colliders on and below its object meet others.
class FlatBody final : public Component {
    void OnEnable() override;
    void OnDisable() override;
};

// Derive from it beside Component to hear of the flat colliders on the same object, or on those below its FlatBody.
class IFlatTouch {
public:
    virtual ~IFlatTouch() = default;
    virtual void OnFlatEnter(FlatCollider& /*other*/) {}
    virtual void OnFlatLeave(FlatCollider& /*other*/) {}
};

}  // namespace engine
