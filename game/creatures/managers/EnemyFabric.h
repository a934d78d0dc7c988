#pragma once
#include "engine/container/Container.h"

#include <string>

namespace engine {
class SceneObject;
}

namespace creatures {

struct EnemyModel;

struct IEnemyManager {
    virtual ~IEnemyManager() = default;
    virtual engine::SceneObject* GetObject() const = 0;  // its body, which may be gone
    virtual const EnemyModel* GetModel() const = 0;
    virtual std::string GetUid() const = 0;
    virtual std::string GetTruncateUid() const = 0;
    virtual void DoDamage(float damage) = 0;
};

// Nobody runs creatures yet: a body that is its own manager is found.
class EnemyFabric final : public engine::Implements<> {
public:
    IEnemyManager* GetManager(const engine::SceneObject& body) const;  // or none
    // The first living one whose uid contains this, in whatever case; or none.
    IEnemyManager* GetEnemy(const std::string& /*uid*/) const { return nullptr; }
};

}  // namespace creatures
