// What would leave the player stuck: a quest that can't end, a prize that isn't there, a text that nobody wrote.

#include "engine/storage/Files.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/quests/core/ModernQuestsDb.h"
#include "game/quests/diary/DiaryData.h"
#include "tests/support/Keys.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <set>

using namespace quests;

namespace {

struct QuestTables : testing::Test {
    void ExpectText(const std::string& id) {
        for (const auto language : {framework::Language::English, framework::Language::Russian}) {
            game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(language);
            const std::string text = game.Get<framework::LocalizationManager>().Get(id);
            EXPECT_TRUE(text != framework::LocalizationManager::EXEPTION &&
                        text != framework::LocalizationManager::NO_TRANSLATE)
                << "no text: " << id;
        }
    }
    static bool IsPlace(const std::string& uid) {
        return std::filesystem::exists(engine::ContentOfProgram() + "/scenes/" + uid + ".json");
    }
    void ExpectThing(const std::string& uid) {
        EXPECT_TRUE(game.Get<items::Items>().Contains(uid)) << "no such thing: " << uid;
    }
    engine::Play game{{.Scene = "Game"}};
};

}  // namespace

TEST_F(QuestTables, EachQuestCanEndAndPays) {
    std::set<std::string> uids;
    for (const ModernQuest& quest : game.Get<ModernQuestsDb>().GetAll()) {
        SCOPED_TRACE(quest.Uid);
        EXPECT_TRUE(uids.insert(quest.Uid).second) << "twice";
        EXPECT_FALSE(quest.EndConditions.empty());
        ExpectText(quest.LocalizationName);
        ExpectText(quest.LocalizationDescr);
        if (!quest.Act.empty()) ExpectText(quest.Act + ".Name"), ExpectText(quest.Act + ".Description");
        EXPECT_TRUE(quest.StartEvent.empty() || IsTold(quest.StartEvent)) << quest.StartEvent;
        for (const Condition& step : quest.EndConditions) {
            EXPECT_GT(step.Count, 0) << step.Event;
            ExpectText(step.LocalizationKey);
            ExpectText(step.LocalizationShortDescr);
            if (step.Type == EQuestTask::CheckItems)
                ExpectThing(step.Event);
            else
                EXPECT_TRUE(IsTold(step.Event)) << "nobody tells " << step.Event;
            EXPECT_TRUE(step.TrackLocation.empty() || IsPlace(step.TrackLocation)) << step.TrackLocation;
        }
        for (const Reward& reward : quest.Rewards) {
            ExpectThing(reward.Item);
            EXPECT_GT(reward.Quantity, 0);
        }
    }
}

TEST_F(QuestTables, EachRecordOfTheDiaryHasAKeyOfItsOwn) {
    std::set<std::string> uids, keys;
    for (const DiaryValue& record : game.Get<DiaryData>().GetAll()) {
        SCOPED_TRACE(record.Uid);
        EXPECT_TRUE(uids.insert(record.Uid).second);
        EXPECT_TRUE(keys.insert(record.StartKey).second);
        EXPECT_TRUE(IsTold(record.StartKey)) << record.StartKey;
        ExpectText(record.LocalizationName), ExpectText(record.LocalizationDescr), ExpectText(record.Theme + ".Theme");
    }
}
