#include "game/app/assets/bundles/Helper.h"

#include "engine/core/Log.h"
#include "engine/storage/Files.h"

#include <algorithm>
#include <filesystem>

namespace app::bundles {
namespace {

bool IsWithin(const std::string& folder, const std::string& path) {
    const auto outer = std::filesystem::weakly_canonical(folder), inner = std::filesystem::weakly_canonical(path);
    return std::mismatch(outer.begin(), outer.end(), inner.begin(), inner.end()).first == outer.end();
}

}  // namespace

bool Helper::MoveDirectory(engine::Files& files, std::string source, std::string target) {
    for (std::string* path : {&source, &target}) path->erase(path->find_last_not_of("/\\ ") + 1);
    if (source.empty() || target.empty() || IsWithin(source, target)) {
        engine::LogError("[Helper] can't move " + source + " into itself: " + target);
        return false;
    }
    for (const std::string& name : files.ListBelow(source))
        if (!files.Move(engine::Files::Join(source, name), engine::Files::Join(target, name))) return false;
    return files.Delete(source);
}

}  // namespace app::bundles
