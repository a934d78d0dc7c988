#pragma once
// A place comes and goes. All but the last are told by MapLocationManager.

#include "engine/core/Maths.h"
#include "engine/core/Signal.h"

#include <string>

namespace engine {
class SceneObject;
class Transform;
}  // namespace engine

namespace world {

struct MapLocationLoad : engine::Signal<std::string> {
};  // it is there to be seen from the raft, and again to be walked on
struct MapLocationCreated : engine::Signal<std::string, engine::SceneObject& /*root*/> {
};                                               // to be walked on: features set themselves up
struct MapLocationUnload : engine::Signal<> {};  // while it still stands
struct MapLocationDestroyed : engine::Signal<std::string> {};
struct SetRaftToStartPlace : engine::Signal<engine::Vector3> {};
struct PlayerPlacedOnLocation : engine::Signal<engine::Transform& /*his body*/> {};

}  // namespace world
