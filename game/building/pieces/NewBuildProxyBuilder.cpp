#include "game/building/pieces/NewBuildProxyBuilder.h"

#include "engine/container/Service.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/world/flight/FlyView.h"

namespace building {

void NewBuildProxyBuilder::LoadRaft() {
    if (std::exchange(_isLoaded, true)) return;
    if (const auto raft = _resources.Get<engine::Template>("Raft/Start"))
        engine::Instantiate(_container, raft->Object(), {.Parent = &_flyView.Object()});
}
void NewBuildProxyBuilder::LoadRaft(world::ERaftType) {}  // there is one

}  // namespace building

STAND_IN(building::NewBuildProxyBuilder)
