/*
 * Lets each step be used without knowing how it is done. There are two levels: workers that show a
 * state which changes over time, and services that take a whole job with a progress object and
 * answer with one signal, true for success. The start methods return nothing, so the result has to
 * be awaited there, and listeners should be in place before the start. Files go from the download
 * service to the extract service and then to the sorted loader, which needs the manifest as well.
 */
#pragma once
// The interfaces of the steps by which bundles come from the asset server: download, unpack, load.

#include "engine/core/Fields.h"
#include "engine/storage/Archive.h"
#include "engine/time/Value.h"

#include <functional>
#include <map>
#include <string>
#include <vector>

namespace app {

class ProgressInfo;

// None stands first and is the state before any run. The enums without Cancel have no way to tell
// a stopped request from a failed one.
ENUM(GetSizeState, None, InProgress, Done, Error)
ENUM(DownloadState, None, InProgress, Done, Error, Cancel)
ENUM(ArchiveExtractState, None, InProgress, Done, Error, Cancel)
ENUM(ManifestGetState, None, InProgress, Done, Error, Cancel)
ENUM(BundleLoadState, None, InProgress, Done, Error)
ENUM(EReadDataFileStatus, FileDoesNotExist, JsonIsBroken, DataIsNull, Success)

// --- Download ---

struct IFileSizeGetter {
    virtual ~IFileSizeGetter() = default;
    // An int ends at 2147483647, so sizes of about 2 GB and more do not fit, here and in the other
    // sizes of these interfaces.
    virtual int Size() const = 0;  // bytes
    virtual const engine::Value<GetSizeState>& OnSizeStateChanged() const = 0;
    virtual void StartRequestSize(const std::string& url) = 0;
};

struct IFileDownloader {
    virtual ~IFileDownloader() = default;
    virtual const engine::Value<DownloadState>& OnStateChanged() const = 0;
    virtual int CurrentDownloadedSize() const = 0;
    virtual void StartDownloadFile(const std::string& url, const std::string& folder, int size) = 0;
    virtual void StopDownload() = 0;
};

struct IFileDownloadService {
    virtual ~IFileDownloadService() = default;
    virtual const engine::Signal<bool>& OnDownloadDone() const = 0;
    // The list is taken by value, so a caller can move it in. The progress object is only referred
    // to and must live until the signal.
    virtual void StartDownload(std::vector<std::string> urls, const std::string& folder, ProgressInfo& info) = 0;
};

// --- Archive ---

struct IArchiveExtractor {
    virtual ~IArchiveExtractor() = default;
    // One state for all callers: a listener also hears of runs that others started, and must
    // remember whether it asked for one.
    virtual const engine::Value<ArchiveExtractState>& OnStateChanged() const = 0;
    virtual int CurrentExtracted() const = 0;  // files
    virtual int TotalToExtract() const = 0;
    virtual void ExtractAll(const std::string& archive, const std::string& folder) = 0;
    virtual void ExtractFile(const std::string& archive, const std::string& name, const std::string& folder) = 0;
    virtual void ExtractFiles(const std::string& archive, const std::vector<std::string>& names,
                              const std::string& folder) = 0;
};

// Separate from the extractor, so that code which only lists entries need not be able to unpack.
struct IArchiveInfo {
    virtual ~IArchiveInfo() = default;
    virtual std::vector<engine::Archive::Entry> GetEntries(const std::string& archive) const = 0;
};

struct IArchiveExtractService {
    virtual ~IArchiveExtractService() = default;
    virtual const engine::Signal<bool>& OnExtractDone() const = 0;
    virtual int CurrentExtracted() const = 0;
    virtual int TotalToExtract() const = 0;
    virtual bool IsArchiveExist() const = 0;
    virtual int ArchiveSize() const = 0;                                    // -1 without one
    // The status says why there is no version, which the number alone cannot.
    virtual EReadDataFileStatus GetArchiveVersion(int& version) const = 0;  // -1 without one
    virtual void DeleteDataFile() = 0;
    virtual void DeleteArchive() = 0;
    virtual void ExtractFiles(const std::vector<std::string>& names, ProgressInfo& info) = 0;
    virtual std::vector<engine::Archive::Entry> GetEntriesFromArchive() const = 0;
};

// --- Load ---

// For each bundle the names of those that it needs.
struct AssetBundleManifest {
    std::map<std::string, std::vector<std::string>> Dependencies;
    FIELDS(Dependencies)
    std::vector<std::string> GetAllDependencies(const std::string& bundle) const {
        // Looks up without inserting. An unknown bundle gives the same empty list as one that
        // needs nothing. The list is returned as stored, with no further steps taken: if a needs
        // b, and b needs c, then a gives b alone unless the manifest also names c.
        const auto found = Dependencies.find(bundle);
        return found == Dependencies.end() ? std::vector<std::string>() : found->second;
    }
};

struct IManifestGetter {
    virtual ~IManifestGetter() = default;
    virtual const AssetBundleManifest* Manifest() const = 0;
    virtual const engine::Value<ManifestGetState>& OnStateChanged() const = 0;
    virtual void StartGetManifest(const std::string& path) = 0;
};

struct IManifestSorter {
    using Conversion = std::function<std::string(const std::string& name)>;  // of a name into the manifest's
    virtual ~IManifestSorter() = default;
    // The names to sort may be written differently from the manifest's, for example as full paths,
    // hence the conversion.
    virtual std::vector<std::string> SortRecursively(const AssetBundleManifest& manifest,
                                                     const std::vector<std::string>& names,
                                                     const Conversion& conversion) = 0;
};

struct IBundlesLoader {
    virtual ~IBundlesLoader() = default;
    virtual const engine::Value<BundleLoadState>& OnLoadStateChanged() const = 0;
    virtual int TotalToLoad() const = 0;  // bundles
    virtual int CurrentLoaded() const = 0;
    virtual void Load(std::vector<std::string> paths) = 0;
    virtual void Load(const std::string& path) = 0;
};

struct IBundlesSortedLoader {
    virtual ~IBundlesSortedLoader() = default;
    virtual const engine::Signal<bool>& OnLoadDone() const = 0;
    // Here the manifest is the path of its file, not its content.
    virtual void StartLoadWithSort(std::vector<std::string> paths, const std::string& manifest, ProgressInfo& info) = 0;
};

}  // namespace app
