#pragma once
#include "game/ui/windows/Panels.h"

namespace ui {

// A panel of the HUD.
struct IHud : virtual IPanel {};

}  // namespace ui
