#pragma once
#include "engine/core/Signal.h"
#include "engine/core/TypeName.h"

#include <string>

namespace ui {

struct OnBack : engine::Signal<> {};                         // close the top window
struct OnBackWindow : engine::Signal<std::string> {};        // the same, from a few windows that tell their name
struct OnBackFull : engine::Signal<> {};                     // close all but the bottom window
struct Pause : engine::Signal<bool> {};                      // true: a window stands over the bottom one
struct PauseSettings : engine::Signal<bool> {};              // whether the top window wants the paused game's settings
struct WindowOpened : engine::Signal<std::string, bool> {};  // a view, by its full type name, was shown or hidden
struct WindowOpenedWithType : engine::Signal<engine::Type> {};   // a manager came to the top
struct RootWindowOpened : engine::Signal<std::string, bool> {};  // by its short name
struct ApplicationQuit : engine::Signal<> {};
struct TempBlockWindows : engine::Signal<bool> {};  // whether deferred windows wait
struct SharkAttacked : engine::Signal<bool> {};     // an attack starts or ends

}  // namespace ui
