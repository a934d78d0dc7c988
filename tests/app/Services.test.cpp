// The installers name all classes of the game, most of them by name alone. One that is written but can't be made,
// because its line SERVICE (STAND_IN, COMPONENT, TABLE) is missing, would stay away without a word.

#include "engine/core/Text.h"
#include "engine/scene/Installer.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <regex>
#include <set>
#include <sstream>

using namespace engine;

namespace {

struct Sources {
    std::set<std::string> Written;   // "items::Items": classes with a body
    std::set<std::string> Standing;  // in for others, by their line
};

Sources ReadSources() {
    static const std::regex open(R"(^namespace ([\w:]*) ?\{$)"), close(R"(^\}  // namespace.*$)"),
        declared(R"(^(?:class|struct) \w+;$)"), body(R"(^(?:class|struct) (\w+)(?: final)?(?: :.*| \{.*|)$)"),
        line(R"(^STAND_IN\((.+)\)$)");
    Sources sources;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(ContentOfProgram() + "/../game")) {
        if (!entry.is_regular_file()) continue;
        std::ifstream file(entry.path());
        std::vector<std::string> spaces;
        std::smatch found;
        std::string before;
        for (std::string text; std::getline(file, text); before = text) {
            if (std::regex_match(text, found, open)) spaces.push_back(found[1]);
            // A block of one declaration ends without a comment.
            if (!spaces.empty() &&
                (std::regex_match(text, close) || (text == "}" && std::regex_match(before, declared))))
                spaces.pop_back();
            if (std::regex_match(text, found, body)) sources.Written.insert(Join(spaces, "::") + "::" + found[1].str());
            if (std::regex_match(text, found, line)) sources.Standing.insert(found[1]);
        }
    }
    return sources;
}

std::set<std::string> MissingInAllScenes() {
    std::set<std::string> missing;
    for (const char* scene : {"Splash", "Map", "Game"}) {
        Play game({.Scene = scene});
        for (Container* container : {&game.GetProgram().GetContainer(), &game.GetProgram().GetSceneContainer()})
            for (const std::string& each : container->Missing()) missing.insert(each);
    }
    return missing;
}

}  // namespace

// "ninja -C build missing" prints the list that this writes.
TEST(Services, WhatIsWrittenCanBeMade) {
    const Sources sources = ReadSources();
    ASSERT_GT(sources.Written.size(), 100u);
    std::ostringstream standing, unwritten;
    int count = 0;
    for (const std::string& each : MissingInAllScenes()) {
        if (sources.Standing.contains(each)) {
            standing << "  " << each << '\n';
            continue;
        }
        EXPECT_FALSE(sources.Written.contains(each)) << each << " is written, but has no line SERVICE or the like";
        unwritten << "  " << each << '\n';
        ++count;
    }
    std::ofstream(ContentOfProgram() + "/../build/missing.txt") << "Not written yet, " << count << ":\n"
                                                                << unwritten.str() << "Only standing in:\n"
                                                                << standing.str();
}

// A misspelt scene would keep a feature away without a word.
TEST(Services, InstallersJoinScenesThatExist) {
    for (const auto& [scene, installers] : JoiningInstallers())
        EXPECT_TRUE(std::filesystem::exists(ContentOfProgram() + "/scenes/" + scene + ".json"))
            << scene << ", for " << installers.front()->Name();
}
