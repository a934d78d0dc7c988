#pragma once
#include "engine/core/Signal.h"

namespace app {

struct AssetsLoadingDone : engine::Signal<> {};

}  // namespace app
