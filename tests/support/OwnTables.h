#pragma once
// The game's content with some tables of the test's own, which no change of balance breaks:
//
//     OwnTables tables{{{"Items", R"({"List": [{ "Uid": "Wood" }]})"}}};
//     Play game({.Scene = "Game", .Content = tables});

#include "engine/storage/Files.h"
#include "tests/support/TestFolder.h"

#include <filesystem>
#include <map>
#include <string>

namespace engine {

class OwnTables {
public:
    explicit OwnTables(const std::map<std::string, std::string>& tables) {
        namespace fs = std::filesystem;
        const fs::path content = ContentOfProgram(), own = _folder.Path();
        fs::create_directory(own / "tables");
        for (const fs::path& each : {fs::path(), fs::path("tables")})
            for (const auto& entry : fs::directory_iterator(content / each))
                if (entry.path().filename() != "tables")
                    fs::create_symlink(fs::absolute(entry.path()), own / each / entry.path().filename());
        for (const auto& [name, text] : tables) Write(name, text);
    }
    void Write(const std::string& name, const std::string& text) {  // for the next start
        std::filesystem::remove(_folder.Path("tables/" + name + ".json"));
        _folder.Write("tables/" + name + ".json", text);
    }
    operator std::string() const { return _folder.Path(); }

private:
    TestFolder _folder;
};

}  // namespace engine
