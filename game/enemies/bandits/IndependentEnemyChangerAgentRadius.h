#pragma once
#include "engine/scene/Component.h"

namespace engine {
class PathAgent;
}

namespace enemies {

struct IIndependentEnemyDefinedTarget;

// Gives an enemy more room near its target, so that several don't stand in one heap.
class IndependentEnemyChangerAgentRadius final : public engine::Component {
public:
    FIELDS(_thickBecomeDistance)
    void Init(const IIndependentEnemyDefinedTarget* definedTarget);

private:
    void Update() override;
    float _thickBecomeDistance = 5;
    const IIndependentEnemyDefinedTarget* _definedTarget = nullptr;
    engine::Ref<engine::PathAgent> _agent;
    float _baseRadius = 0;
    double _nextTime = 0;
};

}  // namespace enemies
