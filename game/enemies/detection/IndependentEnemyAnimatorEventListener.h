#pragma once
#include "engine/core/Signal.h"
#include "engine/scene/Component.h"

namespace enemies {

// Beside the animator: its motions tell here that a fall is over.
class IndependentEnemyAnimatorEventListener final : public engine::Component {
public:
    OPERATIONS(FallEnd)
    void FallEnd() { OnFallEnd.Fire(); }
    engine::Signal<> OnFallEnd;
};

}  // namespace enemies
