#include "game/building/ghosts/LocationGhostBuildState.h"

#include "engine/container/Service.h"
#include "game/building/ghosts/GhostBuild.h"

#include <algorithm>

namespace building {

void LocationGhostBuildState::Register(GhostBuild& build) {
    if (std::find(_builds.begin(), _builds.end(), &build) == _builds.end()) _builds.emplace_back(&build);
}
void LocationGhostBuildState::Unregister(GhostBuild& build) { std::erase(_builds, &build); }

}  // namespace building

SERVICE(building::LocationGhostBuildState)
