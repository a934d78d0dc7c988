#pragma once
#include "engine/core/Maths.h"

namespace framework {

// A position as records save it.
struct SerializeVector3 {
    float X = 0, Y = 0, Z = 0;
    FIELDS(X, Y, Z)

    SerializeVector3() = default;
    SerializeVector3(engine::Vector3 v) : X(v.x), Y(v.y), Z(v.z) {}
    engine::Vector3 Vector() const { return {X, Y, Z}; }
    operator engine::Vector3() const { return Vector(); }
    bool operator==(const SerializeVector3&) const = default;
};

}  // namespace framework
