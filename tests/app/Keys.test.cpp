#include "tests/support/Keys.h"

#include "engine/storage/Files.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <regex>

TEST(Keys, ATypoIsSeen) {
    for (const char* key : {"location.enter.Loc_Base", "use.recall.down", "craft.item.Rope", "station.Furnace.open"})
        EXPECT_TRUE(IsTold(key)) << key;
    for (const char* key : {"location.entr.Loc_Base", "use.recal.down", "craft.item.Rop", "Furnace.open.station"})
        EXPECT_FALSE(IsTold(key)) << key;
}

// Whoever adds a table that waits for keys adds the field that names them.
TEST(Keys, SomebodyTellsWhatTablesWaitFor) {
    const std::regex field(
        R"re("(?:Trigger|ActivationKey|\w*(?:Activate|Show|Hide)Events|Statistics(?:Start|Stop)|\w+Event)": *("[^"]*"|\[[^\]]*\]))re");
    const std::regex condition(R"re("condition: *([^"]+)")re"), text(R"re("([^"]+)")re");
    const std::regex told(R"re("Event": *"[^"]*")re");
    int count = 0;
    const auto expect = [&](const std::string& key, const std::filesystem::path& table) {
        ++count;
        EXPECT_TRUE(IsTold(key)) << table.filename() << " waits for " << key;
    };
    for (const auto& table : std::filesystem::directory_iterator("content/tables")) {
        const std::string rows =
            std::regex_replace(engine::ReadFile(table.path().string()).value_or(""), told, std::string());
        for (std::sregex_iterator row(rows.begin(), rows.end(), field), end; row != end; ++row) {
            const std::string keys = (*row)[1];
            for (std::sregex_iterator key(keys.begin(), keys.end(), text); key != end; ++key)
                expect((*key)[1], table.path());
        }
        for (std::sregex_iterator key(rows.begin(), rows.end(), condition), end; key != end; ++key)
            expect((*key)[1], table.path());
    }
    EXPECT_GT(count, 50);
}

// An area whose uid has no row is one that tells nothing.
TEST(Keys, PlacesWaitForWhatIsToldAndTellWhatTheirRowsSay) {
    const std::string rows = engine::ReadFile("content/tables/InteractionObjectsModel.json").value_or("");
    const std::regex waits(R"re("_triggerStatArg1": *"([^"$]+)")re");
    const std::regex area(
        R"re((?:"Places/(?:QuestArea|QuestSign|Water)", *"with": *\{|"InteractionObjectComponent",)[^{}]*"Uid": *"([^"$]+)")re");
    int keys = 0, areas = 0;
    for (const char* folder : {"content/templates", "content/scenes"})
        for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
            if (!file.is_regular_file()) continue;
            const std::string text = engine::ReadFile(file.path().string()).value_or("");
            for (std::sregex_iterator each(text.begin(), text.end(), waits), end; each != end; ++each, ++keys)
                EXPECT_TRUE(IsTold((*each)[1])) << file.path() << " waits for " << (*each)[1];
            for (std::sregex_iterator each(text.begin(), text.end(), area), end; each != end; ++each, ++areas)
                EXPECT_NE(rows.npos, rows.find("\"Uid\": \"" + (*each)[1].str() + '"'))
                    << file.path() << ": " << (*each)[1];
        }
    EXPECT_GT(keys, 5);
    EXPECT_GT(areas, 15);
}
