#include "game/loot/drops/DropGeneratorForPlaces.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"
#include "game/app/save/Snapshot.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/loot/drops/DropGeneratorSaver.h"
#include "game/world/places/ILocationInteractionsProxy.h"
#include "game/world/places/LocationInteractionObject.h"

#include <algorithm>

namespace loot {
namespace {

// Hides a part of a crate, such as its lock: so he sees from outside which is unlocked, or empty.
void Hide(const engine::SceneObject& thing, const char* part) {
    if (engine::SceneObject* child = thing.Child(part)) child->SetActive(false);
}
void ShowEmpty(const engine::SceneObject& thing) {
    constexpr float seconds = 0.5f, wide = 105;
    Hide(thing, "Lock"), Hide(thing, "Full");
    if (const engine::SceneObject* lid = thing.Child("Lid"))
        thing.GetWorld().Get<engine::Tweens>().TurnLocal(lid->GetTransform(), engine::Quaternion::Euler(wide, 0, 0),
                                                         seconds);
}

}  // namespace

DropGeneratorForPlaces::DropGeneratorForPlaces(DropGeneratorForPlacesNeeds needs) : DropGeneratorForPlacesNeeds(needs) {
    _onClose.Listen(this, &DropGeneratorForPlaces::OnClose);
    _snapshot.ListenFirst(this, [this] {
        if (_containers.Current() && _containers.CurrentObject())
            Save(*_containers.CurrentObject(), *_containers.Current());
    });
}

void DropGeneratorForPlaces::Generate(engine::SceneObject& root, const std::string& location) {
    _spots.clear();
    _location = location;
    for (DropContainerComponent* each : root.GetAllBelow<DropContainerComponent>()) {
        if (_containers.Holds(each->Object())) continue;  // a container from before, such as the player's corpse
        _spots.emplace_back(&each->Object());
        Generate(*each, location);
    }
}

// A spot that nobody has seen yet is made anew, also in a place that is known.
void DropGeneratorForPlaces::Generate(DropContainerComponent& spot, const std::string& location) {
    engine::SceneObject& object = spot.Object();
    const DropGeneratorContainerSaveValue* saved = _saver.GetContainer(location, object);
    if (saved && saved->Items.empty()) return Remove(spot);
    object.SetLayer("DropContainer");
    Container& container = *_containers.CreateContainer(object, _table.Get(saved ? saved->Uid : spot.Uid),
                                                        saved ? &saved->Items : nullptr);
    container.IsInLocation = true;
    if (saved) {
        container.IsAlreadyOpen = saved->IsAlreadyOpen;
        container.CloseDropAlreadyOpened = saved->CloseDropAlreadyOpen;
        container.VideoRequired = saved->VideoRequired;
        if (saved->CloseDropAlreadyOpen) Hide(object, "Lock");
    } else {
        _saver.Refresh(location, object, container);
    }
    _interactions.Add(*spot.LocationInteractionObject, true);
}

void DropGeneratorForPlaces::SetDropContainerState(engine::SceneObject& object, const Container& container) {
    if (container.CloseDropAlreadyOpened) Hide(object, "Lock");
    Save(object, container);
}
void DropGeneratorForPlaces::Save(engine::SceneObject& object, const Container& container) {
    if (!container.IsInLocation || _location.empty()) return;
    _saver.Refresh(_location, object, container);
    _saver.ActivateRespawn(_location);
}

void DropGeneratorForPlaces::OnClose(engine::SceneObject* object, const Container& container) {
    if (!object) return;
    SetDropContainerState(*object, container);
    auto* spot = object->Get<DropContainerComponent>();
    if (!container.IsInLocation || !container.IsEmpty() || !spot) return;
    spot->LocationInteractionObject->FireDestroy();
    Remove(*spot);
}
void DropGeneratorForPlaces::Remove(DropContainerComponent& spot) {
    ShowEmpty(spot.Object());
    spot.Object().SetTag("Untagged");
    spot.Object().SetLayer(0);
    spot.Destroy();
}

void DropGeneratorForPlaces::Destroy() {
    for (const auto& each : std::exchange(_spots, {}))
        if (each) _containers.FullDestroy(*each);
    _location.clear();
}

}  // namespace loot

SERVICE(loot::DropGeneratorForPlaces)
