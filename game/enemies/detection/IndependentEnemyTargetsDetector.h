#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/detection/IEnemyTargetDetector.h"

#include <unordered_set>
#include <vector>

namespace creatures {
struct IEnemyTargetsManager;
}
namespace engine {
class Random;
}

namespace enemies {

// Looks every few frames which targets are near an enemy.
class IndependentEnemyTargetsDetector final : public engine::Component, public IEnemyTargetDetector {
public:
    void Inject(creatures::IEnemyTargetsManager& targets, engine::Random& random) {
        _targets = &targets, _random = &random;
    }
    void Listen(EnemyDetectValue value) override;
    void UnListenAll() override { _onDetect.clear(); }

private:
    void Update() override;
    void Look(creatures::IEnemyTarget& target, const EnemyDetectValue& value);

    creatures::IEnemyTargetsManager* _targets = nullptr;
    engine::Random* _random = nullptr;
    std::vector<EnemyDetectValue> _onDetect;
    int _delay = 0;                                                     // frames
    std::unordered_set<engine::Ref<creatures::IEnemyTarget>> _inRange;  // at the last look
};

}  // namespace enemies
