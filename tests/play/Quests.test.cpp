// Quests as the player meets them. Look at build/play/quests-*.png.

#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/quests/journal/OpenJournalPanelValue.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;
using quests::QuestsChecker;

namespace quests {
class ModernQuestsZarrowJournalManager;
}

namespace {

// The story is before him.
struct Quests : RaftPlay {
    Quests() : RaftPlay({.Scene = "Game"}) { WaitForRaft(); }
    void Begin(const std::string& quest) {
        Get<quests::ModernQuestRun>().Fire(quest, false);
        Frames(3);
    }
    void Happen(const std::string& key, int times = 1) {
        Get<app::StatisticsAdd>().Fire(key, times);
        Frames(3);
    }
    void OpenJournal(quests::TabNames tab, const std::string& value = "") {
        Get<ui::WindowsController>()
            .Window<quests::ModernQuestsZarrowJournalManager, quests::OpenJournalPanelValue>()
            .Fire({.Tab = tab, .Value = value});
        Seconds(1);
    }
    void InRussian(const std::string& picture) {
        auto& language = Get<framework::ILocalizationLanguage>();
        language.SetCurrentLanguage(framework::Language::Russian);
        Frames(3);
        Screenshots(picture);
        language.SetCurrentLanguage(framework::Language::English);
        Frames(3);
    }
};

}  // namespace

TEST(Quests, TheJournalShowsThemAll) {
    Quests game;
    game.Begin("CollectForWarehouse");
    game.Seconds(3);
    game.Screenshots("quests-card");
    game.Happen("item.add.Canned"), game.Happen("Npc.RepairHouse"), game.Happen("Npc.FindSteamGear");
    game.Give("Log", 7);
    game.OpenJournal(quests::TabNames::StoryQuests);
    game.Screenshots("quests-story");
    game.Tap("ModernQuestsJournal/Main/Tabs/Side");
    game.Screenshots("quests-side");
    game.Tap("ModernQuestsJournal/Main/Tabs/Daily");
    game.Screenshots("quests-daily");
    game.Tap("ModernQuestsJournal/Main/Tabs/Diary");
    game.Screenshots("quests-diary");
}
