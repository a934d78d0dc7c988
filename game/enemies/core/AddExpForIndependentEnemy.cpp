#include "game/enemies/core/AddExpForIndependentEnemy.h"

#include "engine/container/Service.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/LevelSignals.h"

namespace enemies {

AddExpForIndependentEnemy::AddExpForIndependentEnemy(IndependentEnemyDyed& dyed, app::AddExperience& addExperience) {
    dyed.Listen(this, [&addExperience](creatures::IEnemyModel& enemy, engine::SceneObject&) {
        if (enemy.Model() && enemy.Model()->GiveExp) addExperience.Fire(player::ExpType::Enemy);
    });
}

}  // namespace enemies

SERVICE(enemies::AddExpForIndependentEnemy)
