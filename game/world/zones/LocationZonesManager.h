#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

#include <string>

namespace world {

// Brings the player to areas, down to their places, and back up.
class LocationZonesManager final : public engine::Implements<> {
public:
    static inline engine::Global<std::string> CurrentZone{"", engine::Renew::WithScene};
};

}  // namespace world
