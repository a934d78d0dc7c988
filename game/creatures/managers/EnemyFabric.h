#pragma once
#include "engine/container/Container.h"

#include <string>

namespace engine {
class SceneObject;
}

namespace creatures {

struct IEnemyManager {
    virtual ~IEnemyManager() = default;
    virtual engine::SceneObject* GetObject() const = 0;  // its body, which may be gone
};

class EnemyFabric final : public engine::Implements<> {
public:
    // The first living one whose uid contains this, in whatever case; or none.
    IEnemyManager* GetEnemy(const std::string& /*uid*/) const { return nullptr; }
};

}  // namespace creatures
