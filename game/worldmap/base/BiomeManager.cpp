/*
 * Opens the land level by level as gates are destroyed, and keeps the progress in a saved record.
 * Statistics keys drive it: one starts a fight, one reports hits and one reports the gate's fall.
 * Init puts an unfinished gate back on each visit and deals it its old wounds again.
 */
#include "game/worldmap/base/BiomeManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/table/EnemyModels.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/world/zones/ZoneSignals.h"
#include "game/worldmap/base/BaseBuildingSignals.h"

namespace worldmap {
namespace {

// Levels count from 0 but the names from 1, so level 0 gives "GateEnemy1".
std::string GateOf(int level) { return engine::Format("GateEnemy{0}", level + 1); }

}  // namespace

void BiomeFence::Refresh() {
    // This only ever takes a fence away. It runs when the fence wakes and again when a gate falls.
    if (_biomes && _biomes->IsOpen(Level)) Object().SetActive(false);
}

BiomeManager::BiomeManager(BiomeManagerNeeds needs) : BiomeManagerNeeds(std::move(needs)) {
    // The gate went with all enemies when he left the ground.
    _downToSurface.Listen(this, [this](const std::string&, engine::SceneObject& root) { Init(root); });
    _happened.Listen(this, [this](const std::string& key, int value) {
        if (key == "create.gate.enemy") StartFight();
        if (key == "destroy.gate.enemy") OnDestroyed();
        if (key == "hit.gate.enemy" && !_isWounding) _saved->RemainingHealth -= value, _saved.Save();
    });
}

void BiomeManager::Init(engine::SceneObject& root) {
    _root = &root;
    engine::SceneObject* gate = CreateGate();
    const auto model = gate ? _enemyFabric.GetEnemyModel(GateOf(_saved->CurrentLevelForDestroy)) : nullptr;
    // A new gate has full health: with a MaxHP of 100 and 70 remaining, 30 must be dealt again.
    // Without a gate there is nothing to deal.
    const int wounds = model ? engine::RoundToInt(model->MaxHP) - _saved->RemainingHealth : 0;
    if (wounds <= 0) return;
    // Hits reported during this call are already in the record. Counted again, they would lower
    // the 70 to 40.
    _isWounding = true;
    _playerDoesDamage.Fire(gate, static_cast<float>(wounds));
    _isWounding = false;
}

// The quest asks for the fight again at each start, also when its gate has fallen.
void BiomeManager::StartFight() {
    // A fight under way keeps its gate and remaining health.
    if (_saved->CurrentLevelForDestroy != -1) return;
    // The opened level starts at -1, so the first fight is for level 0.
    const int level = _saved->CurrentOpenedLevel + 1;
    const std::string gate = GateOf(level);
    const auto model = _enemies.GetBlock(gate) ? _enemyFabric.GetEnemyModel(gate) : nullptr;
    // With no such enemy there is no further gate, and the record stays as it was.
    if (!model) return;
    // Set before CreateGate, which reads it. If no place stands yet, Init makes the gate later
    // from the same record.
    _saved->CurrentLevelForDestroy = level;
    _saved->RemainingHealth = engine::RoundToInt(model->MaxHP);
    _saved.Save();
    CreateGate();
}

engine::SceneObject* BiomeManager::CreateGate() {
    const int level = _saved->CurrentLevelForDestroy;
    if (!_root || level == -1) return nullptr;
    for (const GateEnemyPlace* place : _root->GetAllBelow<GateEnemyPlace>())
        if (place->Level == level)
            return _enemyFabric.Create(GateOf(level), place->GetTransform().Position(),
                                       place->GetTransform().EulerAngles(), false);
    return nullptr;
}

void BiomeManager::OnDestroyed() {
    _saved->CurrentLevelForDestroy = -1;
    // Raised before the fences refresh, because they ask IsOpen, which compares with this value.
    ++_saved->CurrentOpenedLevel;
    _saved.Save();
    if (!_root) return;
    for (BiomeFence* fence : _root->GetAllBelow<BiomeFence>()) fence->Refresh();
    for (const auto* heap : _root->GetAllBelow<BiomeDestroyTrashComponent>(engine::Inactive::Include))
        if (heap->BiomeLevel == _saved->CurrentOpenedLevel) _restoreBaseBuilding.Fire(heap->Uid);
}

}  // namespace worldmap

COMPONENT(worldmap::BiomeFence)
COMPONENT(worldmap::GateEnemyPlace)
COMPONENT(worldmap::BiomeDestroyTrashComponent)
SERVICE(worldmap::BiomeManager)
