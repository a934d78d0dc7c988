#pragma once
#include "engine/scene/Resources.h"
#include "engine/scene/World.h"

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace engine {
class AssetBundle;
class Template;
}  // namespace engine

namespace app {

namespace bundles {
class Constants;
}

// The bundles that are loaded, by name. One that isn't yet is looked for where the asset server's are unpacked.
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
        resources.Release<T>(name);  // it may have been missed before the bundle came
        _loaded[bundleName].push_back([&resources, name] { resources.Release<T>(name); });
        return resources.Get<T>(name);
    }
    std::shared_ptr<engine::Template> GetTemplate(const std::string& bundleName, const std::string& objectName);

    bool Holds(const std::string& bundleName) const;
    void Load(const std::string& path);  // under the path's last part; a damaged one is kept as none
    // False when it isn't there. Loaded objects that are in use live on in any case.
    bool UnloadBundle(const std::string& bundleName, bool unloadAllLoadedObjects);

    static std::string NameOf(const std::string& path) { return path.substr(path.find_last_of("/\\") + 1); }

private:
    std::string Find(const std::string& bundleName, const std::string& objectName);

    std::string _folder;
    std::map<std::string, std::shared_ptr<const engine::AssetBundle>> _bundles;
    std::map<std::string, std::vector<std::function<void()>>> _loaded;  // how each bundle's objects are forgotten
};

}  // namespace app
