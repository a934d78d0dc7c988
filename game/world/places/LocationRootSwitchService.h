#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "game/world/places/ERoot.h"

namespace engine {
class Transform;
}

namespace world {

struct SwitchResult {
    bool IsSuccess = false;
    engine::Transform* Root = nullptr;          // of the kind asked for
    engine::Transform* FallbackRoot = nullptr;  // the first
    engine::Transform* GetRoot() const { return IsSuccess ? Root : FallbackRoot; }
};

// Shows the roots of one kind of the present place, behind the loading screen; one switch after the other.
class LocationRootSwitchService final : public engine::Implements<> {
public:
    static inline engine::Global<bool> IsSwitching{false, engine::Renew::WithScene};
    void SwitchTo(ERoot, engine::Callback<SwitchResult> onComplete) { onComplete({}); }
};

}  // namespace world
