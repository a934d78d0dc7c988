/*
 * Moves a boat with the player on it, and swaps an island between a picture and a loaded prefab.
 * Swim starts a tween, Update keeps the player on the boat while it lasts, and Stop ends both
 * along with the water's movement.
 */
#include "game/worldmap/dormant/IslandTravel.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/MovementController.h"
#include "game/app/assets/ResourceManager.h"
#include "game/world/objects/WaterMove.h"

namespace worldmap {

using engine::Vector3;

// --- The boat ---

void Boat::Swim(Vector3 to, Vector3 see, float seconds) {
    constexpr float flow = 1000, flowSeconds = 180, look = 0.01f;
    _isSwim = true;
    _way = GetWorld().Get<engine::Tweens>().Move(GetTransform(), to, seconds).SetEase(engine::Ease::InSine);
    _way.OnEnd(this, [this] { Stop(); });
    if (!_waterMove) _waterMove = GetWorld().Find<world::WaterMove>();
    // The flow is a direction of length 1000: from the origin towards (0, 0, 50) it is (0, 0,
    // 1000). Stop ends it on arrival.
    if (_waterMove) _waterMove->Move((see - GetTransform().Position()).Normalized() * flow, flowSeconds);
    _playerLookAt->Fire(see, look);
}
void Boat::Stop() {
    _isSwim = false;
    _way.Kill();
    if (_waterMove) _waterMove->Stop();
}
void Boat::Update() {
    constexpr float seat = 0.75f;
    if (_isSwim) _movement->SetPosition(GetTransform().Position() + Vector3::Up() * seat);
}

// --- An island ---

void IslandView::Initial(std::string islandPath) {
    _islandPath = std::move(islandPath);
    ImageOn();
}
void IslandView::OnEnable() { ShowImage(!_island); }
void IslandView::ShowImage(bool show) {
    if (!Image) return;
    Image->SetActive(show);
    const engine::SceneObject* player = GetWorld().FindTagged("Player");
    if (!show || !player) return;
    const Vector3 at = player->GetTransform().Position();
    // Aims at the picture's own height, so it turns without tilting: for a player at (3, 5, 4) and
    // a picture at height 2, the target is (3, 2, 4).
    Image->GetTransform().LookAt({at.x, Image->GetTransform().Position().y, at.z});
}
void IslandView::ImageOn() {
    ShowImage(true);
    if (!_island) return;
    _island->Destroy();
    _island = nullptr;
    // The prefab is released only after its instance has been told to go.
    GetWorld().Get<app::ResourceManager>().DisposeUid(app::ResourceFolders::Islands, _islandPath);
}
void IslandView::IslandOn() {
    if (_island) return;
    const auto island = GetWorld().Get<app::ResourceManager>().GetPrefab(app::ResourceFolders::Islands, _islandPath);
    // The picture stays visible when loading fails.
    if (!island) return engine::LogError("IslandOn| Can't load island from " + _islandPath);
    _island = &engine::Instantiate(*_diContainer, island->Object(), {.Parent = &Object()});
    ShowImage(false);
}

}  // namespace worldmap

COMPONENT(worldmap::Boat)
COMPONENT(worldmap::IslandView)
