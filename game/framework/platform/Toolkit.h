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

// Knows the folders that large downloads may lie in. A desktop has one such folder, the program's own.
class Toolkit final : public engine::Implements<> {
public:
    explicit Toolkit(engine::Files& files) : _files(files) {}

    std::vector<std::string> PersistentDataPaths() const;
    std::string PersistentDataPath() const;
    std::string GetPersistentFile(const std::string& relativePath) const;
    bool FileExists(const std::string& path, const std::string& relativePath) const;
    // Replaces the file where it lies, else writes it into the first folder that takes it. It is never half written.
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
