#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace actions {
enum class ScreenState;
enum class TypeButtons;
}  // namespace actions

namespace app {

struct OpenWindow : engine::Signal<std::string /*name*/, bool /*isOpen*/> {};
struct ScreenStateChange : engine::Signal<actions::ScreenState> {};
struct LockInput : engine::Signal<float /*seconds*/> {};
struct PressButton : engine::Signal<actions::TypeButtons> {};

}  // namespace app
