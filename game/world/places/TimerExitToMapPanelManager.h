#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace world {

// Counts down while the player leaves a place by its edge; then the map opens.
class TimerExitToMapPanelManager final : public engine::Implements<> {
public:
    static inline engine::Global<bool> PLAYER_LEAVE_LOCATION_NOW{false, engine::Renew::WithScene};
    static inline engine::Global<bool> NEED_SPEED_DECREASE{false, engine::Renew::WithScene};  // he still heads away
};

}  // namespace world
