#pragma once
#include "game/ui/windows/Panels.h"

namespace craft {

// A panel that stands in a window where things are made: the craft window's, and that of stations. Each window takes
// the panels that it wants by their uid.
struct ICrafting : virtual ui::IPanel {
    virtual void ShowTab(const std::string& /*group*/) {}  // the group of recipes at which the player looks
};

}  // namespace craft
