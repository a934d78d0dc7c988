#pragma once
#include <string>

namespace engine {
class SceneObject;
}

namespace world {

// Puts raft and player where a place begins.
struct IStartPlaceManager {
    virtual ~IStartPlaceManager() = default;
    virtual std::string LocationUid() const = 0;  // "Any" serves the places that have no manager of their own
    virtual void Enter(const std::string& uid, engine::SceneObject& root) = 0;
    virtual void Reset() = 0;  // back to the start
};

}  // namespace world
