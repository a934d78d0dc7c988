#pragma once
#include "engine/core/Signal.h"

#include <string>
#include <vector>

namespace chains {

struct Finger;
struct RunFingerValue;

struct RunFinger : engine::Signal<RunFingerValue> {};                 // asks for a finger
struct FingerClicked : engine::Signal<std::string /*uid*/> {};        // what it points at was pressed or used
struct FingerShadowClicked : engine::Signal<std::string /*uid*/> {};  // the shadow around that
struct ShowFingerNowSignal : engine::Signal<std::vector<Finger>> {};  // of which one shows
struct UnShowFingersSignal : engine::Signal<> {};

}  // namespace chains
