#pragma once
#include "engine/core/Signal.h"

namespace player {
enum class ExpType;
}

namespace app {

struct AddExperience : engine::Signal<player::ExpType> {};
struct AddQuantityExperience : engine::Signal<int> {};
struct LevelUpSignal : engine::Signal<int /*the new level*/> {};

}  // namespace app
