#include "game/loot/drops/DropGeneratorSaver.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"

#include <cmath>

namespace loot {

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

STAND_IN(loot::DropGeneratorSaver)
