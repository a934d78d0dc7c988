#pragma once
#include "engine/container/Container.h"

namespace engine {
class SceneObject;
class World;
}  // namespace engine

namespace gunfight {

class GunFightMovement;
struct GunFightFlyMessageSignal;
struct GunFightFlyMessageValue;

// Lets points, wounds and finds rise where they came from.
class GunFightFlyMessagesManager final : public engine::Implements<> {
public:
    GunFightFlyMessagesManager(GunFightFlyMessageSignal& message, GunFightMovement& movement, engine::World& world);

private:
    void OnMessage(const GunFightFlyMessageValue& value);
    GunFightMovement& _movement;
    engine::World& _world;
    engine::Ref<engine::SceneObject> _base;
};

}  // namespace gunfight
