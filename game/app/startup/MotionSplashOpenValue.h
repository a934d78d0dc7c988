#pragma once
#include "engine/core/Life.h"

#include <string>

namespace app {

struct MotionSplashOpenValue {
    std::string Uid;  // of the story to tell
    engine::Callback<> OnEnd;
};

}  // namespace app
