#include "game/loot/airdrops/AirdropAirshipManager.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "engine/time/Later.h"
#include "game/app/assets/ResourceManager.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/loot/airdrops/AirdropAirshipMover.h"
#include "game/loot/airdrops/AirdropBoxEnemyManager.h"
#include "game/loot/airdrops/AirdropSignals.h"
#include "game/loot/airdrops/AirdropZoneService.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/flight/FlyView.h"

#include <algorithm>
#include <utility>

namespace loot {

AirdropAirshipManager::AirdropAirshipManager(AirdropAirshipManagerNeeds needs,
                                             AirdropVariantSettings AirdropSettings::*variant)
    : AirdropAirshipManagerNeeds(std::move(needs)), _variant(variant) {
    _pause.Listen(this, [this](bool pause) {
        for (const Airship& each : _activeAirships)
            if (each.Mover) each.Mover->Pause(pause);
    });
}

// --- The event ---

void AirdropAirshipManager::SpawnAirships() {
    if (InProgress()) return engine::LogError("[AirdropAirshipManager] another event is under way");
    _zones.CalculateZone(Variant().BaseSpawnChance);
    _eventPaused = false;
    Begin();
    _started.Fire();
    _activeEvent = _later.Every(this, 0, Period(), [this] {
        if (_eventPaused)
            _isDue = true;
        else
            TrySpawn();
    });
}
void AirdropAirshipManager::PauseEvent() {
    if (!_activeAirships.empty()) Clear();
    if (InProgress() && !std::exchange(_eventPaused, true)) OnShipDone();
}
void AirdropAirshipManager::UnpauseEvent() {
    if (!InProgress() || !std::exchange(_eventPaused, false)) return;
    _zones.CalculateZone(Variant().BaseSpawnChance);
    if (std::exchange(_isDue, false)) TrySpawn();
}
void AirdropAirshipManager::Stop() {
    _activeEvent.Cancel();
    _activeEvent = {};
}
void AirdropAirshipManager::Clear() {
    for (const Airship& each : std::exchange(_activeAirships, {}))
        if (each.Mover) each.Mover->Object().Destroy();
    _zones.ClearAllTracks();
}

// --- A ship ---

int AirdropAirshipManager::ShipsWithBoxes() const {
    return static_cast<int>(
        std::ranges::count_if(_activeAirships, [](const Airship& each) { return !each.Boxes.empty(); }));
}

// On each free height every track may bring one; its chance grows until it does.
void AirdropAirshipManager::TrySpawn() {
    constexpr float growth = 0.1f;
    AirdropEventZone* zone = _zones.CurrentZone();
    if (!zone) return;
    for (int height = 0; height < _settings.HeightTracks; ++height) {
        if (!zone->IsHeightFree(height)) continue;
        for (std::size_t track = 0; track < zone->SpawnTracks.size(); ++track) {
            float& chance = zone->SpawnTracks[track].SpawnChance;
            if (_random.Share() >= chance) {
                chance += growth;
                continue;
            }
            chance = Variant().BaseSpawnChance;
            if (zone->SpawnTracks[track].GetFreeLines(height).empty()) continue;
            const std::vector<BoxData> boxes = NextBoxes();
            if (boxes.empty() || Launch(static_cast<int>(track), height, boxes)) return;
        }
    }
}

bool AirdropAirshipManager::Launch(int track, int height, std::vector<BoxData> boxes) {
    const auto original = _resources.GetPrefab(app::ResourceFolders::Props, "AirshipForAirdrops");
    if (!original) return false;
    AirdropSpawnTrack& way = _zones.CurrentZone()->SpawnTracks[static_cast<std::size_t>(track)];
    const std::vector<int> lines = way.GetFreeLines(height);
    const int line = _random.Pick(lines);
    way.FreeLines[static_cast<std::size_t>(height)][static_cast<std::size_t>(line)] = false;
    way.FreeHeights[static_cast<std::size_t>(height)] = false;

    AirdropRoute route = _zones.GetRoute(track, line, height, _random.Share() < 0.5f, static_cast<int>(boxes.size()));
    engine::SceneObject& object = engine::Instantiate(_container, original->Object(), {.Position = route.Start});
    auto& mover = *object.Get<AirdropAirshipMover>();
    Airship& ship = _activeAirships.emplace_back(Airship{&mover, {boxes.begin(), boxes.end()}, track, line, height});
    mover.Init(_settings.AirshipSpeed, std::move(route));
    mover.OnDropPointReached().Listen(this, [this, &ship](engine::Vector3 point) { MakeDrop(ship, point); });
    mover.OnEndPointReached().Listen(this, [this, &ship] {
        if (AirdropEventZone* zone = _zones.CurrentZone())
            zone->SpawnTracks[std::size_t(ship.Track)].FreeLines[std::size_t(ship.Height)][std::size_t(ship.Line)] =
                true;
        _activeAirships.remove_if([&ship](const Airship& each) { return &each == &ship; });
    });
    return true;
}

void AirdropAirshipManager::MakeDrop(Airship& ship, engine::Vector3 point) {
    constexpr float outOfReach = 30;  // below the raft
    const BoxData box = ship.Boxes.front();
    ship.Boxes.pop_front();
    const float hatch = ship.Mover->DropPoint().y;
    engine::SceneObject* object = _enemies->Create("AirdropBox", box.Prefab, {point.x, hatch, point.z}, false);
    if (auto* made = object ? object->Get<AirdropBoxEnemyManager>() : nullptr)
        made->SetBox(_settings.BaseBoxSpeed, box, hatch - (_raft.Position().y - outOfReach));
    if (!ship.Boxes.empty()) return;
    if (AirdropEventZone* zone = _zones.CurrentZone())
        zone->SpawnTracks[std::size_t(ship.Track)].FreeHeights[std::size_t(ship.Height)] = true;
    OnShipDone();
}

// --- Both ways ---

void AirdropAirshipManagerActive::Begin() { _airshipsPending = Variant().AirshipsPerEvent.GetRandom(_random); }
std::vector<BoxData> AirdropAirshipManagerActive::NextBoxes() {
    if (_airshipsPending < 1) return {};
    --_airshipsPending;
    return _containers.GetRandomBox(Variant().DropsPerAirship.GetRandom(_random), _random);
}
void AirdropAirshipManagerActive::OnShipDone() {
    if (_airshipsPending > 0 || ShipsWithBoxes() > 0) return;
    Stop();
    _ended.Fire();
}

std::vector<BoxData> AirdropAirshipManagerPassive::NextBoxes() {
    if (ShipsWithBoxes() >= Variant().MaxActiveAirships) return {};
    return _containers.GetRandomBox(Variant().DropsPerAirship.GetRandom(_random), _random);
}

}  // namespace loot

SERVICE(loot::AirdropAirshipManagerActive)
SERVICE(loot::AirdropAirshipManagerPassive)
