#pragma once
// The game's assets by folder and uid: resources.GetPrefab(ResourceFolders::Enemy, "Wolf"). A uid stands for the file
// of its name, content/templates/Enemy/Wolf.json, unless the table ScriptableLoader tells another.

#include "engine/scene/Resources.h"
#include "engine/scene/World.h"
#include "game/app/assets/ScriptableLoader.h"
#include "game/app/assets/bundles/BundlesManager.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Template;
}

namespace app {

// Loads files of one folder, and keeps them until it is disposed.
struct ResourceLoader {
    static bool IsFolderResourcesExists(engine::Resources& resources);  // looks for a file that every game needs
};

class ResourceManager final : public engine::System {
public:
    using Prefab = std::shared_ptr<engine::Template>;
    explicit ResourceManager(engine::World& world) : System(world) {}
    void Init(const ScriptableLoader& loader) { _loader = &loader; }

    static std::string GetPath(ResourceFolders folder, const std::string& file);
    const std::vector<PrefabData>& GetListPrefabs(ResourceFolders folder) const;
    bool ContainsPrefab(ResourceFolders folder, const std::string& uid) const;

    Prefab GetPrefab(ResourceFolders folder, const std::string& uid);  // an empty uid: the folder's first
    std::vector<Prefab> GetSameUidPrefabs(ResourceFolders folder, const std::string& uid);
    Prefab Get(ResourceFolders folder, const std::string& resource);
    template <class T>
    std::shared_ptr<T> GetAsset(ResourceFolders folder, const std::string& name) {
        auto asset = GetWorld().Get<engine::Resources>().Get<T>(GetPath(folder, name));
        return asset ? asset : GetAssetInBundle<T>(folder, name);
    }
    template <class T>
    std::shared_ptr<T> GetAssetInBundle(ResourceFolders folder, const std::string& name) {
        return GetWorld().Get<BundlesManager>().Get<T>(LowerCase(folder), name);
    }

    void DisposeUid(ResourceFolders folder, const std::string& uid);
    template <class T = engine::Template>
    void Dispose(ResourceFolders folder, const std::string& resource) {
        GetWorld().Get<engine::Resources>().Release<T>(GetPath(folder, resource));
    }
    void DisposeAllFolder(ResourceFolders folder);
    void UnloadBundle(ResourceFolders folder, bool unloadAllLoadedObjects);

private:
    const PrefabData* Find(ResourceFolders folder, const std::string& uid) const;
    engine::Ref<const ScriptableLoader> _loader;
};

}  // namespace app
