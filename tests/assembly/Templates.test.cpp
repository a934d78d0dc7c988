// A typo in a template stops nothing: the game logs it, and goes on without what was meant.

#include "engine/scene/Templates.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Transform.h"
#include "engine/storage/Files.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/localization/TextLocalization.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <map>
#include <regex>

using namespace engine;

namespace {

struct Label {
    std::string _id;
    FIELDS(_id)
};
struct KeyRow {
    std::string Key, On;
    FIELDS(Key, On)
};

}  // namespace

TEST(Templates, NameOnlyWhatThereIs) {
    RaftPlay game{{.Scene = "Map"}};
    auto& resources = game.GetWorld().Get<Resources>();
    const std::filesystem::path folder = resources.Folder() + "/templates";
    std::map<std::string, std::string> files;
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder))
        if (file.is_regular_file())
            files[file.path().lexically_relative(folder).replace_extension()] = *ReadFile(file.path().string());

    // What others are made of may lack what they give it; its typos show in them. So it comes later.
    const auto isPart = [&](const std::string& name) {
        const std::string use = "\"use\": \"" + name + '"';
        return std::ranges::any_of(files, [&](const auto& each) { return each.second.find(use) != use.npos; });
    };
    std::vector<std::shared_ptr<Template>> templates;
    for (const auto& [name, text] : files)
        if (!isPart(name)) templates.push_back(resources.Get<Template>(name));
    EXPECT_EQ("", game.Complaints());
    for (const auto& [name, text] : files) templates.push_back(resources.Get<Template>(name));

    std::vector<SceneObject*> objects = game.GetWorld().All(Inactive::Include);
    for (const auto& each : templates)
        for (const auto* place : each->Object().GetAllBelow<Transform>(Inactive::Include))
            objects.push_back(&place->Object());
    const auto& texts = game.Get<framework::PlainLocalizationData>();
    for (const SceneObject* each : objects)
        if (const auto* text = each->Get<framework::TextLocalization>()) {
            Label label;
            FromJson(ToJson(*text), label);
            EXPECT_TRUE(label._id.empty() || texts.Get(label._id)) << each->Path() << ": " << label._id;
        }

    std::vector<KeyRow> rows;
    ASSERT_TRUE(resources.ReadRecord("tables/Keys", rows));
    for (const KeyRow& row : rows) {
        const std::string path = std::regex_replace(row.On, std::regex("/[0-9].*"), "");  // a list has no rows yet
        const auto slash = std::min(path.find('/'), path.size());
        const auto isIt = [&](const SceneObject* each) {
            return each->Name() == path.substr(0, slash) &&
                   (slash == path.size() || each->Child(path.substr(slash + 1)));
        };
        EXPECT_TRUE(path.empty() || std::ranges::any_of(objects, isIt)) << row.Key << " presses " << row.On;
    }
}
