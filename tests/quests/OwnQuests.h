#pragma once
// A game with quests of the test's own.

#include "game/app/statistics/StatisticsSignals.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/core/QuestsChecker.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

struct OwnQuests : engine::OwnTables, AfterStory {
    explicit OwnQuests(const std::string& rows)
        : OwnTables({{"ModernQuestsDb", Table(rows)}}),
          AfterStory({.Scene = "Game", .Content = *this}, {.Quests = true}) {
        Frames(3);
    }
    static std::string Table(const std::string& rows) { return "{ \"_data\": [" + rows + "] }"; }

    void Begin(const std::string& quest) { Get<quests::ModernQuestRun>().Fire(quest, false), Frames(3); }
    void Happen(const std::string& key, int times = 1) { Get<app::StatisticsAdd>().Fire(key, times), Frames(3); }
    quests::FullInfoQuest Quest(const std::string& uid) { return *Get<quests::IModernQuestSaver>().Get(uid); }
    std::vector<int> Left(const std::string& uid) {
        std::vector<int> left;
        for (const auto& step : Quest(uid).SaveValue->Remaining) left.push_back(step.Count);
        return left;
    }
    void KillAndStart() { Kill(), Start(), Frames(5); }
};
