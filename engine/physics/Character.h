#pragma once
#include "engine/physics/Colliders.h"

namespace engine {

namespace solids {
class Walker;
}

// A capsule about its object's origin that walks, upright in its parent's frame: it slides along solids, climbs steps
// and stays off slopes that are too steep. It knows no gravity. Carried by a parent that moves, it keeps its place
// there. Writing its object's position teleports it; Settle then lets it find the floor at once.
class Character final : public Collider {
public:
    bool Move(Vector3 delta);  // whether it touched something below
    void Settle();             // stands on the floor, if one is within a step below

    bool Grounded() const { return _grounded; }  // as the last Move found
    // What the last Move achieved, over the frame's time; carrying doesn't count.
    Vector3 Velocity() const { return _velocity; }

    // From end to end. It grows and shrinks about the middle, lifted by the floor.
    float Height() const { return _height; }
    void SetHeight(float height);
    float Radius() const { return _radius; }
    void SetRadius(float radius) { Change(_radius, radius); }

    using FieldsBase = Collider;
    void Describe(Fields& fields);  // "Height", "Radius", "StepHeight", "SlopeLimit"

private:
    void OnEnable() override;
    void OnDisable() override;
    solids::Form MakeForm(const Matrix& frame) const override;
    Vector3 UpIn(const Matrix& frame) const;
    solids::Walker Start(float reach) const;
    void Shift(Vector3 by);
    float _height = 1.8f, _radius = 0.3f, _stepHeight = 0.3f, _slopeLimit = 45;
    bool _grounded = false;
    Vector3 _velocity;
};

}  // namespace engine
