#pragma once
// A prize for so many quests, or for so much of something else.

#include "game/quests/core/ModernQuest.h"

namespace quests {

struct SequenceToPrizeLinkValue {
    std::string Uid;
    std::vector<ModernQuestKind> Kinds;  // that count
    int Length = 0;                      // how many it takes
    std::string Prize;
    int ReNewHours = 0;  // until it begins anew
    FIELDS(Uid, Kinds, Length, Prize, ReNewHours)
    bool operator==(const SequenceToPrizeLinkValue&) const = default;
};

}  // namespace quests
