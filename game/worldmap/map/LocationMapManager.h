#pragma once
#include "engine/container/Container.h"

namespace engine {
class SceneObject;
}

namespace worldmap {

// Takes the picture of a place from above when it has loaded: these three in order.
class LocationMapManager final : public engine::Implements<> {
public:
    void PrepareMap(engine::SceneObject& /*root*/) {}  // hides what must not be on it
    void CreateMap(engine::SceneObject& /*root*/) {}
    void ResetMap() {}
};

}  // namespace worldmap
