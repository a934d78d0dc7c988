#pragma once
#include "engine/container/Container.h"

namespace worldmap {

// Expeditions on the menu's map. There are none yet.
class MapEventsManager final : public engine::Implements<> {
public:
    void Clear() {}
};

}  // namespace worldmap
