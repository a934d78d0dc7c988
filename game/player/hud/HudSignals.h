#pragma once
#include "engine/core/Signal.h"

#include <string>
#include <vector>

namespace player {
struct ItemAdd;
}

namespace app {

struct OnInterfaceInitialized : engine::Signal<> {};  // the HUD has finished its first frame
struct ScreenMessage : engine::Signal<const player::ItemAdd&> {};
struct AddMessage : engine::Signal<std::string, std::string> {};
struct ShowMessage : engine::Signal<std::string, const std::vector<std::string>&> {};
struct HideMessage : engine::Signal<> {};
struct TimeHideMessage : engine::Signal<float> {};

}  // namespace app
