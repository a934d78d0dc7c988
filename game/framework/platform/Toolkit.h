#pragma once
#include "engine/container/Container.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
class Files;
}

namespace framework {

// Where large downloads may lie. A desktop has one such place, the program's own folder; none is empty.
class Toolkit final : public engine::Implements<> {
public:
    explicit Toolkit(engine::Files& files) : _files(files) {}

    std::vector<std::string> PersistentDataPaths() const;
    std::string PersistentDataPath() const;
    std::string PersistentDataPathInternal() const { return PersistentDataPath(); }
    std::string PersistentDataPathExternal() const { return ""; }
    bool IsDirectoryWritable(const std::string& path) const;
    std::string GetPersistentFile(const std::string& relativePath) const;
    bool FileExists(const std::string& path, const std::string& relativePath) const;
    // The file that is there already, else the first folder that takes it: the old bytes or the new ones, never half.
    bool SaveData(const std::string& relativePath, std::string_view data) const;
    bool SaveData(const std::string& relativePath, std::string_view data, std::size_t pathIndex) const;

private:
    engine::Files& _files;
};

struct FileHelper {
    static int GetSize(const engine::Files& files, const std::string& path);  // -1 without such a file
    static void DeleteFile(engine::Files& files, const std::string& path);
};

}  // namespace framework
