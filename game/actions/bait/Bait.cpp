#include "game/actions/bait/Bait.h"

#include "engine/audio/AudioSource.h"
#include "engine/container/Service.h"
#include "engine/physics/Body.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/actions/effects/FxSpawner.h"
#include "game/actions/hud/HudControlsManager.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/weapons/Aiming.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/world/places/MapLocationSignals.h"

namespace actions {

Bait::Bait(BaitNeeds needs) : BaitNeeds(needs) {
    _arms.OnRoutineEndFallBack().Listen(this, [this] { _isUse = false; });
    _mapLocationUnload.Listen(this, [this] {
        if (engine::SceneObject* baits = _world.Find("Baits")) baits->Destroy();
    });
}
items::ThingUse Bait::Type() const { return items::ThingUse::Bait; }

bool Bait::Act(items::Cell* cell) {
    constexpr float seconds = 0.5f;
    if (!cell || IsUse()) return false;
    const engine::Callback<> thrown(this, [this, cell = engine::Ref<items::Cell>(cell), bait = cell->Thing] {
        if (cell && bait && cell->Thing == bait) Throw(*cell);
    });
    return _isUse = _arms.Use("Bait", thrown, {}, seconds);
}
void Bait::Throw(items::Cell& cell) {
    constexpr int all = 10000;
    CreateWorkItem(*cell.Thing, cell.Durability);
    cell.UseItem(_alertsShow, all, true);
    items::IStorage& belt = _backpacks.GetBeltStorage();
    belt.Fire();
    if (engine::SceneObject* held = _arms.Current()) held->SetActive(false);
    _arms.Disable(), _arms.ClearLast();  // what is in his hand now is drawn anew
    _isUse = false;
    // His hand is empty now, so he takes the thing in the quick slot; not food, which the press would eat.
    const items::Item* next = belt.At(1).Thing;
    if (!cell.Thing && next && next->Kind != items::ThingClass::Consumable) _pressButton.Fire(TypeButtons::Second);
}

void Bait::CreateWorkItem(const items::Item& item, int durability) {
    constexpr float up = 0.5f, force = 1500;
    const auto look = _resources.GetPrefab(app::ResourceFolders::Tools, "Work" + item.Uid.Uid);
    const engine::Camera* eyes = engine::Camera::Main(_world);
    if (!look || !eyes) return;
    const engine::Vector3 direction = (RayOfAim(*eyes).Direction + engine::Vector3::Up() * up).Normalized();
    engine::SceneObject* baits = _world.Find("Baits");
    engine::SceneObject& bait = engine::Instantiate(
        look->Object(),
        {.Parent = baits ? baits : &_world.Make("Baits"), .Position = _arms.HandRight().Position() + direction});
    bait.Get<engine::Body>()->Push(direction * force);

    auto& activator = *bait.Get<BaitActivator>();
    activator.SetDestroyParameters(_extraSettings.MaxDistanceDestroyBait, _movement);
    activator.Listen({this, [this, durability](engine::SceneObject& live) { OnActivate(live, durability); }});
    activator.Sounds.Listen(this, [this] { _noiseHappened.Fire(NoiseType::Bait); });
}
void Bait::OnActivate(engine::SceneObject& bait, int durability) {
    if (auto* voice = bait.Get<engine::AudioSource>()) voice->Play();
    auto& target = bait.Add<creatures::BaitEnemyTarget>();
    target.SetHp(durability);
    target.ListenOnDestroy({this, &Bait::OnDestroy});
    _enemyTargetCreate.Fire(target);
}
void Bait::OnDestroy(creatures::IEnemyTarget& target) { _fx.Spawn("MetalBoom", target.GetPosition()); }

void BaitActivator::SetDestroyParameters(float maxDistance, Movement& player) {
    _maxDistance = maxDistance, _player = &player;
}
void BaitActivator::OnTouch(engine::Collider&, engine::Vector3) {
    if (!std::exchange(_isActivate, true)) _onActivate(Object());
}
void BaitActivator::Update() {
    if (_isActivate) Sounds.Fire();
    if (_player && Distance(_player->Position(), GetTransform().Position()) >= _maxDistance) Object().Destroy();
}

}  // namespace actions

COMPONENT(actions::BaitActivator)
SERVICE(actions::Bait)
