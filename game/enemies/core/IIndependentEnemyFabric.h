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

namespace enemies {

// Makes enemies. It answers none where nothing may appear, and for an enemy without a template. `downPosition` puts the
// enemy on the ground below.
struct IIndependentEnemyFabric {
    virtual ~IIndependentEnemyFabric() = default;
    virtual engine::SceneObject* Create(const std::string& uid) = 0;
    virtual engine::SceneObject* Create(const std::string& uid, engine::Vector3 position, bool downPosition) = 0;
    virtual engine::SceneObject* Create(const std::string& uid, engine::Vector3 position, engine::Vector3 eulerRotation,
                                        bool downPosition) = 0;
    virtual engine::SceneObject* Create(const std::string& uid, const std::string& templateName,
                                        engine::Vector3 position, bool downPosition) = 0;
    virtual std::shared_ptr<creatures::EnemyModel> GetEnemyModel(const std::string& uid) const = 0;  // or none
};

}  // namespace enemies
