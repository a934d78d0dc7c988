// What the table of the diary must hold: a record that nothing opens would never be read.

#include "game/quests/diary/DiaryData.h"

#include "game/framework/localization/Localization.h"
#include "tests/support/Keys.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <set>

TEST(DiaryData, EachRecordHasAKeyOfItsOwnAndWords) {
    engine::Play game({.Scene = "Game"});
    const auto& texts = game.Get<framework::LocalizationManager>();
    std::set<std::string> uids, keys;
    for (const quests::DiaryValue& record : game.Get<quests::DiaryData>().GetAll()) {
        SCOPED_TRACE(record.Uid);
        EXPECT_TRUE(uids.insert(record.Uid).second);
        EXPECT_TRUE(keys.insert(record.StartKey).second);
        EXPECT_TRUE(IsTold(record.StartKey)) << record.StartKey;
        for (const std::string& id : {record.LocalizationName, record.LocalizationDescr, record.Theme + ".Theme"})
            EXPECT_NE(framework::LocalizationManager::EXEPTION, texts.Get(id)) << id;
    }
}
