#include "game/enemies/turrets/TurretManager.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/enemies/turrets/ITurret.h"
#include "game/enemies/turrets/TurretInstance.h"
#include "game/enemies/turrets/UiTurretComponent.h"
#include "game/items/backpack/SectionedBackpackManager.h"
#include "game/loot/locks/LongUnlockManager.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/MapLocationSignals.h"

namespace enemies {

using loot::LongUnlockManager;

TurretManager::TurretManager(TurretManagerNeeds needs) : TurretManagerNeeds(needs) {
    _statisticsHappened.Listen(this, [this](const std::string& key, int) { OnStatistics(key); });
    _interactWithBuilding.Listen(this, &TurretManager::OpenTurret);
    _mapLocationDestroyed.Listen(this, [this](const std::string&) { _instances.clear(); });
}

void TurretManager::InitializeTurret(UiTurretComponent& component, const building::NewBuildValue& piece) {
    const Turret* turret = _turrets.Find(component.Building());
    if (!turret) return;
    TurretValue& saved = GetSaveValue(piece, *turret);
    auto* gun = component.Get<ITurret>();
    if (!gun || app::SaveFlags::SandboxEnabled) return;
    Mark(component, *turret);

    const auto instance = std::make_shared<TurretInstance>(component.Uid, *turret, saved);
    instance->OnValueChanged.Listen(this, [this](const TurretValue& changed) { _data.Save(changed.BuildKey); });
    gun->Initialize(_settings, *turret);
    gun->SetInstance(instance);
    gun->SetCurrentAmmo(saved.Ammo);
    _instances.push_back(gun);
    component.Disposed.Listen(this, [this, gun = engine::Ref<ITurret>(gun)] { std::erase(_instances, gun); });
}
// A new one comes with a full load.
TurretValue& TurretManager::GetSaveValue(const building::NewBuildValue& piece, const Turret& turret) {
    const building::NewBuildKey key = building::ExtendBuildManager::LocationBuildKey;
    if (TurretValue* known = _data.TryGet(piece.Unique)) {
        known->InstanceId = piece.InstanceId;
        return *known;
    }
    return _data.AddAndSave(
        {.Unique = piece.Unique, .InstanceId = piece.InstanceId, .BuildKey = key, .Ammo = turret.Ammo}, key);
}
void TurretManager::Mark(UiTurretComponent& component, const Turret& turret) {
    _markers.AddTurret(
        {.Root = &component.Object(),
         .LayerPoint = component.GetTransform().Position(),
         .OnClick = {this, [this, gun = engine::Ref<building::IUiBuildingComponent>(&component)] { OpenTurret(*gun); }},
         .Icon = turret.Icon,
         .Distance = 35},
        true, 1);
}

ITurret* TurretManager::Find(const std::string& uid) const {
    for (const engine::Ref<ITurret>& each : _instances)
        if (each && each->InstanceData()->Uid == uid) return each.Get();
    return nullptr;
}

// --- The player loads it ---

void TurretManager::OpenTurret(building::IUiBuildingComponent& building) {
    if (building.Type() != building::EBuildingType::Turret || building.Uid.empty()) return;
    if (!Find(building.Uid)) return engine::LogError("[TurretManager] no such turret: " + building.Uid);
    _current = building.Uid;
    LongUnlockManager::LockUid = building.Building() + building.Uid;  // the latter begins with a dot
    _windows.Window<items::SectionedBackpackManager, std::string>().Fire(LongUnlockManager::UID);
}
void TurretManager::OnStatistics(const std::string& key) {
    if (_current.empty() || !key.starts_with(LongUnlockManager::REPAIR)) return;
    ITurret* turret = Find(_current);
    if (turret && key != LongUnlockManager::REPAIR + turret->InstanceData()->Turret.Uid + _current) return;
    if (turret) turret->Reload();
    _current.clear();
}

}  // namespace enemies

SERVICE(enemies::TurretManager)
