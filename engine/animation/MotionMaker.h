#pragma once
#include "engine/animation/Motion.h"

namespace engine {

// Works out one of a text's "motions" frame by frame. The text's own rules stand in docs/animation.md.
Motion MakeMotion(const Skeleton& skeleton, const Recipe& text, const std::string& name);

}  // namespace engine
