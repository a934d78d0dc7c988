#include "game/loot/pickables/PickableSpawner.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/building/pieces/NewBuildProxyHelper.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/framework/storage/IDataService.h"
#include "game/loot/pickables/PickableSignals.h"
#include "game/loot/pickables/Pickables.h"
#include "game/ui/windows/WindowSignals.h"

#include <algorithm>
#include <cmath>

namespace loot {

// --- The pool ---

void PoolManager::Inject(engine::Container* container, framework::IDataService* store,
                         app::RenewSpawnFloatingItems* renew) {
    _container = container, _store = store;
    renew->Listen(this, &PoolManager::Renew);
}

engine::SceneObject* PoolManager::Get(const std::string& uid, bool forMining) {
    const auto isTaken = [](const auto& each) { return !each || !each->Active(); };
    auto& kind = _mining[uid];
    if (const auto taken = std::ranges::find_if(kind, isTaken); taken != kind.end()) {
        if (*taken) (*taken)->Destroy();
        kind.erase(taken);
        return nullptr;
    }
    for (const auto& each : _props)
        if (each && isTaken(each)) each->Destroy();
    std::erase_if(_props, isTaken);

    const int count = _store->GetInt(SAVE_KEY);
    if (count >= Settings.MaxSpawnObjects) return Hint(), nullptr;
    const auto original = GetWorld().Get<engine::Resources>().Get<engine::Template>("Pickables/" + uid);
    if (!original) return nullptr;
    engine::SceneObject& made = engine::Instantiate(*_container, original->Object(), {.Parent = &Object()});
    (forMining ? kind : _props).emplace_back(&made);
    if (forMining) _store->SetInt(SAVE_KEY, count + 1), _store->Save();
    _isShown = false;
    return &made;
}
// Three times in a game somebody could say that no more will come.
void PoolManager::Hint() {
    const int count = _store->GetInt(HINT_KEY);
    if (count <= 2 && !std::exchange(_isShown, true)) _store->SetInt(HINT_KEY, count + 1);
}

void PoolManager::RemoveAllProps() {
    for (auto& [uid, kind] : _mining) std::ranges::move(kind, std::back_inserter(_props));
    _mining.clear();
    for (const auto& each : std::exchange(_props, {}))
        if (each) each->Destroy();
}
void PoolManager::Renew() {
    RemoveAllProps();
    _store->SetInt(SAVE_KEY, 0);
    _store->Save();
}

// --- The spawner ---

PickableSpawner::PickableSpawner(PoolManager& pool, PickableSpawnerNeeds needs)
    : PickableSpawnerNeeds(needs), _pool(pool), _next(Next()) {
    _pause.Listen(this, &PickableSpawner::OnPause);
}
void PickableSpawner::Unlisten() {
    _onSpawn = {};
    _pause.Unlisten(this);
}
void PickableSpawner::OnPause(bool isPause) {
    if (isPause == std::exchange(_isPause, isPause)) return;
    if (isPause)
        _left = _next - _clock.Game();
    else
        _next = _clock.Game() + _left;
}
double PickableSpawner::Next() { return _clock.Game() + _random.Float(_pool.Settings.Min, _pool.Settings.Max); }

void PickableSpawner::LateStep() {
    if (_next >= _clock.Game()) return;
    _next = Next();
    SpawnItem(true);
    if (++_count % 3 == 0) SpawnItem(false);
}
void PickableSpawner::SpawnItem(bool forMining) {
    const PickableRandom* kind = _generator.Get(_random);
    engine::SceneObject* made = kind ? _pool.Get(kind->Id, forMining) : nullptr;
    if (made) Put(*made, *kind, forMining);
}
void PickableSpawner::Put(engine::SceneObject& object, const PickableRandom& kind, bool forMining) {
    auto& pickable = object.GetOrAdd<PickableComponent>();
    pickable.Uid = kind.Id, pickable.Special = kind.IsSpecial;
    const PickableSpawnerSettings& settings = _pool.Settings;
    const float share = kind.IsSpecial ? Draw(settings.SpecialCurve, 0.1f) : Draw(settings.Curve, 0.5f);
    engine::Vector3 place{share * settings.Width, 0, 0};
    if (!forMining) place = BesideRaft(place);
    object.GetTransform().SetLocalPosition(place);
    object.GetTransform().SetRotation({});
    _onSpawn(object);
}
float PickableSpawner::Draw(const engine::Curve& chance, float reach) {
    for (int tries = 0; tries < 100; ++tries)
        if (const float share = _random.Float(-reach, reach); _random.Share() < chance(share)) return share;
    return _random.Float(-0.5f, 0.5f);
}
engine::Vector3 PickableSpawner::BesideRaft(engine::Vector3 place) {
    constexpr float gap = 2, widest = 30;
    const float x = _raft.GetRaftLengthByCoordX(), z = _raft.GetRaftLengthByCoordZ(), width = _pool.Settings.Width;
    const float side = _random.Chance(0.5f) ? 1 : -1;
    const float away = std::abs(place.x) + std::min(x - gap, widest) + width + _random.Float(0, width);
    return {side * std::max(away, x + gap), place.y, place.z + z + 1};
}

// --- The way ---

FloatingItemsManager::FloatingItemsManager(const Settings& settings, PickableSpawner& spawner, engine::Clock& clock,
                                           ui::Pause& pause, framework::UnloadLevel& unloadLevel)
    : _settings(settings), _clock(clock) {
    spawner.Listen({this, [this](engine::SceneObject& object) {
                        auto& item = object.GetOrAdd<FloatingItemComponent>();
                        item.Init();
                        _items.emplace_back(&item);
                    }});
    pause.Listen(this, &FloatingItemsManager::OnPause);
    unloadLevel.Listen(this, [&spawner] { spawner.Unlisten(); });
}
void FloatingItemsManager::OnPause(bool isPause) {
    _isPause = isPause;
    for (const auto& each : _items)
        if (each) each->DoPause(isPause);
}
void FloatingItemsManager::Step() {
    std::erase_if(_items, [&](const auto& each) {
        if (!each) return true;
        engine::Transform& place = each->GetTransform();
        if (each->Object().Active() && place.LocalPosition().z >= -_settings.DistanceDestroy) {
            if (each->IsFloating) place.SetLocalPosition(place.LocalPosition() - _settings.Speed * _clock.Delta());
            return false;
        }
        each->Object().SetActive(false);  // the pool's again
        return true;
    });
}

}  // namespace loot

COMPONENT(loot::PoolManager)
SERVICE(loot::PickableSpawner)
