#pragma once
#include "engine/core/Signal.h"

namespace ui {

// Fired when a window has changed what lies in it: the tree of elements that guides can point at is built anew.
struct UpdateInterfaceTree : engine::Signal<> {};

}  // namespace ui
