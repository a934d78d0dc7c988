#pragma once
#include "engine/core/Fields.h"

#include <string>

namespace chains {

ENUM(EChainStatus, Active, Background, Finished, Pending, Triggered)

// How far a chain of the story is.
struct ChainSaveValue {
    std::string Uid, StepUid;
    EChainStatus ChainStatus = EChainStatus::Active;
    FIELDS(Uid, StepUid, ChainStatus)
};

}  // namespace chains
