#include "game/app/dormant/Helper.h"

#include "engine/storage/Files.h"

namespace app::bundles {

bool Helper::MoveDirectory(engine::Files& files, std::string source, std::string target) {
    for (std::string* path : {&source, &target}) path->erase(path->find_last_not_of("/\\ ") + 1);
    return files.Move(source, target);
}

}  // namespace app::bundles
