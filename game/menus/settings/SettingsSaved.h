#pragma once
#include "engine/core/Signal.h"

namespace menus {

struct SettingsSaved : engine::Signal<> {};

}  // namespace menus
