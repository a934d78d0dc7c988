#include "game/enemies/detection/IndependentEnemyTargetsDetector.h"

#include "engine/core/Random.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/creatures/targets/IEnemyTargetsManager.h"

namespace enemies {

void IndependentEnemyTargetsDetector::Listen(EnemyDetectValue value) {
    std::erase_if(_onDetect, [&](const EnemyDetectValue& each) { return each.Uid == value.Uid; });
    _onDetect.push_back(std::move(value));
}

void IndependentEnemyTargetsDetector::Update() {
    if (--_delay > 0) return;
    _delay = _random->Int(5, 15);
    for (creatures::IEnemyTarget* target : _targets->GetAll())
        if (target->MyType() != creatures::EnemyTargetType::WayPoints)
            for (const EnemyDetectValue& value : std::vector(_onDetect)) Look(*target, value);
}

void IndependentEnemyTargetsDetector::Look(creatures::IEnemyTarget& target, const EnemyDetectValue& value) {
    const engine::Vector3 from = value.FromPoint == engine::Vector3{} ? GetTransform().Position() : value.FromPoint;
    const std::string kind = engine::ToText(target.MyType());
    if (Distance(from, target.GetPosition()) < value.Distance &&
        GetWorld().Get<engine::WalkGraph>().CanReach(from, target.GetPosition())) {
        _inRange.insert(&target);
        return value.OnDetect(target, kind + "_in_range");
    }
    value.NoTargets();
    if (_inRange.erase(&target)) value.OnLoseTarget(target, kind + "_out_range");
}

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyTargetsDetector)
