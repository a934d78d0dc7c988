#include "game/enemies/core/IndependentEnemyRefreshDifficulty.h"

#include "engine/container/Service.h"
#include "game/creatures/difficulty/AdaptiveDifficultyRankChange.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"

namespace enemies {

IndependentEnemyRefreshDifficulty::IndependentEnemyRefreshDifficulty(
    creatures::AdaptiveDifficultyRankChange& rankChange, IndependentEnemyCollector& collector,
    IIndependentEnemyFabric& fabric) {
    rankChange.Listen(this, [&collector, &fabric] {
        for (IIndependentEnemyManager* enemy : collector.GetEnemies()) {
            if (enemy->IsDead() || enemy->IsAggressive()) continue;
            const auto model = fabric.GetEnemyModel(enemy->GetUid());
            if (!model) continue;
            enemy->SetModel(model);
            enemy->SetHealth(model->MaxHP);
        }
    });
}

}  // namespace enemies

SERVICE(enemies::IndependentEnemyRefreshDifficulty)
