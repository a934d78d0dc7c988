#include "game/creatures/managers/EnemySpawingManager.h"

#include "engine/container/Service.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/framework/scenes/UnloadLevel.h"

namespace creatures {

EnemySpawingManager::EnemySpawingManager(EnemyFabric& fabric, const FightPause& pause,
                                         framework::UnloadLevel& unloadLevel) {
    pause.Rests().OnChange(this, [&fabric](bool rests) {
        for (IEnemyManager* each : fabric.GetManagers()) each->SetPause(rests);
    });
    unloadLevel.Listen(this, [&fabric] { fabric.DestroyAllEnemies(); });
}

}  // namespace creatures

SERVICE(creatures::EnemySpawingManager)
