#pragma once
// Where the quests stand for a test, in a running game or without one, until something tells of the real ones:
//
//     SetQuests({{"LearnPerk"}, {"SearchHome", .Step = 2}, {"Landing", quests::ModernQuestState::Completed}});

#include "game/quests/core/ModernQuest.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/core/QuestsChecker.h"

struct QuestNow {
    std::string Uid;
    quests::ModernQuestState State = quests::ModernQuestState::Run;
    int Step = 0;  // from 0
};

inline void SetQuests(const std::vector<QuestNow>& all) {
    quests::ModernQuestsChange change;
    const quests::QuestsChecker checker(change);  // forgets the earlier ones
    std::vector<quests::ModernQuest> rows(all.size());
    std::vector<quests::FullInfoQuest> quests;
    for (std::size_t i = 0; i < all.size(); ++i) {
        const auto& [uid, state, step] = all[i];
        rows[i].Uid = uid;
        rows[i].EndConditions.resize(step + 1);
        auto record = std::make_shared<quests::ModernQuestSaveValue>(uid, state, rows[i].EndConditions);
        record->Remaining.back().Count = 1;
        quests.push_back({record, &rows[i]});
    }
    change.Fire(quests);
}
