#include "game/building/pieces/NewBuildProxyBuilder.h"

#include "engine/container/Service.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/world/flight/FlyView.h"

namespace building {

void NewBuildProxyBuilder::LoadRaft() {
    if (std::exchange(_isLoaded, true)) return;
    const auto original = _resources.Get<engine::Template>("Raft/Start");
    if (!original) return;
    engine::SceneObject& raft = engine::Instantiate(_container, original->Object(), {.Parent = &_flyView.Object()});
    for (auto* station : raft.GetAllBelow<stations::UIStationComponent>())
        _container.Resolve<stations::StationManager>().InitializeStation(*station);
}
void NewBuildProxyBuilder::LoadRaft(world::ERaftType) {}  // there is one

}  // namespace building

STAND_IN(building::NewBuildProxyBuilder)
