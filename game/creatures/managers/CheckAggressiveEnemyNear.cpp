#include "game/creatures/managers/CheckAggressiveEnemyNear.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/body/Movement.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"

#include <algorithm>

namespace creatures {

bool CheckAggressiveEnemyNear::IsNear(const engine::SceneObject& enemy) const {
    constexpr float near = 6;
    return Distance(enemy.GetTransform().Position(), _player.Position()) <= near && _sight.Sees(enemy);
}
bool CheckAggressiveEnemyNear::IsAggressiveEnemyNear() {
    constexpr double every = 0.5;
    for (const IEnemyManager* each : _fabric.GetManagers())
        if (const auto* body = each->IsAggressiveNow() ? each->GetObject() : nullptr)
            if (IsNear(*body)) return true;
    if (_clock.Game() < _lastTime) return _lastIndependentCheck;
    _lastTime = _clock.Game() + every;
    return _lastIndependentCheck =
               std::ranges::any_of(_others.GetEnemies(), [this](const enemies::IIndependentEnemyManager* each) {
                   return !each->IsDead() && each->IsAggressive() && IsNear(*each->SceneObject());
               });
}

}  // namespace creatures

SERVICE(creatures::CheckAggressiveEnemyNear)
