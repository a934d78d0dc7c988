#include "game/worldmap/map/LocationMapManager.h"

#include "engine/container/Service.h"
#include "engine/render/Graphics.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/assets/ResourceManager.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/world/flight/FlyView.h"
#include "game/world/sky/NightLight.h"
#include "game/worldmap/map/LocationBorderHolder.h"
#include "game/worldmap/map/LocationMapCamera.h"

#include <utility>

namespace worldmap {

void LocationMapManager::LeaveOut(engine::SceneObject& object) {
    for (engine::Renderer* each : object.GetAllBelow<engine::Renderer>()) {
        if (!each->Enabled()) continue;
        each->SetEnabled(false);
        _leftOut.emplace_back(each);
    }
}

void LocationMapManager::PrepareMap(engine::SceneObject& root) {
    constexpr int best = 4;
    auto& graphics = root.GetWorld().Get<engine::Graphics>();
    _oldQuality = graphics.Quality();
    graphics.SetQuality(best, false);
    LeaveOut(_raft.Object());
    for (auto* each : root.GetWorld().FindAll<world::NightLight>()) LeaveOut(each->Object());  // it is taken at noon
    for (auto* each : root.GetAllBelow<loot::ResComponentMarker>()) LeaveOut(each->Object());
    for (auto* each : root.GetAllBelow<loot::FreeResComponentMarker>()) LeaveOut(each->Object());
}
void LocationMapManager::CreateMap(engine::SceneObject& root) {
    const LocationBorderHolder* border = nullptr;
    for (engine::SceneObject* top : root.GetScene()->Roots())
        if (!border) border = top->GetBelow<LocationBorderHolder>();
    const auto camera =
        root.GetWorld().Get<app::ResourceManager>().GetPrefab(app::ResourceFolders::Common, "MapCamera");
    if (!border || !camera) return;
    _camera = engine::Instantiate(camera->Object(), &root).Get<LocationMapCamera>();
    _camera->Initialize(*border);
    _camera->MakeMapTexture();
    _camera->Object().SetActive(false);
}
void LocationMapManager::ResetMap() {
    _raft.GetWorld().Get<engine::Graphics>().SetQuality(_oldQuality, false);
    for (const auto& each : std::exchange(_leftOut, {}))
        if (each) each->SetEnabled(true);
}

std::shared_ptr<engine::Texture> LocationMapManager::GetMapTexture() const {
    return _camera ? _camera->Map() : nullptr;
}
engine::Vector2 LocationMapManager::GetLocationSize() const { return _camera->LocationBounds().Size(); }
engine::Vector2 LocationMapManager::DirectionOnLocation(engine::Vector3 position) const {
    const engine::Vector2 away = position.xz() - _camera->LocationBounds().Center();
    const float turn = _camera->MapRotation() * engine::ToRadians;
    return {away.x * std::cos(turn) - away.y * std::sin(turn), away.x * std::sin(turn) + away.y * std::cos(turn)};
}

}  // namespace worldmap

SERVICE(worldmap::LocationMapManager)
