#include "game/player/death/DropManCreator.h"

#include "engine/animation/Animator.h"
#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/items/storage/Storage.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/player/death/DeathController.h"
#include "game/world/places/ILocationInteractionsProxy.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/world/places/MapLocationSignals.h"

namespace player {

DropManCreator::DropManCreator(DropManCreatorNeeds needs) : DropManCreatorNeeds(needs) {
    _createDropFromPlayer.Listen(this, &DropManCreator::Create);
    _mapLocationCreated.Listen(this, &DropManCreator::Load);
    // What he takes out while it is open is gone from it in the same frame.
    _snapshot.ListenFirst(this, [this] {
        const loot::Container* open = _current ? _dropContainerManager->Current() : nullptr;
        if (open) ChangeDrop(open->Uid, *open->ItemsToDrop);
    });
}

// The body is there when its place is built next.
void DropManCreator::Create(const items::ItemsForAdd& things) {
    if (things.Items.empty()) return;
    const DeathRecord& death = _death->Record();
    *_saved = {
        death.Location, death.Position, _clock.LocalTicks(), _random.Int(1, 4), static_cast<float>(_random.Int(0, 360)),
        things.Items};
    _saved.Save();
}
void DropManCreator::Forget() {
    *_saved = {};
    _saved.Save();
}

void DropManCreator::Load(const std::string& location, engine::SceneObject& root) {
    if (_saved->Items.empty()) return;
    if (_clock.LocalTicks() >= _saved->CreateTime + _extraSettings.DropManTime * engine::Clock::TicksPerSecond) {
        engine::Log("Time drop man is over!!!");
        return Forget();
    }
    const auto body = _resources.GetPrefab(app::ResourceFolders::Player, "PlayerDropsPrefab");
    if (_saved->locationUid != location || !body) return;

    engine::SceneObject& corpse = engine::Instantiate(body->Object(), &root);
    const engine::Ray down{_saved->Position + engine::Vector3::Up() * 0.1f, -engine::Vector3::Up()};
    const engine::Hit ground = _physics.Ray(down, {.Length = 150, .Mask = {"Default", "Foundation"}});
    corpse.GetTransform().SetPosition(ground ? ground.Point : _saved->Position);
    corpse.GetTransform().SetEulerAngles({0, _saved->Angle, 0});
    if (auto* animator = corpse.GetBelow<engine::Animator>()) animator->Set("DeadPose", _saved->Pose);

    _current = corpse.Get<loot::DropContainerComponent>();
    world::LocationInteractionObject& sign = *_current->LocationInteractionObject;
    auto emptied = [this, onMap = engine::Ref<world::LocationInteractionObject>(&sign)] {
        if (onMap) onMap->FireDestroy();
        Forget();
        _current = nullptr;
    };
    _dropContainerManager->CreatePlayerDrop(*_current, _saved->Items, {this, emptied});
    sign.SetMapMarkerType(world::MapMarkerType::Container);
    sign.SetUid("CorpsePlayer");
    _locationInteractionsProxy.Add(sign, true);
}

void DropManCreator::ChangeDrop(const std::string& container, items::IStorage& left) {
    if (!_current || container.find("PlayerCorpse") == std::string::npos) return;
    _saved->Items.clear();
    for (const items::Cell& cell : left.Cells())
        if (cell.Thing && cell.Thing->CanBeLost()) _saved->Items.push_back(items::ItemForAdd::Of(cell));
    _saved.Save();
}

}  // namespace player

SERVICE(player::DropManCreator)
