#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

#include <string>
#include <vector>

namespace building {

struct AddConstructionValue {
    std::string ConstructionUid;
    int Amount = 1;     // times
    std::string Event;  // each time this key of the statistics happens, one more
    FIELDS(ConstructionUid, Amount, Event)
};

// Pieces that the story gives, and how room is made for them.
struct AddConstructionData final : engine::Trackable {
    std::string FoundationUid;  // is laid where no place is free
    std::vector<std::string>
        ConstructionsToReplace;  // the first of them that stands gives way, where not even that fits
    std::vector<AddConstructionValue> AllConstructions;
    FIELDS(FoundationUid, ConstructionsToReplace, AllConstructions)
};

}  // namespace building
