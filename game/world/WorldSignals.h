#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace world {

enum class TypeSwitchers;

struct WorldBorderReached : engine::Signal<bool> {};
struct PlaySoundSignal : engine::Signal<std::string> {};
struct PlaySoundSignalWithVolume : engine::Signal<std::string, float> {};
struct TurnSwitcher : engine::Signal<TypeSwitchers> {};

}  // namespace world
