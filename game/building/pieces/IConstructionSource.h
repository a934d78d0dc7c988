#pragma once
#include <string>

namespace engine {
class SceneObject;
}

namespace building {

// Where the objects of pieces come from. None when there is no such template.
struct IConstructionSource {
    virtual ~IConstructionSource() = default;
    virtual engine::SceneObject* GetConstructionPrefab(const std::string& uid) = 0;
    virtual engine::SceneObject* GetConstructionCornerPrefab(const std::string& uid) = 0;  // for slanting places
};

}  // namespace building
