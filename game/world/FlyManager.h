#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/time/Value.h"

namespace world {

// The flight of the raft, which hangs still.
class FlyManager final : public engine::Implements<> {
public:
    static bool IsFly() { return **IsFlyObservable; }
    static void SetIsFly(bool fly) { IsFlyObservable = fly; }
    static inline engine::Global<engine::Value<bool>> IsFlyObservable{false, engine::Renew::WithScene};
    static inline engine::Global<bool> IsLandingOrTakeOff{false, engine::Renew::WithScene};
};

}  // namespace world
