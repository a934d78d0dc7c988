#pragma once
#include "engine/core/Maths.h"
#include "engine/core/Signal.h"

namespace engine {
class Transform;
}

namespace app {

// Leads him to a thing, up to so many metres before it.
struct AutoMove : engine::Signal<engine::Transform*, float /*minDistance*/, float /*turningTime*/,
                                 engine::Callback<> /*moveFinish*/> {};

struct AutoMoveValue {
    engine::Vector3 Position;
    float MinSqrDistance = 0;  // metres, not squared
    float TurningTime = 0;
    engine::Callback<> OnComplete, OnCancel;
};

struct AutoMoveToPosition : engine::Signal<const AutoMoveValue&> {
    using AutoMoveValue = app::AutoMoveValue;
};

struct PlayerAStarMove {  // leads him along a path
    engine::Vector3 TargetPos;
    float PickSqrDistance = 0;
    engine::Callback<> OnComplete, OnFail, OnCancel;
};

struct PlayerAStarMoveSignal : engine::Signal<const PlayerAStarMove&> {};

}  // namespace app
