#pragma once
#include "engine/container/Container.h"

#include <string>

namespace engine {
class SceneObject;
}

namespace chains {

class ChainPoint;

// Knows the points of the place that stands.
class ChainPointManager final : public engine::Implements<> {
public:
    void CollectPoints(engine::SceneObject& /*root*/) {}
    void ClearPoints() {}
    bool Initialized() const { return false; }
    ChainPoint* TryGetPoint(const std::string& /*uid*/) const { return nullptr; }
};

}  // namespace chains
