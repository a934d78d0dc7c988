#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace engine {
class SceneObject;
class Terrain;
}  // namespace engine

namespace world {

// Fits the land to the player's graphics setting, and knows it.
class TerrainQualitySetter final : public engine::Implements<> {
public:
    static inline engine::Global<engine::Ref<engine::Terrain>> CurrentTerrain{{}, engine::Renew::WithScene};
    void Set(engine::SceneObject& /*root*/) {}
    void ExitFromLocation() {}
};

}  // namespace world
