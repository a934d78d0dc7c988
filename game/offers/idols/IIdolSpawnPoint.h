#pragma once
#include "engine/core/Maths.h"

#include <string>

namespace engine {
class Transform;
}

namespace offers {

// Where an idol may stand.
struct IIdolSpawnPoint {
    virtual ~IIdolSpawnPoint() = default;
    virtual std::string& IdolUid() = 0;  // the idol that stands there
    virtual engine::Vector3 Pos() const = 0;
    virtual engine::Transform& Transform() const = 0;
};

}  // namespace offers
