#pragma once
#include "engine/core/Maths.h"

#include <memory>
#include <string>

namespace creatures {
struct EnemyModel;
}
namespace engine {
class SceneObject;
}
namespace world {
class LocationInteractionObject;
}

namespace enemies {

// The component on an enemy's root that runs it. It finds its neighbours by their interfaces.
struct IIndependentEnemyManager {
    virtual ~IIndependentEnemyManager() = default;
    virtual std::string GetUid() const = 0;  // empty without a model
    virtual void Init() = 0;                 // once, when it has its services, model and health
    virtual bool IsDead() const = 0;
    virtual engine::Vector3 GetPosition() const = 0;
    virtual bool IsAggressive() const = 0;  // it has a target
    virtual engine::SceneObject* SceneObject() const = 0;
    virtual void SetPause(bool isPause) = 0;
    virtual world::LocationInteractionObject* LocationInteractionObject() const = 0;  // its place on the map, or none
    virtual void SetModel(std::shared_ptr<creatures::EnemyModel> model) = 0;
    virtual void SetHealth(float health) = 0;
};

}  // namespace enemies
