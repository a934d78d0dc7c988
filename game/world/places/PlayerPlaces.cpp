#include "game/world/places/PlayerPlaces.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/ManAttacher.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/save/SaveFlags.h"
#include "game/player/death/DeathController.h"
#include "game/player/hud/HudSignals.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/MapLocationSignals.h"

#include <algorithm>
#include <cmath>

namespace world {

void PlayerPositionOnRaft::SetOnFreePosition() {
    app::PlayerJson* player = _playerManager.GetPlayerJson();
    if (!player) return;
    player->Position = Free;
    if (auto* attacher = _movement.Object().Get<actions::ManAttacher>()) attacher->AttachMan();  // he may have fallen
    _movement.GetTransform().SetParent(&_raft.GetTransform());  // if it flew then, he was let go
    _movement.SetLocalPosition(Free);
    _playerPlacedOnLocation.Fire(_movement.GetTransform());
}
bool PlayerPositionOnRaft::CheckPlayerPositionFree(engine::Vector3 position,
                                                   const std::vector<building::NewBuildValue>& buildings) {
    return std::any_of(buildings.begin(), buildings.end(), [&](const building::NewBuildValue& each) {
        return std::abs(each.Position.x - position.x) < 0.75f && std::abs(each.Position.z - position.z) < 0.75f;
    });
}

bool FindPlaceForPlayer::IsFoundationUnderPlayer(engine::Vector3 position) const {
    const engine::Ray down{position, -engine::Vector3::Up()};
    return !_physics.RayAll(down, {.Length = 5, .Mask = {"Foundation"}}).empty() &&
           _physics.RayAll(down, {.Length = 5, .Mask = {"Default", "Wall", "Station"}}).empty();
}
engine::Vector3 FindPlaceForPlayer::GetNewPlace() const {
    for (int radius = 1; radius < 10; ++radius) {
        for (int angle = 0; angle < 360; angle += 60) {
            const float turn = static_cast<float>(angle) * engine::ToRadians, r = static_cast<float>(radius);
            const engine::Vector3 place{r * std::cos(turn), 3, r * std::sin(turn)};
            if (IsFoundationUnderPlayer(_raft.GetTransform().PointToWorld(place))) return {place.x, 1.5f, place.z};
        }
    }
    engine::LogError("чет не нашли места");
    return {};
}
bool FindPlaceForPlayer::RayCast(engine::Vector3 position, const char* layer) const {
    const engine::Probe capsule = engine::Probe::Sphere(position, 0.25f);
    return !_physics.SweepAll(capsule, -engine::Vector3::Up(), {.Length = 4, .Mask = {layer}}).empty();
}

// Asks as soon as a place or the interface is there: on the raft there may be no place.
CheckShowStatisticsWindow::CheckShowStatisticsWindow(player::DeathController& deathController,
                                                     MapLocationLoad& mapLocationLoad,
                                                     app::OnInterfaceInitialized& onInterfaceInitialized) {
    auto check = [&deathController] {
        if (app::SaveFlags::NeedStatisticsWindow) deathController.OnKill();
    };
    mapLocationLoad.Listen(this, [check](const std::string&) { check(); });
    onInterfaceInitialized.Listen(this, check);
}

}  // namespace world

SERVICE(world::PlayerPositionOnRaft)
SERVICE(world::CheckShowStatisticsWindow)
