#pragma once
#include "engine/container/Container.h"

namespace world {

// Whether the map may be opened from the HUD.
class GlobalMapButtonConditionVisible final : public engine::Implements<> {
public:
    void Listen(engine::Callback<bool /*shown*/, bool /*in truth locked*/>) {}
    void UnListen() {}
    void Fire() {}  // tells it now
    bool IsVisible() const { return false; }
};

}  // namespace world
