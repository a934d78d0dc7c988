/*
 * Decides when cargo ships may come. The constructor picks one of two ship managers by test group
 * and gives the containers the matching set. Tick then counts the waiting time and has the chosen
 * manager start, pause or resume its event, depending on where the player is.
 */
#include "game/loot/airdrops/AirdropManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/settings/AbTestManager.h"
#include "game/loot/airdrops/AirdropAirshipManager.h"
#include "game/loot/airdrops/AirdropSignals.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/places/LocationSettings.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/LocationZonesManager.h"

namespace loot {

AirdropManager::AirdropManager(AirdropManagerNeeds needs) : AirdropManagerNeeds(needs) {
    const bool isPassive = _abTests.GetGroupForTest("AirdropsTest") == app::AbTestGroupName::AirdropsPassive;
    _containers.Select(!isPassive);
    // Both branches need one pointer type, hence the cast on one of them.
    _airships = isPassive ? static_cast<AirdropAirshipManager*>(&_passive) : &_active;
    _started.Listen(this, [] { LaunchedOnce = true; });
    _playerDoesDamage.Listen(this, [](const engine::SceneObject* target, float) {
        // Counts hits by the target's name, whether or not they break anything.
        if (LaunchedOnce && target && engine::Contains(target->Name(), "Airdrop")) ++*AirdropsShot;
    });
    _pause.Listen(this, [this](bool pause) { _isPause = pause; });
}

bool AirdropManager::IsAloft() const {
    using world::MapLocationManager;
    return !world::RecallManager::OnSurface && !MapLocationManager::IsLoading &&
           !world::LocationZonesManager::CurrentZone->empty() &&
           _places.GetSetting(MapLocationManager::CurrentLocation).HasAirdrops;
}

// The time runs on the ground, too; what it brings waits for his return.
void AirdropManager::Tick() {
    const bool isOpen = !app::BlockMechanicsService::IsBlocked(app::EMechanic::Airdrops);
    if (isOpen && !_isPause && !_airships->InProgress()) *_waited += _clock.Delta();
    // Runs again on each tick while he is away, so PauseEvent has to bear being repeated.
    if (!isOpen || !IsAloft()) return _airships->PauseEvent();
    if (_airships->InProgress()) return _airships->UnpauseEvent();
    // With an interval of 900, 850 seconds aloft and 100 on the ground start the event on his
    // return. The passive kind skips this wait, as its period spaces the ships.
    if (_airships == &_active && *_waited < _settings.SettingsForActive.AirdropIntervalInSeconds) return;
    *_waited = 0;
    _airships->SpawnAirships();
}

}  // namespace loot

SERVICE(loot::AirdropManager)
