// What the table of quests must hold, so that no player waits for a step that never comes.

#include "game/quests/core/ModernQuestsDb.h"

#include "engine/storage/Files.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "tests/support/Keys.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <regex>
#include <set>

using namespace quests;

namespace {

struct QuestsTable : testing::Test {
    void ExpectText(const std::string& id) {
        for (const auto language : {framework::Language::English, framework::Language::Russian}) {
            const std::size_t dot = id.find('.');
            const std::string text = texts.Get(id.substr(0, dot), id.substr(dot + 1), language);
            EXPECT_TRUE(text != framework::LocalizationManager::EXEPTION && !text.empty()) << id;
        }
    }
    engine::Play game{{.Scene = "Game"}};
    const framework::LocalizationManager& texts = game.Get<framework::LocalizationManager>();
    const items::Items& items = game.Get<items::Items>();
    std::vector<ModernQuest>& all = game.Get<ModernQuestsDb>().GetAll();
};

// What places and pieces of the raft say about points.
std::string WrittenPlaces() {
    std::string all;
    for (const char* folder : {"content/templates", "content/scenes"})
        for (const auto& file : std::filesystem::recursive_directory_iterator(folder))
            if (file.is_regular_file()) all += engine::ReadFile(file.path().string()).value_or("");
    return all;
}

}  // namespace

TEST_F(QuestsTable, AsksOnlyForWhatCanCome) {
    std::set<std::string> uids, reported;
    for (const ModernQuest& quest : all) {
        SCOPED_TRACE(quest.Uid);
        EXPECT_TRUE(uids.insert(quest.Uid).second) << "twice";
        EXPECT_TRUE(quest.StartEvent.empty() || IsTold(quest.StartEvent)) << quest.StartEvent;
        EXPECT_FALSE(quest.EndConditions.empty());
        for (const Condition& step : quest.EndConditions) {
            SCOPED_TRACE(step.Event);
            EXPECT_GE(step.Count, 1);
            EXPECT_TRUE(!step.AnalyticsKey.empty() && reported.insert(step.AnalyticsKey).second) << "told only once";
            if (step.Type == EQuestTask::CheckItems)
                EXPECT_TRUE(items.Get(step.Event));
            else
                EXPECT_TRUE(IsTold(step.Event)) << "nobody tells that";
            // A death counts all that was ever done once more.
            EXPECT_TRUE(step.Type != EQuestTask::CheckStatisticsEvent || step.Count == 1);
        }
        for (const Reward& reward : quest.Rewards) {
            EXPECT_TRUE(items.Get(reward.Item)) << reward.Item;
            EXPECT_GE(reward.Quantity, 1) << reward.Item;
        }
    }
}

TEST_F(QuestsTable, SaysWhatToDoAndLeadsThere) {
    const std::string places = WrittenPlaces();
    for (const ModernQuest& quest : all) {
        SCOPED_TRACE(quest.Uid);
        ExpectText(quest.LocalizationName), ExpectText(quest.LocalizationDescr);
        if (!quest.Act.empty()) ExpectText(quest.Act + ".Name"), ExpectText(quest.Act + ".Description");
        for (const Condition& step : quest.EndConditions) {
            ExpectText(step.LocalizationKey), ExpectText(step.LocalizationShortDescr);
            const std::string point = std::regex_replace(step.Track, std::regex("^(Many|Npc)\\."), "");
            const auto isThere = [&](const char* key) {
                return places.find(std::string("\"") + key + "\": \"" + point + '"') != std::string::npos;
            };
            EXPECT_TRUE(point.empty() || isThere("Uid") || isThere("_uid") || isThere("Group")) << point;
            EXPECT_TRUE(step.TrackLocation.empty() ||
                        std::filesystem::exists("content/scenes/" + step.TrackLocation + ".json"))
                << step.TrackLocation;
            for (const std::string& object : step.Objects)
                EXPECT_NE(std::string::npos, places.find("\"_uid\": \"" + object + '"')) << object;
        }
    }
}
