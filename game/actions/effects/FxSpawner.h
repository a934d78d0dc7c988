#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <string>

namespace engine {
class Random;
class Resources;
class SceneObject;
class Transform;
class World;
}  // namespace engine

namespace actions {

class FxDatabase;

// Short effects with their sound, by name: "Sand", "MonsterHit". Each is gone after some seconds.
class FxSpawner final : public engine::Implements<> {
public:
    FxSpawner(FxDatabase& database, engine::World& world, engine::Random& random);
    void Spawn(const std::string& name, engine::Vector3 position, engine::Quaternion rotation = {});
    void Spawn(const std::string& name, engine::Transform& place);
    void SpawnGraphicFx(const std::string& name, engine::Vector3 position);  // without its sound

private:
    engine::SceneObject* Make(const std::string& name, engine::Vector3 position, engine::Quaternion rotation,
                              engine::Transform* parent);
    void Sound(const std::string& name, engine::SceneObject* effect);

    FxDatabase& _database;
    engine::World& _world;
    engine::Random& _random;
    engine::Ref<engine::SceneObject> _parent;  // of those that belong to nothing else
};

}  // namespace actions
