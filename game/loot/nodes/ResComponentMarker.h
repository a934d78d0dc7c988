#pragma once
#include "game/loot/nodes/AbstractResComponentMarker.h"

namespace world {
class LocationInteractionObject;
}

namespace loot {

// A node: a tree, a rock, a bush. It gives something at each blow, and ends with the last.
class ResComponentMarker final : public AbstractResComponentMarker {
public:
    int BlowCount = 0;  // left
    std::string SoundPick, SoundDepletion;
    std::string Location;  // the place to which it belongs
    int Durability = 0;    // of what it gives
    engine::Ref<world::LocationInteractionObject> LocationInteractionObject;
    bool CanReset = false;  // it was used up
    FIELDS_AFTER(AbstractResComponentMarker, Location, Durability, LocationInteractionObject)

    void FireDestroy();  // it is used up, and leaves the map
    void ResetState();   // whole again
};

}  // namespace loot
