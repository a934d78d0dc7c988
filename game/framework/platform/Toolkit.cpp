#include "game/framework/platform/Toolkit.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/storage/Files.h"

namespace framework {

std::vector<std::string> Toolkit::PersistentDataPaths() const {
    return _files.Saves().empty() ? std::vector<std::string>() : std::vector{_files.Saves()};
}

std::string Toolkit::PersistentDataPath() const {
    const auto paths = PersistentDataPaths();
    return paths.empty() ? "" : paths.front();
}

bool Toolkit::FileExists(const std::string& path, const std::string& relativePath) const {
    return _files.FolderExists(path) && _files.Exists(engine::Files::Join(path, relativePath));
}

std::string Toolkit::GetPersistentFile(const std::string& relativePath) const {
    if (!relativePath.empty())
        for (const std::string& path : PersistentDataPaths())
            if (FileExists(path, relativePath)) return engine::Files::Join(path, relativePath);
    return "";
}

bool Toolkit::SaveData(const std::string& relativePath, std::string_view data) const {
    const std::string existing = GetPersistentFile(relativePath);
    if (!existing.empty() && _files.Write(existing, data)) return true;
    return SaveData(relativePath, data, 0);
}

bool Toolkit::SaveData(const std::string& relativePath, std::string_view data, std::size_t pathIndex) const {
    const auto paths = PersistentDataPaths();
    for (; pathIndex < paths.size(); ++pathIndex)
        if (_files.Write(engine::Files::Join(paths[pathIndex], relativePath), data)) return true;
    engine::LogWarning("couldn't save data to any persistent data path");
    return false;
}

int FileHelper::GetSize(const engine::Files& files, const std::string& path) {
    return engine::ToInt(double(files.Size(path)));
}
void FileHelper::DeleteFile(engine::Files& files, const std::string& path) {
    if (files.Exists(path)) files.Delete(path);
}

}  // namespace framework

SERVICE(framework::Toolkit)
