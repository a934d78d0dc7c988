#pragma once
#include "engine/scene/Resources.h"
#include "engine/scene/World.h"

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <utility>

namespace engine {
class AssetBundle;
}

namespace app {

namespace bundles {
class Constants;
}

// Holds the loaded bundles by name. It looks for others in the folder into which the asset server's are unpacked.
class BundlesManager final : public engine::System {
public:
    explicit BundlesManager(engine::World& world) : System(world) {}
    ~BundlesManager() override;
    void Init(const bundles::Constants& constants);

    template <class T>
    std::shared_ptr<T> Get(const std::string& bundleName, const std::string& objectName) {
        const std::string name = Find(bundleName, objectName);
        if (name.empty()) return nullptr;
        auto& resources = GetWorld().Get<engine::Resources>();
        const auto [forget, first] = _loaded[bundleName].try_emplace(
            {engine::IdOf<T>(), name}, [&resources, name] { resources.Release<T>(name); });
        if (first) forget->second();  // it may have been missed before the bundle came
        return resources.Get<T>(name);
    }

    bool Holds(const std::string& bundleName) const;
    void Load(const std::string& path);  // its name is the path's last part; a damaged one is as good as empty
    // False when no such bundle is loaded. Its objects that are in use live on in any case.
    bool UnloadBundle(const std::string& bundleName, bool unloadAllLoadedObjects);

    static std::string NameOf(const std::string& path) { return path.substr(path.find_last_of("/\\") + 1); }

private:
    std::string Find(const std::string& bundleName, const std::string& objectName);

    std::string _folder;
    std::map<std::string, std::shared_ptr<const engine::AssetBundle>> _bundles;
    using Loaded = std::map<std::pair<engine::TypeId, std::string>, std::function<void()>>;  // what unloads each
    std::map<std::string, Loaded> _loaded;                                                   // by bundle
};

}  // namespace app
