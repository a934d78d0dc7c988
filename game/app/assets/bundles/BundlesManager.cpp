#include "game/app/assets/bundles/BundlesManager.h"

#include "engine/core/Log.h"
#include "engine/scene/Templates.h"
#include "engine/storage/AssetBundle.h"
#include "game/app/assets/bundles/Constants.h"

#include <filesystem>

namespace app {

BundlesManager::~BundlesManager() {
    for (const auto& [name, bundle] : _bundles) engine::AssetBundle::Unmount(bundle);
}

void BundlesManager::Init(const bundles::Constants& constants) { _folder = constants.PathToExtract(); }

std::string BundlesManager::Find(const std::string& bundleName, const std::string& objectName) {
    auto bundle = _bundles.find(bundleName);
    if (bundle == _bundles.end() && !_folder.empty()) {
        Load(_folder + "/" + bundleName);
        bundle = _bundles.find(bundleName);
    }
    if (bundle == _bundles.end() || !bundle->second) return "";
    const std::string name = bundle->second->Find(objectName);
    if (name.empty())
        engine::LogError("[BundlesManager] failed to load asset, for object [" + objectName + "] in bundle [" +
                         bundleName + "]");
    return name;
}

bool BundlesManager::Holds(const std::string& bundleName) const {
    const auto bundle = _bundles.find(bundleName);
    return bundle != _bundles.end() && bundle->second;
}

void BundlesManager::Load(const std::string& path) {
    const std::string name = NameOf(path);
    auto& bundle = _bundles[name];
    if (!std::filesystem::exists(path)) return;  // most games never get any: nothing to complain of
    bundle = engine::AssetBundle::Load(path);
    if (bundle)
        engine::AssetBundle::Mount(bundle);
    else
        engine::LogError("[BundlesManager] Can't get bundle [" + name + "]");
}

bool BundlesManager::UnloadBundle(const std::string& bundleName, bool unloadAllLoadedObjects) {
    const auto bundle = _bundles.find(bundleName);
    if (bundle == _bundles.end()) return false;
    engine::AssetBundle::Unmount(bundle->second);
    _bundles.erase(bundle);
    const auto loaded = _loaded.extract(bundleName);
    if (unloadAllLoadedObjects && loaded)
        for (const auto& [object, forget] : loaded.mapped()) forget();
    return true;
}

}  // namespace app

SYSTEM(app::BundlesManager)
