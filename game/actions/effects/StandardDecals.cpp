#include "game/actions/effects/StandardDecals.h"

#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/assets/ResourceManager.h"

namespace actions {

void StandardDecals::Show(engine::Vector3 point) {
    const auto mark = GetWorld().Get<app::ResourceManager>().GetPrefab(app::ResourceFolders::Environment,
                                                                       engine::ToText(_prefabName));
    if (!mark) return;
    engine::SceneObject& made = engine::Instantiate(mark->Object(), {.Parent = &Object(), .Position = point});
    if (const engine::Camera* eyes = engine::Camera::Main(GetWorld())) {
        const engine::Vector3 from = eyes->GetTransform().Position();
        made.GetTransform().LookAt({from.x, point.y, from.z});
    }
    _spawnedDecals.push_back(&made);
}
void StandardDecals::Clear() {
    for (const auto& each : std::exchange(_spawnedDecals, {}))
        if (each) each->Destroy();
}

}  // namespace actions

COMPONENT(actions::StandardDecals)
