#include "game/loot/areas/InteractionManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/loot/areas/InteractionObjectComponent.h"
#include "game/loot/areas/InteractionObjectsModel.h"
#include "game/loot/areas/InteractionSignals.h"
#include "game/markers/scene/SceneMarkerSystem.h"

#include <algorithm>

namespace loot {

InteractionManager::InteractionManager(InteractionSignal& signal, InteractionObjectsModel& model,
                                       app::StatisticsAdd& statisticsAdd, markers::SceneMarkerSystem& markers)
    : _model(model), _statisticsAdd(statisticsAdd), _markers(markers) {
    signal.Listen(this, &InteractionManager::OnSignalFromComponent);
}

void InteractionManager::OnSignalFromComponent(InteractionObjectComponent& component, InteractionAction action) {
    if (action == InteractionAction::IDestroyed) return Forget(component);
    if (_model.Get(component.Uid).Events.empty()) return;
    if (action == InteractionAction::CameToArea) return OnEnterArea(component);
    component.Step = 0;
    if (std::ranges::find(_myComponents, &component) == _myComponents.end()) _myComponents.emplace_back(&component);
}

void InteractionManager::OnEnterArea(InteractionObjectComponent& component) {
    const EventsByRules& first = _model.Get(component.Uid).Events.front();
    const bool isBorn = std::ranges::find(_myComponents, &component) != _myComponents.end();
    if (first.Rule != InteractionRules::EnterArea || !isBorn) return;
    if (component.Step++ < first.Repeat && !first.Event.empty()) _statisticsAdd.Fire(first.Event, 1);
    if (component.Step < first.Repeat) return;
    _markers.Delete(component.MarkerPosition ? component.MarkerPosition->Object() : component.Object());
    Forget(component);
    component.Destroy();
}
void InteractionManager::Forget(InteractionObjectComponent& component) {
    std::erase_if(_myComponents, [&](const auto& each) { return !each || each == &component; });
}

}  // namespace loot

SERVICE(loot::InteractionManager)
