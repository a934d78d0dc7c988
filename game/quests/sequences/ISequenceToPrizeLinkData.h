#pragma once
#include "game/quests/sequences/SequenceToPrizeLinkValue.h"

namespace quests {

// Whoever binds one brings sequences of his own.
struct ISequenceToPrizeLinkData {
    virtual ~ISequenceToPrizeLinkData() = default;
    virtual std::vector<SequenceToPrizeLinkValue> Get() const = 0;
};

}  // namespace quests
