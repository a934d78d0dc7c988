#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace chains {

struct IChainStep;

struct ChainStepEnded : engine::Signal<IChainStep&> {};                     // or was stopped
struct TriggerChain : engine::Signal<std::string /*uid*/, bool /*on*/> {};  // the chain's time has come, or is over
struct ChainPointsInitialized : engine::Signal<> {};

}  // namespace chains
