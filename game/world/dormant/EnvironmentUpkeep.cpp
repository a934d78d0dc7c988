#include "game/world/dormant/EnvironmentUpkeep.h"

#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/framework/storage/IDataService.h"
#include "game/world/flight/FlyView.h"
#include "game/world/procedural/PlaceSignals.h"

namespace world {

void EnvironmentSaver::Save(std::vector<EnvironmentValue> list) {
    for (EnvironmentValue& each : list) each.Position.x -= _raft.Position().x;
    _store.SetList(SAVE_KEY, list);
    _store.Save();
}
std::vector<EnvironmentValue> EnvironmentSaver::Load() const {
    return _store.GetList<EnvironmentValue>(SAVE_KEY).value_or(std::vector<EnvironmentValue>());
}

DisableHousesEnvironmentManager::DisableHousesEnvironmentManager(const PlaceCreated& created, engine::World& world)
    : _world(world) {
    created.Listen(this, [this](engine::SceneObject& place, int) {
        for (auto* each : place.GetAllBelow<HouseEnvironmentComponent>(engine::Inactive::Include))
            _furniture.emplace_back(each);
    });
}
void DisableHousesEnvironmentManager::Tick() {
    const double now = _world.GetClock().Real();
    const auto* camera = engine::Camera::Main(_world);
    if (now < _nextLook || !camera) return;
    _nextLook = now + 1;
    std::erase_if(_furniture, [](const auto& each) { return !each; });
    for (auto& each : _furniture)
        each->Object().SetActive(Distance(each->GetTransform().Position(), camera->GetTransform().Position()) <
                                 each->VisibleDistance());
}

}  // namespace world

COMPONENT(world::HouseEnvironmentComponent)
