#pragma once
#include <string>

namespace engine {
class SceneObject;
}

namespace loot {

class Container;
class DropContainerComponent;

// Fills the containers of a place, as the player left them.
struct IDropGenerator {
    virtual ~IDropGenerator() = default;
    virtual void Generate(DropContainerComponent& container, const std::string& location) = 0;
    virtual void Generate(engine::SceneObject& root, const std::string& location) = 0;
    virtual void Destroy() = 0;
    virtual void SetDropContainerState(engine::SceneObject& object, const Container& container) = 0;
};

}  // namespace loot
