/*
 * Unpacks archives in a routine spread over many frames, and wraps this for the one archive of the
 * asset server. A request goes from ExtractFiles to Run, which sets the state and the counters,
 * then to Extract, which picks the wanted entries, and to Write, which copies one entry in chunks.
 * The end is told only by the state. SingleArchiveExtractService listens to it, copies the
 * counters into the caller's progress at each tick, and turns the final state into one signal, but
 * just for runs that it started itself.
 */
#include "game/app/assets/bundles/ArchiveExtract.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/storage/Files.h"
#include "game/app/assets/ProgressInfo.h"
#include "game/app/assets/ScriptableLoader.h"
#include "game/app/assets/bundles/Constants.h"
#include "game/framework/platform/Toolkit.h"

namespace app {

using engine::Format, engine::Log, engine::LogError, framework::FileHelper;

// --- Any archive ---

std::vector<engine::Archive::Entry> ArchiveExtractor::GetEntries(const std::string& archive) const {
    const engine::Archive opened(archive);
    if (!opened.Good()) LogError(Format("[ArchiveExtractor] Cannot read from archive path [{0}]", archive));
    // A failed opening is only logged, so the caller has nothing but the list to judge by. The
    // list is a copy, since the archive is closed on return.
    return opened.Entries();
}

void ArchiveExtractor::ExtractAll(const std::string& archive, const std::string& folder) {
    std::vector<std::string> names;
    for (const auto& entry : GetEntries(archive)) names.push_back(entry.Name);
    ExtractFiles(archive, names, folder);
}
void ArchiveExtractor::ExtractFile(const std::string& archive, const std::string& name, const std::string& folder) {
    ExtractFiles(archive, {name}, folder);
}
void ArchiveExtractor::ExtractFiles(const std::string& archive, const std::vector<std::string>& names,
                                    const std::string& folder) {
    _routines.Start(this, Run(archive, names, folder));
}

// Passes through InProgress each time, so that two successful runs in a row still change the
// state: Done, InProgress, Done. The counters are set first, so a listener to InProgress already
// reads the numbers of the new run.
engine::Routine ArchiveExtractor::Run(std::string archive, std::vector<std::string> names, std::string folder) {
    _currentExtracted = 0;
    _totalToExtract = static_cast<int>(names.size());
    _state = ArchiveExtractState::InProgress;
    if (!_files.Exists(archive)) {
        LogError(Format("[ArchiveExtractor] Archive [{0}] does not exist!!!", archive));
        _state = ArchiveExtractState::Error;
        co_return;
    }
    bool good = true;
    // An empty list is no error: the run goes straight to Done, and whoever waits for the end can
    // carry on.
    if (!names.empty() && !_running->contains(archive))
        co_await Extract(archive, {names.begin(), names.end()}, folder, good);
    if (good) Log(Format("[ArchiveExtractor] End extract from [{0}] to [{1}]", archive, folder));
    _state = good ? ArchiveExtractState::Done : ArchiveExtractState::Error;
}

engine::Routine ArchiveExtractor::Extract(const std::string& archive, std::set<std::string> names,
                                          const std::string& folder, bool& good) {
    // Marks the archive as busy for as long as this routine's frame exists, whichever way it ends.
    // It is declared before the opened archive and so destroyed after it: the archive is closed
    // before its path is free again.
    struct Reservation {
        explicit Reservation(const std::string& path) : path(path) { _running->insert(path); }
        ~Reservation() { _running->erase(path); }  // also when the game ends in the middle
        const std::string path;
    } const reservation(archive);
    engine::Archive opened(archive);
    // Walks the entries in the archive's order and strikes each wanted name off the set. For b and
    // d in an archive of a, b, c, d it writes the second and the fourth, and stops with the set
    // empty. A name that is not there is noticed only when the entries run out; files written
    // until then stay on disk.
    for (std::size_t i = 0; good && !names.empty(); ++i) {
        if (i >= opened.Entries().size()) {
            LogError(Format("[ArchiveExtractor] Cannot find next entry in archive [{0}]", archive));
            good = false;
        } else if (names.erase(opened.Entries()[i].Name)) {
            co_await Write(opened, i, folder, good);
            if (good) ++_currentExtracted;
        }
    }
}

engine::Routine ArchiveExtractor::Write(engine::Archive& archive, std::size_t entry, const std::string& folder,
                                        bool& good) {
    const std::string& name = archive.Entries()[entry].Name;
    const std::string path = engine::Files::Join(folder, name);
    Log(Format("[ArchiveExtractor] Try to extract file [{0}]", name));
    // A name that ends with a slash is a folder, which has no content to copy. It is done without
    // waiting for a frame.
    if (name.ends_with('/')) {
        good = _files.MakeFolder(path);
        co_return;
    }
    // The file is emptied first, because the chunks are appended: remains of a broken run would
    // otherwise stay in front of the new content. It also creates the file for an entry without
    // content.
    good = archive.Open(entry) && _files.Write(path, "");
    while (good) {
        // No value means a failed read, an empty chunk the end of the entry. With full chunks,
        // 250000 bytes come as 104857, 104857 and 40286, each followed by a wait for the next
        // frame, and the fourth read ends the loop.
        const auto chunk = archive.Read(BUFFER);
        if (chunk && chunk->empty()) {
            Log(Format("[ArchiveExtractor] Extracted file [{0}]", name));
            co_return;
        }
        good = chunk && _files.Append(path, *chunk);
        if (good) co_await engine::NextFrame();
    }
    LogError(Format("[ArchiveExtractor] Cannot read or write file [{0}]", name));
}

// --- The asset server's ---

SingleArchiveExtractService::SingleArchiveExtractService(IArchiveExtractor& archiveExtractor,
                                                         const IArchiveInfo& archiveInfo, engine::Files& files,
                                                         const bundles::Constants& constants)
    : _disposable(archiveExtractor.OnStateChanged().OnChange(this, &SingleArchiveExtractService::OnState)),
      _archiveExtractor(archiveExtractor),
      _archiveInfo(archiveInfo),
      _files(files),
      _constants(constants),
      _archivePath(constants.PathToDownloadFull(constants.ARCHIVE_FILE_NAME)),
      _dataFilePath(constants.PathToDownloadFull(constants.ARCHIVE_DATA_FILE_NAME)) {}

bool SingleArchiveExtractService::IsArchiveExist() const { return _files.Exists(_archivePath); }
int SingleArchiveExtractService::ArchiveSize() const { return FileHelper::GetSize(_files, _archivePath); }
void SingleArchiveExtractService::DeleteDataFile() { FileHelper::DeleteFile(_files, _dataFilePath); }
void SingleArchiveExtractService::DeleteArchive() { FileHelper::DeleteFile(_files, _archivePath); }

EReadDataFileStatus SingleArchiveExtractService::GetArchiveVersion(int& version) const {
    // Set before the first return, so that a failure leaves -1 and not the caller's old value.
    version = -1;
    const auto text = _files.Read(_dataFilePath);
    if (!text) return EReadDataFileStatus::FileDoesNotExist;
    const std::string_view written = engine::Trim(*text);
    if (written.empty() || written == "null") return EReadDataFileStatus::DataIsNull;
    // Starts at -1 as well, so that a version which the text does not give is not taken for
    // version 0.
    ArchiveData data{.Version = -1};
    if (!engine::FromJson(written, data)) return EReadDataFileStatus::JsonIsBroken;
    version = data.Version;
    return EReadDataFileStatus::Success;
}

std::vector<engine::Archive::Entry> SingleArchiveExtractService::GetEntriesFromArchive() const {
    return _archiveInfo.GetEntries(_archivePath);
}

void SingleArchiveExtractService::ExtractFiles(const std::vector<std::string>& names, ProgressInfo& info) {
    // Must be set before the extractor starts, because OnState drops a result that comes while it
    // is null.
    _info = &info;
    info.SetState(ProgressState::Extracting);
    _archiveExtractor.ExtractFiles(_archivePath, names, _constants.PathToExtract());
}

void SingleArchiveExtractService::OnState(ArchiveExtractState state) {
    // The pointer is cleared before the signal fires, so a listener may start the next extraction
    // at once without losing its progress object. InProgress is tested first and leaves the
    // pointer alone. Any end but Done is reported as a failure.
    if (state == ArchiveExtractState::InProgress || !std::exchange(_info, nullptr)) return;
    _onExtractDone.Fire(state == ArchiveExtractState::Done);
}

void SingleArchiveExtractService::Tick() {
    if (!_info) return;
    _info->Total = TotalToExtract();
    _info->SetCurrent(CurrentExtracted());
}

}  // namespace app

SERVICE(app::ArchiveExtractor)
SERVICE(app::SingleArchiveExtractService)
