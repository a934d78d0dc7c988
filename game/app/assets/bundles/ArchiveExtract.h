/*
 * Holds a general extractor and a service built on it for a single, fixed archive. The extractor
 * has one state and one pair of counters, shared by all who use it, and so the service keeps a
 * pointer to its caller's progress as the mark that the current run is its own. Both work without
 * blocking: the extracting calls return nothing, and the end comes through the state or the
 * signal.
 */
#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/time/Routine.h"
#include "game/app/assets/bundles/BundleSteps.h"

#include <set>

namespace engine {
class Files;
}

namespace app {

namespace bundles {
class Constants;
}

// Unpacks an archive a chunk a frame, so that the game goes on meanwhile.
class ArchiveExtractor final : public engine::Implements<IArchiveExtractor, IArchiveInfo> {
public:
    // Larger means faster unpacking but longer frames. At 60 frames a second this gives about 6.3
    // MB a second at best, and less with many small files, since each file with content takes at
    // least one frame.
    static constexpr std::size_t BUFFER = 104'857;  // bytes a frame

    ArchiveExtractor(engine::Routines& routines, engine::Files& files) : _routines(routines), _files(files) {}

    const engine::Value<ArchiveExtractState>& OnStateChanged() const override { return _state; }
    int CurrentExtracted() const override { return _currentExtracted; }
    int TotalToExtract() const override { return _totalToExtract; }
    void ExtractAll(const std::string& archive, const std::string& folder) override;
    void ExtractFile(const std::string& archive, const std::string& name, const std::string& folder) override;
    // Does nothing while the same archive is being unpacked for somebody else.
    void ExtractFiles(const std::string& archive, const std::vector<std::string>& names,
                      const std::string& folder) override;
    std::vector<engine::Archive::Entry> GetEntries(const std::string& archive) const override;

private:
    // Takes its arguments by value because the routine outlives the call that started it. The two
    // below may take references, since Run waits for them and keeps the objects alive.
    engine::Routine Run(std::string archive, std::vector<std::string> names, std::string folder);
    // The set is its own copy, used up as the names are found.
    engine::Routine Extract(const std::string& archive, std::set<std::string> names, const std::string& folder,
                            bool& good);
    engine::Routine Write(engine::Archive& archive, std::size_t entry, const std::string& folder, bool& good);

    engine::Routines& _routines;
    engine::Files& _files;
    engine::Value<ArchiveExtractState> _state;
    // Counts finished entries, not bytes, so the number stands still during a large file.
    int _currentExtracted = 0, _totalToExtract = 0;
    // Shared by all extractors, so that two of them do not write from the same archive at once.
    // The key is the path as given: two spellings of one path count as two archives.
    static inline engine::Global<std::set<std::string>> _running{std::set<std::string>()};
};

// Unpacks the archive that the asset server sent, and reads its version from a file in it.
class SingleArchiveExtractService final
    : public engine::Implements<IArchiveExtractService, engine::ITickable, engine::IDisposable> {
public:
    SingleArchiveExtractService(IArchiveExtractor& archiveExtractor, const IArchiveInfo& archiveInfo,
                                engine::Files& files, const bundles::Constants& constants);

    const engine::Signal<bool>& OnExtractDone() const override { return _onExtractDone; }
    int CurrentExtracted() const override { return _archiveExtractor.CurrentExtracted(); }
    int TotalToExtract() const override { return _archiveExtractor.TotalToExtract(); }
    bool IsArchiveExist() const override;
    int ArchiveSize() const override;
    EReadDataFileStatus GetArchiveVersion(int& version) const override;
    void DeleteDataFile() override;
    void DeleteArchive() override;
    void ExtractFiles(const std::vector<std::string>& names, ProgressInfo& info) override;
    std::vector<engine::Archive::Entry> GetEntriesFromArchive() const override;
    void Tick() override;
    void Dispose() override { _disposable.Cancel(); }

private:
    void OnState(ArchiveExtractState state);

    engine::Signal<bool> _onExtractDone;
    engine::Handle _disposable;
    IArchiveExtractor& _archiveExtractor;
    const IArchiveInfo& _archiveInfo;
    engine::Files& _files;
    const bundles::Constants& _constants;
    // Worked out once in the constructor.
    const std::string _archivePath, _dataFilePath;
    // Not owned: the object must live until the run ends, as Tick writes to it.
    ProgressInfo* _info = nullptr;  // none unless it unpacks for this service: others use the extractor, too
};

}  // namespace app
