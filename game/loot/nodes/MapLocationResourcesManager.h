#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace engine {
class SceneObject;
}

namespace loot {

class ResComponentMarker;

// The nodes of a place: as many blows are left in each as the player left there.
class MapLocationResourcesManager final : public engine::Implements<> {
public:
    void CreateResources(const std::string& /*location*/, engine::SceneObject& /*root*/) {}
    void CreateResources(const std::string& /*location*/, const std::vector<ResComponentMarker*>&) {}
    void ResetResources(const std::string& /*location*/, engine::SceneObject& /*root*/) {}  // full again
    void DestroyAll() {}
};

}  // namespace loot
