#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace framework {

// Plays a sound for code that can't reach the AudioPlayer. Names are those of content/sounds/Sounds.
struct PlaySoundSignal : engine::Signal<std::string> {};
struct PlaySoundSignalWithVolume : engine::Signal<std::string, float> {};

}  // namespace framework
