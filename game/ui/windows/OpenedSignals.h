#pragma once
#include "engine/core/Signal.h"
#include "engine/core/TypeName.h"

#include <string>

namespace ui {

struct WindowOpened : engine::Signal<std::string, bool> {};      // a view, by its full type name, was shown or hidden
struct WindowOpenedWithType : engine::Signal<engine::Type> {};   // a manager came to the top
struct RootWindowOpened : engine::Signal<std::string, bool> {};  // by its short name

}  // namespace ui
