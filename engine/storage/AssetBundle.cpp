#include "engine/storage/AssetBundle.h"

#include "engine/core/Log.h"
#include "engine/storage/Archive.h"

#include <algorithm>
#include <iterator>
#include <mutex>
#include <vector>

namespace engine {
namespace {

constexpr std::size_t Chunk = 100'000;
constexpr std::int64_t Most = 512 << 20;  // bytes of all files together

std::mutex mountedLock;
std::vector<std::shared_ptr<const AssetBundle>>& Mounted() {
    static auto& mounted = *new std::vector<std::shared_ptr<const AssetBundle>>;  // other threads may outlast statics
    return mounted;
}

}  // namespace

std::shared_ptr<const AssetBundle> AssetBundle::Load(const std::string& file) {
    Archive archive(file);
    if (!archive.Good()) return nullptr;
    std::int64_t size = 0;
    for (const Archive::Entry& entry : archive.Entries())
        size = std::min(Most + 1, size + std::clamp<std::int64_t>(entry.Size, 0, Most + 1));
    if (size > Most) {
        LogWarning("[AssetBundle] " + file + " is too large");
        return nullptr;
    }
    auto bundle = std::make_shared<AssetBundle>();
    for (std::size_t i = 0; i < archive.Entries().size(); ++i) {
        const auto& [name, told] = archive.Entries()[i];
        std::string& text = bundle->_files[name];
        std::optional<std::string> chunk;
        if (archive.Open(i))
            while ((chunk = archive.Read(Chunk)) && !chunk->empty() && std::ssize(text) <= told) text += *chunk;
        if (!chunk || std::ssize(text) > told) {
            LogWarning("[AssetBundle] " + file + ": " + name + " is damaged");
            return nullptr;
        }
    }
    return bundle;
}

const std::string* AssetBundle::Read(const std::string& path) const {
    const auto file = _files.find(path);
    return file == _files.end() ? nullptr : &file->second;
}

std::string AssetBundle::Find(std::string_view name) const {
    for (const auto& [path, text] : _files) {
        const std::size_t kind = path.find('/') + 1;  // "templates/"
        const std::string resource = path.substr(kind, path.rfind('.') - kind);
        if (resource == name || resource.ends_with("/" + std::string(name))) return resource;
    }
    return "";
}

void AssetBundle::Mount(std::shared_ptr<const AssetBundle> bundle) {
    std::lock_guard lock(mountedLock);
    Mounted().push_back(std::move(bundle));
}
void AssetBundle::Unmount(const std::shared_ptr<const AssetBundle>& bundle) {
    std::lock_guard lock(mountedLock);
    std::erase(Mounted(), bundle);
}
std::optional<std::string> AssetBundle::ReadMounted(const std::string& path) {
    std::lock_guard lock(mountedLock);
    for (const auto& bundle : Mounted())
        if (const std::string* text = bundle->Read(path)) return *text;
    return std::nullopt;
}
std::vector<std::string> AssetBundle::ListMounted(const std::string& folder) {
    std::vector<std::string> paths;
    std::lock_guard lock(mountedLock);
    for (const auto& bundle : Mounted())
        for (const auto& [path, text] : bundle->_files)
            if (path.starts_with(folder + "/") && path.find('/', folder.size() + 1) == path.npos) paths.push_back(path);
    return paths;
}

}  // namespace engine
