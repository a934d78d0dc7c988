#include "game/loot/containers/DropContainerManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/body/MoveSignals.h"
#include "game/actions/body/Movement.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/startup/Opening.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/items/storage/Storage.h"
#include "game/items/table/Items.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/player/levels/ExperienceManager.h"

#include <algorithm>

namespace loot {

class CloseDropPopupManager;

DropContainerManager::DropContainerManager(DropContainerManagerNeeds needs)
    : DropContainerManagerNeeds(needs),
      _backpack(_windows.Window<items::BackpackManager, std::string>()),
      _closeDrop(_windows.Window<CloseDropPopupManager>()) {
    _onPickup.Listen(this, [this](DropContainerComponent& container) { Open(container); });
    _onDestroy.Listen(this, [this] {
        if (_current) Destroy(*_current);
    });
}
DropContainerManager::~DropContainerManager() = default;

// --- Opening ---

void DropContainerManager::Open(DropContainerComponent& container) { Open(container.Object(), container.Uid); }

void DropContainerManager::Open(engine::SceneObject& object, const std::string& uid) {
    constexpr float reach = 4, close = 1.8f;  // as far as it is offered to who stands before it
    constexpr const char* remote[] = {"TutorFurnace", "TutorRainCatcher", "TutorChest"};
    if (building::ReplaceSignals::IsReplace || std::ranges::find(remote, uid) != std::end(remote)) return;
    engine::Transform& place = object.GetTransform();
    const float near = _caster.Sees(object) ? reach : close;  // hidden behind a plank or wall: he must come close
    if (engine::Distance(place.Position(), _player.Position()) <= near) return ShowOpening(object);
    _autoMove.Fire(&place, near, 0.2f, {this, [this, held = engine::Ref<engine::SceneObject>(&object)] {
                                            if (held) ShowOpening(*held);
                                        }});
}
void DropContainerManager::ShowOpening(engine::SceneObject& object) {
    const Container* container = Find(object);
    if (!container || !_caster.Sees(object)) return;
    if (!container->IsOpenAnimation || container->IsAlreadyOpen || !_opening) return OpenContainer(object);
    _opening->Run({this, [this, held = engine::Ref<engine::SceneObject>(&object)] {
                       if (held && Find(*held) && !_playerManager.IsDead()) return OpenContainer(*held);
                       _screenStateChange.Fire(actions::ScreenState::None);  // else he couldn't walk
                   }});
}
void DropContainerManager::OpenContainer(engine::SceneObject& object) {
    const engine::Ref<Container> container = Find(object);
    if (!container) return;
    if (_current != container) SaveCurrentContainer();  // this one is opened over it
    _current = container, _currentObject = &object;
    container->IsAlreadyOpen = true;
    _screenStateChange.Fire(actions::ScreenState::Backpack);
    container->ItemsToDrop->UnBlockTo(10);
    if (container->TypeDropContainers != TypeDropContainers::Close) {
        _backpack.Fire("DropContainer");
        _openContainerCommand.Fire(*container);
    } else if (container->CloseDropAlreadyOpened) {
        _backpack.Fire("DropContainer");
    } else {
        if (!container->DublonsRequired && !container->KeysRequired && !container->VideoRequired) {
            container->DublonsRequired = _table.DefaultHardCurrencyForClosed();
            container->KeysRequired = _table.DefaultKeysForClosed();
            container->VideoRequired = _table.DefaultVideosForClosed();
        }
        _closeDrop.Fire();
    }
}
void DropContainerManager::SaveCurrentContainer() {
    if (_current && _currentObject) _onClose.Fire(_currentObject.Get(), *_current);
}
void DropContainerManager::Break(Container& container) {
    container.IsDoubled = false;
    container.TypeDropContainers = TypeDropContainers::Standart;
    container.CloseDropAlreadyOpened = true;
}

// --- What they hold ---

Container* DropContainerManager::Find(const engine::SceneObject& object) const {
    const auto held = std::ranges::find_if(_containers, [&](const Held& each) { return each.Object.Get() == &object; });
    return held == _containers.end() ? nullptr : held->Container.get();
}
Container& DropContainerManager::Hold(engine::SceneObject& object, std::unique_ptr<Container> container,
                                      bool withMarker) {
    std::erase_if(_containers, [&](const Held& each) { return !each.Object || each.Object.Get() == &object; });
    if (withMarker) _markers.AddOnlyWink({.Root = &object});
    return *_containers.emplace_back(&object, std::move(container)).Container;
}

Container* DropContainerManager::CreateContainer(DropContainerComponent& component, bool withMarker) {
    if (Container* known = Find(component.Object())) return known;
    const DropContainerModel& row = _table.Get(component);
    auto container = std::make_unique<Container>(
        row, row.Content.GetEntries(_experience.PlayerLevel(), _rarities, _random), _items, _random);
    container->Uid = component.Uid;
    return &Hold(component.Object(), std::move(container), withMarker);
}
Container* DropContainerManager::CreateContainer(engine::SceneObject& object) {
    if (auto* component = object.Get<DropContainerComponent>()) return CreateContainer(*component);
    engine::LogError("Нет компонента на объекте!");
    return nullptr;
}
Container* DropContainerManager::CreateContainer(engine::SceneObject& object, const DropContainerModel& model,
                                                 const std::vector<items::ItemForAdd>* items) {
    std::vector<ItemEntry> drawn;
    if (!items) drawn = model.Content.GetEntries(_experience.PlayerLevel(), _rarities, _random);
    auto container = std::make_unique<Container>(model, drawn, _items, _random);
    if (items) container->FillStorage(*items);
    container->IsDoubled = true;
    return &Hold(object, std::move(container));
}
void DropContainerManager::CreatePlayerDrop(DropContainerComponent& corpse,
                                            const std::vector<items::ItemForAdd>& things, engine::Callback<> onGet) {
    _onGet = std::move(onGet);
    auto container = std::make_unique<Container>(corpse.Uid, _items);
    container->FillStorage(things);
    container->TypeDropContainers = TypeDropContainers::Enemy;
    container->Name = "Enemy.PlayerCorpse";
    Hold(corpse.Object(), std::move(container));
}

// --- They go ---

void DropContainerManager::Forget(engine::SceneObject& object) {
    _markers.Delete(object);
    std::erase_if(_containers, [&](const Held& each) { return !each.Object || each.Object.Get() == &object; });
}
void DropContainerManager::Destroy(Container& container) {
    const auto held =
        std::ranges::find_if(_containers, [&](const Held& each) { return each.Container.get() == &container; });
    engine::SceneObject* object = held == _containers.end() ? nullptr : held->Object.Get();
    if (!object) return;
    Forget(*object);
    if (auto* component = object->Get<DropContainerComponent>()) {
        if (engine::Contains(component->Uid, "PlayerCorpse")) std::exchange(_onGet, {})();
        component->Destroy();
    }
    if (object->Tag() == "DropContainer" || object->Tag() == "Enemy") object->Destroy();
}
void DropContainerManager::FullDestroy(DropContainerComponent& container) { FullDestroy(container.Object()); }
void DropContainerManager::FullDestroy(engine::SceneObject& object) {
    Forget(object);
    object.Destroy();
}

}  // namespace loot

SERVICE(loot::DropContainerManager)
