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
    _airships = isPassive ? static_cast<AirdropAirshipManager*>(&_passive) : &_active;
    _started.Listen(this, [] { LaunchedOnce = true; });
    _playerDoesDamage.Listen(this, [](const engine::SceneObject* target, float) {
        if (LaunchedOnce && target && engine::Contains(target->Name(), "Airdrop")) ++*AirdropsShot;
    });
    _pause.Listen(this, [this](bool pause) { _isPause = pause; });
}

bool AirdropManager::IsAloft() const {
    using world::MapLocationManager;
    return !app::BlockMechanicsService::IsBlocked(app::EMechanic::Airdrops) && !world::RecallManager::OnSurface &&
           !MapLocationManager::IsLoading && !world::LocationZonesManager::CurrentZone->empty() &&
           _places.GetSetting(MapLocationManager::CurrentLocation).HasAirdrops;
}

void AirdropManager::Tick() {
    if (!IsAloft()) return _airships->PauseEvent();
    if (_airships->InProgress()) return _airships->UnpauseEvent();
    if (!_isPause) _waited += _clock.Delta();
    if (_airships == &_active && _waited < _settings.SettingsForActive.AirdropIntervalInSeconds) return;
    _waited = 0;
    _airships->SpawnAirships();
}

}  // namespace loot

SERVICE(loot::AirdropManager)
