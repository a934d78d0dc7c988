/*
 * Declares the download system that joins three services into one chain and shows the outside a
 * single end signal and a single progress object. The private methods are the links of that chain,
 * called from the services' signals and not in sequence by one function.
 */
#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"
#include "game/app/assets/IBundlesDownloadSystem.h"
#include "game/app/assets/ProgressInfo.h"

#include <vector>

namespace engine {
class Files;
}

namespace app {

namespace bundles {
class Constants;
}
class ScriptableLoader;
struct IArchiveExtractService;
struct IBundlesSortedLoader;
struct IFileDownloadService;

// Gets all bundles from the asset server as one archive: downloads what is missing or outdated, unpacks it and loads
// it.
class BundlesDownloadFromServerSystem final : public engine::Implements<IBundlesDownloadSystem, engine::IDisposable> {
public:
    BundlesDownloadFromServerSystem(const engine::Clock& clock, engine::Files& files,
                                    const bundles::Constants& constants, const ScriptableLoader& scriptableLoader,
                                    IArchiveExtractService& archiveExtractService,
                                    IBundlesSortedLoader& bundlesSortedLoader,
                                    IFileDownloadService& fileDownloadService);

    // A constant answer: it stays true even when the archive is already on disk.
    bool IsInternetCheckRequired() const override { return true; }
    const engine::Signal<bool>& OnDone() const override { return _onDone; }
    ProgressInfo& Info() override { return _info; }
    void Download() override;
    // Stops no step that is running, but its result no longer moves the chain on.
    void Dispose() override { _compositeDisposable.Clear(); }

private:
    void DownloadFiles(const std::vector<std::string>& names);
    void OnDownloadDone(bool success);
    void StartExtractArchive();
    void OnArchiveExtractDone(bool success);
    void StartLoadBundles();
    void OnLoadBundlesDone(bool success);

    engine::Files& _files;
    const bundles::Constants& _constants;
    const ScriptableLoader& _scriptableLoader;
    IArchiveExtractService& _archiveExtractService;
    IBundlesSortedLoader& _bundlesSortedLoader;
    IFileDownloadService& _fileDownloadService;
    engine::Signal<bool> _onDone;
    engine::Bag _compositeDisposable;
    // One object for the whole chain. The services write to it through references over many
    // frames, so it must outlive their work.
    ProgressInfo _info;
};

}  // namespace app
