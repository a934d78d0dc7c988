/*
 * Runs a chain in which each step starts from the signal of the one before: download, unpack,
 * load, and then the system's own end signal. What lies on disk decides where Download enters the
 * chain, so a complete archive of the right version skips the network. A failure at any step ends
 * the chain with false, and a new attempt has to begin with Download.
 */
#include "game/app/assets/bundles/BundlesDownloadFromServerSystem.h"

#include "engine/container/Service.h"
#include "engine/storage/Files.h"
#include "game/app/assets/ScriptableLoader.h"
#include "game/app/assets/bundles/BundleSteps.h"
#include "game/app/assets/bundles/Constants.h"

namespace app {

using bundles::Constants;

BundlesDownloadFromServerSystem::BundlesDownloadFromServerSystem(const engine::Clock& clock, engine::Files& files,
                                                                 const Constants& constants,
                                                                 const ScriptableLoader& scriptableLoader,
                                                                 IArchiveExtractService& archiveExtractService,
                                                                 IBundlesSortedLoader& bundlesSortedLoader,
                                                                 IFileDownloadService& fileDownloadService)
    : _files(files),
      _constants(constants),
      _scriptableLoader(scriptableLoader),
      _archiveExtractService(archiveExtractService),
      _bundlesSortedLoader(bundlesSortedLoader),
      _fileDownloadService(fileDownloadService),
      _info(clock) {
    using Self = BundlesDownloadFromServerSystem;
    // Subscribed once for the system's life, so Download can be called again without the handlers
    // running twice.
    _compositeDisposable += fileDownloadService.OnDownloadDone().Listen(this, &Self::OnDownloadDone);
    _compositeDisposable += archiveExtractService.OnExtractDone().Listen(this, &Self::OnArchiveExtractDone);
    _compositeDisposable += bundlesSortedLoader.OnLoadDone().Listen(this, &Self::OnLoadBundlesDone);
}

void BundlesDownloadFromServerSystem::Download() {
    // The data file comes first: once its version is on disk, an archive that was cut off halfway
    // can be recognised next time, and only the archive is asked for again.
    const std::vector<std::string> archive{Constants::ARCHIVE_FILE_NAME},
        both{Constants::ARCHIVE_DATA_FILE_NAME, Constants::ARCHIVE_FILE_NAME};
    int version = -1;
    const bool known = _archiveExtractService.GetArchiveVersion(version) == EReadDataFileStatus::Success;
    // Without the archive, or with an unknown or different version, nothing on disk can be relied
    // on. If the table says 7 and the data file 6, all of it is deleted and both files are
    // fetched.
    if (!_archiveExtractService.IsArchiveExist() || !known || version != _scriptableLoader.Data.Version) {
        _archiveExtractService.DeleteDataFile();
        _archiveExtractService.DeleteArchive();
        _files.Delete(_constants.PathToExtract());  // an old bundle of the new one's size would be kept
        return DownloadFiles(both);
    }
    const int size = _archiveExtractService.ArchiveSize(), expected = _scriptableLoader.Data.Size;
    // The version is right here, so the size decides. With 1000 expected, 400 asks for the archive
    // again and keeps the part, 1000 is unpacked, and 1200 cannot be right and is deleted.
    if (size < expected) return DownloadFiles(archive);
    if (size == expected) return StartExtractArchive();
    _archiveExtractService.DeleteArchive();
    DownloadFiles(both);
}

void BundlesDownloadFromServerSystem::DownloadFiles(const std::vector<std::string>& names) {
    std::vector<std::string> urls;
    for (const std::string& name : names) urls.push_back(_constants.ServerUrlFull(name));
    _fileDownloadService.StartDownload(std::move(urls), _constants.PathToDownload(), _info);
}
// A failed download deletes nothing here, so the part that arrived is still there for the next
// Download.
void BundlesDownloadFromServerSystem::OnDownloadDone(bool success) {
    success ? StartExtractArchive() : _onDone.Fire(false);
}

void BundlesDownloadFromServerSystem::StartExtractArchive() {
    const auto entries = _archiveExtractService.GetEntriesFromArchive();
    if (entries.empty()) return OnArchiveExtractDone(false);
    // Takes only entries that the table knows and whose size on disk differs. An entry of 500
    // bytes is skipped if the file has 500, and unpacked again if a broken run left 200.
    std::vector<std::string> names;
    for (const auto& entry : entries)
        if (_scriptableLoader.GetBundleData(entry.Name) &&
            _files.Size(_constants.PathToExtractFull(entry.Name)) != entry.Size)
            names.push_back(entry.Name);
    if (!_files.Exists(_constants.PathToDownloadFull(_constants.Platform()))) names.push_back(_constants.Platform());
    // Called even with no names: the extractor then reports success and the chain goes on to
    // loading.
    _archiveExtractService.ExtractFiles(names, _info);
}
void BundlesDownloadFromServerSystem::OnArchiveExtractDone(bool success) {
    if (success) return StartLoadBundles();
    _archiveExtractService.DeleteArchive();  // a damaged one of the right size would fail each time
    _onDone.Fire(false);
}

void BundlesDownloadFromServerSystem::StartLoadBundles() {
    // Lists the table's bundles in full, not just those unpacked now, since the skipped ones have
    // to be loaded too.
    std::vector<std::string> paths;
    for (const AssetBundleData& data : _scriptableLoader.AssetBundles)
        paths.push_back(_constants.PathToExtractFull(data.LowerCaseFolder()));
    _bundlesSortedLoader.StartLoadWithSort(std::move(paths), _constants.PathToExtractFull(_constants.Platform()),
                                           _info);
}
void BundlesDownloadFromServerSystem::OnLoadBundlesDone(bool success) {
    // Set before the signal, so that listeners find the progress finished. It is also set when
    // loading failed; only the signal tells the difference.
    _info.SetState(ProgressState::Done);
    _onDone.Fire(success);
}

}  // namespace app

SERVICE(app::BundlesDownloadFromServerSystem)
