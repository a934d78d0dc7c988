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
