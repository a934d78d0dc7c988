#include "game/building/pieces/ConstructionSourceForRaft.h"

#include "engine/container/Service.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/World.h"
#include "game/app/assets/ResourceManager.h"

namespace building {

constexpr auto Folder = app::ResourceFolders::ConstructionZarrow;

engine::SceneObject* ConstructionSourceForRaft::GetConstructionPrefab(const std::string& uid) {
    const auto prefab = _resources.GetPrefab(Folder, uid + ".0");
    return prefab ? &prefab->Object() : nullptr;
}
engine::SceneObject* ConstructionSourceForRaft::GetConstructionCornerPrefab(const std::string& uid) {
    const std::string corner = uid + "_Corner";
    const bool isThere = _resources.GetWorld().Get<engine::Resources>().Has<engine::Template>(
        app::ResourceManager::GetPath(Folder, corner + ".0"));
    return isThere ? GetConstructionPrefab(corner) : nullptr;
}

}  // namespace building

SERVICE(building::ConstructionSourceForRaft)
