#pragma once
#include "engine/core/Signal.h"
#include "game/loot/nodes/AbstractResComponentMarker.h"

namespace offers {

// A perk card that lies about in a place.
class PerkCardComponent final : public loot::AbstractResComponentMarker {
public:
    FIELDS_AFTER(AbstractResComponentMarker)
};

struct PerkResHit : engine::Signal<engine::SceneObject&> {};  // the player takes the card on that object

}  // namespace offers
