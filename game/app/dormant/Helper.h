#pragma once
#include <string>

namespace engine {
class Files;
}

namespace app::bundles {

struct Helper {
    // Merges a folder into another, whose files of the same names are replaced. False when something stayed behind.
    static bool MoveDirectory(engine::Files& files, std::string source, std::string target);
};

}  // namespace app::bundles
