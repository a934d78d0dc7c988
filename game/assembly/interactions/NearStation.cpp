#include "game/assembly/interactions/NearStation.h"

#include "engine/container/Service.h"

namespace actions {

engine::SceneObject* NearStation::Look() {
    const auto [station, distance] = _before.Station();
    return station ? Take(*station, distance) : nullptr;
}

}  // namespace actions

SERVICE(actions::NearStation)
