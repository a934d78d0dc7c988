#pragma once
#include "engine/storage/Files.h"

#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <stdexcept>
#include <string>
#include <string_view>

namespace engine {

// A folder of its own for one test, gone with it.
class TestFolder {
public:
    TestFolder() {
        const std::filesystem::path memory = "/dev/shm";  // spares the disk where it can
        std::error_code none;
        const auto room = std::filesystem::space(memory, none).available;  // a container's may be tiny
        const bool spared = access(memory.c_str(), W_OK) == 0 && !none && room > (1ull << 30);
        std::string path = (spared ? memory : std::filesystem::temp_directory_path()) / "raft-test-XXXXXX";
        if (!mkdtemp(path.data())) throw std::runtime_error("no folder for tests");
        _path = path;
    }
    ~TestFolder() {
        std::error_code none;
        std::filesystem::remove_all(_path, none);
    }
    TestFolder(const TestFolder&) = delete;

    std::string Path(const std::string& name = "") const { return name.empty() ? _path : _path + "/" + name; }
    void Write(const std::string& name, std::string_view text) const {
        const std::filesystem::path path = Path(name);
        std::filesystem::create_directories(path.parent_path());
        std::ofstream(path, std::ios::binary) << text;
    }
    operator std::string() const { return _path; }
    Folders Parts() const { return {Path("content"), Path("saves"), Path("pictures"), Path("cache")}; }

private:
    std::string _path;
};

}  // namespace engine
