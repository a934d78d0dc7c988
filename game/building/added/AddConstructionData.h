#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

#include <string>
#include <vector>

namespace building {

struct AddConstructionValue {
    std::string ConstructionUid;
    int Amount = 1;     // times
    std::string Event;  // one more piece each time that this key of the statistics happens
    FIELDS(ConstructionUid, Amount, Event)
};

// Pieces that the story gives, and how room is made for them.
struct AddConstructionData final : engine::Trackable {
    std::string FoundationUid;  // laid when no place is free
    // When the foundation doesn't fit either, the first of these that stands gives way.
    std::vector<std::string> ConstructionsToReplace;
    std::vector<AddConstructionValue> AllConstructions;
    FIELDS(FoundationUid, ConstructionsToReplace, AllConstructions)
};

}  // namespace building
