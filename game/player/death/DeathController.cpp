#include "game/player/death/DeathController.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/World.h"
#include "engine/time/Later.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/StealthManager.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/settings/AbTestManager.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/assembly/save/LoadGameManager.h"
#include "game/assembly/save/SaveGameManager.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/WindowLayers.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"

namespace player {

class StatisticsWindowManager;
class StatisticsWindowManager2;

DeathController::DeathController(DeathControllerNeeds needs)
    : DeathControllerNeeds(needs), _movement(&_body), _armsDrawer(_arms) {
    _die.Listen(this, &DeathController::OnDie);
}

// --- He dies ---

void DeathController::OnDie(const std::string& kind) {
    if (_inKill) return;
    _replaceSignals.ResetReplace.Fire();
    Remember();
    app::PlayerJson& player = *_playerManager.GetPlayerJson();
    player.RespawnType = app::RespawnType::None;
    player.IsDie = true;
    player.Death = kind;
    _analyticsRaft.SendDeathEvent(kind);
    _stealth.Set(false);
    building::ExtendBuildManager::BuildKey = building::NewBuildKey::Raft_Island;
    _saveGame.Save();
    _windows.CloseAllWindows();
    _statisticsInc.Fire("player.death");
    _statisticsManager.SaveGlobal();
    DeathAnimation();
}

void DeathController::Remember() {
    auto cells = [](const items::CellRange& range) {
        std::vector<items::CellData> saved;
        for (const items::Cell& cell : range) saved.push_back(items::DataOf(cell));
        return saved;
    };
    *_record = {_movement->Position(),
                world::MapLocationManager::CurrentLocation,
                engine::RoundToInt(_health.GetMax()),
                cells(_playerBackpacksManager.GetBelt().Cells()),
                cells(_playerBackpacksManager.GetEquipment().Cells()),
                cells(_playerBackpacksManager.GetLargeBackpack().Cells())};
}
void DeathController::ForgetThings() {
    _record->MaxHealth = 0;
    for (auto* things : {&_record->Belt, &_record->Equipment, &_record->Backpack}) things->clear();
    _record.Save();
}

void DeathController::DeathAnimation() {
    constexpr float seconds = 2.5f;
    _shading.ShowFromLight({}, seconds);
    _later.In(this, seconds, [this] { OnKill(); });  // even when something else has shaded the picture meanwhile
    const engine::Vector3 forward = _movement->CameraForward();
    _playerLookAt.Fire(_movement->CameraPosition() + engine::Vector3{forward.x, 1.2f, forward.z}, 0.1f);  // at the sky
    _later.In(this, 0.05, [this] {
        if (_armsDrawer) _armsDrawer->ShowDeath(true);
    });
}

// --- He chooses, and is back ---

void DeathController::OnKill() {
    const bool isNewScreen = _abTest.GetGroupForTest("PlayerDeathTest") == app::AbTestGroupName::DeathNewScreen;
    if (!ui::WindowsController::Exists<StatisticsWindowManager>() || std::exchange(_inKill, true)) return;
    EnableDialogCanvas(false);
    _windows.CloseAllWindows();  // whatever has come up while he fell
    _shading.BlackScreen();
    const engine::Callback<> onRespawn(this, &DeathController::OnRespawn);
    if (isNewScreen)
        _windows.Window<StatisticsWindowManager2, engine::Callback<>>().Fire(onRespawn);
    else
        _windows.Window<StatisticsWindowManager, engine::Callback<>>().Fire(onRespawn);
}
void DeathController::OnRespawn() {
    EnableDialogCanvas(true);
    if (_armsDrawer) _armsDrawer->ShowDeath(false);
    _loadGame.Load();
    using building::ExtendBuildManager;
    if (world::RecallManager::OnSurface) ExtendBuildManager::BuildKey = *ExtendBuildManager::LocationBuildKey;
    _playerLookAt.Fire(_movement->PointAhead(), 0.1f);  // no longer at the sky
    _inKill = false;
    _risen.Fire();
}
void DeathController::EnableDialogCanvas(bool on) {
    if (auto* dialogs = _world.Find<ui::UIHudDialogs>(engine::Inactive::Include)) dialogs->Object().SetActive(on);
}

}  // namespace player

SERVICE(player::DeathController)
