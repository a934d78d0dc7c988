/*
 * Turns a folder and a uid into a file name by way of the table, then fetches or releases that
 * file. The table is optional: without it, or without an entry, the uid itself serves as the file
 * name. Loading tries the loose resources first and the folder's bundle second, and releasing by
 * uid uses the same translation, so both reach the same file.
 */
#include "game/app/assets/ResourceManager.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/scene/Templates.h"

namespace app {

std::string LowerCase(ResourceFolders folder) { return engine::Lower(engine::Format("{0}", folder)); }

// The comparison is exact, so the name must already be in lower case: "enemy" is found, "Enemy" is
// not. The pointer leads into AssetBundles and is valid only while that vector is unchanged.
const AssetBundleData* ScriptableLoader::GetBundleData(const std::string& bundle) const {
    for (const AssetBundleData& data : AssetBundles)
        if (data.LowerCaseFolder() == bundle) return &data;
    return nullptr;
}

bool ResourceLoader::IsFolderResourcesExists(engine::Resources& resources) {
    if (resources.Has<engine::Template>("Enemy/Monster")) return true;
    resources.Release<engine::Template>("Enemy/Monster");  // looked for anew at the next try
    return false;
}

// Keeps the case of the folder's name, unlike the bundle's name: Enemy/Wolf here, but enemy for
// the bundle.
std::string ResourceManager::GetPath(ResourceFolders folder, const std::string& file) {
    return engine::Format("{0}/{1}", folder, file);
}

const std::vector<PrefabData>& ResourceManager::GetListPrefabs(ResourceFolders folder) const {
    // Static because a reference is returned, which must outlive the call.
    static const std::vector<PrefabData> none;
    if (!_loader || _loader->Prefabs.empty()) return none;
    for (const PrefabsData& data : _loader->Prefabs)
        if (data.Folder == folder) return data.Prefabs;
    engine::LogError(
        engine::Format("Критическая ошибка - не найдено ресурсов для папки {0} в ScriptableLoader!!!!", folder));
    engine::LogError("***** Дальнейшая работа невозможна *****");
    return _loader->Prefabs.front().Prefabs;
}

const PrefabData* ResourceManager::Find(ResourceFolders folder, const std::string& uid) const {
    return engine::FindBy(GetListPrefabs(folder), &PrefabData::Uid, uid);
}
// Asks only about the table: a uid that GetPrefab could load by its own name still gives false
// here when it has no entry.
bool ResourceManager::ContainsPrefab(ResourceFolders folder, const std::string& uid) const {
    return !uid.empty() && Find(folder, uid);
}

ResourceManager::Prefab ResourceManager::GetPrefab(ResourceFolders folder, const std::string& uid) {
    if (uid.empty()) {
        engine::LogError(engine::Format("[ScriptableLoader] GetPrefab| Uid is null, folder=`{0}`. Check it!", folder));
        const auto& list = GetListPrefabs(folder);
        return list.empty() ? nullptr : Get(folder, list.front().Resource);
    }
    // With an entry Wolf -> GreyWolf this loads Enemy/GreyWolf, and without one Enemy/Wolf.
    const PrefabData* data = Find(folder, uid);
    return Get(folder, data ? data->Resource : uid);
}

std::vector<ResourceManager::Prefab> ResourceManager::GetSameUidPrefabs(ResourceFolders folder,
                                                                        const std::string& uid) {
    std::vector<Prefab> prefabs;
    // Tells a uid that is not in the table from one whose entries are there but fail to load.
    // Failed files are left out, so three entries with one bad file give two prefabs.
    bool listed = false;
    for (const PrefabData& data : GetListPrefabs(folder)) {
        if (data.Uid != uid) continue;
        listed = true;
        if (Prefab prefab = Get(folder, data.Resource))
            prefabs.push_back(std::move(prefab));
        else
            engine::LogError(engine::Format("prefab in folder {0} with uid {1} does not exist", folder, uid));
    }
    if (!listed)
        engine::LogError(engine::Format("[ResourceManager] GetSameUidPrefabs can't find {0} in {1}", uid, folder));
    return prefabs;
}

ResourceManager::Prefab ResourceManager::Get(ResourceFolders folder, const std::string& resource) {
    return GetAsset<engine::Template>(folder, resource);
}

void ResourceManager::UnloadBundle(ResourceFolders folder, bool unloadAllLoadedObjects) {
    GetWorld().Get<BundlesManager>().UnloadBundle(LowerCase(folder), unloadAllLoadedObjects);
}

// Releases only what the loose resources hold; what came from a bundle goes with UnloadBundle.
void ResourceManager::DisposeUid(ResourceFolders folder, const std::string& uid) {
    const PrefabData* data = Find(folder, uid);
    Dispose(folder, data ? data->Resource : uid);
}
void ResourceManager::DisposeAllFolder(ResourceFolders folder) {
    for (const PrefabData& data : GetListPrefabs(folder)) Dispose(folder, data.Resource);
}

}  // namespace app

SYSTEM(app::ResourceManager)
TABLE(app::ScriptableLoader, "ScriptableLoader")
