#pragma once
// Travel between areas, and between the raft and the ground.

#include "engine/core/Signal.h"

#include <string>

namespace engine {
class SceneObject;
}

namespace world {

// Takes the player to an area: to the place that is named, else to its first. Without a zone it's a place of the story.
struct EnterZone : engine::Signal<std::string /*zone*/, std::string /*location*/, bool /*down to its ground*/> {};
struct DownToSurface : engine::Signal<std::string /*location*/, engine::SceneObject& /*its root*/> {};
struct UpToRaft : engine::Signal<std::string /*location that he left*/> {};
struct IslandSpawned : engine::Signal<engine::SceneObject&> {};
struct TravelCostChanged : engine::Signal<std::string /*location*/, int /*craft stamina*/> {};

}  // namespace world
