#include "engine/storage/Files.h"

#include "engine/core/Log.h"

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <fstream>

namespace engine {
namespace {

namespace fs = std::filesystem;

bool Failed(std::string_view what, const std::string& path, const std::string& why) {
    LogError("[Files] can't " + std::string(what) + " " + path + ": " + why);
    return false;
}

// Runs what may fail in many ways, and tells of the first.
template <class F>
bool Try(std::string_view what, const std::string& path, F action) {
    try {
        action();
        return true;
    } catch (const std::exception& error) {
        return Failed(what, path, error.what());
    }
}

std::ofstream OpenForWriting(const std::string& path, std::ios::openmode mode) {
    if (const fs::path folder = fs::path(path).parent_path(); !folder.empty()) fs::create_directories(folder);
    std::ofstream file;
    file.exceptions(std::ios::failbit | std::ios::badbit);
    file.open(path, std::ios::binary | mode);
    return file;
}

bool Within(const std::string& folder, const fs::path& path) {
    std::error_code none;
    const fs::path whole = fs::weakly_canonical(folder, none);
    return !whole.empty() && std::mismatch(whole.begin(), whole.end(), path.begin(), path.end()).first == whole.end();
}

bool Apart(std::string_view what, const std::string& from, const std::string& to) {
    std::error_code none;
    return !Within(from, fs::weakly_canonical(to, none)) || Failed(what, from, to + " lies in it");
}

std::string Home(const char* variable, const char* otherwise) {
    if (const char* folder = std::getenv(variable); folder && *folder == '/') return folder;
    const char* home = std::getenv("HOME");
    return std::string(home ? home : "/tmp") + otherwise;
}

}  // namespace

std::string ContentOfProgram() {
    std::error_code error;
    fs::path folder = fs::read_symlink("/proc/self/exe", error).parent_path();
    while (!fs::is_directory(folder / "content", error) && folder.has_relative_path()) folder = folder.parent_path();
    return folder / "content";
}

std::optional<std::string> ReadFile(const std::string& path) {
    std::error_code error;
    if (!fs::is_regular_file(path, error)) return std::nullopt;  // a folder can be opened, too
    std::ifstream file(path, std::ios::binary | std::ios::ate);
    const auto size = file.tellg();
    if (!file || size < 0) return std::nullopt;
    std::string bytes(static_cast<std::size_t>(size), '\0');
    file.seekg(0);
    if (!file.read(bytes.data(), size)) return std::nullopt;
    return bytes;
}

Folders PlayersFolders(const std::string& game) {
    return {ContentOfProgram(), Home("XDG_DATA_HOME", "/.local/share") + "/" + game,
            Home("XDG_PICTURES_DIR", "/Pictures") + "/" + game, Home("XDG_CACHE_HOME", "/.cache") + "/" + game};
}

Files::Files(Folders folders) : _folders(std::move(folders)) {
    for (std::string* folder : {&_folders.Content, &_folders.Saves, &_folders.Pictures, &_folders.Cache})
        while (folder->size() > 1 && folder->back() == '/') folder->pop_back();
}

std::string Files::Join(std::string_view folder, std::string_view name) {
    std::string path(folder);
    if (!path.empty() && path.back() != '/') path += '/';
    return path += name;
}

bool Files::Owns(const std::string& path) const {
    std::error_code error;
    const fs::path whole = fs::weakly_canonical(path, error);
    return !error &&
           (Within(Content(), whole) || Within(Saves(), whole) || Within(Pictures(), whole) || Within(Cache(), whole));
}

bool Files::Writable(const std::string& path) const {
    if (_abandoned) return false;
    std::error_code error;
    const fs::path whole = fs::weakly_canonical(path, error);
    if (path.empty() || error) return Failed("write", path, "no such place");
    return !Within(Content(), whole) || Failed("write", path, "what was shipped stays as it is");
}

bool Files::Write(const std::string& path, std::string_view bytes) {
    if (!Writable(path)) return false;
    const std::string aside = path + ".new";
    const bool written = Try("write", path, [&] {
        std::ofstream file = OpenForWriting(aside, std::ios::trunc);
        file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
        file.close();  // tells of a full disk, as the destructor wouldn't
        fs::rename(aside, path);
    });
    std::error_code none;
    if (!written) fs::remove(aside, none);
    return written;
}

bool Files::Append(const std::string& path, std::string_view bytes) {
    return Writable(path) && Try("append to", path, [&] {
               std::ofstream file = OpenForWriting(path, std::ios::app);
               file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
               file.close();
           });
}

bool Files::Exists(const std::string& path) const {
    std::error_code error;
    return fs::is_regular_file(path, error);
}
bool Files::FolderExists(const std::string& path) const {
    std::error_code error;
    return fs::is_directory(path, error);
}
std::int64_t Files::Size(const std::string& path) const {
    std::error_code error;
    const auto size = fs::file_size(path, error);
    return error ? -1 : static_cast<std::int64_t>(size);
}

std::vector<std::string> Files::List(const std::string& folder) const {
    std::vector<std::string> names;
    std::error_code error;
    for (fs::directory_iterator each(folder, error), end; !error && each != end; each.increment(error))
        names.push_back(each->path().filename());
    std::sort(names.begin(), names.end());
    return names;
}

std::vector<std::string> Files::ListBelow(const std::string& folder) const {
    std::vector<std::string> paths;
    std::error_code error;
    for (fs::recursive_directory_iterator each(folder, error), end; !error && each != end; each.increment(error))
        if (each->is_regular_file(error)) paths.push_back(each->path().lexically_relative(folder));
    std::sort(paths.begin(), paths.end());
    return paths;
}

bool Files::MakeFolder(const std::string& path) {
    return Writable(path) && Try("make", path, [&] { fs::create_directories(path); });
}

bool Files::Copy(const std::string& from, const std::string& to) {
    return Writable(to) && Apart("copy", from, to) && Try("copy", from, [&] {
               fs::create_directories(fs::absolute(to).parent_path());
               fs::copy(from, to, fs::copy_options::recursive | fs::copy_options::overwrite_existing);
           });
}

bool Files::Move(const std::string& from, const std::string& to) {
    if (!Writable(from) || !Writable(to) || !Apart("move", from, to)) return false;
    std::error_code error;
    fs::create_directories(fs::absolute(to).parent_path(), error);
    fs::rename(from, to, error);
    return !error || (Copy(from, to) && Delete(from));  // onto another disk, or into a folder that has files already
}

bool Files::Delete(const std::string& path) {
    return Writable(path) && Try("delete", path, [&] { fs::remove_all(path); });
}

std::int64_t Files::FreeMegabytes() const {
    std::error_code error;
    const fs::space_info space = fs::space(Saves(), error);
    return error ? -1 : static_cast<std::int64_t>(space.available >> 20);
}

}  // namespace engine
