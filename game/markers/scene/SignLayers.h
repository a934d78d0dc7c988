#pragma once
#include "engine/physics/Layers.h"

namespace markers {

// For cameras whose picture isn't the player's own view: signs, panels and his own body hang in the world for him alone.
inline unsigned LayersWithoutSigns() {
    return (engine::Layers::All() - engine::Layers{"UI", "Player", "Marker", "QuestMarker", "InteractivePointButton"})
        .Bits();
}

}  // namespace markers
