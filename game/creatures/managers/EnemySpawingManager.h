#pragma once
#include "engine/container/Container.h"

namespace framework {
struct UnloadLevel;
}

namespace creatures {

class EnemyFabric;
class FightPause;

// Lets creatures rest with all fights, and removes them with the scene.
class EnemySpawingManager final : public engine::Implements<> {
public:
    EnemySpawingManager(EnemyFabric& fabric, const FightPause& pause, framework::UnloadLevel& unloadLevel);
};

}  // namespace creatures
