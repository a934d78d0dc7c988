#include "game/enemies/core/RandomLook.h"

#include "engine/animation/Figure.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"

namespace enemies {

void RandomLook::Awake() {
    const engine::Ref<engine::Figure> figure = Object().GetBelow<engine::Figure>(engine::Inactive::Include);
    if (!_sizes.empty()) {
        engine::Transform& body = figure->GetTransform();
        body.SetLocalScale(body.LocalScale() * _random->Pick(_sizes));
    }
    for (const Paint& each : _paints) {
        const engine::Color color = _random->Pick(each.Colors);
        for (const std::string& part : each.Parts) figure->SetColor(part, color);
    }
    for (const std::vector<std::string>& group : _wears) {
        const std::string& worn = _random->Pick(group);
        for (const std::string& each : group)
            if (engine::SceneObject* part = each.empty() ? nullptr : figure->Part(each)) part->SetActive(each == worn);
    }
}

}  // namespace enemies

COMPONENT(enemies::RandomLook)
