#pragma once
#include "engine/container/Container.h"

#include <string>

namespace engine {
class SceneObject;
}

namespace loot {

class FreeResComponentMarker;

// The single things that lie about in a place, less those that were taken.
class MapLocationFreeResourcesManager final : public engine::Implements<> {
public:
    void CreateResources(const std::string& /*location*/, engine::SceneObject& /*root*/) {}
    // False, and hidden, when it was taken or may not lie there.
    bool CreateResource(const std::string& /*location*/, FreeResComponentMarker&) { return false; }
    void ResetResources(const std::string& /*location*/, engine::SceneObject& /*root*/) {}
    void DestroyAll() {}
};

}  // namespace loot
