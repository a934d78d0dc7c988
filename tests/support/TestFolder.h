#pragma once
#include "engine/storage/Files.h"

#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <stdexcept>
#include <string>

namespace engine {

// A folder of its own for one test, gone with it.
class TestFolder {
public:
    TestFolder() {
        const std::filesystem::path memory = "/dev/shm";  // spares the disk where it can
        const bool spared = access(memory.c_str(), W_OK) == 0;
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
    operator std::string() const { return _path; }
    Folders Parts() const { return {Path("content"), Path("saves"), Path("pictures"), Path("cache")}; }

private:
    std::string _path;
};

}  // namespace engine
