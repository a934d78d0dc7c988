#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace gunfight {

struct GunFightLevelLoad : engine::Signal<std::string> {};  // the scene; it takes the place of the present one
struct GunFightLevelDestroy : engine::Signal<> {};          // nobody fires it: a level ends when another scene comes

}  // namespace gunfight
