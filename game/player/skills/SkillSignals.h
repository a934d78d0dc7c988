#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace player {

struct SkillValue;

struct SkillCellClick : engine::Signal<std::string> {};           // select this one
struct SkillCellSelected : engine::Signal<const SkillValue&> {};  // he has selected it

}  // namespace player
