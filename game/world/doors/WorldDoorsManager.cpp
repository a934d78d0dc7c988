#include "game/world/doors/WorldDoorsManager.h"

#include "engine/core/Find.h"
#include "engine/scene/SceneObject.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/backpack/SectionedBackpackManager.h"
#include "game/loot/locks/LongUnlockManager.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/doors/CloseDoorPopupManager.h"
#include "game/world/doors/WorldDoorsSaver.h"
#include "game/world/places/MapLocationSignals.h"

namespace world {

const WorldDoorValue* WorldDoorsData::Get(const std::string& uid) const {
    return engine::FindBy(_list, &WorldDoorValue::Uid, uid);
}
const WorldDoorValue* WorldDoorsData::GetByActivationKey(const std::string& key) const {
    return engine::FindBy(_list, &WorldDoorValue::ActivationKey, key);
}

WorldDoorsManager::WorldDoorsManager(WorldDoorsManagerNeeds needs) : WorldDoorsManagerNeeds(needs) {
    _mapLocationCreated.Listen(this, [this](const std::string&, engine::SceneObject& root) {
        _doors.clear();
        for (auto* door : root.GetAllBelow<WorldDoorComponent>(engine::Inactive::Include)) {
            _doors.emplace_back(door);
            Refresh(*door);
            const WorldDoorValue* row = _data.Get(door->Uid);
            if (row && _saver.Get(door->Uid).State == WorldDoorState::Opened) Tell(*row);  // the game was killed first
        }
    });
    _mapLocationDestroyed.Listen(this, [this](const std::string&) { _doors.clear(); });
    _statisticsHappened.Listen(this, [this](const std::string& key, int) {
        if (const WorldDoorValue* row = _data.GetByActivationKey(key)) SetActive(row->Uid);
        const std::string opens = loot::LongUnlockManager::REPAIR;
        if (key.starts_with(opens)) OnRepair(key.substr(opens.size()));
    });
    _worldDoorClick.Listen(this, &WorldDoorsManager::OnClick);
}

void WorldDoorsManager::SetActive(const std::string& uid) {
    WorldDoorSaveValue saved = _saver.Get(uid);
    if (saved.State == WorldDoorState::InActive) {
        saved.State = WorldDoorState::Active;
        _saver.Set(saved);
    }
    for (const auto& door : _doors)
        if (door && door->Uid == uid) Refresh(*door);
}
void WorldDoorsManager::Refresh(WorldDoorComponent& door) {
    const WorldDoorState state = _saver.Get(door.Uid).State;
    door.SetState(state);
    if (state == WorldDoorState::Active) _markers.AddOnlyWink({.Root = &door.Object()});
}

void WorldDoorsManager::OnClick(WorldDoorComponent& door) {
    const WorldDoorValue* row = _data.Get(door.Uid);
    if (!row) return;
    ++door.ClickCounter;
    if (!row->ClickKey.empty()) _statisticsAdd.Fire(row->ClickKey, 1);
    if (!row->Lock.empty()) {
        loot::LongUnlockManager::LockUid = row->Lock;
        return _windows.Window<items::SectionedBackpackManager, std::string>().Fire(loot::LongUnlockManager::UID);
    }
    _windows.Window<CloseDoorPopupManager, CloseDoorPopupValue>().Fire(
        {.OnSuccess = {&door, [this, &door, row] { Open(door, *row); }},
         .OnClose = {this, [this, row] { _alertsShow.Fire(row->NotEnoughAlertUid); }}});
}

void WorldDoorsManager::OnRepair(const std::string& lock) {
    for (const auto& door : std::vector(_doors)) {
        const WorldDoorValue* row = door ? _data.Get(door->Uid) : nullptr;
        if (row && row->Lock == lock && _saver.Get(row->Uid).State != WorldDoorState::Opened) Open(*door, *row);
    }
}

// The door is saved as open in the frame in which it was paid, even if the game is killed while it swings.
void WorldDoorsManager::Open(WorldDoorComponent& door, const WorldDoorValue& row) {
    _saver.Set({door.Uid, WorldDoorState::Opened, false});
    if (row.SendOpenKeyBeforeOpenAction) Tell(row);
    _markers.Delete(door.Object());
    door.Object().SetLayer("Default");
    door.Open({&door, [this, &door, &row] {
                   door.SetState(WorldDoorState::Opened);
                   Tell(row);
               }});
}
void WorldDoorsManager::Tell(const WorldDoorValue& row) {
    WorldDoorSaveValue saved = _saver.Get(row.Uid);
    if (std::exchange(saved.IsTold, true)) return;
    _saver.Set(saved);
    _statisticsAdd.Fire(row.OpenKey, 1);
}

}  // namespace world

TABLE(world::WorldDoorsData, "WorldDoorsData")
SERVICE(world::WorldDoorsManager)
