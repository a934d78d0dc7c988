#pragma once
#include "engine/core/Signal.h"

namespace ui {

// A window has changed what lies in it: the tree of what guides can point at is built anew.
struct UpdateInterfaceTree : engine::Signal<> {};

}  // namespace ui
