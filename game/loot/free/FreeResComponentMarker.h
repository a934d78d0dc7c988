#pragma once
#include "game/loot/nodes/AbstractResComponentMarker.h"

namespace world {
class LocationInteractionObject;
}

namespace loot {

// A single thing that lies there to be taken.
class FreeResComponentMarker : public AbstractResComponentMarker {
public:
    std::string Item;  // this and the next come from the table of its kind
    int Durability = 0;
    bool ToMail = false;
    int Rare = 0, Stars = 0;
    std::string Location;
    int RespawnsLeft = 0;
    engine::Ref<world::LocationInteractionObject> LocationInteractionObject;
    FIELDS_AFTER(AbstractResComponentMarker, _skipInventory, LocationInteractionObject)

    bool SkipInventory() const { return _skipInventory; }
    void FireDestroy();  // it was taken, and leaves the map

private:
    bool _skipInventory = false;
};

// One of several canisters to be found.
class CanisterResComponentMarker final : public FreeResComponentMarker {
public:
    int CanisterIndex = 0;
    FIELDS_AFTER(FreeResComponentMarker, CanisterIndex)
};

}  // namespace loot
