#include "game/app/assets/bundles/Constants.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/App.h"
#include "engine/device/Device.h"
#include "engine/storage/Files.h"
#include "game/app/settings/Links.h"
#include "game/framework/platform/Toolkit.h"
#include "game/menus/start/Geo.h"

namespace app::bundles {

using engine::Files, engine::SystemKind;

Constants::Constants(const engine::App& app, const engine::Device& device, const engine::Files& files,
                     const framework::Toolkit& toolkit, engine::Resources& resources)
    : _app(app), _files(files), _toolkit(toolkit), _resources(resources) {
    const SystemKind system = device.Platform();
    _platform = system == SystemKind::IPhone || system == SystemKind::MacEditor ? "iOS" : "Android";
    _assetBundlesPath = system == SystemKind::IPhone ? "AssetBundles/iOS" : "AssetBundles/Android";
}

std::string Constants::EditorBundlesPath() const { return Files::Join(_files.Content(), _assetBundlesPath + "/"); }

std::string Constants::AssetBundleManifest() const {
    return LocalPathFull(_assetBundlesPath.substr(_assetBundlesPath.find('/') + 1) + ".manifest");
}

std::string Constants::ServerUrl() const {
    const std::string server = engine::Format(Links::Read(_resources).AssetServer, menus::Geo::Prefix());
    return server + "/" + _assetBundlesPath + "/" + _app.Version;
}

std::string Constants::PathToDownload() const { return _toolkit.PersistentDataPath(); }
std::string Constants::PathToDownloadFull(const std::string& name) const { return Files::Join(PathToDownload(), name); }

}  // namespace app::bundles

SERVICE(app::bundles::Constants)
