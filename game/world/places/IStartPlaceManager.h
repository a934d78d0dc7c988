#pragma once
#include <string>

namespace engine {
class SceneObject;
}

namespace world {

// Puts raft and player where a place begins.
struct IStartPlaceManager {
    virtual ~IStartPlaceManager() = default;
    virtual std::string LocationUid() const = 0;  // "Any" serves those that have none of their own
    virtual void Enter(const std::string& uid, engine::SceneObject& root) = 0;
    virtual void Reset() = 0;  // once more
};

}  // namespace world
