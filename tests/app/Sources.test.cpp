// What the compiler can't see, since it reads one file at a time.

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <regex>

// The linker would silently take the destructor of one class for the other.
TEST(Sources, NoTwoClassesOfANamespaceShareAName) {
    const std::regex space(R"(namespace ([\w:]*) ?\{)");
    const std::regex type(R"((?:class|struct) (?:\[\[.*\]\] )?(\w+)(?: final)?(?: : [^{]*)? \{.*)");
    std::map<std::string, std::string> files;
    for (const char* folder : {"engine", "game"})
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
            const std::string path = entry.path().string();
            if (!path.ends_with(".h") && !path.ends_with(".cpp")) continue;
            std::ifstream file(path);
            std::vector<std::string> spaces;
            std::smatch found;
            bool quoted = false;  // a text over several lines, such as a shader
            for (std::string line; std::getline(file, line);) {
                if (line.find("R\"(") != line.npos) quoted = true;
                if (line.find(")\"") != line.npos) quoted = false;
                if (quoted) continue;
                if (std::regex_match(line, found, space))
                    spaces.push_back(found[1].length() ? found[1].str() + "::" : path + " ");
                else if (line.starts_with("}  // namespace") && !spaces.empty())
                    spaces.pop_back();
                else if (std::regex_match(line, found, type)) {
                    std::string name;
                    for (const std::string& each : spaces) name += each;
                    name += found[1];
                    const auto [first, fresh] = files.emplace(name, path);
                    EXPECT_TRUE(fresh || first->second == path) << name << ": " << first->second << ", " << path;
                }
            }
        }
    EXPECT_GT(files.size(), 500u);
}

// Whoever stands below builds and is tested without who stands above.
TEST(Sources, TheGroundLeansOnNothingAboveIt) {
    const std::regex include(R"re(#include "((?:game|tests)/.*)")re");
    for (const auto& [folder, allowed] : {std::pair{"engine", "none"}, {"game/framework", "game/framework/"}}) {
        int files = 0;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
            if (!entry.is_regular_file()) continue;
            ++files;
            std::ifstream file(entry.path());
            std::smatch found;
            for (std::string line; std::getline(file, line);)
                if (std::regex_match(line, found, include) && !found[1].str().starts_with(allowed))
                    ADD_FAILURE() << entry.path() << ": " << line;
        }
        EXPECT_GT(files, 50) << folder;
    }
}
