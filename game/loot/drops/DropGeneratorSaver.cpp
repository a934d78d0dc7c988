#include "game/loot/drops/DropGeneratorSaver.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/loot/containers/Container.h"
#include "game/loot/respawn/MapLocationTimeRespawnSaver.h"

#include <cmath>

namespace loot {

using Place = DropGeneratorSaveValue;
using Spot = DropGeneratorContainerSaveValue;

DropGeneratorSaver::DropGeneratorSaver(Record list, MapLocationTimeRespawnSaver& respawn)
    : _list(list), _respawn(respawn) {
    _respawn.Listen({this, [this](const std::vector<std::string>& locations) {
                         std::erase_if(*_list, [&](const Place& each) {
                             return std::ranges::find(locations, each.Unique) != locations.end();
                         });
                         _list.Save();
                     }});
}
const Spot* DropGeneratorSaver::GetContainer(const std::string& location, const engine::SceneObject& spot) const {
    const Place* place = engine::FindBy(*_list, &Place::Unique, location);
    return place ? engine::FindBy(place->Containers, &Spot::Unique, GetComponentUnique(spot)) : nullptr;
}
void DropGeneratorSaver::Refresh(const std::string& location, const engine::SceneObject& spot,
                                 const Container& container) {
    Place& place = engine::FindOrAdd(*_list, &Place::Unique, location);
    Spot& saved = engine::FindOrAdd(place.Containers, &Spot::Unique, GetComponentUnique(spot));
    const Spot before = saved;
    saved.Uid = container.Uid;
    saved.Items = container.GetItemsFromStorage().Items;
    saved.IsAlreadyOpen = container.IsAlreadyOpen, saved.CloseDropAlreadyOpen = container.CloseDropAlreadyOpened;
    saved.VideoRequired = container.VideoRequired;
    if (saved != before) _list.Save();
}
void DropGeneratorSaver::ActivateRespawn(const std::string& location) { _respawn.Activate(location); }

std::string DropGeneratorSaver::GetComponentUnique(const engine::SceneObject& spot) {
    engine::Vector3 place;
    for (const engine::Transform* at = &spot.GetTransform(); at->Parent(); at = at->Parent()) {
        const engine::Vector3 scale = at->LocalScale();
        place = at->LocalPosition() +
                at->LocalRotation() * engine::Vector3{place.x * scale.x, place.y * scale.y, place.z * scale.z};
    }
    auto text = [](float metres) { return std::to_string(std::lrint(metres * 100)); };  // halves to even
    return text(place.x) + "." + text(place.y) + "." + text(place.z);
}

}  // namespace loot

SERVICE(loot::DropGeneratorSaver)
