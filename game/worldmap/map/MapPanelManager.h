#pragma once
#include "engine/container/Container.h"

namespace worldmap {

// The small map.
class MapPanelManager final : public engine::Implements<> {
public:
    void ShowMinimap() {}
    void HideMinimap() {}
};

}  // namespace worldmap
