#include "engine/storage/Archive.h"

#include "engine/core/Log.h"

#include <zip.h>

#include <algorithm>
#include <filesystem>

namespace engine {
namespace {

bool StaysInside(std::string name) {
    std::replace(name.begin(), name.end(), '\\', '/');
    const std::filesystem::path path = std::filesystem::path(name).lexically_normal();
    return !name.empty() && !path.is_absolute() && *path.begin() != ".." && name.find(':') == name.npos;
}

}  // namespace

Archive::Archive(const std::string& file) {
    int error = 0;
    zip_t* archive = zip_open(file.c_str(), ZIP_RDONLY, &error);
    if (!archive) {
        LogWarning("[Archive] can't open " + file);
        return;
    }
    _archive.reset(archive, zip_discard);
    for (zip_int64_t i = 0; i < zip_get_num_entries(archive, 0); ++i) {
        zip_stat_t about;
        if (zip_stat_index(archive, static_cast<zip_uint64_t>(i), 0, &about) != 0) continue;
        if (!StaysInside(about.name)) {
            LogWarning("[Archive] " + file + ": refused " + about.name);
            continue;
        }
        _entries.push_back({about.name, static_cast<std::int64_t>(about.size)});
        _places.push_back(about.index);
    }
}
Archive::~Archive() { _open.reset(); }  // before the archive itself

bool Archive::Open(std::size_t entry) {
    _open.reset();
    if (entry >= _places.size()) return false;
    zip_file_t* file = zip_fopen_index(static_cast<zip_t*>(_archive.get()), _places[entry], 0);
    if (file) _open.reset(file, zip_fclose);
    return file;
}

std::optional<std::string> Archive::Read(std::size_t most) {
    if (!_open) return std::nullopt;
    std::string bytes(most, '\0');
    const zip_int64_t count = zip_fread(static_cast<zip_file_t*>(_open.get()), bytes.data(), most);
    if (count < 0) return std::nullopt;
    bytes.resize(static_cast<std::size_t>(count));
    return bytes;
}

}  // namespace engine
