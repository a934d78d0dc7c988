#pragma once
// Of windows and messages on the screen.

#include "engine/core/Signal.h"

#include <string>
#include <vector>

namespace actions {
enum class ScreenState;
}
namespace player {
struct ItemAdd;
}

namespace app {

struct OnInterfaceInitialized : engine::Signal<> {};
struct OpenWindow : engine::Signal<std::string, bool> {};
struct ScreenStateChange : engine::Signal<actions::ScreenState> {};
struct ScreenMessage : engine::Signal<const player::ItemAdd&> {};
struct AddMessage : engine::Signal<std::string, std::string> {};
struct ShowMessage : engine::Signal<std::string, const std::vector<std::string>&> {};
struct HideMessage : engine::Signal<> {};
struct TimeHideMessage : engine::Signal<float> {};
struct ShowStatus : engine::Signal<std::string> {};
struct HideStatus : engine::Signal<std::string> {};
struct TimeOfferEnd : engine::Signal<std::string> {};

}  // namespace app
