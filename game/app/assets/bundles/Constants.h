#pragma once
#include "engine/container/Container.h"

#include <string>

namespace engine {
class App;
class Device;
class Files;
class Resources;
}  // namespace engine
namespace framework {
class Toolkit;
}

namespace app::bundles {

// Where bundles lie, on this device and on the asset server. There are some for iPhones and some for all other phones.
// A Mac uses the former, any other desktop the latter.
class Constants final : public engine::Implements<> {
public:
    static constexpr const char *ARCHIVE_DATA_FILE_NAME = "Data", *ARCHIVE_FILE_NAME = "AssetBundles.zip";

    Constants(const engine::App& app, const engine::Device& device, const engine::Files& files,
              const framework::Toolkit& toolkit, engine::Resources& resources);

    const std::string& Platform() const { return _platform; }  // also the name of the bundle that lists the others

    std::string EditorBundlesPath() const;  // the folder in which a desktop builds them
    std::string AssetBundleManifest() const;
    std::string LocalPathFull(const std::string& name) const { return EditorBundlesPath() + name; }

    std::string ServerUrl() const;
    std::string ServerUrlFull(const std::string& name) const { return ServerUrl() + "/" + name; }

    std::string PathToDownload() const;
    std::string PathToDownloadFull(const std::string& name) const;
    std::string PathToExtract() const { return PathToDownloadFull("Extract"); }
    std::string PathToExtractFull(const std::string& name) const { return PathToExtract() + "/" + name; }

private:
    const engine::App& _app;
    const engine::Files& _files;
    const framework::Toolkit& _toolkit;
    engine::Resources& _resources;
    std::string _platform, _assetBundlesPath;
};

}  // namespace app::bundles
