#include "game/enemies/core/IndependentEnemyShowSwitcher.h"

#include "engine/animation/Reflexes.h"
#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/quests/points/QuestPoint.h"
#include "game/world/recall/RecallManager.h"

#include <algorithm>
#include <utility>

namespace enemies {

IndependentEnemyShowSwitcher::EnemyStatus IndependentEnemyShowSwitcher::GetStatus(float distance) {
    constexpr float disableObjectDistance = 150, disableIkDistance = 65;
    return distance >= disableObjectDistance ? EnemyStatus::DisableGo
           : distance >= disableIkDistance   ? EnemyStatus::DisableIk
                                             : EnemyStatus::NotDisable;
}

void IndependentEnemyShowSwitcher::Tick() {
    if (_clock.Game() <= _nextTime) return;
    _nextTime = _clock.Game() + 1;
    if (!world::RecallManager::OnSurface) return;
    std::map<int, EnemyStatus> statuses;
    for (const IIndependentEnemyManager* enemy : _enemyCollector.GetEnemies()) {
        const std::string uid = enemy->GetUid();
        const bool isAlwaysShown = uid == "BigMonster" || uid == "AirdropBox";
        EnemyStatus status =
            isAlwaysShown ? EnemyStatus::NotDisable : GetStatus(Distance(_movement.Position(), enemy->GetPosition()));
        engine::SceneObject& object = *enemy->SceneObject();
        const auto* aim = object.GetBelow<quests::QuestPoint>(engine::Inactive::Include);
        if (aim && !aim->Uid().empty()) status = std::min(status, EnemyStatus::DisableIk);  // he is led there from afar
        statuses[object.Id()] = status;
        if (_statuses[object.Id()] != status) Apply(status, object);
    }
    _statuses = std::move(statuses);
}

void IndependentEnemyShowSwitcher::Apply(EnemyStatus status, engine::SceneObject& enemy) {
    enemy.SetActive(status != EnemyStatus::DisableGo);
    for (auto* reflex : enemy.GetAllBelow<engine::Reflex>(engine::Inactive::Include))
        reflex->SetEnabled(status == EnemyStatus::NotDisable);
}

}  // namespace enemies

SERVICE(enemies::IndependentEnemyShowSwitcher)
