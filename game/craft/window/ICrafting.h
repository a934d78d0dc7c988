#pragma once
#include "game/ui/windows/Panels.h"

namespace craft {

// A panel that stands in a window where things are made: the craft window's, and that of stations. Each takes the ones
// it wants by their uid.
struct ICrafting : virtual ui::IPanel {
    virtual void ShowTab(const std::string& /*group*/) {}  // of recipes that the player looks at
};

}  // namespace craft
