#pragma once
#include "engine/core/Global.h"

namespace app {

struct AssetsBundlesState {
    static inline engine::Global<bool> IsLoaded{false};  // the game's assets are there
};

}  // namespace app
