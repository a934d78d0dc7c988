#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace app {

struct CharacteristicChanged : engine::Signal<std::string /*event*/> {};
struct LowStatusSignal : engine::Signal<bool, std::string /*statusUid*/> {};
struct ShowStatus : engine::Signal<std::string> {};
struct HideStatus : engine::Signal<std::string> {};

}  // namespace app
