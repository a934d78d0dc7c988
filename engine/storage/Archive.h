#pragma once
#include <cstddef>
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace engine {

// A zip file, read entry by entry in chunks, so that a large one can be unpacked over many frames:
//
//     Archive archive(path);
//     for (std::size_t i = 0; i < archive.Entries().size(); ++i)
//         if (archive.Open(i))
//             while (auto chunk = archive.Read(100'000); chunk && !chunk->empty()) files.Append(..., *chunk);
class Archive {
public:
    explicit Archive(const std::string& file);
    ~Archive();

    struct Entry {
        std::string Name;  // never one that leads out of the folder it is put in: those are refused, with a log line
        std::int64_t Size = 0;
    };
    bool Good() const { return _archive != nullptr; }  // false: no such file, or no archive
    const std::vector<Entry>& Entries() const { return _entries; }

    bool Open(std::size_t entry);                       // from its start
    std::optional<std::string> Read(std::size_t most);  // the next bytes; empty at the end, none when they are damaged

private:
    std::shared_ptr<void> _archive, _open;
    std::vector<Entry> _entries;
    std::vector<std::uint64_t> _places;
};

}  // namespace engine
