#pragma once
#include "game/quests/sequences/SequenceToPrizeLinkValue.h"

#include <cstdint>

namespace quests {

// How far the player is with a sequence.
struct SequenceSaveValue {
    std::string Uid;
    int Count = 0;
    bool IsWaitTime = false;  // its prize was taken
    std::int64_t EndWaitTime = 0;
    SequenceToPrizeLinkValue Data;  // as it was when it first came
    FIELDS(Uid, Count, IsWaitTime, EndWaitTime, Data)
    bool operator==(const SequenceSaveValue&) const = default;
    bool IsPrizeNow() const { return Count >= Data.Length && !IsWaitTime; }
};

struct ISequenceToPrize {
    virtual ~ISequenceToPrize() = default;
    virtual const SequenceSaveValue* Get(const std::string& uid) const = 0;  // none: there is no such sequence
    virtual void CheckEndWaitTime(const std::string& uid) = 0;               // begins anew when the wait is over
    virtual std::string TakePrize(const std::string& uid) = 0;               // an item; empty while there is none
};

}  // namespace quests
